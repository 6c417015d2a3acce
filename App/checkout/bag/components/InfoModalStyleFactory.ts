/*
 * Holds the styles of the bag's explanation boxes and of the order cards shown in them. Everything
 * is constant except the outer frame, whose width getStyle works out from the device and the
 * window.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

const centred = { ...Colors.black, textAlign: 'center' } as const;
const text = { ...centred, ...Texts.Lato_14_400, lineHeight: 20 } as const;
const bold = { ...centred, ...Texts.Lato_14_900 } as const;

/**
 * Two order cards at their minimum height of 170 with the gap of 20 need 360, so a box of the
 * _several height, 330, can't show both whole.
 */
const base = {
  image: { width: 50, height: 50, alignSelf: 'center', marginBottom: 15 },
  title: { ...bold, letterSpacing: 1, marginHorizontal: 20 },
  text: { ...text, marginTop: 10 },
  hint: {
    styles: { ...Colors._grayf4, padding: 20, marginTop: 20 },
    title: bold,
    text: { ...text, ...Texts.Lato_13_400, marginTop: 5 },
  },
  _tightCross: { top: 10, right: 10 },
  orders: {
    styles: { height: 170, marginTop: 20, flexGrow: 0 },
    _several: { height: 330 },
    content: { rowGap: 20 },
    card: { ...Colors._white, ...Shapes.allGreyBorder, minHeight: 170, paddingTop: 18 },
    number: { ...bold, marginBottom: 8 },
    caption: { ...text, ...Colors.grey },
    value: Colors.black,
    button: { height: 44, marginTop: 'auto' },
  },
} as const;

export const InfoModalStyleFactory = {
  // A phone window of 390 gives a box 366 wide. Without arguments the phone width would be -24, so
  // such callers may read only the constant parts, as PendingOrderCard does with orders.
  getStyle: (windowWidth = 0, tabletWidth = 376) => ({
    ...base,
    styles: {
      width: GridLayout.isTablet ? tabletWidth : windowWidth - 24,
      padding: 25,
      paddingTop: 40,
    },
  }),
};
