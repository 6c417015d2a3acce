/*
 * Holds the rules for sending an item back: the label keys of each method's form, the earliest
 * date on offer, the check of the entries and the change that is sent. RETURN_TEXTS steers the
 * rest, for a method found there has a form to be checked and one that isn't passes with no
 * entries. The entries are meant to go through findReturnGap first, since buildReturnChange copies
 * the date and time without checking them.
 */
import { ShipmentTypeCode } from '../../../core/common/AppConstants';
import type { Address } from '../../../core/common/types/Address';
import type { SellRequestUpdateInput } from '../../../core/common/types/SellRequest';
import { isAddressValid } from '../../../core/store/StoreAccessors';
import { getAfterToday, hasDayPassed } from '../../../core/utils/dates';
import { getNextWorkingDays } from '../../../core/utils/workingDays';
import { readBlockedDates } from '../../logic/readBlockedDates';
import { ActionCode } from './workflowCodes';

export interface ReturnMethod {
  code: string;
  name: string;
  /** For a self collection, the place. */
  remarks: string;
}

/**
 * All methods share one set of entries, so an address given for one is still there after another
 * is chosen.
 */
export interface ReturnEntries {
  method?: ReturnMethod;
  address?: Address;
  /** YYYY-MM-DD */
  date?: string;
  time?: string;
}

/** The label keys of a method's form. */
export interface ReturnTexts {
  description: string;
  date: string;
  time: string;
  /** Only for methods that need an address of the seller. */
  noAddress?: string;
  noDate: string;
  noTime: string;
}

/** A method of another code has no form and is sent as it is. */
export const RETURN_TEXTS = new Map<string, ReturnTexts>([
  [
    ShipmentTypeCode.return,
    {
      description: 'SalesReturnScreen-returnDescription',
      date: 'SalesReturnScreen-returnDate',
      time: 'SalesReturnScreen-returnTime',
      noAddress: 'SalesReturnScreen-error-returnAddress',
      noDate: 'SalesReturnScreen-error-preferredReturnDate',
      noTime: 'SalesReturnScreen-error-preferredReturnTime',
    },
  ],
  [
    ShipmentTypeCode.pickUp,
    {
      description: 'SalesReturnScreen-selfCollectDescription',
      date: 'SalesDetailScreen-PickUpDate',
      time: 'SalesDetailScreen-PickUpTime',
      noAddress: 'SalesReturnScreen-error-pickupAddress',
      noDate: 'WhiteGloveFormScreen-error-preferredPickUpDate',
      noTime: 'WhiteGloveFormScreen-error-preferredPickUpTime',
    },
  ],
  [
    ShipmentTypeCode.selfCollect,
    {
      description: 'SalesReturnScreen-selfCollectDescription',
      date: 'SalesReturnScreen-collectDate',
      time: 'SalesReturnScreen-collectTime',
      noDate: 'SalesReturnScreen-error-preferredCollectDate',
      noTime: 'SalesReturnScreen-error-preferredCollectTime',
    },
  ],
]);

const TWO_DAY_COUNTRIES = ['SG', 'TW', 'ID'];
/**
 * Stands in only when readBlockedDates gives null or undefined; a list that was read, even an
 * empty one, takes its place.
 */
const BUILT_IN_HOLIDAYS = ['2021/02/11', '2021/02/12', '2021/02/13'];

/**
 * In the countries listed above, two working days are counted with the blocked dates left to
 * getNextWorkingDays; elsewhere three are counted and blockedDates isn't looked at. The resulting
 * number of days is then added to today.
 */
export function getEarliestReturnDate(country: string, blockedDates: string | null): string {
  const days = TWO_DAY_COUNTRIES.includes(country)
    ? getNextWorkingDays(country, 2, readBlockedDates(blockedDates) ?? BUILT_IN_HOLIDAYS)
    : getNextWorkingDays(country, 3);
  return getAfterToday(days);
}

/** The first entry at fault. An invalid address has no message: its card says so already. */
export function findReturnGap({
  method,
  address,
  date,
  time,
}: ReturnEntries): { field: string; messageKey?: string } | undefined {
  const texts = method && RETURN_TEXTS.get(method.code);
  // No method at all ends here too, so an undefined result doesn't prove that one was chosen.
  if (!texts) {
    return undefined;
  }
  // The missing address has to be caught before the validity check, because only this case brings
  // a message of its own.
  if (texts.noAddress && !address) {
    return { field: 'address', messageKey: texts.noAddress };
  }
  if (texts.noAddress && !isAddressValid(address).status) {
    return { field: 'address' };
  }
  // A date that was good when picked may have passed since, so it is treated like a missing one.
  if (!date || hasDayPassed(date)) {
    return { field: 'preferredDate', messageKey: texts.noDate };
  }
  // The time comes last: it is reported only when address and date are in order.
  return time ? undefined : { field: 'preferredTime', messageKey: texts.noTime };
}

export function buildReturnChange(
  method: ReturnMethod,
  entries: ReturnEntries,
): SellRequestUpdateInput {
  // For self collection the method's remarks become the street and the other address parts are
  // null. With remarks of "Shop 2", address_street1 is "Shop 2" and city is null.
  const isSelfCollection = method.code === ShipmentTypeCode.selfCollect;
  // An address chosen for another method must not be mixed into the place of collection.
  const address = isSelfCollection ? undefined : entries.address;
  const street = isSelfCollection ? method.remarks : address?.Line1;
  // A seller's address with an empty postal code sends a dash, whereas null is kept for a change
  // that has no such address.
  return {
    action_code: ActionCode.startReturn,
    shipment_type_code: method.code,
    shipment_date: entries.date,
    shipment_time: entries.time,
    address_street1: RETURN_TEXTS.has(method.code) ? street : null,
    address_street2: address ? address.Line2 : null,
    city: address ? address.TownOrCity : null,
    state: address ? address.StateOrCounty : null,
    postal_code: address ? address.PostalCode || '-' : null,
    consignment_message: '',
  };
}
