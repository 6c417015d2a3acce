import { Dimensions, Platform } from 'react-native';

/** Windows from this width on show three columns; a tablet's browser has at least this. */
const WIDE_WINDOW = 720;
const TABLET_SMALLEST_SIDE = 600;

/**
 * A tablet stays one in split view, and a phone that is held sideways stays a phone: the screen
 * decides. In a browser the window has to be wide as well.
 */
function detectTablet(): boolean {
  const screen = Dimensions.get('screen');
  const isLarge = Math.min(screen.width, screen.height) >= TABLET_SMALLEST_SIDE;
  return isLarge && (Platform.OS !== 'web' || Dimensions.get('window').width >= WIDE_WINDOW);
}

export const GridLayout = {
  isTablet: detectTablet(),

  /** How many product columns fit into a width, and how wide each one is. */
  calculate(width: number): { cols: number; itemWidth: number } {
    const cols = width < WIDE_WINDOW ? 2 : 3;
    return { cols, itemWidth: width / cols };
  },
};
