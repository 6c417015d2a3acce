/*
 * Holds the look of the sell invitation: a row in which the texts take the width that the picture
 * and the button leave.
 */
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

const base = {
  styles: {
    ...Colors._white2,
    ...Shapes.bottomGreyBorder,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 20,
    paddingRight: 44,
  },
  picture: { width: 40, height: 40 },
  texts: { flex: 1, marginLeft: 15, paddingVertical: 15 },
  title: { ...Texts.Lato_12_900, ...Colors.black, letterSpacing: 0.8 },
  body: { ...Texts.Lato_13_400, ...Colors.black, marginTop: 4, lineHeight: 18 },
  link: { textDecorationLine: 'underline' },
} as const;

/**
 * Each call gives out the same object, so a change to it would reach all who use it.
 */
export const RecentlySoldStyleFactory = {
  getStyle: () => base,
};
