/*
 * Runs the layout sums on simulated devices. Platform and window size are replaced before each
 * calculation, because the code reads them at call time, and are put back after each test.
 */
import { Dimensions, Platform } from 'react-native';
import { isIphoneX } from '../common/deviceSize';
import {
  getAvailableScreenSize,
  getWishListMaxProductItemWidth,
  getWishListNumberOfColumn,
} from './screenSize';

function setDevice(os: 'ios' | 'android', width: number, height: number): void {
  jest.replaceProperty(Platform, 'OS', os);
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height, scale: 2, fontScale: 1 });
}

afterEach(() => jest.restoreAllMocks());

// Heights are written as sums to show each deduction: 375 × 812 with a tab bar leaves 812 - 40 -
// 44 - 34 - 49 = 645.
test.each([
  // Bars, insets above and below, and the tab bar.
  ['ios', 375, 812, true, true, 812 - 40 - 44 - 34 - 49],
  ['ios', 812, 375, false, true, 375 - 40 - 21],
  ['ios', 375, 667, false, false, 667 - 64],
  ['android', 360, 640, false, false, 640 - 25 - 40],
  // Android phones with these sizes have a notch too; 812 alone is left to iOS.
  ['android', 412, 844, false, true, 844 - 40 - 44 - 34 - 25],
  ['android', 412, 812, false, false, 812 - 25 - 40],
] as const)('%s %i × %i', (os, width, height, withTabBar, hasNotch, available) => {
  setDevice(os, width, height);
  expect(isIphoneX()).toBe(hasNotch);
  expect(getAvailableScreenSize(withTabBar)).toBe(available);
});

test('wishlist columns and item widths', () => {
  const styleSource = { styles: { paddingLeft: 10, paddingRight: 10 } };
  setDevice('ios', 720, 1000);
  expect(getWishListNumberOfColumn({}, styleSource)).toBe(2);
  expect(getWishListNumberOfColumn({ orientation: 'horizontal' }, styleSource)).toBe(1);
  // Two columns share the padding of 20, so each item gives up 10: 240 becomes 230, and a set
  // width of 160 becomes 150.
  expect(getWishListMaxProductItemWidth({}, styleSource)).toBe(240 - 10);
  expect(getWishListMaxProductItemWidth({ productItemWidth: 160 }, styleSource)).toBe(150);
});
