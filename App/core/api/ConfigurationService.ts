/*
 * Loads the app's configuration and copies out the fields named here. `readConfiguration` works
 * from the top down: countries with their languages and contacts, shipping countries with their
 * states, then the reasons for a return. Names left off these lists don't reach the app, so a new
 * server field needs its entry here as well as in the types.
 */
import { getEntries } from '../common/getEntries';
import { readTexts } from '../common/readTexts';
import type {
  Configuration,
  ContactInfo,
  Country,
  CountryLanguage,
  ShippingCountry,
} from '../common/types/Configuration';
import { getAtOnce } from './request';
import { queryValue } from './urlParts';

// prettier-ignore
const COUNTRY_TEXTS = [
  'Name', 'IsoCode', 'CurrencyIsoCode', 'TelephoneCountryCode', 'TelephoneDisplay',
] as const;

// prettier-ignore
const CONTACT_TEXTS = [
  'EmailAddress', 'PhoneNumber1', 'PhoneNumber2', 'WhatsAppNumber', 'WechatUrl', 'LineUrl',
  'WorkingHours',
] as const;

const readLanguage = (language: CountryLanguage) =>
  readTexts(language, ['IsoCode', 'Name', 'UrlLocale']);

function readContacts(contacts: ContactInfo): ContactInfo {
  // The address is optional, and `&&` passes a missing one on as it is instead of reading fields
  // from it.
  const { Address } = contacts;
  return {
    ...readTexts(contacts, CONTACT_TEXTS),
    Address: Address && readTexts(Address, ['Name', 'Line1', 'Line2', 'Line3', 'PostalCode']),
  };
}

function readCountry(country: Country): Country {
  const { DefaultLanguage, AlternativeLanguages, ContactInfo } = country;
  // Single objects may be absent and are guarded with `&&`, while `AlternativeLanguages` goes
  // through `getEntries`, so that callers get a list in either case.
  return {
    ...readTexts(country, COUNTRY_TEXTS),
    DefaultLanguage: DefaultLanguage && readLanguage(DefaultLanguage),
    AlternativeLanguages: getEntries(AlternativeLanguages).map(readLanguage),
    ContactInfo: ContactInfo && readContacts(ContactInfo),
  };
}

function readShippingCountry(country: ShippingCountry): ShippingCountry {
  return {
    ...readTexts(country, ['CountryName']),
    States: getEntries(country.States).map((state) => readTexts(state, ['Name', 'DisplayName'])),
  };
}

function readConfiguration(answer: Configuration): Configuration {
  return {
    ...readTexts(answer, ['BaseUrl']),
    Countries: getEntries(answer.Countries).map(readCountry),
    ShippingCountries: getEntries(answer.ShippingCountries).map(readShippingCountry),
    ReturnReasons: getEntries(answer.ReturnReasons).map((reason) =>
      readTexts(reason, ['Description']),
    ),
  };
}

export const ConfigurationService = {
  // The argument has defaults for its fields but none for itself, so a caller without wishes still
  // has to pass `{}`.
  loadConfiguration: ({ platform = 'MBL', locale = '' }: { platform?: string; locale?: string }) =>
    getAtOnce<Configuration>(
      'configuration?platform=' + queryValue(platform) + '&locale=' + queryValue(locale),
    ).then(readConfiguration),
};
