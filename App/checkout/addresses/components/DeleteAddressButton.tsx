/*
 * Draws a bin image as a button and hands each press to its caller, without asking for
 * confirmation or removing anything itself. The label is needed because an image alone gives
 * screen readers no text.
 */
import { Image, type StyleProp, type ViewStyle } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { AddressListStyleFactory } from './AddressListStyleFactory';

const BIN = require('../../../res/images/icon-delete-red.png');

interface DeleteAddressButtonProps {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export function DeleteAddressButton({ onPress, style }: DeleteAddressButtonProps) {
  // The 22 by 24 image and its padding make a target of 42 by 44, before `hitSlop` widens it.
  const table = AddressListStyleFactory.getStyle().deleteButton;
  return (
    <TouchSurface
      style={[table.styles, style]}
      hitSlop={10}
      onPress={onPress}
      role="button"
      accessibilityLabel={LabelStore.getLabelWithKey('selectAddressScreen-removeAddress')}
    >
      <Image source={BIN} style={table.image} resizeMode="contain" />
    </TouchSurface>
  );
}
