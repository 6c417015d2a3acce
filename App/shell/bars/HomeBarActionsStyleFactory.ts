/*
 * Holds the fixed styles of the home bar's actions: the row, the icon cells, the coupon pill and
 * the unread count.
 */
import { Colors, Texts } from '../../core/common/styleTokens';

/**
 * A cell's side margins of -6 leave it 44 - 12 = 32 in the row, so the touch areas of neighbouring
 * cells overlap by 12.
 */
const base = {
  styles: { flexDirection: 'row', alignItems: 'center', paddingRight: 8 },
  /** Cells are 32 wide but take touches from 44. */
  cell: {
    styles: {
      width: 44,
      height: 44,
      marginHorizontal: -6,
      alignItems: 'center',
      justifyContent: 'center',
    },
  },
  coupon: {
    touchArea: { height: 44, justifyContent: 'center', paddingHorizontal: 8 },
    styles: {
      ...Colors._white,
      flexDirection: 'row',
      alignItems: 'center',
      height: 28,
      borderRadius: 15,
      paddingHorizontal: 8,
    },
    // Long codes are cut before they reach the logo.
    text: { ...Colors.black, ...Texts.Lato_14_900, marginLeft: 5, maxWidth: 130 },
  },
  count: {
    styles: {
      ...Colors._red2,
      position: 'absolute',
      top: 6,
      left: 22,
      minWidth: 14,
      height: 14,
      paddingHorizontal: 3,
      borderRadius: 3,
      alignItems: 'center',
      justifyContent: 'center',
    },
    text: { ...Colors.white, ...Texts.Lato_9_900, letterSpacing: 1, marginRight: -1 },
  },
} as const;

export const HomeBarActionsStyleFactory = {
  // Hands out the same object at each call, so callers must not change it.
  getStyle: () => base,
};
