/*
 * Joins the fixed styles of the contact form with a width and a base height worked out from the
 * window's size. Phones use fixed shares of the window, and tablets the scales that popups have
 * there.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Borders, Colors, Shapes, Texts } from '../../../core/common/styleTokens';
import { getTabletPopupModalScale } from '../../../ui/layout/tabletScales';

const bold = { ...Colors.black, ...Texts.Lato_14_900 };

const base = {
  titleBar: { ...Shapes.bottomGreyBorder, padding: 15 },
  title: { ...bold, letterSpacing: 1, textAlign: 'center' },
  subTitle: { ...bold, marginTop: 15, marginHorizontal: 15 },
  error: { marginTop: 15, marginHorizontal: 15 },
  body: { flex: 1 },
  form: { padding: 15 },
  caption: bold,
  privateViewing: {
    title: { textAlign: 'left' },
    subHeading: { ...Colors.grey, ...Texts.Lato_13_400, lineHeight: 18, marginTop: 6 },
    link: { textDecorationLine: 'underline' },
  },
  messageBox: {
    styles: { flexDirection: 'row' },
    _free: { flex: 1, padding: 15 },
    _framed: {
      ...Borders.solidGrey,
      height: 110,
      padding: 10,
      marginTop: 7,
      marginBottom: 10,
    },
    input: {
      ...Colors.black,
      ...Texts.Lato_14_400,
      flex: 7,
      minWidth: 0,
      padding: 0,
      lineHeight: 20,
      textAlignVertical: 'top',
      outlineWidth: 0,
      outlineStyle: 'solid',
    },
    placeholder: Colors.grey,
    pictureColumn: { flex: 3, marginLeft: 10 },
    picture: { width: '100%', height: '100%', maxHeight: 110 },
  },
} as const;

export const ContactModalStyleFactory = {
  // The two sizes are worked out anew at each call, while the other entries are shared. Called
  // without arguments it is of use for the fixed styles only, as the width then comes to -30 and
  // the height to 0.
  getStyle(windowWidth = 0, windowHeight = 0) {
    const { isTablet } = GridLayout;
    const scale = getTabletPopupModalScale();
    // A phone window of 360 by 800 gives a width of 360 - 30 = 330, which leaves 15 at either side
    // of a centred box, and a height of 800 * 0.6 = 480.
    return {
      ...base,
      width: windowWidth * (isTablet ? scale.width : 1) - 30,
      baseHeight: windowHeight * (isTablet ? scale.contactModalHeight : 0.6),
    };
  },
};
