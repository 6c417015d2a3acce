/*
 * Holds the two looks of a sign-in method button. LoginMethodButton uses its look prop as the key
 * into this object, so both entries need the same three parts: styles, image and text.
 */
import { Colors, Texts } from '../../../core/common/styleTokens';

const base = {
  content: {
    styles: { flex: 1, alignItems: 'center', justifyContent: 'flex-start' },
    image: { width: 50, height: 50, marginBottom: 5 },
    text: { ...Colors.grey, ...Texts.Lato_14_400, textAlign: 'center' },
  },
  /** As wide as the form's column. */
  bar: {
    styles: {
      ...Colors._blue2,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      height: 44,
      marginTop: 20,
    },
    image: { width: 38, height: 38 },
    text: { ...Colors.white, ...Texts.Lato_14_900, letterSpacing: 1 },
  },
} as const;

export const CvnFBLoginButtonStyleFactory = {
  getStyle: () => base,
};
