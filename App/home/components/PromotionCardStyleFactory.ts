import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Texts } from '../../core/common/styleTokens';

const { isTablet } = GridLayout;

const base = {
  styles: { alignItems: 'center' },
  /** On tablets two cards share a page and stand close together. */
  spacing: isTablet
    ? [
        { marginLeft: 40, marginRight: 10 },
        { marginLeft: 10, marginRight: 40 },
      ]
    : [{}, {}],
  image: { styles: Colors._bgGrey },
  panel: {
    styles: {
      ...Colors._white,
      alignItems: 'center',
      paddingTop: isTablet ? 20 : 14,
      paddingHorizontal: 10,
    },
    subTitle: { ...Colors.black, ...Texts.Georgia_11_400, textAlign: 'center', marginBottom: 3 },
    title: { ...Colors.black, ...Texts.Georgia_14_900, textAlign: 'center', marginBottom: 3 },
    description: { ...Colors.black, ...Texts.Lato_11_400, textAlign: 'center', lineHeight: 16 },
    terms: {
      ...Colors.grey,
      ...Texts.Lato_14_400,
      textDecorationLine: 'underline',
      textAlign: 'center',
    },
    link: { ...Colors.pureBlack, ...Texts.Lato_12_900, letterSpacing: 1, textAlign: 'center' },
    touchArea: { paddingTop: 8 },
  },
} as const;

/** Sizes follow the window; the carousel around the cards is measured by the same rule. */
export const PromotionCardStyleFactory = {
  getStyle: () => base,

  getSizes(windowWidth: number) {
    const cardWidth = isTablet ? windowWidth / 2 : windowWidth;
    const panelWidth = cardWidth - 120;
    return {
      imageWidth: cardWidth - (isTablet ? 60 : 80),
      imageHeight: (cardWidth - 80) / 1.94,
      panelWidth,
      /** How much of the picture the panel covers. */
      overlap: panelWidth / 5.2,
    };
  },
};
