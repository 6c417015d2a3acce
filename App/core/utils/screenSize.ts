/*
 * Works out how much height a screen's content has and how wide wish-list items may be. The sums
 * start from the window size at the time of the call, so a stored result goes stale when the
 * window changes.
 */
import { Platform } from 'react-native';
import { getWindowSize } from '../common/windowSize';
import { getNotchInsets, isIphoneX } from '../common/deviceSize';
import { GridLayout } from '../common/GridLayout';
import { TabBarHeight } from '../common/styleTokens';

const STATUS_BAR_HEIGHT = 25;

/** The height that a screen's content has below the navigation bar. */
export function getAvailableScreenSize(withTabBar = false): number {
  const isIos = Platform.OS === 'ios';
  // An iPhone with a notch takes 40 here because its insets are deducted separately below.
  const barHeight = isIos && !isIphoneX() ? 64 : 40;
  return (
    getWindowSize().height -
    barHeight -
    getNotchInsets() -
    (withTabBar ? TabBarHeight : 0) -
    (isIos ? 0 : STATUS_BAR_HEIGHT)
  );
}

interface WishListSettings {
  orientation?: string;
  productItemWidth?: number;
}

interface WishListStyleSource {
  styles: { paddingLeft: number; paddingRight: number };
}

export function getWishListNumberOfColumn(
  { orientation }: WishListSettings,
  { styles }: WishListStyleSource,
): number {
  if (orientation === 'horizontal') {
    return 1;
  }
  return GridLayout.calculate(getWindowSize().width - 2 * styles.paddingLeft).cols;
}

export function getWishListMaxProductItemWidth(
  listSettings: WishListSettings,
  styleSource: WishListStyleSource,
): number {
  const { paddingLeft, paddingRight } = styleSource.styles;
  // A set width of 0 counts as set, since only null and undefined lead to the grid.
  const itemWidth =
    listSettings.productItemWidth ?? GridLayout.calculate(getWindowSize().width).itemWidth;
  // Each column bears an equal share of the side padding. A horizontal list has one column, so its
  // items give up all of it.
  const columns = getWishListNumberOfColumn(listSettings, styleSource);
  return itemWidth - (paddingLeft + paddingRight) / columns;
}
