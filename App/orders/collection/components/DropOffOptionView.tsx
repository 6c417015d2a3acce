/*
 * Builds the drop-off card from the address, the date and time fields, and optionally a contact
 * number and remarks. The whole props object is passed on to the field components, so the parent
 * holds their values and callbacks. OptionCard mounts this form only while the card is selected.
 */
import { View } from 'react-native';
import { AddressView } from '../../../checkout/components/AddressView';
import type { Address } from '../../../core/common/types/Address';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { ContactNumberField, type ContactNumberProps } from './ContactNumberField';
import { OptionCard, type SelectableOption } from './OptionCard';
import { OptionViewStyleFactory } from './OptionViewStyleFactory';
import { RemarksField, type RemarksProps } from './RemarksField';
import { SlotFields, type SlotProps } from './SlotFields';

const ICON = require('../../../res/images/location.png');
/**
 * Called without its object from here on, so the function must not depend on "this".
 */
const { getLabelWithKey } = LabelStore;

interface DropOffOptionViewProps
  extends SelectableOption, SlotProps, ContactNumberProps, RemarksProps {
  /** Follows the title directly. */
  subTitle?: string;
  /**
   * A string is shown as it stands; a record, null or a missing value goes to AddressView, with
   * the phone number only if the record has one.
   */
  address?: Address | string | null;
  enableContactNumber?: boolean;
}

/** The card of a place that the customer can bring the goods to. */
export function DropOffOptionView(props: DropOffOptionViewProps) {
  // The subtitle is joined to the title without a space, so the caller must include any separator.
  // The empty default keeps "undefined" out of the title.
  const { selected, onSelect, subTitle = '', address } = props;
  const table = OptionViewStyleFactory.getStyle();
  return (
    <OptionCard
      selected={selected}
      onSelect={onSelect}
      icon={ICON}
      title={getLabelWithKey('ReturnGeneral-DropOff') + subTitle}
      instruction={getLabelWithKey('ReturnGeneral-PleaseArrangeADateToDropOff')}
    >
      <View style={table.field}>
        <CvnText style={table.title}>{getLabelWithKey('ReturnGeneral-Address')}</CvnText>
        {typeof address === 'string' ? (
          <CvnText style={table.text}>{address}</CvnText>
        ) : (
          // The place is the marketplace's: its record knows nothing of the rules for deliveries.
          <AddressView
            address={address}
            displayOldAddressWaring={false}
            displayPhoneNumber={Boolean(address?.ContactNumber?.Number)}
          />
        )}
      </View>
      <SlotFields
        {...props}
        dateTitle={getLabelWithKey('ReturnGeneral-DropOffDate')}
        timeTitle={getLabelWithKey('ReturnGeneral-DropOffTime')}
      />
      {props.enableContactNumber && <ContactNumberField {...props} />}
      {props.enableSpecialInstruction && <RemarksField {...props} />}
    </OptionCard>
  );
}
