/*
 * Holds the styles of the order list: year bar, cards and the sell-back banner. The table is built
 * once at load from the shared colour, font and border tokens, and each call returns that same
 * object, so it must be treated as read-only.
 */
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

/**
 * The literal types are needed here because the row is spread into several styles, and a widened
 * string wouldn't pass as a flexDirection.
 */
const row = { flexDirection: 'row', alignItems: 'center' } as const;

const base = {
  page: Colors._bgGrey,
  gap: { height: 12 },
  yearBar: {
    styles: {
      ...row,
      ...Colors._white,
      ...Shapes.bottomGreyBorder,
      justifyContent: 'center',
      height: 50,
      gap: 8,
    },
    text: { ...Colors.black, ...Texts.Lato_14_900, letterSpacing: 1 },
  },
  arrow: { width: 10, height: 10 },
  card: {
    styles: { ...Colors._white, marginHorizontal: 12, marginBottom: 12 },
    header: {
      ...row,
      ...Shapes.bottomGreyBorder,
      borderTopWidth: 3,
      borderTopColor: Colors.black.color,
      padding: 15,
    },
    titles: { flex: 1, gap: 4 },
    number: { ...Colors.black, ...Texts.Lato_16_900 },
    date: { ...Colors.grey, ...Texts.Lato_13_400 },
    items: { padding: 15, gap: 15 },
    image: { width: 60, height: 90, marginRight: 15 },
    footer: { ...row, ...Colors._grayf5, justifyContent: 'space-between', padding: 15, gap: 10 },
    total: { ...Colors.black, ...Texts.Lato_14_900 },
  },
  banner: {
    styles: { backgroundColor: '#f3ece1', alignItems: 'center', padding: 16, gap: 8 },
    _inset: { margin: 12 },
    titleRow: { ...row, gap: 6 },
    title: { ...Colors.black, ...Texts.Lato_14_900, letterSpacing: 1 },
    tag: { ...Colors._red, borderRadius: 2, paddingHorizontal: 4, paddingVertical: 1 },
    tagText: { ...Colors.white, ...Texts.Lato_10_900 },
    text: { ...Colors.black, ...Texts.Lato_13_400, lineHeight: 18, textAlign: 'center' },
    button: { paddingHorizontal: 20, marginTop: 2 },
  },
} as const;

/**
 * Because the reference never changes, components can ask for the styles on every render without
 * building new objects.
 */
export const OrderStyleFactory = {
  getStyle: () => base,
};
