/*
 * Styles a field's end content as a right-aligned row with a small picture and a title. The two
 * width entries are alternatives, of which at most one applies.
 */
import { Colors, Texts } from '../../core/common/styleTokens';

const base = {
  styles: {
    ...Colors._transparent,
    borderWidth: 0,
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  _withoutTitle: { width: 44 },
  _withTitle: { minWidth: 44, paddingRight: 10 },
  image: { styles: { width: 35, height: 22, marginRight: 10 } },
  text: { styles: { ...Colors.black, ...Texts.Lato_14_400 } },
} as const;

export const InputAccessoryStyleFactory = {
  getStyle: () => base,
};
