import { Dimensions, Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

interface Size {
  width: number;
  height: number;
}

/** Phones are told by their long side, whichever way they are held. */
function hasSide(size: Size, length: number): boolean {
  return size.height === length || size.width === length;
}

export const isIPhoneXSize = (size: Size): boolean => hasSide(size, 812);
export const isIPhoneXrSize = (size: Size): boolean => hasSide(size, 896);
export const isIPhoneXIISize = (size: Size): boolean => hasSide(size, 844);
export const isIPhoneXIIPROSize = (size: Size): boolean => hasSide(size, 926);

/**
 * Whether the device has a notch. iOS tells by its safe area; elsewhere the window's size decides:
 * Android phones with an iPhone's size have a notch of their own and get the same free space.
 */
export function isIphoneX(): boolean {
  if (Platform.OS === 'ios' && initialWindowMetrics) {
    return initialWindowMetrics.insets.bottom > 0;
  }
  const window = Dimensions.get('window');
  return (
    (Platform.OS === 'ios' && isIPhoneXSize(window)) ||
    isIPhoneXrSize(window) ||
    isIPhoneXIISize(window) ||
    isIPhoneXIIPROSize(window)
  );
}

export function isOrientedHorizontally(): boolean {
  const { width, height } = Dimensions.get('window');
  return width > height;
}

/** What a notch and the home indicator take from the window's height. */
export function getNotchInsets(): number {
  if (!isIphoneX()) {
    return 0;
  }
  return isOrientedHorizontally() ? 21 : 44 + 34;
}
