import { Dimensions, Platform } from 'react-native';

import { isIphoneX, isOrientedHorizontally } from '../common/deviceSize';
import { GridLayout } from '../common/GridLayout';
import { TabBarHeight } from '../common/styleTokens';

const STATUS_BAR_HEIGHT = 25;

/** The height that a screen's content has below the navigation bar. */
export function getAvailableScreenSize(withTabBar = false): number {
  const isIos = Platform.OS === 'ios';
  const hasNotch = isIphoneX();
  const barHeight = isIos && !hasNotch ? 64 : 40;
  const insets = !hasNotch ? 0 : isOrientedHorizontally() ? 0 + 21 : 44 + 34;
  return (
    Dimensions.get('window').height -
    barHeight -
    insets -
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
  return GridLayout.calculate(Dimensions.get('window').width - 2 * styles.paddingLeft).cols;
}

export function getWishListMaxProductItemWidth(
  listSettings: WishListSettings,
  styleSource: WishListStyleSource,
): number {
  const { paddingLeft, paddingRight } = styleSource.styles;
  const itemWidth =
    listSettings.productItemWidth ?? GridLayout.calculate(Dimensions.get('window').width).itemWidth;
  const columns = getWishListNumberOfColumn(listSettings, styleSource);
  return itemWidth - (paddingLeft + paddingRight) / columns;
}
