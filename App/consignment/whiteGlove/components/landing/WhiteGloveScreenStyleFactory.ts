/*
 * Holds the landing page's styles in one constant table. The tablet and phone variants are settled
 * when the module loads, so components receive finished styles and need not ask for the device
 * themselves.
 */
import { GridLayout } from '../../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../../core/common/styleTokens';

const { isTablet } = GridLayout;
/**
 * `header` and `popular.styles` spread this first, and what they write after it wins: the header
 * has a gap of 12 where the plain box has 20.
 */
const box = {
  ...Colors._white,
  ...Shapes.topBottomGreyBorder,
  paddingVertical: 30,
  gap: 20,
} as const;

/**
 * In `popular.half` the spread of a false value adds nothing, so `flex: 1` exists on tablets
 * alone. There the halves share a row; on a phone they stack at their natural height.
 */
const base = {
  page: Colors._bgGrey,
  sections: { gap: 12, paddingBottom: 12 },
  box,
  title: { ...Colors.black, ...Texts.Georgia_18_400, textAlign: 'center', marginHorizontal: 20 },
  header: { ...box, alignItems: 'center', paddingHorizontal: 20, gap: 12 },
  headerTitle: { ...Colors.black, ...Texts.Georgia_24_400, letterSpacing: 2, textAlign: 'center' },
  steps: { flexDirection: isTablet ? 'row' : 'column', paddingHorizontal: 20, gap: 10 },
  popular: {
    styles: { ...box, flexDirection: isTablet ? 'row' : 'column', paddingHorizontal: 20 },
    half: { alignItems: 'center', justifyContent: 'center', gap: 12, ...(isTablet && { flex: 1 }) },
    picture: isTablet ? { width: 350, height: 250 } : { width: 300, height: 200 },
  },
  commission: {
    page: { paddingTop: 20, gap: 15 },
    tabs: isTablet ? { marginHorizontal: 124 } : {},
    cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: 15 },
  },
  pairs: { alignSelf: 'center', gap: 20 },
  pair: { flexDirection: 'row' },
  brandsButton: isTablet
    ? ({ width: 240, height: 33, alignSelf: 'center' } as const)
    : { marginHorizontal: 20 },
  faq: Shapes.topBottomGreyBorder,
} as const;

/**
 * The same object comes back at each call, so its parts keep their identity between renders.
 */
export const WhiteGloveScreenStyleFactory = {
  getStyle: () => base,
};
