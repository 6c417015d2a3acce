/*
 * Builds the styles of both columns and the button bar once, on import, and gives the same object
 * to each caller. Keys such as _selected and _inner hold partial styles that the components lay
 * over the base style when a condition is met.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';
import { getTabletFilterScreenScale } from '../../../ui/layout/tabletScales';

/**
 * Shared with the list's row layout, which computes scroll offsets from it, so rows must not be
 * given another height of their own.
 */
export const ROW_HEIGHT = 49;

/**
 * A share of the width on tablets, where a scale of 0.25 gives '25%', and 135 points elsewhere.
 * The left column and the clear button both use it, which keeps their edges in line.
 */
const leftWidth = GridLayout.isTablet ? (`${getTabletFilterScreenScale() * 100}%` as const) : 135;
/**
 * Common to facets and terms. Facets then narrow the right side to 8, as paddingRight wins over
 * paddingHorizontal.
 */
const row = {
  height: ROW_HEIGHT,
  flexDirection: 'row',
  alignItems: 'center',
  paddingHorizontal: 15,
} as const;
const button = { alignItems: 'center', justifyContent: 'center' } as const;
const buttonText = { ...Texts.Lato_14_900, letterSpacing: 1, textAlign: 'center' } as const;

const base = {
  columns: { flex: 1, flexDirection: 'row' },
  left: { ...Colors._bgGrey, width: leftWidth },
  right: { ...Colors._white, flex: 1 },
  search: {
    styles: { ...Colors._white, height: 48, justifyContent: 'center', paddingHorizontal: 8 },
    field: { ...Colors._bgGrey, width: '100%', height: 28 },
  },
  facet: {
    styles: { ...row, paddingRight: 8 },
    _selected: Colors._white,
    name: {
      styles: {
        ...Texts.Lato_12_900,
        ...Colors.grey,
        letterSpacing: 0.6,
        flexShrink: 1,
        flexGrow: GridLayout.isTablet ? 0 : 1,
      },
      _selected: Colors.black,
    },
    badge: { marginLeft: 10 },
  },
  term: {
    styles: { ...row, ...Shapes.bottomGreyBorder, ...Colors._white },
    _inner: { ...Colors._white2, opacity: 0.8 },
    tick: { marginRight: 10 },
    name: {
      styles: { ...Texts.Lato_14_400, ...Colors.black, flex: 1 },
      _selected: Texts.Lato_14_900,
      _all: { fontStyle: 'italic' },
    },
  },
  bar: {
    styles: { ...Shapes.topGreyBorder, flexDirection: 'row', height: ROW_HEIGHT + 1 },
    clear: { ...button, ...Colors._bgGrey, width: leftWidth },
    clearText: { ...buttonText, ...Colors.black },
    apply: { ...button, ...Colors._pureBlack, flex: 1 },
    applyText: { ...buttonText, ...Colors.white },
  },
} as const;

export const FilterStyleFactory = {
  getStyle: () => base,
};
