/*
 * Holds the style table shared by the blocks of the product page, grouped by the block that uses
 * each part. Small pieces for alignment, rows and text are built first and spread into the larger
 * styles, where a later key replaces an earlier one. The phone or tablet choice is made once, when
 * the module loads, and getStyle hands out that same table at each call.
 */
import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../core/common/styleTokens';

/**
 * Taken at load time: a later change of GridLayout.isTablet would not reach these styles.
 */
const { isTablet } = GridLayout;

/** Phones centre the blocks under the picture; beside it, on tablets, they start at the left. */
const aligned = { textAlign: isTablet ? 'left' : 'center' } as const;
/**
 * Flexbox takes other words than textAlign, so this is the counterpart of aligned for alignItems
 * and justifyContent; change the two together or text and boxes will part ways.
 */
const side = isTablet ? 'flex-start' : 'center';
const row = { flexDirection: 'row', alignItems: 'center' } as const;
const underlined = { textDecorationLine: 'underline' } as const;
/**
 * Spread as a base for other text: specification keeps the rest of it but lifts the line height
 * from 21 to 28.
 */
const body = { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 21 };
/**
 * Where black small print is wanted, as in holidayText, Colors.black is spread after this so that
 * it wins over the grey.
 */
const small = { ...Colors.grey, ...Texts.Lato_13_400, lineHeight: 19 };
const link = { ...Colors.grey, ...Texts.Lato_14_400, ...underlined };
/** A line of text in a place for the finger. */
const touchArea = { paddingVertical: 10, marginVertical: -10 };

/**
 * Several numbers work in pairs. Padding 10 with margin -10 makes a touch area 20 points taller
 * without moving its neighbours; in help, marginTop 14 replaces the upper -10, so only the lower
 * side still cancels. The grid's -5 margins offset the 5 of padding in each place, so outer cells
 * meet the block's edge while neighbours stand 10 apart. Each tab cell keeps a transparent border
 * of 3, and selectedCell changes just its colour, so choosing a tab shifts nothing.
 */
