/*
 * Draws the two kinds of choice that stand in the coupon list: a coupon with a known code, and an
 * entry where a code is typed. Both work out a look from their props and hand it to CouponFrame,
 * which turns it into border, icon and text colour. Neither keeps the choice or the typed code;
 * these belong to the owner, which gets every change through callbacks.
 */
import { useRef, type ReactNode } from 'react';
import { Image, TextInput, View, type PressableProps } from 'react-native';
import { Colors } from '../../../../core/common/styleTokens';
import type { ApiError } from '../../../../core/common/types/ApiError';
import { LabelStore } from '../../../../localisation/LabelStore';
import { TouchSurface } from '../../../../ui/buttons/TouchSurface';
import { ExclusiveCouponStyleFactory } from '../../../../ui/coupons/ExclusiveCouponStyleFactory';
import { ErrorMessage } from '../../../../ui/inputs/ErrorMessage';
import { CvnText } from '../../../../ui/text/CvnText';
import { CouponStyleFactory } from './CouponStyleFactory';

/**
 * The keys double as the list of looks, and table.frame in CouponStyleFactory needs an entry for
 * each. The undefined one has to stay, so that "normal" counts as a look and draws no icon.
 */
const ICONS = {
  normal: undefined,
  locked: require('../../../../res/images/icon-circle-lock.png'),
  chosen: require('../../../../res/images/icon-tick-circle-gold.png'),
  wrong: require('../../../../res/images/icon-tick-circle-red.png'),
};

/**
 * The remaining press props, such as role, disabled and onPress, are spread onto the touch
 * surface. The icon and the error lie outside it.
 */
interface CouponFrameProps extends Omit<PressableProps, 'children' | 'style'> {
  look: keyof typeof ICONS;
  description: string;
  error?: ApiError;
  children: ReactNode;
}

/** As wide as the cards of exclusive coupons, which stand in the same list. */
function CouponFrame({ look, description, error, children, ...press }: CouponFrameProps) {
  const table = CouponStyleFactory.getStyle().item;
  return (
    <View style={[table.styles, ExclusiveCouponStyleFactory.getStyle().widths.card]}>
      <TouchSurface {...press} style={[table.box, table.frame[look]]}>
        {children}
        <CvnText style={[table.description, look === 'locked' && table._grey]}>
          {description}
        </CvnText>
      </TouchSurface>
      {ICONS[look] && <Image source={ICONS[look]} style={table.icon} />}
      <ErrorMessage error={error} containerStyle={table.error} />
    </View>
  );
}

interface CouponItemProps {
  /** The code. */
  data: string;
  description: string;
  isSelected: boolean;
  isLocked: boolean;
  onSelect: () => void;
}

export function CouponItem({ data, description, isSelected, isLocked, onSelect }: CouponItemProps) {
  const table = CouponStyleFactory.getStyle().item;
  // Being selected wins over being locked, so a chosen coupon that is no longer applicable keeps
  // its gold look and isn't disabled.
  const look = isSelected ? 'chosen' : isLocked ? 'locked' : 'normal';
  return (
    <CouponFrame
      look={look}
      description={description}
      disabled={look === 'locked'}
      onPress={onSelect}
      role="checkbox"
      aria-checked={isSelected}
    >
      <CvnText style={[table.title, look === 'locked' && table._grey]}>{data}</CvnText>
    </CouponFrame>
  );
}

interface CouponCodeEntryProps {
  value: string;
  isSelected: boolean;
  /** Why the last coupon was refused, typed or not. */
  error?: ApiError;
  onSelect: () => void;
  onFocus: () => void;
  onChangeText: (code: string) => void;
}

/** The coupon whose code is typed. It becomes a field once it is chosen. */
export function CouponCodeEntry(props: CouponCodeEntryProps) {
  const { value, isSelected, error, onSelect } = props;
  const table = CouponStyleFactory.getStyle().item;
  const input = useRef<TextInput>(null);
  // An error wins over the selection. The entry therefore turns red and becomes a field even if
  // isSelected is false.
  const look = error ? 'wrong' : isSelected ? 'chosen' : 'normal';
  const placeholder = LabelStore.getLabelWithKey('cartScreen-EnterYourCoupon');
  return (
    <CouponFrame
      look={look}
      description={LabelStore.getLabelWithKey('cartScreen-EnterYourExclusiveCoupon')}
      error={error}
      onPress={() => {
        // In the normal look there is no field yet, so the ref is null and the focus call does
        // nothing; autoFocus takes over once the field is mounted. If the field is already there,
        // focus() brings the keyboard back.
        onSelect();
        input.current?.focus();
      }}
      {...(look === 'normal' ? { role: 'button' } : { accessible: false, tabIndex: -1 })}
    >
      {look === 'normal' ? (
        <CvnText style={[table.title, table._grey]}>{value || placeholder}</CvnText>
      ) : (
        <TextInput
          ref={input}
          style={table.input}
          value={value}
          onChangeText={(text) => props.onChangeText(text.toUpperCase())}
          onFocus={() => {
            // The field can gain focus without a press on the frame, by a direct touch or
            // autoFocus, so the choice has to be reported here too.
            onSelect();
            props.onFocus();
          }}
          autoFocus
          autoCapitalize="characters"
          autoCorrect={false}
          allowFontScaling={false}
          placeholder={placeholder}
          placeholderTextColor={Colors.lightGrey.color}
          underlineColorAndroid="transparent"
          accessibilityLabel={placeholder}
        />
      )}
    </CouponFrame>
  );
}
