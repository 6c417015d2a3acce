/*
 * The style table of the notification box: its place under the bar, the arrow, the list, the empty
 * state and the button.
 */
import { Platform } from 'react-native';
import { Colors, NavBarHeight, Shapes, Texts } from '../../core/common/styleTokens';

/**
 * Used twice, so that the arrow adds no height: the box starts this much above the bar's lower
 * edge and its content exactly at that edge, and the empty state gives up the same amount, 279 - 8
 * = 271.
 */
const ARROW_HEIGHT = 8;

const base = {
  /** Hangs from the bar, its arrow under the bell. */
  styles: { ...Colors._transparent, marginTop: NavBarHeight - ARROW_HEIGHT },
  arrow: {
    styles: { height: ARROW_HEIGHT, alignItems: 'flex-end', paddingRight: 17 },
    triangle: {
      width: 0,
      height: 0,
      borderLeftWidth: 7,
      borderRightWidth: 7,
      borderBottomWidth: 9,
      borderLeftColor: 'transparent',
      borderRightColor: 'transparent',
      borderBottomColor: Colors.white.color,
    },
  },
  /** Three rows; more of them scroll. */
  rows: { styles: Colors._white, _long: { height: Platform.OS === 'ios' ? 334 : 312 } },
  empty: { ...Shapes.allGreyBorder, height: 279 - ARROW_HEIGHT, flexGrow: 0 },
  button: {
    styles: {
      ...Colors._white,
      ...Shapes.topGreyBorder,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
    },
    text: { ...Colors.black, ...Texts.Lato_12_900, letterSpacing: 1 },
  },
} as const;

export const NotificationInboxStyleFactory = {
  // Only the outer object is new on each call; the nested styles are shared and mustn't be
  // changed.
  getStyle: () => ({ ...base }),
};
