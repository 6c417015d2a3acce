import { StyleSheet } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Texts } from '../../core/common/styleTokens';

/** As high as a finger. */
const ROW_HEIGHT = 44;
/** An odd number, so that one row stands in the middle. */
const VISIBLE_ROWS = 5;
const MARGIN = (ROW_HEIGHT * (VISIBLE_ROWS - 1)) / 2;

const base = {
  rowHeight: ROW_HEIGHT,
  styles: { height: ROW_HEIGHT * VISIBLE_ROWS },
  /** Behind the row in the middle. */
  band: {
    styles: {
      ...Colors._white,
      position: 'absolute',
      top: MARGIN,
      right: 0,
      left: 0,
      height: ROW_HEIGHT,
    },
  },
  // Browsers take the snapping from the styles, devices from the scroll view's properties.
  list: {
    styles: { flex: 1, scrollSnapType: 'y mandatory' },
    content: { paddingVertical: MARGIN },
  },
  row: {
    styles: {
      height: ROW_HEIGHT,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 20,
      scrollSnapAlign: 'center',
    },
    text: { ...Colors.black, ...Texts.Lato_16_400, opacity: 0.65, flexShrink: 1 },
    image: {
      width: 28,
      height: 21,
      marginRight: 12,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: Colors.lightGrey.color,
    },
    noImage: { width: 40 },
    _selected: { text: { opacity: 1 } },
    /** Pictures stand below each other, about where they would be centred. */
    _withImages: { justifyContent: 'flex-start', paddingLeft: GridLayout.isTablet ? '42%' : '30%' },
  },
} as const;

export const PickerWheelStyleFactory = {
  getStyle: () => base,
};
