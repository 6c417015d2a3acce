import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import { isSameId } from '../../../core/common/isSameId';
import type { Address, AddressInput } from '../../../core/common/types/Address';
import type { ApiError } from '../../../core/common/types/ApiError';
import type { ShippingCountry } from '../../../core/common/types/Configuration';
import { LabelStore } from '../../../localisation/LabelStore';
import { getPreloadPhoneCountry, type PhoneCountryEntry } from '../../../ui/inputs/phoneCountry';

export interface AddressForm extends AddressInput {
  /** The state as it is shown; `stateOrCounty` is the name that is stored. */
  stateOrCountryDisplayed?: string | null;
  /** Of the telephone number, which may be another country's. */
  countryIsoCode: string;
}

/** What the configuration and the profile tell the form. */
export interface AddressRules {
  shippingCountries: ShippingCountry[];
  phoneCountries: readonly PhoneCountryEntry[];
  profileCountryName?: string;
}

export function getSelectedCountry(
  countries: ShippingCountry[],
  countryId: AddressInput['countryId'],
): ShippingCountry | undefined {
  return countries.find(({ CountryId }) => isSameId(CountryId, countryId)) ?? countries[0];
}

export function getStates(country: ShippingCountry | undefined) {
  return getEntries(country?.States).map(({ Name, DisplayName }) => ({
    Name,
    DisplayName: getText(DisplayName) || getText(Name),
  }));
}

/** Older addresses hold a state's shown name instead of its stored one. */
export function findState(country: ShippingCountry | undefined, name: string | null | undefined) {
  const state = getStates(country).find((each) => each.Name === name || each.DisplayName === name);
  return state && { stateOrCounty: state.Name, stateOrCountryDisplayed: state.DisplayName };
}

/** The dialling code that is sent is always the one that the button shows. */
function buildPhone(address: Address | undefined, rules: AddressRules) {
  const phone = address?.ContactNumber;
  const isoCode = getText(phone ? phone.CountryIsoCode : address?.CountryIsoCode).toUpperCase();
  const storedCode = getText(phone?.CountryCode);
  const country = rules.phoneCountries.find((each) =>
    isoCode ? each.isoCode === isoCode : each.telephoneCountryCode === storedCode,
  );
  const usual = getPreloadPhoneCountry(null, rules.profileCountryName, rules.phoneCountries);
  return {
    phoneNumber: getText(phone?.Number),
    phoneCountryCode:
      storedCode || getText(country?.telephoneCountryCode) || getText(usual.telpCountry || ''),
    countryIsoCode: country?.isoCode ?? (storedCode && isoCode ? isoCode : usual.isoCode),
  };
}

export function buildAddressForm(address: Address | undefined, rules: AddressRules): AddressForm {
  if (!address) {
    return buildPhone(address, rules);
  }
  const country = getSelectedCountry(rules.shippingCountries, address.CountryId);
  return {
    id: address.Id,
    name: address.Name,
    line1: address.Line1,
    line2: address.Line2,
    line3: address.Line3,
    townOrCity: address.TownOrCity,
    stateOrCounty: address.StateOrCounty,
    stateOrCountryDisplayed: address.StateOrCounty,
    ...(country?.StateRequired && findState(country, address.StateOrCounty)),
    postalCode: address.PostalCode,
    identityNumber: address.IdentityNumber,
    countryId: address.CountryId,
    ...buildPhone(address, rules),
  };
}

/** Another country keeps all that was entered, but for a state that it doesn't have. */
export function changeCountry(
  form: AddressForm,
  country: ShippingCountry,
  countries: ShippingCountry[],
): Partial<AddressForm> {
  const countryId = country.CountryId;
  if (country === getSelectedCountry(countries, form.countryId)) {
    return { countryId };
  }
  return {
    countryId,
    stateOrCounty: undefined,
    stateOrCountryDisplayed: undefined,
    ...findState(country, form.stateOrCounty),
  };
}

/**
 * The first required value that is missing, in the shape of a refusal by the server, and the input
 * to scroll to. City and state are left to the server.
 */
export function findMissingValue(
  form: AddressForm,
  country: ShippingCountry | undefined,
): { error: ApiError; input: string } | undefined {
  const missing = [
    { isMissing: !form.name, Field: 'address.Name', label: 'addressName' },
    { isMissing: !form.line1, Field: 'address.Line1', label: 'line1' },
    {
      isMissing: country?.PostCodeRequired && !form.postalCode,
      Field: 'address.PostalCode',
      label: 'postalCode',
    },
    {
      isMissing: !form.phoneNumber,
      Field: 'address.PhoneNumber',
      label: 'contactNumber',
      input: 'address.ContactNumber',
    },
  ].find(({ isMissing }) => isMissing);
  if (!missing) {
    return undefined;
  }
  const { Field, label, input = Field } = missing;
  const Message = LabelStore.getLabelWithKey(`editAddressScreen-error-${label}`);
  return { error: { Errors: [{ Code: 'Validation', Field, Message }] }, input };
}

/** What is left of an error once the shopper has entered these values anew. */
export function dropMended(
  error: ApiError | undefined,
  changes: Partial<AddressForm>,
): ApiError | undefined {
  const entered = Object.keys(changes).map((name) => `address.${name}`.toLowerCase());
  const all = getEntries(error?.Errors);
  const Errors = all.filter(({ Field }) => !entered.includes(getText(Field).toLowerCase()));
  if (Errors.length === all.length) {
    return error;
  }
  return Errors.length > 0 ? { ...error, Errors } : undefined;
}

/** Only messages about one of the form's inputs are shown; any other refusal would be silent. */
export function isShownAtInput(error: ApiError, country: ShippingCountry | undefined): boolean {
  const inputs = [
    'Name',
    'Line1',
    'PhoneNumber',
    country && 'CountryId',
    country?.PostCodeRequired && 'PostalCode',
    country?.CityRequired && 'TownOrCity',
    country?.StateRequired && 'StateOrCounty',
  ];
  return getEntries(error.Errors).some(({ Field }) =>
    inputs.some((name) => name && Field === `address.${name}`),
  );
}
