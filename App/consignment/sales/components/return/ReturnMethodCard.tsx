/*
 * Draws one return method as a selectable card with an address, a date and a time field. The
 * method's code picks its label keys from RETURN_TEXTS, and those keys decide whether the card has
 * a form at all and whether its address can be chosen. The card keeps no state: the entries come
 * in as props, and each press or date change goes out through a callback. An error is matched by
 * name to one of the three fields and is shown beneath that field alone.
 */
import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';
import { AddressView } from '../../../../checkout/components/AddressView';
import { ShipmentTypeCode } from '../../../../core/common/AppConstants';
import type { ApiError } from '../../../../core/common/types/ApiError';
import { LabelStore } from '../../../../localisation/LabelStore';
import { OptionCard } from '../../../../orders/collection/components/OptionCard';
import { OptionViewStyleFactory } from '../../../../orders/collection/components/OptionViewStyleFactory';
import { TouchSurface } from '../../../../ui/buttons/TouchSurface';
import { ErrorMessage } from '../../../../ui/inputs/ErrorMessage';
import { CvnDatePicker } from '../../../../ui/pickers/CvnDatePicker';
import { PickerField } from '../../../../ui/pickers/PickerField';
import { CvnText } from '../../../../ui/text/CvnText';
import { getFailedField } from '../../../logic/buildValidationError';
import { RETURN_TEXTS, type ReturnEntries, type ReturnMethod } from '../../logic/returnRules';

const TRUCK = require('../../../../res/images/icon-trunk.png');
const PLACE = require('../../../../res/images/location.png');

/**
 * The entries are those of the whole form, not of this card, so every card can compare the chosen
 * method with its own.
 */
interface ReturnMethodCardProps {
  method: ReturnMethod;
  entries: ReturnEntries;
  minDate: string;
  error?: ApiError;
  /** Gets the field that the error is about, to scroll to it. */
  errorRef: Ref<View>;
  onSelect: () => void;
  onAddressPress: () => void;
  onDateChange: (date: string) => void;
  onTimePress: () => void;
}

/** A way for the item to come back and, when it is the chosen one, its appointment. */
export function ReturnMethodCard(props: ReturnMethodCardProps) {
  const { method, entries, error } = props;
  const table = OptionViewStyleFactory.getStyle();
  // Undefined for a code that RETURN_TEXTS doesn't hold. Such a card has only its title: the icon,
  // the instruction and the three fields all depend on this value.
  const texts = RETURN_TEXTS.get(method.code);
  const failedField = getFailedField(error);

  // The field name has to be the one that the error carries, as in the results of findReturnGap:
  // 'address', 'preferredDate' or 'preferredTime'. A name that differs would leave its message
  // unseen and errorRef without a view to scroll to.
  const renderField = (field: string, titleKey: string, content: ReactNode) => (
    <View style={table.field}>
      <CvnText style={table.title}>{LabelStore.getLabelWithKey(titleKey)}</CvnText>
      {content}
      {failedField === field && <ErrorMessage ref={props.errorRef} error={error} />}
    </View>
  );

  // Used only where the texts have a noAddress key, which marks a method that needs the seller's
  // address. Self collection has none, so its address field shows the method's remarks as plain
  // text instead.
  const ownAddress = (
    <>
      <AddressView address={entries.address} />
      <TouchSurface style={table.link.styles} onPress={props.onAddressPress} role="button">
        <CvnText style={table.link.text}>
          {LabelStore.getLabelWithKey('SalesReturnScreen-selectOrAddAddress')}
        </CvnText>
      </TouchSurface>
    </>
  );

  // The chosen method is recognised by its code, not by object identity, so the card stays
  // selected when the methods are loaded anew as other objects.
  return (
    <OptionCard
      selected={entries.method?.code === method.code}
      onSelect={props.onSelect}
      icon={texts && (method.code === ShipmentTypeCode.return ? TRUCK : PLACE)}
      title={method.name}
      instruction={texts && LabelStore.getLabelWithKey(texts.description)}
    >
      {texts && (
        <>
          {renderField(
            'address',
            'SalesReturnScreen-address',
            texts.noAddress ? ownAddress : <CvnText style={table.text}>{method.remarks}</CvnText>,
          )}
          {renderField(
            'preferredDate',
            texts.date,
            <CvnDatePicker
              date={entries.date}
              minDate={props.minDate}
              placeholder={LabelStore.getLabelWithKey('SalesReturnScreen-selectDate')}
              onDateChange={props.onDateChange}
            />,
          )}
          {renderField(
            'preferredTime',
            texts.time,
            <PickerField
              hint={entries.time ?? LabelStore.getLabelWithKey('SalesReturnScreen-selectTime')}
              accessibilityLabel={LabelStore.getLabelWithKey(texts.time)}
              isError={failedField === 'preferredTime'}
              onPress={props.onTimePress}
            />,
          )}
        </>
      )}
    </OptionCard>
  );
}
