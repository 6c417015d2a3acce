/*
 * Picks the country to preselect beside a phone field, from the member's profile or from the
 * preload lookup.
 */
import { getText } from '../../core/common/getText';
import type { Profile } from '../../core/common/types/Profile';
import { getPreloadPhoneCountry, type PhoneCountryEntry } from '../../ui/inputs/phoneCountry';

/** The country of the member's phone number, else the country that they shop in. */
export function getProfilePhoneCountry(
  profile: Profile | null | undefined,
  countries: readonly PhoneCountryEntry[],
): { isoCode: string; telpCountry: string | number } {
  const { CountryIsoCode, CountryCode, Number: number } = profile?.PhoneNumber ?? {};
  // Both parts must be filled. With CountryCode alone the lookup below decides, and still receives
  // that code as its last argument.
  if (CountryIsoCode && CountryCode) {
    return { isoCode: getText(CountryIsoCode).toUpperCase(), telpCountry: CountryCode };
  }
  return getPreloadPhoneCountry(getText(number), profile?.CountryName, countries, CountryCode);
}
