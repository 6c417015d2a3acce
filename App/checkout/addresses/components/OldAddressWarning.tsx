/*
 * Warns that a saved address is old, with a fixed title and a single message under it. The styles
 * come from the address form's table, and `style` goes over them.
 */
import { Image, View, type StyleProp, type ViewStyle } from 'react-native';
import { getText } from '../../../core/common/getText';
import type { Address } from '../../../core/common/types/Address';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { AddressFormStyleFactory } from './AddressFormStyleFactory';

const TRUCK = require('../../../res/images/icon-trunk.png');

interface OldAddressWarningProps {
  address?: Address;
  /** What the device found, where the server says nothing. */
  localValidationMessage?: string | null;
  style?: StyleProp<ViewStyle>;
}

/**
 * The message is the first text that isn't empty: the server's, then the device's, then a general
 * request to enter the address again. The `||` matters, since with `??` an empty server message
 * would leave the line blank.
 */
export function OldAddressWarning({
  address,
  localValidationMessage,
  style,
}: OldAddressWarningProps) {
  const table = AddressFormStyleFactory.getStyle().warning;
  return (
    <View style={[table.styles, style]}>
      <Image source={TRUCK} style={table.icon} />
      <View style={table.texts}>
        <CvnText style={table.title}>
          {LabelStore.getLabelWithKey('OrderDetailScreen-ThisIsAnOldSavedAddress')}
        </CvnText>
        <CvnText style={table.text}>
          {getText(address?.ValidationMessage) ||
            localValidationMessage ||
            LabelStore.getLabelWithKey('OrderDetailScreen-KindlyReenterAddress')}
        </CvnText>
      </View>
    </View>
  );
}
