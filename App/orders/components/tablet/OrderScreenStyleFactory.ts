/*
 * Holds the styles that the tablet's order list and order detail share. `getStyle` returns the
 * same constant object at every call, so components may call it on each render but must not change
 * what they get.
 */
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

/**
 * Width of the selection mark on rows and tabs. A selected row gives up as much left padding as
 * the border takes, 3 + 17 = 20, so its text stays in place. Tabs keep a transparent border of
 * this width and change just its colour.
 */
const MARK_WIDTH = 3;

const OrderScreenStaticStyle = {
  page: Colors._bgGrey,
  pane: Colors._lineGrey,
  yearBar: Colors._bgGrey,
  number: { ...Colors.black, ...Texts.Lato_16_900 },
  note: { ...Colors.grey, ...Texts.Lato_13_400 },
  row: {
    styles: {
      ...Shapes.bottomGreyBorder,
      height: 127,
      justifyContent: 'center',
      alignItems: 'flex-start',
      paddingHorizontal: 20,
      gap: 6,
    },
    _selected: {
      ...Colors._white,
      borderLeftWidth: MARK_WIDTH,
      borderLeftColor: Colors.black.color,
      paddingLeft: 20 - MARK_WIDTH,
    },
  },
  header: {
    styles: {
      ...Colors._white,
      ...Shapes.bottomGreyBorder,
      height: 128,
      justifyContent: 'space-between',
    },
    top: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      alignItems: 'flex-start',
      padding: 20,
      paddingBottom: 0,
    },
    titles: { gap: 6 },
    tabs: { flexDirection: 'row' },
    tab: {
      styles: {
        flex: 1,
        height: 48,
        justifyContent: 'center',
        alignItems: 'center',
        borderBottomWidth: MARK_WIDTH,
        borderColor: 'transparent',
      },
      _selected: { borderColor: Colors.black.color },
      text: { ...Colors.grey, ...Texts.Lato_14_900, letterSpacing: 1 },
      selectedText: Colors.black,
    },
  },
  total: { ...Colors._white, ...Shapes.topGreyBorder },
} as const;

export const OrderScreenStyleFactory = {
  getStyle: () => OrderScreenStaticStyle,
};
