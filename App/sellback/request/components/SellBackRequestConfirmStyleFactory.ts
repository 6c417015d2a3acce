/*
 * Supplies the styles of the confirmation page as one constant object. The tablet check runs when
 * the module loads, so later changes to it have no effect.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Texts } from '../../../core/common/styleTokens';

const box = { ...Colors._grayf5, borderRadius: 5, padding: 20 } as const;

/**
 * On a tablet the side margins take 20% each, leaving 60% of the width for the content.
 */
const base = {
  page: { marginVertical: 20, marginHorizontal: GridLayout.isTablet ? '20%' : 20, gap: 16 },
  receipt: { alignItems: 'center', gap: 4 },
  picture: { marginBottom: 8 },
  facts: { ...box, alignItems: 'center', gap: 4 },
  secondFact: { marginTop: 10 },
  value: { ...Colors.black, ...Texts.Lato_16_900, textAlign: 'center' },
  steps: {
    styles: box,
    heading: { marginBottom: 16 },
    important: { ...Colors.red, ...Texts.Lato_14_900 },
    card: { ...Colors._white, borderRadius: 5, padding: 16, gap: 12 },
  },
} as const;

export const SellBackRequestConfirmStyleFactory = {
  getStyle: () => base,
};
