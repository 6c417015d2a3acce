/*
 * Holds the styles shared by the blocks, boxes and buttons of the sales detail. A few text styles
 * are built first from the common tokens, then reused inside one constant table, which getStyle()
 * hands out. Components pick their part of the table by name, so renaming a key touches its users
 * as well.
 */
import { Borders, Colors, Shapes, Texts } from '../../../core/common/styleTokens';

const body = { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20 } as const;
/**
 * Later keys win in a spread, so the heavier font has to come after body to replace its font.
 */
const bold = { ...body, ...Texts.Lato_14_900 } as const;
const grey = { ...body, ...Colors.grey } as const;
/**
 * Built from the tokens and not from body, so changes to body do not reach the notes.
 */
const note = { ...Colors.grey, ...Texts.Lato_12_400, lineHeight: 17 } as const;
/**
 * The gap sets the space between a panel's children; blocks therefore need no margins of their
 * own.
 */
const panel = { ...Colors._white, ...Shapes.bottomGreyBorder, padding: 20, gap: 15 } as const;

/**
 * "as const" keeps values such as 'row' and 'center' as literal types, which React Native's style
 * types require. In a history row, caption and value grow in the ratio 3 to 4, and since each row
 * is laid out alone, these fixed shares keep the columns aligned from row to row.
 */
const base = {
  page: { ...Colors._bgGrey, flex: 1 },
  topBand: { ...Shapes.bottomGreyBorder, height: 13 },
  panel,
  text: { body, bold, grey, note },
  groupBox: { ...Colors._grayf5, borderRadius: 4, padding: 15, gap: 12 },
  actionButton: {
    styles: { minHeight: 33, paddingHorizontal: 8 },
    text: Texts.Lato_12_900,
    _disabled: Colors._lightGrey,
    _whiteDisabledText: Colors.lightGrey,
    pair: { ...Shapes.topGreyBorder, flexDirection: 'row', paddingTop: 15, gap: 10 },
    half: { flex: 1 },
  },
  saleSummary: {
    header: { flexDirection: 'row', gap: 20 },
    picture: { width: 90, height: 135 },
    item: { flex: 1, alignItems: 'flex-start', justifyContent: 'center', gap: 4 },
    link: { ...body, ...Colors.gold, textDecorationLine: 'underline' },
    facts: { gap: 4 },
    fact: { flexDirection: 'row' },
    caption: { ...grey, width: 140 },
    value: { ...body, flex: 1 },
  },
  sellOffers: {
    box: { ...Colors._grayf5, padding: 20, gap: 8 },
    title: { ...bold, ...Texts.Lato_12_900, lineHeight: 17, letterSpacing: 1, textAlign: 'center' },
    price: { ...Colors.black, ...Texts.Lato_24_900, textAlign: 'center' },
    sellingPrice: { ...body, textAlign: 'center' },
    note: { ...note, textAlign: 'center' },
  },
  payout: { ...Colors._white, flex: 1, borderTopWidth: 3, borderColor: Colors.black.color },
  historyTable: {
    styles: { ...Colors._white, ...Borders.solidGrey },
    header: {
      styles: { ...Colors._bgGrey, paddingHorizontal: 12, paddingVertical: 8 },
      line: { ...Colors._lightGrey, height: 1 },
    },
    content: {
      row: { flexDirection: 'row' },
      caption: { ...grey, flex: 3, paddingHorizontal: 10, paddingVertical: 6 },
      value: { ...body, flex: 4, paddingHorizontal: 10, paddingVertical: 6 },
      separator: { ...Colors._lightGrey, width: 1 },
    },
  },
  singleTab: {
    styles: {
      ...Colors._white,
      ...Shapes.bottomGreyBorder,
      height: 49,
      alignItems: 'center',
      justifyContent: 'center',
    },
    bar: { ...Colors._pureBlack, position: 'absolute', bottom: 0, width: 173, height: 3 },
  },
} as const;

export const SalesDetailStyleFactory = {
  // Each call returns the same object, so callers share it and must not change it. Overrides
  // belong in a style array, as ActionButton does it.
  getStyle: () => base,
};
