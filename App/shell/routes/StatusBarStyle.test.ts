/*
 * Checks on phones and tablets which routes get dark status bar text on white. The expected
 * 'default' is the value of the iOS branch. Replacing isTablet per case works because the style
 * reads it at each call.
 */
import { StatusBar } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import { StatusBarStyle } from './StatusBarStyle';

test.each([
  ['phone', 'productDetail', true],
  ['phone', 'home', false],
  ['phone', 'game', false],
  ['tablet', 'productDetail', false],
  ['tablet', 'gallery', true],
])("a %s's clock can be read on %s", (device, route, isWhite) => {
  jest.replaceProperty(GridLayout, 'isTablet', device === 'tablet');
  const setBarStyle = jest.spyOn(StatusBar, 'setBarStyle').mockImplementation();
  StatusBarStyle.setStyle(route);
  expect(setBarStyle).toHaveBeenLastCalledWith(isWhite ? 'default' : 'light-content');
  expect(StatusBarStyle.iosStatusBarColor(route) === '#FFF').toBe(isWhite);
});
