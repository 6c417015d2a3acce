import { GridLayout } from '../../core/common/GridLayout';
import { Colors } from '../../core/common/styleTokens';

const base = {
  styles: { marginRight: 15 },
  /** As large as a finger, without taking room in the bar. */
  touchArea: { styles: { padding: 10, margin: -10 } },
  badge: {
    // The tablet's bar is black, the phone's fades into white.
    borderColor: GridLayout.isTablet ? Colors.pureBlack.color : Colors.white2.color,
  },
} as const;

export const BagButtonStyleFactory = {
  getStyle: () => base,
};
