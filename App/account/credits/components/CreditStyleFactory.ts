/*
 * Builds the styles that the credit components share. The parts in base are made once, when the
 * module loads, and handed out as the same objects on each call, so callers must not change them.
 * The styles for list and redeemCard are worked out per call from the window width; a component
 * that uses neither may leave the width out.
 */
import { Platform } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

const { isTablet } = GridLayout;
const inRow = { flexDirection: 'row', alignItems: 'center' } as const;
const card = { ...Colors._white, ...Shapes.allGreyBorder };
const totalIcon = isTablet ? 30 : 33;

/**
 * elevation works on Android alone, so the other platforms get their shadow from boxShadow.
 */
const shadow =
  Platform.OS === 'android'
    ? { elevation: 3, borderWidth: 1, borderColor: Colors.white.color }
    : { boxShadow: '0 2px 8px rgba(0, 0, 0, 0.12)' };

/**
 * Nothing in here may depend on the window width: it would be fixed at load and not follow a
 * rotation or a resize. Such values belong in getStyle.
 */
const base = {
  header: {
    styles: { ...Colors._white2, paddingTop: 41 },
    picture: Shapes.imageBehind,
    figures: { alignItems: 'center', gap: 6, marginBottom: 30 },
    label: { ...Colors.black, ...Texts.Lato_14_900, letterSpacing: 1 },
    line: { ...inRow, gap: 6 },
    totalIcon: { width: totalIcon, height: totalIcon },
    total: { ...Colors.black, ...Texts.Lato_36_900 },
    expiring: { ...Colors.red, ...Texts.Lato_13_400 },
  },
  redeem: {
    header: { paddingVertical: 14 },
    form: { paddingHorizontal: 20, paddingBottom: 20 },
    touchable: Colors._transparent,
  },
  page: Colors._white,
  row: {
    styles: { marginTop: 15 },
    date: { ...Colors.grey, ...Texts.Lato_13_400, marginBottom: 6 },
    card: { ...card, ...inRow, padding: 15 },
    left: { flex: 6, alignItems: 'flex-start', gap: 6 },
    right: { ...inRow, flex: 4, justifyContent: 'flex-end', gap: 15 },
    description: { ...Colors.black, ...Texts.Lato_14_400 },
    expiry: { ...Colors.grey, ...Texts.Lato_13_400 },
  },
  group: {
    styles: { ...card, marginTop: 15 },
    header: {
      ...Shapes.noBorder,
      borderBottomWidth: 0,
      height: 80,
      justifyContent: 'center',
      paddingLeft: 15,
    },
    title: { alignItems: 'flex-start', gap: 6 },
    details: { ...Colors._grayf5, paddingHorizontal: 15, paddingBottom: 15 },
  },
  points: {
    styles: { ...inRow, gap: 4 },
    text: { ...Colors.black, ...Texts.Lato_18_900 },
    _lost: Colors.red,
  },
  badge: {
    styles: Shapes.rectangleLabel,
    text: { ...Colors.white, ...Texts.Lato_12_900 },
    /** A type without a colour must still be read on white. */
    _plainText: Colors.grey,
  },
  empty: {
    centred: { justifyContent: 'center' },
    spaced: { paddingVertical: 65 },
    view: {
      ...Colors._transparent,
      flexGrow: 0,
      flexShrink: 0,
      flexBasis: 'auto',
      marginTop: 0,
      paddingTop: 0,
    },
  },
} as const;

export const CreditStyleFactory = {
  // The list and the redeem card line up at the sides. On a tablet 1000 wide the list is 599 + 24
  // = 623, which leaves 599 inside its padding of 12, and the card keeps 1000 - 2 × 200.5 = 599.
  // On a phone 375 wide both leave 20 at each side and 335 between. With the default of 0 the list
  // would be 24 wide on a tablet and 0 on a phone, so whoever draws it must pass the width.
  getStyle: (windowWidth = 0) => ({
    ...base,
    list: {
      width: isTablet ? windowWidth * 0.599 + 24 : windowWidth,
      alignSelf: 'center',
      paddingHorizontal: isTablet ? 12 : 20,
      paddingBottom: 30,
    } as const,
    redeemCard: {
      styles: {
        ...shadow,
        borderRadius: 6,
        marginHorizontal: isTablet ? windowWidth * 0.2005 : 20,
      },
      _open: { marginBottom: isTablet ? 30 : 20 },
      _closed: { marginBottom: isTablet ? 58 : 19 },
    },
  }),
};
