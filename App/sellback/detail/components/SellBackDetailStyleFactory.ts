/*
 * Holds the styles shared by the components of the sell detail page in one constant object,
 * grouped by the part of the page they dress. The object is built once, when the module loads, and
 * getStyle hands out that same object on each call. A change to a group can therefore touch
 * several components.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Borders, Colors, Shapes } from '../../../core/common/styleTokens';

const ICON_BOX = 40;
/**
 * Gives a colour but no width; each user adds the borders that it needs, so that neighbouring
 * cells don't draw a line twice.
 */
const tableLine = { borderColor: Colors.lightGrey.color } as const;
/**
 * Leaves the background to its users: the appointment and the payout share this shape on different
 * greys.
 */
const greyBox = { borderRadius: 5, padding: 16, gap: 14 } as const;

/**
 * The page background is chosen by GridLayout.isTablet at load time and isn't looked at again. The
 * const assertion keeps values such as 'row' and 'absolute' as literal types, which the style
 * props ask for.
 */
const base = {
  page: GridLayout.isTablet ? Colors._lineGrey : Colors._bgGrey,
  gap: { ...Shapes.topGreyBorder, height: 12 },
  tabletPage: { ...Colors._lineGrey, padding: 12 },
  card: {
    ...Colors._white,
    paddingHorizontal: 20,
    borderWidth: 0.5,
    borderColor: Colors.lineGrey.color,
  },
  details: { padding: 20, gap: 12 },
  steps: {
    icon: {
      width: ICON_BOX,
      height: ICON_BOX,
      marginHorizontal: 8,
      alignItems: 'center',
      justifyContent: 'center',
    },
    mark: { position: 'absolute', top: -2, right: -4, width: 16, height: 16 },
    lineColor: Colors.lineGrey.color,
  },
  appointment: { ...Colors._grayf5, ...greyBox },
  payout: { ...Colors._bgGrey, ...greyBox },
  noteBox: { marginTop: 8 },
  outlinedButton: { ...Borders.solidLightBlack, minHeight: 40 },
  button: { minHeight: 40 },
  offer: {
    value: { alignItems: 'center', gap: 6, marginVertical: 8 },
    buttons: { flexDirection: 'row', gap: 12 },
  },
  history: {
    styles: { ...Colors._white, padding: 20, gap: 12 },
    table: { ...tableLine, borderWidth: 1 },
    header: { ...Colors._grayf5, ...tableLine, borderBottomWidth: 1, padding: 10 },
    columns: { flexDirection: 'row' },
    titles: { ...tableLine, flex: 0.75, borderRightWidth: 1, padding: 10, gap: 10 },
    values: { flex: 1, padding: 10, gap: 10 },
  },
  wishlist: {
    styles: { ...Colors._white, ...Shapes.topGreyBorder, paddingBottom: 12 },
    heading: { paddingHorizontal: 20, paddingVertical: 15 },
  },
  shoppingButton: { height: 50 },
  inlineIcon: { width: 16, height: 16, transform: [{ translateY: 3 }] },
} as const;

export const SellBackDetailStyleFactory = {
  getStyle: () => base,
};
