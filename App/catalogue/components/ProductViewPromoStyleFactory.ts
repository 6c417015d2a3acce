/*
 * Styles the promotion notice in two looks, a larger one for the product's page and a smaller one
 * for lists.
 */
import { Borders, Colors, Texts } from '../../core/common/styleTokens';

/**
 * Shared by both looks, which differ in margins and font size.
 */
const box = { ...Colors._white, ...Borders.solidBlack, padding: 5 } as const;
const text = { ...Colors.black, textAlign: 'center' } as const;

const base = {
  page: {
    styles: { ...box, marginTop: 12 },
    text: { ...text, ...Texts.Lato_14_900 },
    divider: Texts.Lato_14_400,
  },
  list: {
    styles: { ...box, marginTop: 10, marginHorizontal: 10 },
    text: { ...text, ...Texts.Lato_12_900 },
  },
  code: Colors.red,
} as const;

export const ProductViewPromoStyleFactory = {
  getStyle: () => base,
};
