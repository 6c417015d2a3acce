import type { Identifier } from './Identifier';

export interface PhoneNumber {
  /** The national number. */
  Number?: string;
  /** The dialling code, digits without the plus sign. */
  CountryCode?: string;
  /** In answers only. Requests that need it carry a field of this name beside the number. */
  CountryIsoCode?: string;
}

export interface Address {
  Id?: Identifier;
  Name?: string;
  Line1?: string;
  Line2?: string;
  Line3?: string;
  TownOrCity?: string;
  StateOrCounty?: string;
  PostalCode?: string;
  IdentityNumber?: string;
  CountryId?: Identifier;
  CountryName?: string;
  CountryIsoCode?: string;
  ContactNumber?: PhoneNumber;
  /** The server's verdict; an address without it counts as invalid. */
  IsAddressValid?: boolean;
  IsStateValid?: boolean;
  /** What the server holds against an invalid address. */
  ValidationMessage?: string;
}

/** What the address editor hands over. Absent fields stay out of the request, null is sent. */
export interface AddressInput {
  /** The address to change; absent for a new one. */
  id?: Identifier;
  name?: string | null;
  line1?: string | null;
  line2?: string | null;
  line3?: string | null;
  townOrCity?: string | null;
  stateOrCounty?: string | null;
  postalCode?: string | null;
  identityNumber?: string | null;
  countryId?: Identifier | null;
  phoneNumber?: string | null;
  phoneCountryCode?: string | null;
}
