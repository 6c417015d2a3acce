/*
 * Draws the bag icon as a button with a count badge over its upper right corner. The parent owns
 * the count; when it changes, the component bounces the scale that the badge's wrapper is drawn
 * with. The accessibility label names the count as well, unless it is 0.
 */
import { Component } from 'react';
import { Animated, Image, type StyleProp, View, type ViewStyle } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { BagButtonStyleFactory } from './BagButtonStyleFactory';
import { bounce } from './bounce';
import { CountBadge } from './CountBadge';

const ICON = GridLayout.isTablet
  ? require('../../res/images/white-bag.png')
  : require('../../res/images/icon-main-nav-cart.png');

interface BagButtonProps {
  badgeCount?: number;
  /** Lets the badge bounce when the count changes. */
  enableAnimated?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The bag with the number of its items, in the bars of product pages. */
export class BagButton extends Component<BagButtonProps> {
  /**
   * Rests at 1, the badge's natural size. As a field it outlives each render, so rendering again
   * doesn't reset a running bounce.
   */
  private scale = new Animated.Value(1);

  override componentDidUpdate(prevProps: BagButtonProps) {
    const { badgeCount, enableAnimated = true } = this.props;
    // This doesn't run on mounting, so the first count appears without a bounce.
    if (enableAnimated && badgeCount !== prevProps.badgeCount) {
      bounce(this.scale);
    }
  }

  override componentWillUnmount() {
    // Ends a bounce that is still running when the button goes away.
    this.scale.stopAnimation();
  }

  override render() {
    const { badgeCount = 0, onPress, style } = this.props;
    const table = BagButtonStyleFactory.getStyle();
    const name = getAccessibilityLabel('bag');
    // Two digits need a larger badge, which moves outward by what it grows.
    const offset = badgeCount >= 10 ? 3 : 0;
    // For 12 items the offset is 3: the badge grows from 18 to 21, top goes from -2 to -5 and
    // right from -9 to -12, so its lower left corner stays where it was over the icon.
    return (
      <View style={[table.styles, style]}>
        <TouchSurface
          style={table.touchArea.styles}
          role="button"
          accessibilityLabel={badgeCount > 0 ? `${name}, ${badgeCount}` : name}
          onPress={onPress}
        >
          <View>
            <Image source={ICON} />
            <Animated.View
              style={{
                position: 'absolute',
                top: -(offset + 2),
                right: -(9 + offset),
                transform: [{ scale: this.scale }],
              }}
            >
              <CountBadge
                count={badgeCount}
                displayOffset={offset}
                borderColor={table.badge.borderColor}
              />
            </Animated.View>
          </View>
        </TouchSurface>
      </View>
    );
  }
}
