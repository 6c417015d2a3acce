/*
 * Keeps the styles of the address list, its rows, links, delete button and docked button in one
 * constant table that every `getStyle` call returns. Keys such as `_phone` and `_tablet` are not
 * applied here; the component that knows the layout adds them over `styles`.
 */
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

const link = { ...Texts.Lato_14_900, ...Colors.gold } as const;

/**
 * Some sizes depend on each other. The dock is 42 high plus 8 above and 8 below, so 58 and its top
 * border, which the 60 under `content` has to clear.
 */
const base = {
  page: Colors._grayf4,
  /** The docked button never covers the last row. */
  content: { paddingBottom: 60 },
  barButton: { width: 70 },
  row: {
    styles: { ...Colors._white, flexDirection: 'row', alignItems: 'center' },
    _phone: Shapes.bottomGreyBorder,
    _tablet: { ...Shapes.allGreyBorder, flex: 1, alignItems: 'stretch' },
    body: { flex: 1, padding: 20 },
    address: { flexGrow: 1 },
    tick: { width: 16, height: 16, marginRight: 20, alignSelf: 'center' },
    editLink: { styles: { alignSelf: 'flex-start', marginTop: 10 }, text: link },
  },
  deleteButton: {
    styles: { alignSelf: 'center', paddingLeft: 20, paddingVertical: 10 },
    image: { width: 22, height: 24 },
  },
  pair: { flexDirection: 'row', columnGap: 12, marginTop: 12, marginHorizontal: 12 },
  emptyCell: { flex: 1, borderWidth: 1, borderColor: 'transparent' },
  addLink: {
    styles: { ...Colors._white, ...Shapes.bottomGreyBorder, ...Shapes.linePadding },
    _tablet: { ...Shapes.allGreyBorder, margin: 12 },
    text: link,
  },
  dock: {
    styles: {
      ...Colors._white,
      ...Shapes.topGreyBorder,
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      paddingHorizontal: 12,
      paddingVertical: 8,
    },
    button: { height: 42 },
    _tablet: { alignSelf: 'center', width: '43%' },
  },
} as const;

export const AddressListStyleFactory = {
  getStyle: () => base,
};
