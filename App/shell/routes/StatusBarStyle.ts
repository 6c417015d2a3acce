/*
 * Chooses the colours around the screen from the name of the route: the status bar's text and
 * background, and the area below the tab bar. The text style and the colour behind it both rest on
 * isDarkOnWhite, so that they change together and the clock stays legible.
 */
import { Platform, StatusBar } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';

const GAME_ROUTES = ['game', 'gameHome', 'gameHistory', 'gameShare'];
const SIGN_IN_ROUTES = [
  'login',
  'verifyMobileNumber',
  'linkAccount',
  'mobileRegCompletion',
  'qrCode',
];

function isDarkOnWhite(routeName: string): boolean {
  return routeName === 'gallery' || (routeName === 'productDetail' && !GridLayout.isTablet);
}

export const StatusBarStyle = {
  setStyle(routeName: string) {
    const isDark = isDarkOnWhite(routeName);
    if (Platform.OS === 'ios') {
      StatusBar.setBarStyle(isDark ? 'default' : 'light-content');
    } else if (Platform.OS === 'android') {
      // On Android 'default' means light text, so dark text has to be asked for by name.
      StatusBar.setBarStyle(isDark ? 'dark-content' : 'light-content');
      const background = GAME_ROUTES.includes(routeName) ? '#232F2F' : 'black';
      StatusBar.setBackgroundColor(isDark ? 'white' : background);
    }
  },

  /** Behind the status bar of tall-screen iPhones. */
  iosStatusBarColor(routeName: string): string {
    if (isDarkOnWhite(routeName)) {
      return '#FFF';
    }
    return GAME_ROUTES.includes(routeName) ? '#232F2F' : '#000';
  },

  /** Below the tab bar of tall-screen iPhones. */
  iosSafeAreaColor(routeName: string, isSignedIn: boolean): string {
    // Sign-in routes are black here, save for 'verifyMobileNumber' when the member is already
    // signed in.
    if (SIGN_IN_ROUTES.includes(routeName)) {
      return routeName === 'verifyMobileNumber' && isSignedIn ? '#F8F8F8' : '#000';
    }
    return GAME_ROUTES.includes(routeName) ? '#181818' : '#F8F8F8';
  },
};
