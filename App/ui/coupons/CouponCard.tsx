/*
 * Draws a card with a strip, a title and a description, and reports presses on it. The flags are
 * first brought down to one state, which picks the frame and the icon and decides whether the card
 * is greyed and deaf to presses. The card keeps no selection of its own: the caller learns of a
 * press through `onSelect` and passes `isSelected` back.
 */
import { Image, View, type StyleProp, type ViewStyle } from 'react-native';
import { LabelStore } from '../../localisation/LabelStore';
import { TouchSurface } from '../buttons/TouchSurface';
import { CvnText } from '../text/CvnText';
import { ExclusiveCouponStyleFactory } from './ExclusiveCouponStyleFactory';

export interface CouponCardProps {
  /** The title; `onSelect` gets it back. */
  data?: string;
  /** The line below the title. */
  description?: string;
  isSelected?: boolean;
  /** The coupon doesn't apply. */
  isLocked?: boolean;
  /**
   * Without it the card can't be pressed and has no checkbox role.
   */
  onSelect?: (data?: string) => void;
  forHomeScreen?: boolean;
  /** Keeps a card's place free. */
  fakeCoupon?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * The keys are the values of `state`; null draws no icon.
 */
const ICONS = {
  selected: require('../../res/images/icon-tick-circle-gold.png'),
  locked: require('../../res/images/icon-circle-lock.png'),
  normal: null,
};

/** A coupon that was given to one member alone. Being selected wins over being locked. */
export function CouponCard({
  data,
  description,
  isSelected,
  isLocked,
  onSelect,
  forHomeScreen,
  fakeCoupon,
  style,
}: CouponCardProps) {
  const { card, widths, fullWidth } = ExclusiveCouponStyleFactory.getStyle();
  // Just an empty view of a card's width: texts, flags and `style` are ignored.
  if (fakeCoupon) {
    return <View style={[card.placeholder, widths.card]} />;
  }
  const state = isSelected ? 'selected' : isLocked ? 'locked' : 'normal';
  // Taken from `state` and not from `isLocked`, so that a locked coupon which is selected can
  // still be pressed, and thus given up.
  const isGreyed = state === 'locked';
  // Undefined away from the home screen, where the card's own width applies instead.
  const home = forHomeScreen ? (widths.home ?? { body: fullWidth, frame: fullWidth }) : undefined;
  return (
    <TouchSurface
      activeStyle={null}
      style={[card.styles, style]}
      disabled={isGreyed || !onSelect}
      {...(onSelect && { role: 'checkbox', 'aria-checked': state === 'selected' })}
      onPress={() => onSelect?.(data)}
    >
      <View style={[card.strip.styles, home?.frame ?? widths.card]}>
        <CvnText style={card.strip.text}>
          {LabelStore.getLabelWithKey('cartScreen-exclusivelyForYou')}
        </CvnText>
      </View>
      <View style={[card.frame[state], { flexGrow: 1 }, home?.frame ?? widths.card]}>
        <View style={[card.body.styles, isGreyed && card.body._locked]}>
          <View style={[card.body.titleFrame, isGreyed && card.body._lockedTitle]}>
            <CvnText style={card.body.title}>{data}</CvnText>
          </View>
          <CvnText style={[card.body.description, isGreyed && card.body._lockedDescription]}>
            {description}
          </CvnText>
        </View>
        {ICONS[state] && <Image source={ICONS[state]} style={card.icon} alt="" />}
      </View>
    </TouchSurface>
  );
}
