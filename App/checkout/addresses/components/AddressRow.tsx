import { Image, Pressable, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Address } from '../../../core/common/types/Address';
import { LabelStore } from '../../../localisation/LabelStore';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { AddressView } from '../../components/AddressView';
import { AddressListStyleFactory } from './AddressListStyleFactory';
import { DeleteAddressButton } from './DeleteAddressButton';

const TICK = require('../../../res/images/radio-checked.png');

interface AddressRowProps {
  address: Address;
  selected: boolean;
  /** The row is one of a choice. */
  isShowSelectedIcon?: boolean;
  isRemovable?: boolean;
  onSelectAddress: (address: Address) => void;
  onEditAddress: (address: Address) => void;
  onRemoveAddress: (address: Address) => void;
  extraStyle?: StyleProp<ViewStyle>;
}

export function AddressRow({
  address,
  selected,
  isShowSelectedIcon = true,
  isRemovable = false,
  onSelectAddress,
  onEditAddress,
  onRemoveAddress,
  extraStyle,
}: AddressRowProps) {
  const table = AddressListStyleFactory.getStyle().row;
  const Frame = isShowSelectedIcon ? Pressable : View;
  const choice = {
    role: 'radio',
    'aria-checked': selected,
    // As one element it would hide its link from screen readers on phones.
    accessible: false,
    onPress: () => onSelectAddress(address),
  } as const;
  return (
    <Frame style={[table.styles, extraStyle]} {...(isShowSelectedIcon && choice)}>
      {isRemovable && <DeleteAddressButton onPress={() => onRemoveAddress(address)} />}
      <View style={table.body}>
        <AddressView address={address} displayPhoneNumber />
        <TouchSurface
          style={table.editLink.styles}
          hitSlop={10}
          onPress={() => onEditAddress(address)}
          role="button"
        >
          <CvnText style={table.editLink.text}>
            {LabelStore.getLabelWithKey('selectAddressScreen-editAddress')}
          </CvnText>
        </TouchSurface>
      </View>
      {isShowSelectedIcon && selected ? (
        <Image source={TICK} style={table.tick} />
      ) : (
        <View style={table.tick} />
      )}
    </Frame>
  );
}
