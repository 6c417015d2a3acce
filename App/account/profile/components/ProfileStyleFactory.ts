/*
 * Holds the styles that the profile's headers, section rows, badge and password field draw from.
 * Nearly everything is fixed when the module loads, in `base`; only the header button's size is
 * worked out on each call, because it depends on the window's width. The small constants at the
 * top are spread into several entries, and in each spread the later properties win, so the order
 * of the spreads matters.
 */
import { StyleSheet } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';
import { getTabletSmallShrinkScale } from '../../../ui/layout/tabletScales';

/**
 * Read once at load, so the tablet or phone sizes below stay the same for the whole run.
 */
const { isTablet } = GridLayout;
const centred = { alignItems: 'center', justifyContent: 'center' } as const;
/**
 * `hairlineWidth` is the thinnest line the platform draws well, so it varies with the screen's
 * density.
 */
const hairline = {
  borderColor: Colors.lineGrey.color,
  borderBottomWidth: StyleSheet.hairlineWidth,
};
const text = { ...Colors.black, ...Texts.Lato_14_400 };
/**
 * Shared by the section rows and the sign-out row. It has a line at the bottom only, since stacked
 * rows border each other; the sign-out row stands apart and adds a top line of its own.
 */
const row = {
  ...Colors._white,
  ...hairline,
  flexDirection: 'row',
  alignItems: 'center',
  height: 50,
  paddingHorizontal: 20,
  gap: 15,
} as const;

/**
 * In `value`, for instance, `text` brings the font and a black colour, and `Colors.grey` spread
 * after it replaces that colour. Swapping the two would change the result.
 */
const base = {
  page: Colors._white2,
  picture: Shapes.imageBehind,
  guestHeader: {
    styles: { ...centred, minHeight: isTablet ? 300 : 200, paddingVertical: 12 },
    title: { ...text, ...Texts.Georgia_20_400 },
    subtitle: { ...text, marginTop: 4, marginBottom: 6, marginHorizontal: 20, textAlign: 'center' },
  },
  memberHeader: {
    styles: {
      ...centred,
      flexDirection: 'row',
      height: isTablet ? 150 : 100,
      paddingHorizontal: 20,
    },
    greeting: { ...text, ...Texts.Georgia_20_400, flexShrink: 1 },
    name: { textDecorationLine: 'underline' },
    icon: { marginLeft: 10 },
  },
  grid: {
    row: { ...Colors._white, ...hairline, flexDirection: 'row' },
    cell: { flex: 1, height: 100, alignItems: 'center', paddingTop: 16 },
    _divided: { borderLeftWidth: StyleSheet.hairlineWidth, borderColor: Colors.lineGrey.color },
    icon: { width: 40, height: 40 },
    label: { ...text, ...Texts.Lato_13_400, marginTop: 4 },
    balance: { ...Colors.grey, ...Texts.Lato_12_400 },
    dot: {
      ...Colors._red,
      position: 'absolute',
      top: 3,
      right: 6,
      width: 9.5,
      height: 9.5,
      borderRadius: 5,
      borderWidth: 1,
      borderColor: Colors.white.color,
    },
    badge: { position: 'absolute', top: 5, right: 7 },
  },
  newBadge: {
    styles: { ...Colors._red, ...centred, height: 15, borderRadius: 2, paddingHorizontal: 4 },
    text: { ...Colors.white, ...Texts.Lato_10_900 },
  },
  section: {
    header: {
      ...hairline,
      height: 47,
      justifyContent: 'flex-end',
      paddingHorizontal: 20,
      paddingBottom: 8,
    },
    title: { ...Colors.lightGrey, ...Texts.Lato_13_900, letterSpacing: 1 },
    row,
    label: { ...text, flexGrow: 1 },
    value: { ...text, ...Colors.grey, flexShrink: 1, textDecorationLine: 'underline' },
  },
  signOut: {
    styles: { ...row, ...centred, borderTopWidth: StyleSheet.hairlineWidth, marginTop: 47 },
    text: { ...text, ...Colors.red },
  },
  version: {
    text: { ...Colors.lightGrey, ...Texts.Lato_13_400, textAlign: 'center', marginVertical: 30 },
    _empty: { height: 47 },
  },
  passwordField: { ...Shapes.allGreyBorder },
} as const;

/**
 * A caller that uses `headerButton` must pass the real window width, because the default of 0 is
 * meant for those that don't read it. On a phone 390 wide the button becomes 390 - 40 = 350, which
 * leaves 20 on each side when centred; on a tablet the width is multiplied by the shrink scale.
 * Each call returns a new outer object, but the entries from `base` are shared and must not be
 * changed.
 */
export const ProfileStyleFactory = {
  getStyle: (windowWidth = 0) => ({
    ...base,
    headerButton: {
      width: isTablet ? windowWidth * getTabletSmallShrinkScale() : windowWidth - 40,
      height: 44,
      marginTop: 10,
    },
  }),
};
