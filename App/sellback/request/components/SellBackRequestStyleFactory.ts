/*
 * Supplies the styles shared by the collection block, the two layouts and the footnote. The tablet
 * choice is made once, when the module loads, and getStyle hands out the same object each time.
 * Within an entry the order of the spreads matters, since a later key overrides an earlier one.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

const { isTablet } = GridLayout;
const row = { flexDirection: 'row', alignItems: 'center' } as const;
const card = { ...Colors._white, ...Shapes.allGreyBorder } as const;

/**
 * Spreading false adds nothing, so a border written as isTablet && ... is simply absent on phones.
 * In tabletHeading the zero bottom border must follow the card's spread to take effect. rightPane
 * drops its left padding because leftPane already leaves 20 between the panes.
 */
const base = {
  leftPane: { padding: 20 },
  rightPane: { padding: 20, paddingLeft: 0 },
  tabletHeading: { ...card, ...Shapes.linePadding, borderBottomWidth: 0 },
  products: {
    styles: { ...Colors._bgGrey, gap: 12, ...(isTablet && Shapes.allGreyBorder) },
    item: { ...Colors._white, paddingHorizontal: 20 },
  },
  totalRow: {
    ...row,
    ...Colors._white,
    ...Shapes.topGreyBorder,
    ...Shapes.linePadding,
    justifyContent: 'space-between',
  },
  collection: {
    styles: isTablet
      ? { ...card, marginTop: 20 }
      : { ...Colors._white, ...Shapes.topGreyBorder, marginTop: 12 },
    heading: {
      ...Shapes.linePadding,
      gap: 4,
      ...(isTablet ? Shapes.bottomGreyBorder : { paddingBottom: 0 }),
    },
    cards: { paddingHorizontal: 14, paddingVertical: 10 },
  },
  totalBar: {
    styles: {
      ...row,
      ...Colors._white,
      ...Shapes.topGreyBorder,
      justifyContent: 'space-between',
      paddingVertical: 10,
      paddingLeft: 20,
      paddingRight: 12,
    },
    total: { ...row, gap: 8 },
    amount: { ...Colors.black, ...Texts.Lato_16_900 },
    button: { width: 160, height: 44 },
  },
  tabletCard: {
    styles: card,
    total: { ...row, ...Shapes.bottomGreyBorder, justifyContent: 'space-between', padding: 20 },
    buttons: { padding: 20, paddingTop: 0, gap: 20 },
    button: { height: 44 },
  },
  footnote: {
    styles: { padding: 20, gap: 8, ...(!isTablet && Shapes.topGreyBorder) },
    line: { flexDirection: 'row', gap: 8 },
    agreement: { flexDirection: 'row', gap: 10, marginTop: 8 },
    link: { textDecorationLine: 'underline' },
  },
} as const;

export const SellBackRequestStyleFactory = {
  getStyle: () => base,
};
