/*
 * Gathers the contact details with which a checkout step opens. They come from a number held in
 * module memory, from the route that the step was opened with and from the shopper's profile, in
 * that order.
 */
import { getText } from '../../../core/common/getText';
import type { ProfileViewData } from '../../../core/common/types/Profile';
import { isEmailValid } from '../../../core/utils/validation';
import type { CheckoutParameters } from '../parameters';

/** Who orders, as the steps ask for it. */
export interface ContactDetails {
  contactNumber: string;
  phoneCountry: { isoCode: string; telpCountry: string };
  identityNumber: string;
  emailAddress: string;
  isEmailLinked: boolean;
}

let tmpContactNumber = '';

/** A number that later checkouts take before the profile's, for as long as the app runs. */
export function setTmpContactNumber(number: string): void {
  tmpContactNumber = number;
}

export const getTmpContactNumber = (): string => tmpContactNumber;

/**
 * With `||` an empty text falls through to the next source, but `??` keeps the route's country
 * object even if its codes are empty. isEmailLinked starts as false even for the profile's
 * address.
 */
export function getFirstContactDetails(
  route: CheckoutParameters,
  profile: ProfileViewData | undefined,
): ContactDetails {
  const phone = profile?.phoneNumber || undefined;
  return {
    contactNumber: getTmpContactNumber() || route.contactNumber || getText(phone?.Number),
    phoneCountry: route.phoneCountry ?? {
      isoCode: getText(phone?.CountryIsoCode),
      telpCountry: getText(phone?.CountryCode),
    },
    identityNumber: route.identityNumber || getText(profile?.identityNumber),
    emailAddress: isEmailValid(profile?.email) ? getText(profile?.email) : '',
    isEmailLinked: false,
  };
}
