/*
 * Supplies the styles for price rows, the credits box, section headers and the coupon modal.
 * `base` is fixed and built once on load, while the frame of the modal depends on the window and
 * is worked out anew on each `getStyle` call. A component therefore has the frame for the window
 * as it was when it last asked.
 */
import { Platform } from 'react-native';
import { isIphoneX } from '../../core/common/deviceSize';
import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../core/common/styleTokens';
import { getWindowSize } from '../../core/common/windowSize';
import { getTabletPopupModalScale } from '../../ui/layout/tabletScales';

const inline = { flexDirection: 'row', alignItems: 'center' } as const;
const text = { ...Texts.Lato_14_400, ...Colors.black } as const;
const heading = { ...Texts.Lato_14_900, ...Colors.black, letterSpacing: 1 } as const;
const link = { ...Texts.Lato_14_900, ...Colors.gold } as const;

/**
 * `priceLine._first` and `label._underlined` hold only what they change, so they must come after
 * the base style in a style array, as in `PriceLine`.
 */
const base = {
  priceLine: {
    styles: { ...inline, marginTop: 10 },
    _first: { marginTop: 0 },
    text: { styles: text, _first: Texts.Lato_14_900 },
    label: { styles: { flexShrink: 1 }, _underlined: { textDecorationLine: 'underline' } },
    icon: { width: 20, height: 20, marginRight: 10 },
    gap: { flexGrow: 1, minWidth: 3 },
  },
  couponLink: {
    styles: { alignSelf: 'flex-start', marginTop: 10 },
    text: { ...Texts.Lato_14_900, ...Colors.grey, textDecorationLine: 'underline' },
  },
  creditsEarned: {
    styles: { ...Shapes.allGreyBorder, padding: 15 },
    row: { ...inline, justifyContent: 'space-between', height: 18 },
    text: { ...Texts.Lato_14_400, ...Colors.green2 },
    note: { ...Texts.Lato_13_400, ...Colors.grey, lineHeight: 16, marginTop: 5 },
  },
  boutiqueHeader: {
    styles: {
      ...Colors._white,
      ...Shapes.bottomGreyBorder,
      padding: 12,
      paddingTop: 15,
      paddingBottom: 15,
    },
    text: heading,
  },
  reviewItem: {
    styles: { ...Shapes.allGreyBorder, paddingHorizontal: 12, paddingVertical: 20 },
    _belowEstimate: { marginTop: 12 },
  },
  policy: {
    styles: { flexDirection: 'row' },
    text: { ...Texts.Lato_13_400, ...Colors.black, flex: 1, lineHeight: 20, marginLeft: 10 },
    link: { ...Texts.Lato_13_900, ...Colors.gold },
    error: { marginTop: 5 },
  },
  sectionHeader: {
    styles: {
      ...inline,
      ...Colors._white,
      ...Shapes.bottomGreyBorder,
      ...Shapes.linePadding,
      justifyContent: 'space-between',
    },
    title: { ...heading, flexShrink: 1 },
    link,
  },
} as const;

/** The frame of the coupon modal, which other forms over a page share. */
function buildCouponModal() {
  const window = getWindowSize();
  const { isTablet } = GridLayout;
  // On a phone both factors are 1, so the sums below work on the plain window size.
  const scale = isTablet ? getTabletPopupModalScale() : { width: 1, height: 1 };
  // Where `isIphoneX` holds on iOS, 78 more is taken off the height: a phone window of 400 by 800
  // gives a frame of 376 by 597 there, and 376 by 675 otherwise. On a tablet the width loses no
  // fixed 24, and the height is scaled after the subtraction.
  const notch = Platform.OS === 'ios' && isIphoneX() ? 78 : 0;
  return {
    styles: {
      ...Colors._white,
      width: window.width * scale.width - (isTablet ? 0 : 24),
      height: (window.height - 125 - notch) * scale.height,
    },
    title: {
      styles: { ...Shapes.bottomGreyBorder, height: 49, justifyContent: 'center' },
      text: { ...heading, textAlign: 'center' },
      cancel: { position: 'absolute', top: 15, right: 21, width: 16, height: 16 },
    },
  } as const;
}

/** What the bag, the checkout and the orders have in common. */
export const ShoppingBagStyleFactory = {
  // The outer object is new on each call but the parts of `base` are shared, so `priceLine` stays
  // the same object between renders while `couponModal` doesn't.
  getStyle: () => ({ ...base, couponModal: buildCouponModal() }),
};
