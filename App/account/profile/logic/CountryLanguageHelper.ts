import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type { Country } from '../../../core/common/types/Configuration';

/** The default language first. */
function getLanguages(country?: Country) {
  return getEntries([country?.DefaultLanguage, ...getEntries(country?.AlternativeLanguages)]);
}

const findByName = (country: Country | undefined, name: string) =>
  getLanguages(country).find(({ Name }) => Name === name);

/** Pickers know a language by its name, the profile by its code. What isn't found is empty. */
export const CountryLanguageHelper = {
  getLanguageNames: (country?: Country) => getLanguages(country).map(({ Name }) => getText(Name)),

  _getCurrentLanguageName: (country: Country | undefined, code: string | undefined) =>
    getText(getLanguages(country).find(({ IsoCode }) => IsoCode === code)?.Name),

  _getCurrentLanguageCodeByName: (country: Country | undefined, name: string) =>
    getText(findByName(country, name)?.IsoCode),

  _getCurrentUrlLocaleByName: (country: Country | undefined, name: string) =>
    getText(findByName(country, name)?.UrlLocale),
};
