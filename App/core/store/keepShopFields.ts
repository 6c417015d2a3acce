import type { Profile } from '../common/types/Profile';

// prettier-ignore
const SHOP_FIELDS = [
  'Locale', 'CountryId', 'CountryIsoCode', 'CountryName', 'CurrencyIsoCode', 'YappnLanguage',
  'CorvaneLanguage', 'Language', 'SelectedLanguage', 'IsMacauUser', 'holdingPage',
] as const;

/** What a profile says of the shop and its language, and nothing of who is shopping there. */
export function keepShopFields(profile: Profile): Profile {
  return Object.fromEntries(
    SHOP_FIELDS.filter((name) => name in profile).map((name) => [name, profile[name]]),
  );
}
