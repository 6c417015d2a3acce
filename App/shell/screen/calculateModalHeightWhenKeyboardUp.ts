import { type KeyboardEvent, Platform } from 'react-native';
import { getNotchInsets } from '../../core/common/deviceSize';
import { NavBarHeight } from '../../core/common/styleTokens';

export interface ModalFrame {
  top: number;
  height: number;
}

const ANDROID_STATUS_BAR = 25;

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
  const taken = Platform.OS === 'ios' ? getNotchInsets() : ANDROID_STATUS_BAR + bottomBarHeight;
  const available = windowHeight - endCoordinates.height - NavBarHeight - taken;
  return contentHeight > available
    ? { top: NavBarHeight + margin, height: available - 2 * margin }
    : { top: NavBarHeight + (available - contentHeight) / 2, height: contentHeight };
}
