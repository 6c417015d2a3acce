/*
 * Draws one address with an edit link and, on request, a delete button and a tick. As part of a
 * choice, both the whole row and the address inside it report the same selection; otherwise both
 * are plain views and only the link and the delete button react. The row keeps no state:
 * `selected` comes from the parent, which gets the whole address back through the callbacks.
 */
import { Image, View, type StyleProp, type ViewStyle } from 'react-native';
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
  /**
   * Applied after the row's own styles, so it wins where both set the same key.
   */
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
  // The tick's style also sizes the empty view of an unselected row, so the address keeps its
  // width when the selection moves.
  const table = AddressListStyleFactory.getStyle().row;
  // One component type serves both frames, so they are touchable together or not at all.
  const Frame = isShowSelectedIcon ? TouchSurface : View;
  const onPress = () => onSelectAddress(address);
  // A finger may tap anywhere. Keyboards and screen readers find the choice beside its link.
  const wholeRow = { onPress, activeStyle: null, accessible: false, tabIndex: -1 } as const;
  // When the row is no choice, `false` is spread instead, which adds no props, so a plain view
  // gets neither role nor handler.
  const choice = { onPress, activeStyle: null, role: 'radio', 'aria-checked': selected } as const;
  return (
    <Frame style={[table.styles, extraStyle]} {...(isShowSelectedIcon && wholeRow)}>
      {isRemovable && <DeleteAddressButton onPress={() => onRemoveAddress(address)} />}
      <View style={table.body}>
        <Frame style={table.address} {...(isShowSelectedIcon && choice)}>
          <AddressView address={address} displayPhoneNumber />
        </Frame>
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
