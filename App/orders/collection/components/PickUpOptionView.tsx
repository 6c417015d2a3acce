/*
 * Draws the pick-up choice as an `OptionCard` with an address, an appointment and remarks. It
 * keeps no state: values, error flags and handlers come in as props, and the same props are spread
 * into `SlotFields` and `RemarksField`, which take what they know. A change therefore shows only
 * when the parent draws the card again with new props.
 */
import type { Ref } from 'react';
import { View } from 'react-native';
import { AddressView } from '../../../checkout/components/AddressView';
import { isSameId } from '../../../core/common/isSameId';
import type { Address } from '../../../core/common/types/Address';
import { LabelStore } from '../../../localisation/LabelStore';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { ErrorMessage } from '../../../ui/inputs/ErrorMessage';
import { CvnText } from '../../../ui/text/CvnText';
import { OptionCard, type SelectableOption } from './OptionCard';
import { OptionViewStyleFactory } from './OptionViewStyleFactory';
import { RemarksField, type RemarksProps } from './RemarksField';
import { SlotFields, type SlotProps } from './SlotFields';

const ICON = require('../../../res/images/icon-trunk.png');
const { getLabelWithKey } = LabelStore;
/** The same in every language. */
const DEFAULT_TITLE = 'Pick Up';

interface PickUpOptionViewProps extends SelectableOption, SlotProps, RemarksProps {
  /**
   * An empty text counts as none and gives the default title.
   */
  pickUpLabel?: string | null;
  /** In brackets after "Address:". */
  addressHint?: string | null;
  /**
   * Without it the card shows just the heading and the link for choosing an address.
   */
  pickUpAddress?: Address | null;
  /** Where the order went: the card says so when it is collected from there. */
  shippingAddress?: Address | null;
  /**
   * Called by the link, which stays in place after an address has been chosen.
   */
  onPressSelectAddress?: () => void;
  /**
   * Puts the error line under the link; the chosen address itself isn't checked here.
   */
  isAddressError?: boolean;
  /** Said instead of "Please select an address". */
  addressErrorMessage?: string;
  /**
   * Goes to the error line and not to the address, so that is where a failed check can scroll to.
   */
  getAddressRef?: Ref<View>;
}

/** The card for having the goods collected. */
export function PickUpOptionView(props: PickUpOptionViewProps) {
  const { addressHint, pickUpAddress, shippingAddress, getAddressRef } = props;
  // Remarks are shown unless the caller passes false; leaving the prop out keeps them.
  const { enableSpecialInstruction = true } = props;
  const table = OptionViewStyleFactory.getStyle();
  // Both addresses must be there before their ids are compared, so that two missing addresses
  // don't count as the same one.
  const isSameAddress =
    pickUpAddress && shippingAddress && isSameId(pickUpAddress.Id, shippingAddress.Id);
  // Only null or undefined gives way to the label, unlike the title above, where an empty text
  // does so too.
  const addressError =
    props.addressErrorMessage ?? getLabelWithKey('SellBackRequestScreen-pleaseSelectAddress');
  return (
    <OptionCard
      selected={props.selected}
      onSelect={props.onSelect}
      icon={ICON}
      title={props.pickUpLabel || DEFAULT_TITLE}
      instruction={getLabelWithKey('ReturnGeneral-PleaseArrangeADateToCollect')}
    >
      <View>
        <View style={table.field}>
          <CvnText style={table.title}>
            {getLabelWithKey('ReturnGeneral-Address')}
            {addressHint ? <CvnText style={table.note}>{` (${addressHint})`}</CvnText> : null}
          </CvnText>
          {pickUpAddress && <AddressView address={pickUpAddress} displayPhoneNumber />}
          {isSameAddress && (
            <CvnText style={table.note}>
              {getLabelWithKey('ReturnGeneral-SameAsDeliveryAddress')}
            </CvnText>
          )}
        </View>
        <TouchSurface style={table.link.styles} onPress={props.onPressSelectAddress} role="button">
          <CvnText style={table.link.text}>
            {getLabelWithKey('ReturnGeneral-SelectOrAddAddress')}
          </CvnText>
        </TouchSurface>
        <ErrorMessage ref={getAddressRef} error={props.isAddressError ? addressError : undefined} />
      </View>
      <SlotFields
        {...props}
        dateTitle={getLabelWithKey('ReturnGeneral-PickUpDate')}
        timeTitle={getLabelWithKey('ReturnGeneral-PickUpTime')}
      />
      {enableSpecialInstruction && <RemarksField {...props} />}
    </OptionCard>
  );
}
