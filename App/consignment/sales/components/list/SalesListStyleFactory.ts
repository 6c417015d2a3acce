/*
 * Holds the styles of the list's page, its footer and its banner.
 */
import { Colors, Shapes, Texts } from '../../../../core/common/styleTokens';

const text = { ...Colors.black, ...Texts.Lato_13_400, lineHeight: 18 } as const;

/**
 * The close button's padding of 15 widens the area to touch. Its negative margins take back the
 * banner's top padding of 15 and the gap of 12, so the larger area doesn't push the cross down or
 * narrow the texts as much.
 */
const base = {
  page: Colors._bgGrey,
  footer: {
    /** Of one height whatever it shows: a list whose length changes reaches its end once more. */
    styles: { height: 64, justifyContent: 'center', paddingHorizontal: 15 },
    text: { ...text, textAlign: 'center' },
    link: { ...Texts.Lato_13_900, textDecorationLine: 'underline' },
  },
  banner: {
    styles: {
      ...Colors._white,
      ...Shapes.bottomGreyBorder,
      flexDirection: 'row',
      alignItems: 'center',
      padding: 15,
      paddingRight: 0,
      gap: 12,
    },
    texts: { flex: 1, gap: 2 },
    title: { ...text, ...Texts.Lato_13_900, letterSpacing: 1 },
    text,
    link: { textDecorationLine: 'underline' },
    close: { alignSelf: 'flex-start', padding: 15, marginTop: -15, marginLeft: -12 },
  },
} as const;

export const SalesListStyleFactory = {
  getStyle: () => base,
};
