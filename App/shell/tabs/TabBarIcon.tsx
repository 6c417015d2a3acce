/*
 * Draws one tab's icon in its normal or selected form, with what belongs to that tab: a count on
 * the cart, a red dot on me, a bounce on favourites. The first two follow from the props. The
 * bounce follows from an app-wide event, for which the holder component listens as long as it is
 * mounted.
 */
import { Component } from 'react';
import { Animated, Image, type ImageSourcePropType, View } from 'react-native';
import { GlobalAppEmitter, GlobalAppEvent } from '../../core/store/GlobalAppEmitter';
import { bounce } from '../bars/bounce';
import { CountBadge } from '../bars/CountBadge';
import type { TabKey } from '../screen/SceneProps';
import { TabBarStyleFactory } from './TabBarStyleFactory';

/**
 * Each path is written out, because the bundler resolves require() only for literal strings. The
 * Record type demands both pictures for every tab key.
 */
const ICONS: Record<TabKey, { normal: ImageSourcePropType; selected: ImageSourcePropType }> = {
  home: {
    normal: require('../../res/images/icon-main-nav-home-inactive.png'),
    selected: require('../../res/images/icon-main-nav-home.png'),
  },
  shop: {
    normal: require('../../res/images/icon-main-nav-list-inactive.png'),
    selected: require('../../res/images/icon-main-nav-list.png'),
  },
  cart: {
    normal: require('../../res/images/icon-main-nav-cart-inactive.png'),
    selected: require('../../res/images/tabbar-shop-active.png'),
  },
  sell: {
    normal: require('../../res/images/icon-main-nav-sell-inactive.png'),
    selected: require('../../res/images/icon-main-nav-sell.png'),
  },
  favourites: {
    normal: require('../../res/images/icon-main-nav-fav-inactive.png'),
    selected: require('../../res/images/icon-main-nav-fav.png'),
  },
  me: {
    normal: require('../../res/images/icon-main-nav-profile-inactive.png'),
    selected: require('../../res/images/icon-main-nav-profile.png'),
  },
};

interface TabBarIconProps {
  tab: TabKey;
  isSelected: boolean;
  bagCount: number;
  /** Credits or coupons wait for the signed-in user. */
  hasRedDot: boolean;
}

export function TabBarIcon({ tab, isSelected, bagCount, hasRedDot }: TabBarIconProps) {
  const style = TabBarStyleFactory.getStyle();
  const icon = (
    <Image source={isSelected ? ICONS[tab].selected : ICONS[tab].normal} style={style.icon} />
  );
  if (tab === 'favourites') {
    // Made anew with each change of selection: a bounce ends with the icon that it moved.
    return <BounceHolder key={String(isSelected)}>{icon}</BounceHolder>;
  }
  // Two digits need a larger badge, which moves outward by what it grows.
  const offset = bagCount >= 10 ? 3 : 0;
  // With 9 in the bag the badge sits at top 0 and right -7; with 12 the offset of 3 gives top -3
  // and right -10.
  return (
    <View>
      {icon}
      {tab === 'cart' && (
        <CountBadge
          count={bagCount}
          size={18}
          displayOffset={offset}
          containerStyle={{ position: 'absolute', top: -offset, right: -(7 + offset) }}
        />
      )}
      {tab === 'me' && hasRedDot && (
        <Image source={require('../../res/images/red-small-dot.png')} style={style.redDot} />
      )}
    </View>
  );
}

/** Lets the icon bounce when something was added to the favourites or taken out. */
class BounceHolder extends Component<{ children: React.ReactNode }> {
  /**
   * Kept for the life of the instance, so renders in the middle of a bounce don't reset it.
   */
  private scale = new Animated.Value(1);
  private subscription = GlobalAppEmitter.addListener(GlobalAppEvent.WISHLISTCHANGE, () =>
    bounce(this.scale),
  );

  /**
   * The listener goes first, so that no event can start another bounce after the animation has
   * been stopped.
   */
  override componentWillUnmount() {
    this.subscription.remove();
    this.scale.stopAnimation();
  }

  /**
   * The animated value drives the transform by itself, so a bounce needs no state and no new
   * render.
   */
  override render() {
    return (
      <Animated.View style={{ transform: [{ scale: this.scale }] }}>
        {this.props.children}
      </Animated.View>
    );
  }
}
