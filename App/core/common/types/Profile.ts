import type { PhoneNumber } from './Address';

/** The current user as the server describes it: a member, or the anonymous visitor. */
export interface Profile {
  /** Held in the secure store apart from the rest of the saved user. */
  ApiToken?: string;
  /** "Authenticated" for a signed-in member; see AuthStatus. */
  AuthenticationStatus?: string;
  /** URL locale of the user's shop, such as "sg". */
  Locale?: string;
  CountryId?: number;
  /** In lower case, unlike the `IsoCode` of a configured country. */
  CountryIsoCode?: string;
  CountryName?: string;
  CurrencyIsoCode?: string;
  /** Code that chooses the label table. */
  YappnLanguage?: string;
  /** Code that picks the language of server content, such as "en" or "zh-hk". */
  CorvaneLanguage?: string;
  /** The language chosen in the profile. */
  Language?: string;
  SelectedLanguage?: { IsoCode?: string };
  MemberType?: string | null;
  BasketCount?: number;
  CreditsBalance?: number;
  UnreadNotificationCount?: number;
  /** Captions of the coupon button; the coupons themselves are a list of their own. */
  Coupons?: string[];
  Email?: string;
  FirstName?: string;
  LastName?: string;
  Gender?: string;
  DateOfBirth?: string | null;
  IdentityNumber?: string;
  PhoneNumber?: PhoneNumber | null;
  TelephoneNumber?: string;
  PhoneNumberVerified?: boolean;
  IsEmailVerified?: boolean;
  /** Macau shares the Hong Kong shop but is offered no sell-back. */
  IsMacauUser?: boolean;
  /** The member's identifier for outside systems. */
  ExternalId?: string;
  Permissions?: string[];
  WishlistCount?: number;
  FollowingBoutiqueCount?: number;
  InviteCode?: string;
  ClientIPAddress?: string;
  Tags?: { Segment?: string };
  Timezone?: string;
  /** Set by ApiClient: the answer came with the holding page's header. */
  holdingPage?: boolean;
}

export interface GenderChoice {
  label: string;
  value: number;
}

/** What the profile screens show, derived from each loaded profile. */
export interface ProfileViewData {
  email: string;
  firstname: string;
  lastname: string;
  /** "YYYY-MM-DD" */
  dateOfBirth: string | null;
  /** `value` of the matching entry of `genderList` */
  genderIndex: number | null;
  genderList: GenderChoice[];
  wishlistCount: number;
  language?: string;
  telephoneNumber?: string;
  phoneNumber?: PhoneNumber | '';
  followingBoutiqueCount?: number;
  countryId?: number | null;
  countryName: string;
  identityNumber?: string;
  isCMSPreview: boolean;
  memberType: string | null;
}

export interface InboxNotification {
  /** The part before ": " is shown bold. */
  Title?: string;
  Description?: string;
  LinkText?: string;
  /** UTC, although the text carries no offset. */
  CreatedOnUtc?: string;
  BannerUrl?: string;
  Read?: boolean;
  MobileUrlLink?: string;
}

export interface Coupon {
  Code?: string;
  Description?: string;
  ExpiresOn?: string;
}
