/*
 * Holds the styles that the landing sections, the title row and the call-to-action button draw
 * from, as one constant object. The tablet variants are settled when the module loads, and
 * getStyle hands out the same object each time.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';
import { CATALOGUE_BLUE } from '../../components/SellStyleFactory';

const { isTablet } = GridLayout;
/**
 * Goes with a fixed width, which would otherwise leave the element at the start of its column. `as
 * const` keeps the value a literal, as the style types require.
 */
const centred = { alignSelf: 'center' } as const;

/**
 * Where tokens are spread in, a property written after them wins over theirs. The header's banner
 * keeps its ratio at any width: 768 wide makes it 330 high, 384 wide makes it 165.
 */
const base = {
  strip: { height: 12 },
  titleRow: { ...Colors._white, ...Shapes.linePadding },
  button: isTablet ? { width: 315, minHeight: 33, ...centred } : { minHeight: 40 },
  header: {
    styles: { ...Colors._white, ...Shapes.bottomGreyBorder },
    banner: { aspectRatio: 768 / 330 },
    texts: { padding: 20, gap: 8 },
  },
  services: {
    styles: { ...Colors._white, ...Shapes.topBottomGreyBorder, marginVertical: 12 },
    section: { ...Shapes.topGreyBorder, padding: 20, gap: 16 },
    picture: { width: 335, maxWidth: '100%', height: 234, alignSelf: 'center' },
    requirements: { gap: 4 },
    sellBackRow: { ...Shapes.topGreyBorder, padding: 20 },
    link: { textDecorationLine: 'underline' },
  },
  examples: {
    styles: { ...Colors._white, ...Shapes.topBottomGreyBorder, padding: 20, gap: 24 },
    section: { alignItems: 'center' },
    badge: { backgroundColor: CATALOGUE_BLUE, width: 180, height: 37, justifyContent: 'center' },
    badgeText: { ...Colors.white, ...Texts.Lato_14_900, textAlign: 'center' },
    sellingCard: { borderWidth: 3, borderColor: CATALOGUE_BLUE, padding: 15 },
    buyingText: { marginVertical: 20 },
    buyingCards: {
      flexDirection: isTablet ? 'row' : 'column',
      justifyContent: 'center',
      flexWrap: 'wrap',
    },
    buyingCard: { ...Shapes.allGreyBorder, width: 210, alignItems: 'center', paddingVertical: 15 },
    divider: isTablet ? { width: 70, ...centred } : { marginVertical: 12 },
    dividerLine: { flex: 1, width: 'auto' },
  },
} as const;

export const SellLandingStyleFactory = {
  getStyle: () => base,
};
