/*
 * Builds the style table for coupon cards and for the modal that lists them. The constant part,
 * `base`, is put together once when the module loads, including its choices by platform and
 * device. `getStyle` adds the widths, which are worked out from the window at the moment of the
 * call. A component therefore has to ask for the table again after the window has changed size, or
 * it keeps the old widths.
 */
import { Platform } from 'react-native';
import { isIphoneX } from '../../core/common/deviceSize';
import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Texts } from '../../core/common/styleTokens';
import { getWindowSize } from '../../core/common/windowSize';
import { getTabletPopupModalScale } from '../layout/tabletScales';

/**
 * Read once at load, so the button in `base` and the widths below go by the same answer for as
 * long as the app runs.
 */
const { isTablet } = GridLayout;
const TINT = 'rgba(152, 122, 82, 0.05)';
/**
 * `as const` keeps the literal type 'stretch'; a plain string would not fit React Native's style
 * types.
 */
const fullWidth = { alignSelf: 'stretch' } as const;

/**
 * On a phone 390 wide the cards get 390 - 70 = 320 and the rows 370, and `home` is undefined. On a
 * tablet 1000 wide with a popup scale of 0.6 the card is 600 - 40 = 560, the home body 573 and its
 * frame 576.
 */
function getWidths() {
  const windowWidth = getWindowSize().width;
  const card = isTablet ? windowWidth * getTabletPopupModalScale().width - 40 : windowWidth - 70;
  return {
    card: { width: card },
    /** In the home page's box the cards fill their columns. */
    home: isTablet ? { body: { width: card + 13 }, frame: { width: card + 16 } } : undefined,
    rows: { width: windowWidth - 20 },
  };
}

/**
 * Entries with a leading underscore hold just what differs from the plain entry, so they are meant
 * to be laid over it and not used alone.
 */
const base = {
  modal: {
    styles: { paddingBottom: 20 },
    title: {
      styles: {
        flexDirection: 'row',
        justifyContent: 'center',
        alignItems: 'center',
        marginTop: 20,
        marginBottom: 10,
      },
      first: { ...Colors.black, ...Texts.Lato_14_900, letterSpacing: 1 },
      second: { ...Colors.red, ...Texts.Quentin_36_400, marginLeft: 8 },
    },
    /** More than two cards scroll. */
    list: { styles: { paddingHorizontal: 15 }, _long: { height: 190 } },
    card: { marginBottom: 15 },
    row: {
      styles: { flexDirection: 'row', justifyContent: 'center', gap: 8, alignSelf: 'center' },
      _last: { justifyContent: 'flex-start' },
    },
    info: {
      ...Colors.grey,
      ...Texts.Lato_13_400,
      textAlign: 'center',
      lineHeight: 18,
      marginHorizontal: 30,
      marginBottom: 15,
    },
    button: isTablet
      ? ({ height: 33, width: 345, alignSelf: 'center' } as const)
      : { height: 33, marginHorizontal: 15 },
    topMargin: { marginTop: Platform.OS === 'ios' && !isIphoneX() ? 20 : 0 },
  },
  card: {
    styles: { paddingHorizontal: 5 },
    strip: {
      styles: {
        ...Colors._gold,
        height: 22,
        marginBottom: -2,
        alignItems: 'center',
        justifyContent: 'center',
      },
      text: { ...Colors.white, ...Texts.Lato_10_900, letterSpacing: 1 },
    },
    frame: {
      selected: {
        borderWidth: 3,
        borderStyle: 'solid',
        borderColor: Colors.gold.color,
        backgroundColor: TINT,
      },
      locked: { borderWidth: 2, borderStyle: 'dashed', borderColor: Colors.lineGrey.color },
      normal: { borderWidth: 2, borderStyle: 'dashed', borderColor: Colors.lightGrey.color },
    },
    body: {
      styles: {
        backgroundColor: TINT,
        minHeight: 60,
        flexGrow: 1,
        paddingVertical: 8,
        alignItems: 'center',
        justifyContent: 'center',
        paddingHorizontal: 10,
      },
      _locked: Colors._grey2,
      titleFrame: { maxWidth: '100%' },
      title: { ...Colors.black, ...Texts.Lato_14_900, letterSpacing: 1, textAlign: 'center' },
      _lockedTitle: {
        borderWidth: 2,
        borderStyle: 'dashed',
        borderColor: Colors.lightGrey.color,
        paddingHorizontal: 6,
      },
      description: { ...Colors.black, ...Texts.Lato_13_400, marginTop: 5, textAlign: 'center' },
      _lockedDescription: Colors.lightGrey,
    },
    icon: { position: 'absolute', top: 0, right: 0, width: 20, height: 20 },
    placeholder: { height: 80 },
  },
  fullWidth,
} as const;

/** The exclusive coupons of the home page and of the bag. Widths follow the window. */
export const ExclusiveCouponStyleFactory = {
  // The spread is shallow: the nested objects are shared by every caller and must not be changed
  // in place. Just `widths` is new with each call.
  getStyle: () => ({ ...base, widths: getWidths() }),
};
