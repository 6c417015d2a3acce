/*
 * Holds the styles of the wishlist's parts in one constant. Rows go without a bottom border, as
 * the next row's top border closes them; `_last` gives it back to the final row.
 */
import { Colors, Shapes, TabBarHeight, Texts } from '../../../core/common/styleTokens';

const base = {
  rows: { ...Colors._white, flex: 1 },
  count: {
    styles: { ...Shapes.allGreyBorder, paddingVertical: 12 },
    text: { ...Texts.Lato_12_400, ...Colors.grey, textAlign: 'center' },
  },
  hint: {
    styles: { ...Colors._bgGrey, minHeight: 30, justifyContent: 'center', paddingHorizontal: 15 },
    text: { ...Texts.Lato_12_400, ...Colors.black, textAlign: 'center' },
  },
  row: {
    styles: { ...Shapes.allGreyBorder, borderBottomWidth: 0, padding: 15 },
    _last: { borderBottomWidth: 1 },
    remove: { position: 'absolute', top: 0, right: 0, padding: 15 },
    cross: { width: 14, height: 14 },
  },
  refusal: { padding: 10 },
  strip: Colors._white,
  empty: { flex: 1, justifyContent: 'center', paddingBottom: TabBarHeight },
} as const;

/**
 * Each call returns the same object, so style references stay equal between draws.
 */
export const WishlistStyleFactory = {
  getStyle: () => base,
};
