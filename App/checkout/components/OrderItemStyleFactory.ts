/*
 * Holds the fixed styles of an order line and of the small parts in it, such as the sell-back
 * button and the credit amount. They are plain objects, built once on load from shared text and
 * colour tokens, and components reach them through `getStyle`. Keys here that begin with an
 * underscore name variants of a style.
 */
import { Colors, Texts } from '../../core/common/styleTokens';

/** The cross that the bag and the wishlist lay over the row's corner. */
const REMOVE_ICON_WIDTH = 16;

/**
 * Shared by goods and gift cards: the cards keep the width and the margin but are 118 high instead
 * of 135.
 */
const image = { width: 90, height: 135, marginRight: 15 } as const;
/**
 * `as const` keeps 'row' and 'center' as literal types; widened to `string` they wouldn't fit
 * React Native's style types.
 */
const inline = { flexDirection: 'row', alignItems: 'center' } as const;
const offerText = { ...Texts.Lato_12_400, fontStyle: 'italic', textAlign: 'center' } as const;

/**
 * Variants are used in two ways: `image._giftCard` is a whole style that replaces `image.styles`,
 * while `ribbon._review` holds only the margin that it changes and needs the base beneath it. The
 * brand keeps 16 + 5 = 21 free on its right, so that a long name doesn't run under the cross.
 */
const base = {
  /** Fills a column, and what is left of a row. */
  styles: { flexGrow: 1, flexShrink: 1, minWidth: 0 },
  row: { flexDirection: 'row' },
  image: {
    styles: image,
    _giftCard: { ...image, height: 118 },
    holder: { styles: { alignSelf: 'flex-start' }, _centred: { alignSelf: 'center' } },
  },
  texts: { flex: 1, minWidth: 0 },
  ribbon: { styles: { alignSelf: 'flex-start', marginBottom: 8 }, _review: { marginBottom: 5 } },
  brand: {
    ...Texts.Lato_12_900,
    ...Colors.black,
    letterSpacing: 0.8,
    marginRight: REMOVE_ICON_WIDTH + 5,
  },
  title: { ...Texts.Lato_14_400, ...Colors.black, marginTop: 4 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 15 },
  fact: { marginTop: 6 },
  listPrice: {
    styles: { ...Texts.Lato_14_900, ...Colors.black, marginTop: 8 },
    _struck: { ...Texts.Lato_14_400, ...Colors.grey, textDecorationLine: 'line-through' },
  },
  youPay: {
    styles: { ...Texts.Lato_13_400, ...Colors.black, marginTop: 4 },
    amount: Texts.Lato_14_900,
  },
  benefit: {
    styles: { marginTop: 5 },
    header: inline,
    saving: { ...Texts.Lato_13_400, ...Colors.red },
    earning: { ...Texts.Lato_13_400, ...Colors.green2 },
    arrow: { width: 10, height: 10, marginLeft: 5 },
    detail: { ...Texts.Lato_12_400, ...Colors.grey },
    detailRow: { marginTop: 3 },
  },
  returnLabel: {
    styles: { ...Texts.Lato_13_400, ...Colors.grey, marginTop: 6 },
    link: { textDecorationLine: 'underline', marginTop: 3 },
  },
  qrButton: { styles: { alignSelf: 'flex-start', padding: 5 }, image: { width: 20, height: 20 } },
  offer: {
    button: { marginTop: 10 },
    line: { justifyContent: 'center', marginTop: 6 },
    text: offerText,
    expiry: { ...offerText, ...Colors.grey, marginTop: 6 },
  },
  wishlist: {
    lastOne: { ...Texts.Georgia_13_400, ...Colors.red, fontStyle: 'italic', marginTop: 8 },
    buttons: { ...inline, columnGap: 15, marginTop: 12 },
    button: { width: 130, flexShrink: 1 },
    _inactive: Colors._lightGrey,
    cancel: { ...Texts.Lato_13_400, ...Colors.grey, textDecorationLine: 'underline' },
  },
  sellBackButton: {
    styles: { marginTop: 10 },
    _disabled: { ...Colors._lightGrey, borderWidth: 1, borderColor: Colors.lightGrey.color },
    oneLine: inline,
    twoLines: { alignItems: 'center' },
    text: { ...Texts.Lato_12_900, ...Colors.white, letterSpacing: 0.86, textAlign: 'center' },
    icon: { width: 14, height: 14, marginLeft: 4, marginRight: 4 },
  },
  creditAmount: {
    styles: inline,
    text: { ...Texts.Lato_14_400, includeFontPadding: false, textAlignVertical: 'center' },
    before: { flexShrink: 1 },
    icon: { width: 14, height: 14, marginLeft: 1, marginRight: 3 },
  },
} as const;

export const OrderItemStyleFactory = {
  // Each call returns the same object, so asking for it on every render builds nothing, and a
  // change made to it would reach all its users.
  getStyle: () => base,
};
