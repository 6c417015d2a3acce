/*
 * Holds the styles of the sell-back info page in one constant object. Phone or tablet is decided
 * once, when the module loads, so getStyle gives the same object at each call and costs nothing
 * during a render.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

const { isTablet } = GridLayout;

/**
 * The steps and the inside of a step run in opposite directions, and a tablet swaps both. `flex:
 * 1` moves along: on a tablet the steps share the row's width, on a phone the texts fill what the
 * picture leaves.
 */
const base = {
  block: Colors._white,
  banner: { aspectRatio: isTablet ? 1024 / 351 : 414 / 200 },
  introduction: {
    gap: 10,
    paddingVertical: isTablet ? 40 : 24,
    paddingHorizontal: isTablet ? '20%' : 24,
  },
  heading: isTablet ? { ...Texts.Lato_18_900, lineHeight: 24 } : undefined,
  separator: { ...Shapes.topBottomGreyBorder, height: 12 },
  lastSeparator: { ...Shapes.topGreyBorder, height: 12 },
  howItWorks: { ...Shapes.topGreyBorder, padding: 20, gap: 24 },
  steps: { flexDirection: isTablet ? 'row' : 'column', gap: 24 },
  step: {
    styles: {
      flexDirection: isTablet ? 'column' : 'row',
      alignItems: 'center',
      gap: 16,
      ...(isTablet && { flex: 1 }),
    },
    texts: { gap: 3, ...(isTablet ? { paddingHorizontal: 20 } : { flex: 1 }) },
    text: { textAlign: isTablet ? 'center' : 'left' },
  },
  comment: { ...Colors.grey, ...Texts.Lato_12_400, lineHeight: 16 },
  footer: {
    ...Colors._white,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 16,
    gap: 10,
  },
  footerText: { flexShrink: 1 },
  faqLink: { ...Colors.gold, ...Texts.Lato_14_900 },
} as const;

export const SellBackInfoStyleFactory = {
  getStyle: () => base,
};
