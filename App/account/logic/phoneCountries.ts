import type { CountryViewData } from '../../core/common/types/Configuration';
import type { RootState } from '../../core/store/types';
import { getPreloadPhoneCountry } from '../../ui/inputs/phoneCountry';

export interface PhoneCountryChoice {
  isoCode: string;
  /** The dialling code, which goes back to the server as it came. */
  telpCountry: string;
}

const NO_COUNTRIES: CountryViewData[] = [];

/** The countries of the last configuration may not be those of the one that is loading. */
export function selectCountries({ configuration }: RootState): CountryViewData[] {
  return configuration.isFetching ? NO_COUNTRIES : configuration.viewData.countries;
}

export function toPhoneCountry(country: CountryViewData): PhoneCountryChoice {
  return { isoCode: country.isoCode, telpCountry: country.telephoneCountryCode ?? '' };
}

/** The country that a phone field starts with. */
export function getFirstPhoneCountry(
  countryName: string | undefined,
  countries: CountryViewData[],
  savedCode?: string,
): PhoneCountryChoice {
  const { isoCode, telpCountry } = getPreloadPhoneCountry(null, countryName, countries, savedCode);
  const configured = countries.find((country) => country.isoCode === isoCode);
  return configured ? toPhoneCountry(configured) : { isoCode, telpCountry: String(telpCountry) };
}
