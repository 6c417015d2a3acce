import { getEntries } from '../common/getEntries';
import { getText } from '../common/getText';
import { readTexts } from '../common/readTexts';
import type { Profile } from '../common/types/Profile';

// prettier-ignore
const TEXTS = [
  'ApiToken', 'CountryIsoCode', 'CountryName', 'CurrencyIsoCode', 'CorvaneLanguage',
  'YappnLanguage', 'InviteCode',
] as const;

/** A null in these stays: they go back to the server, or on to other services, as they came. */
// prettier-ignore
const NULLABLE_TEXTS = [
  'Language', 'MemberType', 'Email', 'FirstName', 'LastName', 'Gender', 'DateOfBirth',
  'IdentityNumber', 'TelephoneNumber', 'ExternalId',
] as const;

// prettier-ignore
const NUMBERS = [
  'BasketCount', 'CreditsBalance', 'UnreadNotificationCount', 'WishlistCount',
  'FollowingBoutiqueCount',
] as const;

const LISTS = ['Coupons', 'Permissions'] as const;

/** Every screen reads the profile, so one field of the wrong type would keep its user out of all. */
export function readProfile(answer: Profile): Profile {
  const profile = readTexts(answer, [
    ...TEXTS,
    ...NULLABLE_TEXTS.filter((name) => answer[name] !== null),
  ]);
  // All guests have this one: as an identifier it would make them a single user.
  if (profile.ExternalId === '0') {
    profile.ExternalId = undefined;
  }
  // A birthday is a day of the calendar, whichever time zone the server writes behind it.
  if (profile.DateOfBirth) {
    profile.DateOfBirth = profile.DateOfBirth.replace(/^(\d{4}-\d{2}-\d{2})[T ].*$/, '$1');
  }
  for (const name of NUMBERS.filter((name) => name in answer)) {
    profile[name] = Number(getText(answer[name])) || 0;
  }
  for (const name of LISTS.filter((name) => name in answer)) {
    profile[name] = getEntries(answer[name]).map(getText).filter(Boolean);
  }
  if (answer.PhoneNumber) {
    const phone = readTexts(answer.PhoneNumber, ['Number', 'CountryCode', 'CountryIsoCode']);
    profile.PhoneNumber = typeof answer.PhoneNumber === 'object' ? phone : null;
  }
  return profile;
}
