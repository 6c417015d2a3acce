/*
 * Lays out up to three buttons in a row: a pill with the coupon text, a search icon and a bell
 * with the unread count. The props alone decide what shows: the pill needs a text, the other two
 * need their handlers, so leaving a handler out removes its button. No state is kept, and presses
 * go straight to the caller.
 */
import { Image, View } from 'react-native';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { CvnText } from '../../ui/text/CvnText';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { HomeBarActionsStyleFactory } from './HomeBarActionsStyleFactory';

interface HomeBarActionsProps {
  /** Without a text there is no coupon pill. */
  couponText?: string;
  /**
   * Shown on the bell only above 0, and nowhere without onNotificationsPress.
   */
  unreadCount?: number;
  /**
   * Unlike the other two handlers it doesn't decide whether its button shows.
   */
  onCouponPress?: () => void;
  onSearchPress?: () => void;
  onNotificationsPress?: () => void;
}

/** The right end of the home bar: coupon pill, search, notifications. */
export function HomeBarActions({
  couponText,
  unreadCount = 0,
  onCouponPress,
  onSearchPress,
  onNotificationsPress,
}: HomeBarActionsProps) {
  const style = HomeBarActionsStyleFactory.getStyle();
  const notifications = getAccessibilityLabel('notifications');
  // React Native allows no bare text inside a View. So the coupon condition ends in null rather
  // than passing on an empty string, and the unread count is compared with 0 rather than used as
  // the condition itself.
  return (
    <View style={style.styles}>
      {couponText ? (
        <TouchSurface
          style={style.coupon.touchArea}
          role="button"
          accessibilityLabel={`${getAccessibilityLabel('coupons')}, ${couponText}`}
          onPress={onCouponPress}
        >
          <View style={style.coupon.styles}>
            <Image source={require('../../res/images/coupon.png')} />
            <CvnText style={style.coupon.text} numberOfLines={1}>
              {couponText}
            </CvnText>
          </View>
        </TouchSurface>
      ) : null}
      {onSearchPress && (
        <TouchSurface
          style={style.cell.styles}
          role="button"
          accessibilityLabel={getAccessibilityLabel('search')}
          onPress={onSearchPress}
        >
          <Image source={require('../../res/images/icon-nav-search.png')} />
        </TouchSurface>
      )}
      {onNotificationsPress && (
        <TouchSurface
          style={style.cell.styles}
          role="button"
          accessibilityLabel={unreadCount > 0 ? `${notifications}, ${unreadCount}` : notifications}
          onPress={onNotificationsPress}
        >
          <Image source={require('../../res/images/bell-white.png')} />
          {unreadCount > 0 && (
            <View style={style.count.styles}>
              <CvnText style={style.count.text}>{unreadCount}</CvnText>
            </View>
          )}
        </TouchSurface>
      )}
    </View>
  );
}
