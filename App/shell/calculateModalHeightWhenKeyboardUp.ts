import { type KeyboardEvent, Platform } from 'react-native';
import { isIphoneX, isOrientedHorizontally } from '../core/common/deviceSize';
import { NavBarHeight } from '../core/common/styleTokens';

export interface ModalFrame {
  top: number;
  height: number;
}

const ANDROID_STATUS_BAR = 25;

/** What a notch and the home indicator take from a tall-screen iPhone. */
function getIosInsets(): number {
  if (!isIphoneX()) {
    return 0;
  }
  return isOrientedHorizontally() ? 21 : 44 + 34;
}

/**
 * Where a modal stands between the navigation bar and the keyboard: centred when it fits, else
 * shrunk to the room there is.
 */
export function calculateModalHeightWhenKeyboardUp(
  { endCoordinates }: Pick<KeyboardEvent, 'endCoordinates'>,
  contentHeight: number,
  windowHeight: number,
  bottomBarHeight: number,
  margin = 10,
): ModalFrame {
  const taken = Platform.OS === 'ios' ? getIosInsets() : ANDROID_STATUS_BAR + bottomBarHeight;
  const available = windowHeight - endCoordinates.height - NavBarHeight - taken;
  return contentHeight > available
    ? { top: NavBarHeight + margin, height: available - 2 * margin }
    : { top: NavBarHeight + (available - contentHeight) / 2, height: contentHeight };
}
