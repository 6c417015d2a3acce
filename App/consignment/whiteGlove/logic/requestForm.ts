/*
 * Holds the rules of the request form apart from its screen: what is prefilled from the profile,
 * what must be filled in, which days can be chosen and how an address reads. The contact number is
 * kept as bare digits with its phone country beside it, from readPhone on. The functions keep no
 * state, and today's date is passed in, so the days can be worked out again while the form stands
 * open.
 */
import { getText } from '../../../core/common/getText';
import { keepDigits } from '../../../core/common/keepDigits';
import type { Address } from '../../../core/common/types/Address';
import type { ApiError } from '../../../core/common/types/ApiError';
import type { Profile } from '../../../core/common/types/Profile';
import { formatDateString } from '../../../core/utils/dates';
import { formatPhoneNumber, isEmailValid } from '../../../core/utils/validation';
import { addSingWorkDays, addWorkDays, getDates } from '../../../core/utils/workingDays';
import {
  getPreloadPhoneCountry,
  type PhoneCountry,
  type PhoneCountryEntry,
} from '../../../ui/inputs/phoneCountry';
import { buildValidationError } from '../../logic/buildValidationError';
import { readBlockedDates } from '../../logic/readBlockedDates';

/** What the seller types. */
export interface ContactEntries {
  fullName: string;
  /** Without the dial code, which is the phone country's. */
  contactNumber: string;
  email: string;
  description: string;
  promoCode: string;
}

/**
 * Both numbers count working days, not calendar days.
 */
const FIRST_COLLECTION_DAY = 2;
const COLLECTION_DAYS = 30;

/**
 * Countries that the content does not know count as having a collection too.
 */
export function hasCollection(country: string): boolean {
  return country !== 'TW' && country !== 'AU';
}

export function readNameAndEmail(profile: Profile | undefined) {
  const lastName = getText(profile?.LastName);
  return {
    fullName: getText(profile?.FirstName) + (lastName && ' ' + lastName),
    email: getText(profile?.Email),
  };
}

/** The profile's number as bare digits, with the country that belongs to them. */
export function readPhone(profile: Profile | undefined, countries: readonly PhoneCountryEntry[]) {
  // PhoneNumber may be null as well as missing. Renaming Number leaves the global Number function
  // usable for the comparison below.
  const { Number: number, CountryIsoCode: isoCode, CountryCode: code } = profile?.PhoneNumber ?? {};
  const { realPhone = '', ...preloaded } = getPreloadPhoneCountry(
    getText(number),
    profile?.CountryName,
    countries,
    code,
  );
  // A number that was stored with a dial code knows its country better than the fields beside it.
  const phoneCountry: PhoneCountry =
    isoCode && preloaded.telpCountry === Number(code) ? { ...preloaded, isoCode } : preloaded;
  // The stored ISO code counts when the dial codes agree, as countries can share one. "+60 123456"
  // stored beside 65 and SG gives 60, which is not 65, so SG is ignored. A missing code becomes
  // NaN, which equals nothing.
  return { contactNumber: keepDigits(realPhone), phoneCountry };
}

/** The first check that the form fails. */
export function checkRequestForm(
  { fullName, contactNumber, email }: ContactEntries,
  lacksCollection: boolean,
): ApiError | undefined {
  // The order decides which message is shown: an empty email must come before the format check to
  // get its own words. Every condition is worked out before the search, so each must cope with
  // empty entries.
  const checks: [fails: boolean, field: string, messageKey: string][] = [
    [!fullName.trim(), 'form.fullName', 'WhiteGloveFormScreen-error-fullName'],
    [!contactNumber, 'form.contactNumber', 'WhiteGloveFormScreen-error-contactNumber'],
    [!email, 'form.email', 'WhiteGloveFormScreen-error-email'],
    [!isEmailValid(email), 'form.email', 'forgotPasswordScreen-resetFailMsg'],
    [
      lacksCollection,
      'form.collectionOptions',
      'WhiteGloveFormScreen-error-noneSelectedCollection',
    ],
  ];
  const failed = checks.find(([fails]) => fails);
  // Undefined means that the form may be sent.
  return failed && buildValidationError(failed[1], failed[2]);
}

/** The days on which items can be handed over, as the picker shows them. */
export function buildCollectionDates(
  country: string,
  today: Date,
  blockedDates: string | null,
): string[] {
  // Singapore alone counts Saturday as a working day; this picks the way of counting and also sets
  // the last argument of getDates.
  const worksSaturdays = country === 'SG';
  const move = worksSaturdays ? addSingWorkDays : addWorkDays;
  // Both functions move the date that they are given.
  const first = move(new Date(today), FIRST_COLLECTION_DAY);
  // Moving a copy keeps the first day in place as the start of the range.
  const last = move(new Date(first), COLLECTION_DAYS);
  return getDates(first, last, readBlockedDates(blockedDates), !worksSaturdays).map(
    formatDateString,
  );
}

export function formatAddress(address: Address): string {
  const {
    Name,
    Line1,
    Line2,
    Line3,
    TownOrCity,
    StateOrCounty,
    CountryName,
    PostalCode,
    ContactNumber,
  } = address;
  // Without a number there is no phone line, so a dial code never stands alone.
  const phone =
    ContactNumber?.Number &&
    formatPhoneNumber(getText(ContactNumber.CountryCode), ContactNumber.Number);
  const lines = [Line1, Line2, Line3, TownOrCity, StateOrCounty, CountryName, PostalCode, phone]
    .map(getText)
    .filter(Boolean);
  // Blank lines are dropped, but the name keeps its place at the top even when it is empty.
  return [getText(Name), ...lines].join('\n');
}
