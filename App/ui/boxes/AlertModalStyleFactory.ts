/*
 * Supplies the style tables of notices and dialogs: a constant part, which the calls share, and
 * two entries that are worked out from the window's width. AlertModal uses the constant part alone
 * and passes no width, while MessageBoxStyleFactory passes one and builds on the result.
 */
import { GridLayout } from '../../core/common/GridLayout';
import { Borders, Colors, Shapes, Texts } from '../../core/common/styleTokens';
import { getTabletPopupModalScale } from '../layout/tabletScales';

const title = { ...Colors.black, ...Texts.Lato_14_900, letterSpacing: 1 } as const;

const base = {
  styles: { height: 150, width: 160 },
  touchContainer: {
    styles: { flex: 1, flexDirection: 'column' },
    noneCloseBtn: { justifyContent: 'center', alignItems: 'center', margin: 30 },
    withCloseBtn: { justifyContent: 'flex-start', alignItems: 'stretch', margin: 0 },
  },
  image: { styles: { width: 50, height: 50 } },
  text: {
    styles: { ...title, textAlign: 'center' },
    description: {
      ...Colors.black,
      ...Texts.Lato_14_400,
      marginTop: 5,
      textAlign: 'center',
      lineHeight: 20,
    },
  },
  _underLineLink: {
    styles: Shapes.bottomGreyBorder,
    text: { ...Texts.Lato_14_400, ...Colors.grey },
  },
  priceModal: {
    closeBtn: { top: 15, right: 15 },
    titleContainer: {
      borderStyle: Borders.solid.borderStyle,
      borderBottomWidth: 1,
      borderColor: Colors.lineGrey.color,
    },
    text: {
      title,
      subTitle: { ...Colors.black, ...Texts.Lato_14_900 },
      price: { ...Colors.black, ...Texts.Lato_14_400 },
      normal: { ...Colors.black, ...Texts.Lato_14_400 },
      limited: { ...Colors.red, ...Texts.Lato_14_900 },
      endAt: { ...Colors.grey, ...Texts.Lato_14_400 },
      disable: { ...Colors.lightGrey, ...Texts.Lato_14_400, textDecorationLine: 'line-through' },
      toggleDetail: { ...Colors.grey, ...Texts.Lato_14_400, textAlign: 'left' },
    },
  },
} as const;

/** The boxes of notices and dialogs. `generalModal` and `contactSuccessModal` follow the window. */
export const AlertModalStyleFactory = {
  // Pass the real width before using the two entries that depend on it: with the default of 0, a
  // phone's `generalModal` would be 0 - 30 = -30 wide.
  getStyle(windowWidth = 0) {
    const { isTablet } = GridLayout;
    // A phone's window of 390 gives a box of 360. A tablet takes a share of the window instead,
    // and nothing is subtracted.
    const width = isTablet ? windowWidth * getTabletPopupModalScale().width : windowWidth - 30;
    // A share of the box, not of the window: 360 on a phone gives 36 on either side and leaves 288
    // for the content.
    const margin = width * (isTablet ? 0.15 : 0.1);
    return {
      ...base,
      generalModal: { styles: { height: 205, width } },
      contactSuccessModal: {
        container: {
          flex: 1,
          justifyContent: 'center',
          alignItems: 'center',
          marginLeft: margin,
          marginRight: margin,
        },
      } as const,
    };
  },
};
