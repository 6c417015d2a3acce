/*
 * Holds the fixed style table for the product card, its dividers and its two-line title. The table
 * is built once when the module loads, and each getStyle call returns that same object.
 */
import { GridLayout } from '../../core/common/GridLayout';
import { Borders, Colors, Texts } from '../../core/common/styleTokens';

/**
 * Read at load, so the choice of divider borders below stays as it was at start: none on a tablet,
 * thin lines elsewhere.
 */
const { isTablet } = GridLayout;
const border = { borderColor: Colors.lineGrey.color } as const;

const base = {
  styles: { ...Colors._white, paddingTop: 20 },
  divider: {
    styles: { ...Colors._bgGrey, ...border, height: 12 },
    topBorder: isTablet ? {} : { borderTopWidth: Borders.solid.borderWidth },
    bottomBorder: isTablet ? {} : { borderBottomWidth: Borders.solid.borderWidth },
  },
  title: {
    styles: { flexDirection: 'row', alignItems: 'center', marginHorizontal: 12, marginBottom: 10 },
    line: { ...Colors._lineGrey, flex: 1, height: 1 },
    texts: { marginHorizontal: 10, alignItems: 'center' },
    first: { ...Colors.black, ...Texts.Lato_20_900, textAlign: 'center' },
    /** The script line overlaps the first one. */
    second: { ...Colors.black, ...Texts.Quentin_36_400, textAlign: 'center', marginTop: -15 },
    _recommendation: {
      first: Texts.Lato_14_900,
      second: { ...Texts.Quentin_30_400, marginTop: -13 },
    },
  },
} as const;

export const ProductListCardStyleFactory = {
  getStyle: () => base,
};
