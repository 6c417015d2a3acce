import { Colors, NavBarHeight, Texts } from '../../core/common/styleTokens';

const base = {
  /** A row of products. Its side paddings enter the width of the cells. */
  styles: { ...Colors._white, paddingLeft: 12, paddingRight: 12 },
  /** A page's head reaches over the rows' paddings. */
  head: { marginHorizontal: -12 },
  pinnedBar: {
    styles: { position: 'absolute', top: NavBarHeight, left: 0, right: 0 },
    place: { ...Colors._white, height: 50 },
  },
  count: {
    styles: { ...Texts.Lato_12_400, ...Colors.grey, textAlign: 'center', marginVertical: 12 },
  },
  catalogue: {
    styles: Colors._bgGrey,
    gap: { height: 12 },
    /** Cells of a row end level. */
    cell: { flexGrow: 1, justifyContent: 'flex-end' },
  },
} as const;

export const ProductListStyleFactory = {
  getStyle: () => base,
};
