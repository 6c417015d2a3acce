/*
 * Builds the style table of CvnCtaButton: a container and a text style for each look, and the
 * overrides for small buttons and second lines.
 */
import { Borders, Colors, Texts } from '../../core/common/styleTokens';

const button = {
  paddingTop: 7,
  paddingBottom: 7,
  justifyContent: 'center',
  alignItems: 'center',
} as const;
const buttonText = { ...Texts.Lato_14_900, letterSpacing: 1, textAlign: 'center' } as const;
/**
 * One object for the black, gold and pure black looks: a change here shows in all three.
 */
const lightText = { styles: { ...Colors.white, ...buttonText } };

const base = {
  whiteButtonStyle: {
    styles: {
      ...Colors._white,
      ...Borders.solid,
      borderColor: Colors.lineGrey.color,
      ...button,
    },
  },
  whiteButtonTextStyle: { styles: { ...Colors.black, ...buttonText } },
  blackButtonStyle: { styles: { ...Colors._black, ...button } },
  blackButtonTextStyle: lightText,
  goldButtonStyle: { styles: { ...Colors._gold, ...button } },
  goldButtonTextStyle: lightText,
  pureBlackButtonStyle: { styles: { ...Colors._pureBlack, ...button } },
  pureBlackButtonTextStyle: lightText,
  smallStyleOverride: {
    styles: { paddingTop: 9, paddingBottom: 9 },
    text: { styles: Texts.Lato_12_900 },
  },
  secondLineText: { styles: Texts.Lato_13_400 },
};

export const CvnCtaButtonStyleFactory = {
  // The copy is shallow: the styles within it are still those of `base`, shared by all callers.
  getStyle: () => ({ ...base }),
};
