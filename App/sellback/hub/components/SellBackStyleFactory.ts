/*
 * Holds the styles for all parts of the hub in one constant, grouped by the part that uses them.
 * It is built once when the module loads, so the choice between tablet and phone is made then and
 * every caller gets the same object. Shared tokens are spread in first where a part changes them,
 * because the later entry wins.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';
import { TabHeight } from '../../../ui/paging/tabPagerHeights';

/**
 * Spread into each style that lays its children side by side. It sets no gap, so each place adds
 * its own.
 */
const row = { flexDirection: 'row', alignItems: 'center' } as const;
/**
 * The common look of the small date lines. The colour is left to each user of it.
 */
const dateText = { ...Texts.Lato_12_400, fontStyle: 'italic' } as const;

/**
 * Some numbers depend on each other. The header's 150 is also read by `HubFrame` to work out how
 * far iOS may scroll, so it has to stay a plain number. Its picture is 260 high and the overflow
 * is hidden, so 110 are cut off: at the top on tablets, at the bottom on phones. In `coveredSale`
 * the sell keeps its room but is invisible and takes no touches. The bottom spinner is laid over
 * the list, so showing it doesn't move the rows.
 */
const base = {
  header: {
    styles: { height: 150, overflow: 'hidden', justifyContent: 'center', alignItems: 'center' },
    picture: {
      position: 'absolute',
      // Only tablets have room for the picture's goods beside the texts.
      ...(GridLayout.isTablet ? { bottom: 0 } : { top: 0 }),
      left: 0,
      width: '100%',
      height: 260,
    },
    texts: { alignItems: 'center', gap: 8, maxWidth: 460, paddingHorizontal: 40 },
    title: { ...Colors.black, ...Texts.Lato_20_900, letterSpacing: 2 },
    value: { ...row, gap: 8 },
    valueText: { ...Colors.red, ...Texts.Lato_24_900 },
  },
  tabs: {
    styles: { ...Colors._white, ...Shapes.topBottomGreyBorder, elevation: 0, height: TabHeight },
    narrowText: Texts.Lato_12_900,
  },
  banner: {
    styles: { ...Colors._lineGrey, ...row, paddingLeft: 16 },
    texts: { flex: 1, gap: 2, marginLeft: 14, paddingVertical: 14 },
    text: { ...Colors.black, ...Texts.Lato_13_400, lineHeight: 20 },
    link: { ...Colors.grey, textDecorationLine: 'underline' },
    closeColumn: { width: 45, alignSelf: 'stretch', alignItems: 'center', paddingTop: 8 },
    close: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
  },
  item: {
    styles: { ...Colors._white, ...Shapes.bottomGreyBorder, ...row, padding: 16, gap: 14 },
    tick: { width: 20 },
    picture: { width: 90, height: 135 },
    texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
    extra: { ...Colors._red, ...Shapes.rectangleLabel, marginBottom: 2 },
    extraText: { ...Colors.white, ...Texts.Lato_10_900 },
    offer: { alignSelf: 'stretch', alignItems: 'flex-start', gap: 6, marginTop: 6 },
    tabletOffer: { width: 270, alignItems: 'center', gap: 6 },
    button: { alignSelf: 'stretch', height: 33 },
    nextCredit: { ...row, flexWrap: 'wrap', gap: 4 },
    nextDate: { ...dateText, ...Colors.red },
    nextAmount: { ...dateText, ...Texts.Lato_12_900, ...Colors.red },
    expiry: { ...dateText, ...Colors.grey },
  },
  submitted: {
    cards: { padding: 12, gap: 12 },
    sale: { flex: 1 },
    coveredSale: { flex: 1, opacity: 0, pointerEvents: 'none' },
    bottomSpinner: { ...Colors._transparent, position: 'absolute', right: 0, bottom: 0, left: 0 },
  },
  sale: {
    lines: { flex: 1, gap: 4 },
    firstLine: { ...row, gap: 8, marginBottom: 2 },
    number: { ...Colors.black, ...Texts.Lato_16_900 },
    chip: {
      styles: { ...Colors._lineGrey, ...Shapes.rectangleLabel },
      text: { ...Colors.black, ...Texts.Lato_10_900 },
      sellToUs: { backgroundColor: '#6eabda' },
      sellToUsText: Colors.white,
    },
    card: {
      styles: {
        ...Colors._white,
        ...Shapes.allGreyBorder,
        borderTopWidth: 3,
        borderTopColor: Colors.black.color,
      },
      header: { ...row, padding: 16, borderBottomWidth: 1, borderColor: Colors.bgGrey.color },
    },
    row: {
      styles: { ...Colors._grayf5, ...Shapes.bottomGreyBorder, ...row, padding: 20 },
      selected: Colors._white,
      bar: { ...Colors._black, position: 'absolute', top: 0, bottom: 0, left: 0, width: 4 },
    },
  },
  footer: {
    styles: {
      ...Colors._white,
      ...Shapes.topGreyBorder,
      height: 65,
      paddingHorizontal: 12,
      paddingVertical: 10,
    },
    button: { flex: 1 },
  },
} as const;

export const SellBackStyleFactory = {
  // Returns the shared object and no copy, so a caller must not change it; `as const` makes the
  // compiler refuse that.
  getStyle: () => base,
};
