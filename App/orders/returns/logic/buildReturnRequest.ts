/*
 * Assembles the request for a return from the items, the refund method and the chosen collection
 * option. The class of the option decides which collection fields are sent: contact details for
 * sending in, a time slot and address for the other two ways. Nothing is validated here, so the
 * choices must be complete before the call.
 */
import { getText } from '../../../core/common/getText';
import type { RefundMethod, ReturnRequest } from '../../../core/common/types/Order';
import { formatPhoneNumber } from '../../../core/utils/validation';
import { PickUpOptionData } from '../../collection/logic/PickUpOptionData';
import { SendInOptionData } from '../../collection/logic/SendInOptionData';
import { Types } from '../../collection/logic/Types';
import type { RequestReturnData } from '../../routes';
import type { CollectionOption } from './CollectionOptions';

/** The courier calls the number of the address; the member's own where the address has none. */
function getPickUpNumber(option: PickUpOptionData): string | undefined {
  const phone = option.getAddress()?.ContactNumber;
  // An address with a country code but no number counts as having none. An empty number of the
  // member becomes undefined rather than an empty string.
  return phone?.Number
    ? formatPhoneNumber(getText(phone.CountryCode), phone.Number)
    : option.getContactNumber() || undefined;
}

function describeCollection(
  option: CollectionOption,
  diallingCode: number | string,
): Pick<ReturnRequest, 'Collection' | 'ReturnAddressId'> {
  // Handled first because this way has neither slot nor address; below it the option is a drop-off
  // or a pick-up.
  if (option instanceof SendInOptionData) {
    return {
      Collection: {
        CollectionType: Types.sendIn,
        ContactNumber: formatPhoneNumber(diallingCode, getText(option.getContactNumber())),
        ContactName: getText(option.getContactName()),
        ContactEmail: option.getContactEmail(),
      },
    };
  }
  // Copies whatever is selected, a picker's placeholder included.
  const slot = {
    CollectionDate: option.getSelectedDate(),
    CollectionTime: option.getSelectedTime(),
  };
  const address = option.getAddress();
  return {
    Collection:
      option instanceof PickUpOptionData
        ? { CollectionType: Types.pickUp, ...slot, ContactNumber: getPickUpNumber(option) }
        : { CollectionType: Types.dropOff, ...slot },
    ReturnAddressId: typeof address === 'object' ? address.Id : undefined,
  };
}

/** What doesn't belong to the chosen way stays out of the request. */
export function buildReturnRequest(
  { merchantOrderId, numberOfPackages, items }: RequestReturnData,
  refundMethod: RefundMethod,
  option: CollectionOption,
  diallingCode: number | string,
): ReturnRequest {
  // A drop-off, for example, gets its type, date, time and address id but no `ContactNumber`,
  // while sending in gets no `ReturnAddressId`.
  return {
    MerchantOrderId: merchantOrderId,
    NumberOfPackages: numberOfPackages,
    Items: items,
    RefundMethod: refundMethod.MethodName,
    ...describeCollection(option, diallingCode),
  };
}
