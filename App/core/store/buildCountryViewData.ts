/*
 * Maps a configuration's country to picker data, with the default language ahead of the
 * alternatives and absent ones dropped.
 */
import type { Country, CountryLanguage, CountryViewData } from '../common/types/Configuration';
import { CountryFlags } from './CountryFlags';

/** The country as phone and country pickers show it. */
export function buildCountryViewData(country: Country): CountryViewData {
  // Absent texts become '', as does the flag of an `IsoCode` that `CountryFlags` doesn't know,
  // while phone fields may stay undefined.
  return {
    id: country.Id,
    name: country.Name || '',
    languages: [country.DefaultLanguage, ...(country.AlternativeLanguages ?? [])].filter(
      (language): language is CountryLanguage => Boolean(language),
    ),
    emailAddress: country.ContactInfo?.EmailAddress || '',
    isoCode: country.IsoCode,
    telephoneCountryCode: country.TelephoneCountryCode,
    telephoneDisplay: country.TelephoneDisplay,
    flagCountry: CountryFlags.Flags[country.IsoCode] ?? '',
    mobileRegistrationEnabled: country.MobileRegistrationEnabled,
  };
}
