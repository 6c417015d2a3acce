/*
 * Keeps the styles of the loyalty components in one constant table and hands them out through a
 * getter. Small fragments are spread into many entries, where a key written later replaces the
 * same key from an earlier spread. Entries such as `_phone` or `_enable` are laid over a base
 * entry in a style array. Tier widths are computed apart from the table: 190 for the black tier,
 * 160 for another name or none.
 */
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';
import { LoyaltyTierName } from '../logic/LoyaltyContent';

/**
 * `as const` keeps 'center' a literal type; widened to string, it would not fit React Native's
 * style types.
 */
const centred = { alignItems: 'center', justifyContent: 'center' } as const;
const row = { flexDirection: 'row', alignItems: 'center' } as const;
/**
 * Goes first wherever it is spread, so that what follows can override it: `subTitle` turns its
 * black to white and `sectionTitle` swaps its font.
 */
const body = { ...Texts.Lato_14_400, ...Colors.black, lineHeight: 20 };
/**
 * Its two keys are the values of `look` in LoyaltyTierTabs, which indexes both `tab` and
 * `text.tabTitle` with them. Rename them in both places together.
 */
const litOrNot = { _enable: Colors.black, _disabled: Colors.lightGrey };
/**
 * Sets a border colour but no width, so each cell chooses its own sides. In a row the left cell
 * draws left and right and the right cell draws right alone, which keeps the line between them
 * single; their widths, 42% and 58%, fill the row.
 */
const cell = { padding: 10, borderColor: Colors.lineGrey.color };

/**
 * Some numbers here depend on each other. `benefit.infoInColumn` has a right margin of -36 to
 * cancel the 36 width of `benefit.info`: 36 - 36 leaves no net width, so the button does not push
 * the cell's content aside. Change the two together.
 */
const base = {
  page: { ...Colors._white, flex: 1 },
  content: { flexGrow: 1 },
  failure: { flexGrow: 1, minHeight: 260 },
  header: {
    phone: { ...Colors._pureBlack, height: 320, justifyContent: 'flex-end' },
    tablet: { ...Colors._pureBlack, height: 420, alignItems: 'flex-end' },
    picture: { position: 'absolute', width: '100%', height: '100%' },
    tabletColumn: { width: '46%', flex: 1, justifyContent: 'center' },
    titleBlock: { alignItems: 'center', gap: 8, paddingHorizontal: 20, paddingBottom: 14 },
    back: { ...centred, position: 'absolute', top: 20, left: 10, width: 44, height: 44 },
  },
  panel: {
    styles: { ...row, paddingTop: 12, paddingBottom: 24 },
    _phone: Colors._pureBlack,
    half: { flex: 1, alignItems: 'center' },
    line: { ...Colors._grey, width: 1, transform: [{ rotate: '25deg' }] },
    button: { width: 124, height: 33, marginTop: 12 },
  },
  tab: {
    row: { flexDirection: 'row' },
    styles: { ...centred, height: 100, gap: 8, paddingHorizontal: 6 },
    _phone: { flex: 1 },
    _enable: { ...Colors._white, borderTopWidth: 3, borderColor: Colors.black.color },
    _disabled: { ...Colors._bgGrey, ...Shapes.topGreyBorder, paddingTop: 2 },
    icon: { width: 36, height: 36 },
    heading: { ...Shapes.bottomGreyBorder, flex: 1, justifyContent: 'center', paddingLeft: 20 },
  },
  benefit: {
    row: { ...row, ...Shapes.bottomGreyBorder, minHeight: 54, paddingLeft: 20 },
    _phone: { paddingRight: 20, gap: 10 },
    _plain: { marginTop: 15 },
    caption: { ...row, flex: 1, paddingVertical: 7 },
    icon: { width: 25, height: 25, marginRight: 14 },
    phoneCell: { ...centred, minWidth: 30, maxWidth: '45%' },
    column: { ...row, justifyContent: 'center', paddingHorizontal: 8 },
    tick: { width: 20, height: 20 },
    dot: { width: 10, height: 10 },
    info: { ...centred, width: 36, height: 40 },
    /** Hangs beside the cell's content, which stays in line with the rows above and below. */
    infoInColumn: { marginRight: -36 },
    infoIcon: { width: 16, height: 16 },
    inertInfoIcon: { width: 16, height: 16, opacity: 0.4 },
  },
  footerButton: {
    styles: { height: 33, margin: 20 },
    _tablet: { width: 300, alignSelf: 'center' },
  },
  faq: {
    heading: { ...Shapes.bottomGreyBorder, ...centred, height: 50 },
    inset: { marginHorizontal: 160, marginBottom: 20 },
  },
  modal: {
    heading: { ...Shapes.bottomGreyBorder, ...centred, height: 50, paddingHorizontal: 50 },
    close: { top: 15, right: 15 },
    body: { padding: 20, gap: 14 },
    tables: Shapes.bottomGreyBorder,
    tableHeader: { ...cell, ...Colors._bgGrey, borderWidth: 1 },
    tableRow: { flexDirection: 'row' },
    leftCell: { ...cell, width: '42%', borderLeftWidth: 1, borderRightWidth: 1 },
    rightCell: { ...cell, width: '58%', borderRightWidth: 1 },
  },
  text: {
    title: { ...Texts.Georgia_18_400, ...Colors.white, letterSpacing: 2, textAlign: 'center' },
    subTitle: { ...body, ...Colors.white, textAlign: 'center' },
    button: Texts.Lato_12_900,
    shopNowButton: Texts.Lato_12_900,
    tabTitle: {
      styles: { ...Texts.Lato_13_900, letterSpacing: 1, textAlign: 'center' },
      ...litOrNot,
    },
    tabContent: { styles: { ...Texts.Lato_14_400, flexShrink: 1 }, ...litOrNot },
    heading: { ...Texts.Lato_14_900, ...Colors.black, letterSpacing: 1 },
    modal: {
      title: { ...Texts.Lato_14_900, ...Colors.black, letterSpacing: 1, textAlign: 'center' },
      sectionTitle: { ...body, ...Texts.Lato_14_900 },
      description: body,
      tableHeader: { ...body, ...Texts.Lato_14_900 },
      term: { ...Texts.Lato_12_400, ...Colors.grey, lineHeight: 18 },
    },
    _bold: { fontWeight: '900' },
    _italic: { fontStyle: 'italic' },
  },
} as const;

/**
 * The copy is shallow: a caller may replace a top-level group on its result, but the nested styles
 * are shared by all callers and must not be changed in place.
 */
export const LoyaltyStyleFactory = {
  getStyle: () => ({ ...base }),
};

/** On tablets a tier's tab and its column have the same width. */
export const getTierWidth = (name?: string) => (name === LoyaltyTierName.Black ? 190 : 160);
