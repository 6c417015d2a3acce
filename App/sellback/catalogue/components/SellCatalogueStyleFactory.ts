/*
 * Holds the styles of the sell catalogue: its header, the sell now box, the pinned bar and the
 * condition page. They are put together once, when the module loads, and getStyle hands out that
 * same object on each call. Callers must therefore treat it as read-only, since a change made by
 * one would show in the others.
 */
import { ProductListStyleFactory } from '../../../catalogue/components/ProductListStyleFactory';
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';
import { CATALOGUE_BLUE } from '../../components/SellStyleFactory';

/**
 * Read once at load, so setting GridLayout.isTablet afterwards changes nothing in these styles.
 */
const { isTablet } = GridLayout;
const row = { flexDirection: 'row', alignItems: 'center' } as const;

/**
 * The negative margin takes the grid's left padding for both sides: a padding of 16 gives -16 left
 * and right, which fits only while the two are equal. On a phone the spread of false adds no flex
 * to a step, and the condition page has no style at all.
 */
const base = {
  /** Undoes the grid's padding. */
  fullWidth: { marginHorizontal: -ProductListStyleFactory.getStyle().styles.paddingLeft },
  header: {
    styles: { ...Colors._white, marginBottom: 12 },
    banner: { height: isTablet ? 351 : 164 },
    frame: { ...Shapes.allGreyBorder, borderBottomWidth: 0, padding: 20, gap: 16 },
    title: { ...Colors.black, ...Texts.Lato_20_400, textAlign: 'center' },
    steps: { flexDirection: isTablet ? 'row' : 'column', gap: 8 },
    step: { ...Colors._grayf5, padding: 12, gap: 2, ...(isTablet && { flex: 1 }) },
    stepTitle: { ...Texts.Lato_14_900, color: CATALOGUE_BLUE, textAlign: 'center' },
    contact: { alignItems: 'center', gap: 6 },
    channels: { ...row, flexWrap: 'wrap', justifyContent: 'center', columnGap: 24 },
    channel: { ...row, gap: 6, minHeight: 32 },
    channelName: { textDecorationLine: 'underline' },
    footer: { ...Colors.grey, ...Texts.Lato_12_400, textAlign: 'center' },
  },
  sellNow: {
    styles: { ...Colors._white, alignItems: 'center', padding: 20, marginBottom: 12, gap: 12 },
    button: { width: 240, height: 40 },
  },
  pinnedBar: { position: 'absolute', top: 0, right: 0, left: 0 },
  condition: {
    page: isTablet ? ({ width: 460, alignSelf: 'center', paddingTop: 60 } as const) : undefined,
    card: { ...Colors._white, ...Shapes.allGreyBorder, padding: 20, paddingBottom: 8, gap: 16 },
    hint: { borderWidth: 1, borderColor: Colors.bgGrey.color, padding: 12 },
    choice: { paddingBottom: 14, gap: 2 },
    name: { ...row, gap: 10 },
    description: { marginLeft: 26 },
    quote: {
      ...Colors._white,
      borderWidth: 12,
      borderColor: Colors.lineGrey.color,
      alignItems: 'center',
      padding: 20,
      gap: 8,
    },
  },
} as const;

export const SellCatalogueStyleFactory = {
  getStyle: () => base,
};