const base = {
  sheet: Colors._white,
  block: {
    alignItems: side,
    paddingHorizontal: 20,
    paddingTop: isTablet ? 20 : 10,
    paddingBottom: 30,
  },
  aligned,
  underlined,
  bold: Texts.Lato_13_900,
  info: {
    share: { alignSelf: 'center', marginBottom: 8 },
    shareIcon: { width: 30, height: 30, marginRight: 8 },
    shareText: { ...Texts.Lato_13_400, ...underlined, fontStyle: 'italic' },
    condition: { marginBottom: 14 },
    designer: { ...Colors.black, ...Texts.Georgia_18_400, ...aligned, letterSpacing: 1 },
    designerLink: touchArea,
    title: { ...body, ...aligned, marginTop: 8 },
    boutique: { ...small, ...aligned, marginTop: 2 },
    priceLine: { ...aligned, marginTop: 16 },
    price: { ...Colors.black, ...Texts.Lato_18_900, letterSpacing: 1 },
    red: Colors.red,
    formerPrice: { ...Colors.grey, ...Texts.Lato_14_400, textDecorationLine: 'line-through' },
    sale: { ...Colors.red, ...Texts.Lato_13_900, marginTop: 8 },
    limitedOffer: { ...small, ...aligned, marginTop: 4 },
    stock: { ...Colors.red, ...Texts.Lato_13_400, textAlign: 'center', marginTop: 8 },
    instalment: { ...row, paddingTop: 12, paddingBottom: 10, marginBottom: -10 },
    instalmentText: { ...Colors.grey, ...Texts.Lato_14_400, ...aligned, flexShrink: 1 },
    providerLogo: { width: 35, height: 10, marginLeft: 4 },
    holiday: { ...Colors._grayf5, marginHorizontal: 20, marginBottom: 20, padding: 15 },
    holidayText: { ...small, ...Colors.black, textAlign: 'center' },
    soldNote: { ...small, ...aligned, paddingHorizontal: 20, paddingBottom: 20 },
    soldNoteAfterGuarantee: { paddingTop: 20 },
    guarantee: {
      containerContent: { paddingTop: 0 },
      icon: isTablet ? { width: 0, height: 0 } : { width: 10, height: 10 },
    },
  },
  promises: {
    styles: { paddingHorizontal: 20, paddingVertical: 4 },
    row: { ...row, ...Shapes.bottomGreyBorder, minHeight: 45, paddingVertical: 6, gap: 10 },
    _last: { borderBottomWidth: 0 },
    icon: { width: 16, height: 16 },
    name: { ...Colors.black, ...Texts.Lato_14_900 },
    value: { ...Colors.black, ...Texts.Lato_14_400, flex: 1, textAlign: 'right' },
    link: { ...touchArea, flex: 1 },
    linkText: { ...Colors.black, ...Texts.Lato_14_400, ...underlined, textAlign: 'right' },
  },
  tabs: {
    frame: { ...Shapes.bottomGreyBorder, height: 50 },
    bar: { height: 49, right: 0 },
    cell: { width: '50%', height: 49, borderBottomWidth: 3, borderColor: 'transparent' },
    selectedCell: { borderColor: Colors.pureBlack.color },
    title: { ...Colors.grey, ...Texts.Lato_13_900, letterSpacing: 1, marginTop: 3 },
    selectedTitle: Colors.black,
    page: { padding: 20, paddingBottom: 30, gap: 12 },
    fact: small,
    text: body,
    specification: { ...body, lineHeight: 28 },
  },
  voucher: {
    heading: { ...Colors._white, paddingHorizontal: 20, paddingTop: isTablet ? 30 : 64 },
    title: { ...Colors.black, ...Texts.Georgia_20_400, ...aligned, letterSpacing: 1 },
    subTitle: { ...Colors.grey, ...Texts.Lato_14_400, ...aligned, marginTop: 8 },
    grid: {
      ...row,
      flexWrap: 'wrap',
      alignSelf: 'stretch',
      justifyContent: side,
      marginHorizontal: -5,
    },
    place: { paddingHorizontal: 5, paddingTop: 10 },
    cell: { ...Shapes.allGreyBorder, height: 40, justifyContent: 'center', alignItems: 'center' },
    _selected: { ...Colors._pureBlack, borderColor: Colors.pureBlack.color },
    value: { ...Colors.black, ...Texts.Lato_14_900 },
    selectedValue: Colors.white,
    help: { ...touchArea, marginTop: 14 },
    helpText: link,
  },
  catalogue: {
    heading: { paddingTop: 24 },
    priceRow: { ...row, alignSelf: 'center', marginTop: 16 },
    tag: { ...Shapes.rectangleLabel, ...Colors._pureBlack, marginRight: 8 },
    tagText: { ...Colors.white, ...Texts.Lato_10_900, letterSpacing: 1 },
    upTo: { ...Colors.black, ...Texts.Lato_14_400 },
    dollar: { width: 16, height: 16, marginRight: 4 },
    price: { ...Colors.red, ...Texts.Lato_18_900, letterSpacing: 1 },
    info: { paddingHorizontal: 20, paddingBottom: 30 },
    paragraph: { ...small, ...aligned },
    contactBox: { ...Colors._grayf5, alignItems: side, marginTop: 20, padding: 20, gap: 8 },
    contact: { alignItems: side, gap: 8 },
    contactText: { ...small, ...Colors.black, ...aligned, fontStyle: 'italic' },
    contactRow: { ...row, gap: 6 },
  },
} as const;

/** The blocks of the product page, from the designer's name to its description. */
export const ContentStyleFactory = {
  // The table is one shared object, and "as const" guards it at compile time only, so callers
  // should combine styles in arrays and not change them.
  getStyle: () => base,
};
