import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../core/common/styleTokens';

/** On tablets a sheet's content keeps to a column, so that the eye needn't cross the screen. */
const column = {
  width: '100%',
  maxWidth: GridLayout.isTablet ? 560 : undefined,
  alignSelf: 'center',
} as const;
const heading = { ...Colors.black, ...Texts.Lato_14_900, letterSpacing: 1 };

const base = {
  scroll: { flexGrow: 0, flexShrink: 1 },
  column,
  section: { paddingHorizontal: 20, paddingVertical: 22 },
  line: { ...Shapes.bottomGreyBorder, marginHorizontal: 20 },
  heading,
  headingRow: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 15 },
  note: { ...Colors.grey, ...Texts.Lato_13_400, lineHeight: 18, marginTop: 6 },
  stock: { ...Colors.red, ...Texts.Lato_13_900 },
  error: { marginTop: 10 },
  inBag: {
    styles: { ...Colors._grayf5, ...Shapes.bottomGreyBorder, padding: 12 },
    text: { ...Colors.black, ...Texts.Lato_13_400, textAlign: 'center' },
    size: Texts.Lato_13_900,
  },
  offer: {
    price: { ...Colors.black, ...Texts.Lato_14_400, marginTop: 14 },
    row: { flexDirection: 'row', alignItems: 'flex-start', marginTop: 14 },
    currency: { ...Colors.black, ...Texts.Lato_14_900, width: 40, lineHeight: 45 },
    field: { flex: 1, marginBottom: 0 },
  },
} as const;

/** The product page's bottom sheets: the bag's and the offer's. */
export const SheetStyleFactory = {
  getStyle: () => base,
};
