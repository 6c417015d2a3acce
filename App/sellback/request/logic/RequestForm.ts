/*
 * Defines the request form and the rules around it, as functions that leave their arguments
 * unchanged. getProfilePhone supplies the phone from which createRequestForm fills a new form,
 * findMissingField tells what still blocks sending, and buildSubmission turns a finished form and
 * its quote into the request. The ids of the chosen times are not kept in the form but looked up
 * in the quote at the end, so the two must belong together.
 */
import { getText } from '../../../core/common/getText';
import type { Address } from '../../../core/common/types/Address';
import type {
  SellBackShipmentType,
  SellBackSubmissionInput,
} from '../../../core/common/types/SellBack';
import type { RootState } from '../../../core/store/types';
import { formatPhoneNumber } from '../../../core/utils/validation';
import { getPreloadPhoneCountry, type PhoneCountryEntry } from '../../../ui/inputs/phoneCountry';
import { CollectionType } from '../../logic/sellCodes';
import { getTimes, type Quote } from './Quote';

const { DropOff, PickUp, SendIn } = CollectionType;

/** The ways of collection that need a day and a time. */
export type ScheduledMethod = typeof DropOff | typeof PickUp;

export interface Slot {
  date: string | null;
  time: string | null;
}

export interface Phone {
  isoCode: string;
  /** The dialling code. */
  telpCountry: string;
  /**
   * Without the dialling code.
   */
  number: string;
}

/** Each way of collection keeps its own entries, so changing between them loses nothing. */
export interface RequestForm {
  method: SellBackShipmentType | null;
  slots: Record<ScheduledMethod, Slot>;
  pickUpAddress: Address | null;
  /** Of the drop-off and the send-in number. */
  countryTelephone: Omit<Phone, 'number'>;
  dropOffNumber: string;
  sendInNumber: string;
  isAgreed: boolean;
}

/**
 * The template part expands to four names, from 'drop_off-date' to 'pick_up-time'. The controller
 * builds the same strings as keys for its warnings, targets and pickers.
 */
export type FormField =
  'method' | `${ScheduledMethod}-${keyof Slot}` | 'address' | 'sendInNumber' | 'terms';

export function getProfilePhone(
  { data, viewData }: Pick<RootState['profile'], 'data' | 'viewData'>,
  countries: readonly PhoneCountryEntry[],
): Phone {
  const saved = viewData.phoneNumber || {};
  // The saved number is used as it is only if both the country and the code are known; otherwise
  // the country is worked out from the profile's own telephone number.
  if (saved.CountryIsoCode && saved.CountryCode) {
    return {
      isoCode: getText(saved.CountryIsoCode),
      telpCountry: getText(saved.CountryCode),
      number: getText(saved.Number),
    };
  }
  // Without profile data the phone consists of empty strings, so callers never get null.
  if (!data) {
    return { isoCode: '', telpCountry: '', number: '' };
  }
  const found = getPreloadPhoneCountry(
    getText(data.TelephoneNumber),
    data.CountryName,
    countries,
    saved.CountryCode,
  );
  return {
    isoCode: found.isoCode,
    telpCountry: getText(found.telpCountry),
    number: found.realPhone ?? '',
  };
}

export function createRequestForm({ offers, defaultAddress }: Quote, phone: Phone): RequestForm {
  // Splits the number off, because one country entry serves both the drop-off and the send-in
  // number.
  const { number, ...countryTelephone } = phone;
  const contact = defaultAddress?.ContactNumber;
  // Under another country's code the address's number would be somebody else's.
  const hasSameCode = getText(contact?.CountryCode) === phone.telpCountry;
  // Preselects sending in when it is the sole offer. A lone drop-off or pick-up is left for the
  // seller to choose.
  const isSendInAlone = offers[SendIn] && !offers[DropOff] && !offers[PickUp];
  return {
    method: isSendInAlone ? SendIn : CollectionType.none,
    slots: { [DropOff]: { date: null, time: null }, [PickUp]: { date: null, time: null } },
    pickUpAddress: defaultAddress,
    countryTelephone,
    dropOffNumber: (hasSameCode && getText(contact?.Number)) || number,
    sendInNumber: number,
    isAgreed: false,
  };
}

/** The first field that keeps the form from being sent. A drop-off needs no number. */
export function findMissingField(form: RequestForm): FormField | null {
  // The order of the checks decides which field is pointed at first; the terms come last.
  const { method, slots, pickUpAddress } = form;
  if (!method) {
    return 'method';
  }
  // Only an explicit false rejects the address; one without the flag is accepted.
  if (method === PickUp && (!pickUpAddress || pickUpAddress.IsAddressValid === false)) {
    return 'address';
  }
  if (method === SendIn && !form.sendInNumber) {
    return 'sendInNumber';
  }
  // A time is only ever set together with its date, so testing the time covers both. The date then
  // tells which of the two to ask for.
  if (method !== SendIn && !slots[method].time) {
    return slots[method].date ? `${method}-time` : `${method}-date`;
  }
  return form.isAgreed ? null : 'terms';
}

function buildShipment(form: RequestForm, { offers }: Quote, profilePhone: Phone) {
  const { method, pickUpAddress, countryTelephone } = form;
  // Whatever is not scheduled is treated as sending in, which needs a phone number but no address
  // or time.
  if (method !== DropOff && method !== PickUp) {
    return { phoneNumber: formatPhoneNumber(countryTelephone.telpCountry, form.sendInNumber) };
  }
  const { date, time } = form.slots[method];
  // Looks up the id by day and time text, since the same time can occur on several days. It is
  // undefined if the quote no longer holds that slot.
  const dateTimeCompositeId = getTimes(offers[method], date).find((slot) => slot.time === time)?.id;
  if (method === DropOff) {
    const phoneNumber = formatPhoneNumber(countryTelephone.telpCountry, form.dropOffNumber);
    return { addressId: null, dateTimeCompositeId, phoneNumber };
  }
  // The address's code and number are used as a pair or not at all, so one is never combined with
  // the other half of the profile's phone. The country chosen in the form plays no part in a
  // pick-up.
  const contact = pickUpAddress?.ContactNumber;
  return {
    addressId: pickUpAddress?.Id,
    dateTimeCompositeId,
    phoneNumber:
      contact?.CountryCode && contact.Number
        ? formatPhoneNumber(contact.CountryCode, contact.Number)
        : formatPhoneNumber(profilePhone.telpCountry, profilePhone.number),
  };
}

/** For a form in which nothing is missing. */
export function buildSubmission(
  form: RequestForm,
  quote: Quote,
  profilePhone: Phone,
): SellBackSubmissionInput {
  // Call this once findMissingField returns null: a null method would otherwise become an
  // undefined type with a send-in shipment.
  return {
    shipmentType: form.method ?? undefined,
    ...buildShipment(form, quote, profilePhone),
    instructions: '',
    sellbackIds: quote.sellbackIds,
  };
}
