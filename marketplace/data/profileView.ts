/*
 * Flattens an account into the single profile record that the app reads. The account's locale
 * selects a shop, and the shop supplies country, currency and languages, while the marketplace
 * state supplies only the token. Members and visitors get the same fields, some of them blank for
 * a visitor.
 */
import type { Account, MarketplaceState } from '../state';
import { LANGUAGES, SHOPS, convertBalance, type Shop } from './countries';

/** The profile of a member, or of the visitor that the marketplace also answers for. */
export function buildProfile(account: Account, state: MarketplaceState, address: string) {
  // An unknown locale falls back to the Singapore shop, so SHOPS must keep its 'sg' entry.
  const shop: Shop = SHOPS.get(account.locale) ?? SHOPS.get('sg')!;
  const { country, language } = shop;
  // The basket count adds up quantities, so lines of 2 and 1 give 3, whereas the wishlist counts
  // entries. A notification is unread only while it is neither read nor seen. `CountryIsoCode` is
  // in lower case, but the Macau test compares the original upper-case code.
  return {
    ApiToken: state.getToken(account),
    AuthenticationStatus: account.isMember ? 'Authenticated' : 'Anonymous',
    Locale: shop.locale,
    CountryId: country.id,
    CountryIsoCode: country.iso.toLowerCase(),
    CountryName: country.name,
    CurrencyIsoCode: country.currency,
    YappnLanguage: LANGUAGES[language].labels,
    CorvaneLanguage: LANGUAGES[language].shop,
    Language: language,
    SelectedLanguage: { IsoCode: language },
    MemberType: account.memberType,
    BasketCount: account.basket.reduce((sum, { quantity }) => sum + quantity, 0),
    CreditsBalance: convertBalance(account.credits, shop),
    UnreadNotificationCount: account.notifications.filter(({ Read, isSeen }) => !Read && !isSeen)
      .length,
    Coupons: account.coupons.map(({ percentOff }) => `${percentOff}% OFF`),
    Email: account.email,
    FirstName: account.firstName,
    LastName: account.lastName,
    Gender: account.gender,
    DateOfBirth: account.dateOfBirth,
    IdentityNumber: account.identityNumber,
    PhoneNumber: account.phone,
    TelephoneNumber: account.phone?.Number ?? '',
    PhoneNumberVerified: account.isPhoneVerified,
    IsEmailVerified: account.isEmailVerified,
    IsMacauUser: country.iso === 'MO',
    ExternalId: account.isMember ? `CV-${account.id}` : '',
    Permissions: account.permissions ?? [],
    WishlistCount: account.wishlist.length,
    FollowingBoutiqueCount: 0,
    InviteCode: account.isMember ? account.inviteCode : '',
    ClientIPAddress: address,
    Tags: { Segment: account.memberType ?? (account.isMember ? 'Member' : 'Visitor') },
    Timezone: 'Singapore Standard Time',
  };
}
