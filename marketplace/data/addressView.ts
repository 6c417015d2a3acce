/*
 * Turns a stored address into the one that the app reads, adding the names and codes of its
 * country and whether its parts are acceptable.
 */
import type { Address } from '../../App/core/common/types/Address';
import type { AddressEntry } from '../state';
import { COUNTRIES } from './countries';

/** Addresses from before this limit have to be entered again. */
const LINE_LENGTH = 35;

/**
 * An unknown country id falls back to the first country. A first line of 35 characters passes, one
 * of 36 doesn't.
 */
export function buildAddress(entry: AddressEntry): Address {
  const country = COUNTRIES.find(({ id }) => id === entry.CountryId) ?? COUNTRIES[0]!;
  return {
    ...entry,
    CountryName: country.name,
    CountryIsoCode: country.iso,
    ContactNumber: { ...entry.ContactNumber, CountryIsoCode: country.iso },
    IsAddressValid:
      entry.Line1 !== '' &&
      entry.Line1.length <= LINE_LENGTH &&
      (country.noPostCode || entry.PostalCode !== ''),
    IsStateValid: !country.states || country.states.includes(entry.StateOrCounty),
  };
}
