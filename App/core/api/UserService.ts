import { readTexts } from '../common/readTexts';
import type { Coupon, InboxNotification, Profile } from '../common/types/Profile';
import { ApiClient } from './ApiClient';
import { readProfile } from './readProfile';
import { rejectEmptyAnswer } from './rejectEmptyAnswer';
import { get, getAtOnce, getList, post, postAtOnce, postForSignIn, put } from './request';
import { Session } from './Session';
import { isLocale } from './urlParts';

/** Null is sent as null; what is absent stays out of the request. */
type Input = string | null;

/** The text of a field. One that was never typed in has none, and stays out of the request. */
export type Typed = string | undefined;

export type GrantType = 'password' | 'facebook' | 'apple' | 'mobile';

export interface LoginInput {
  grant_type?: GrantType;
  username?: string;
  password?: string;
  given_name?: Input;
  family_name?: Input;
}

export interface TokenResponse {
  access_token: string;
  /** The word before the token in the `Authorization` header. */
  token_type?: string | null;
}

export interface RegisterInput {
  firstname?: Input;
  lastname?: Input;
  email?: Input;
  password?: Input;
  /** ISO code. */
  country?: Input;
  invitecode?: Input;
  /** One-time code of a sign-up by mobile number. */
  challenge?: Input;
  phonecountrycode?: Input;
  phonenumber?: Input;
  identityprovider?: Input;
  offersAndPromotions?: boolean;
}

export interface UpdateProfileInput {
  firstname?: Input;
  lastname?: Input;
  language?: Input;
  gender?: Input;
  dateOfBirth?: Input;
  identityNumber?: Input;
  emailAddress?: Input;
  phoneNumber?: Input;
  phoneCountryCode?: Input;
  Otp?: Input;
}

export interface ResetPasswordInput {
  email?: Input;
  returnUrlPath?: string;
  identityProvider?: Input;
  phoneCountryCode?: Input;
  phoneNumber?: Input;
}

export interface SetPasswordInput {
  oldPassword?: Input;
  newPassword?: string;
  identityProvider?: Input;
  phoneCountryCode?: Input;
  phoneNumber?: Input;
  otp?: Input;
}

interface MobileInput {
  /** ISO code. */
  country?: Input;
  phonecountrycode?: Input;
  phonenumber?: Input;
}

export interface VerifyOTPInput extends MobileInput {
  otp?: Input;
}

export interface LinkAccountInput extends VerifyOTPInput {
  email?: Input;
  password?: Input;
}

export interface LinkEmailInput extends MobileInput {
  email?: Input;
}

/** `Status` is "Ok" when an account with the address exists. */
export interface EmailExistsAnswer {
  Status?: string;
}

/** Always present in a body, if need be without fields. */
function phone(number: Input | undefined, countryCode: Input | undefined) {
  return { Number: number, CountryCode: countryCode };
}

function mobile({ country, phonenumber, phonecountrycode }: MobileInput) {
  return { CountryIsoCode: country, PhoneNumber: phone(phonenumber, phonecountrycode) };
}

const NOTIFICATION_TEXTS = [
  'Title',
  'Description',
  'LinkText',
  'BannerUrl',
  'MobileUrlLink',
  'CreatedOnUtc',
] as const;

/** Guests have none of these lists, and looking for one sends nobody to the sign-in. */
const getMemberList = <Entry>(path: string) =>
  getList<Entry>(path, Session.isMember() ? get : getAtOnce);

async function fetchNotifications(path: string) {
  const notifications = await getMemberList<InboxNotification>(path);
  return notifications.map((notification) => readTexts(notification, NOTIFICATION_TEXTS));
}

async function fetchProfile(ask: typeof get) {
  const answer = await ask<Profile>('profile');
  return readProfile(rejectEmptyAnswer(answer, ({ Locale }) => isLocale(Locale)));
}

export const UserService = {
  /** Every later request carries the new token. */
  async login(input: LoginInput): Promise<TokenResponse> {
    const { grant_type = 'password', username, password, given_name, family_name } = input;
    // Apple tells the name at the first sign-in only, and the server wants both parts or none.
    const name = given_name && family_name ? { given_name, family_name } : {};
    const answer = rejectEmptyAnswer(
      await postForSignIn<TokenResponse>('token', { grant_type, username, ...name, password }),
      'access_token',
    );
    Session.begin();
    ApiClient.setAPIToken({ token: answer.access_token, tokenType: answer.token_type });
    return answer;
  },

  register: (input: RegisterInput) =>
    postForSignIn<Profile>('profile', {
      FirstName: input.firstname,
      LastName: input.lastname,
      EmailAddress: input.email,
      Password: input.password,
      CountryIsoCode: input.country,
      InviteCode: input.invitecode,
      Challenge: input.challenge,
      PhoneNumber: phone(input.phonenumber, input.phonecountrycode),
      IdentityProvider: input.identityprovider,
      ReceiveNotification: input.offersAndPromotions,
    }),

  getProfile: () => fetchProfile(getAtOnce),

  /** For a member's page: where the session has ended, they sign in for it. */
  getMemberProfile: () => fetchProfile(get),

  updateProfile: (input: UpdateProfileInput) =>
    put<unknown>('profile', {
      FirstName: input.firstname,
      LastName: input.lastname,
      Language: input.language,
      Gender: input.gender,
      DateOfBirth: input.dateOfBirth,
      IdentityNumber: input.identityNumber,
      EmailAddress: input.emailAddress,
      PhoneNumber: phone(input.phoneNumber, input.phoneCountryCode),
      Challenge: input.Otp,
    }),

  resetPassword: (input: ResetPasswordInput) =>
    postForSignIn<unknown>('profile/resetpassword', {
      Email: input.email,
      ReturnUrlPath: input.returnUrlPath ?? '/resetpassword',
      IdentityProvider: input.identityProvider ?? 'Email',
      PhoneNumber: phone(input.phoneNumber, input.phoneCountryCode),
    }),

  /** Answers with the account's new token, which takes the place of all others. */
  async setPassword(input: SetPasswordInput): Promise<{ Resource?: string }> {
    const byPhone = input.identityProvider === 'Phone' && {
      IdentityProvider: 'Phone',
      PhoneNumber: phone(input.phoneNumber, input.phoneCountryCode),
      Challenge: input.otp,
    };
    // A forgotten password is replaced on the strength of the code alone.
    const send = byPhone && input.oldPassword == null ? postForSignIn : post;
    const answer = await send<{ Resource?: string }>('profile/setpassword', {
      Password: input.newPassword,
      OldPassword: input.oldPassword,
      ...byPhone,
    });
    return rejectEmptyAnswer(answer, 'Resource');
  },

  sendOTP: (input: MobileInput) =>
    postForSignIn<unknown>('profile/sendregistrationotp', mobile(input)),

  verifyOTP: (input: VerifyOTPInput) =>
    postForSignIn<unknown>('profile/verifyotp', { Otp: input.otp, ...mobile(input) }),

  linkAccount: (input: LinkAccountInput) =>
    postForSignIn<unknown>('profile/linkphone', {
      EmailAddress: input.email,
      Password: input.password,
      Otp: input.otp,
      ...mobile(input),
    }),

  linkEmail: (input: LinkEmailInput) =>
    post<unknown>('profile/linkemail', { EmailAddress: input.email, ...mobile(input) }),

  emailExists: ({ email }: { email?: string }) =>
    postForSignIn<EmailExistsAnswer>('profile/emailexists', { EmailAddress: email }).then(
      (answer) => rejectEmptyAnswer(answer, 'Status'),
    ),

  getNotifications: () => fetchNotifications('profile/notifications'),

  getNotificationsUnread: () => fetchNotifications('profile/notifications/unread'),

  async getExclusiveCoupon() {
    const coupons = await getMemberList<Coupon>('profile/coupons');
    return coupons.map((coupon) => readTexts(coupon, ['Code', 'Description', 'ExpiresOn']));
  },

  /** Answers with the address to which the mail went. */
  sendEmailVerification: (email: string) =>
    post<{ Resource?: { Email?: string } }>('profile/sendverifyemail', { Email: email }),

  doEmailVerification: (token: string) =>
    postAtOnce<{ Resource?: { IsEmailVerified?: boolean } }>('profile/verifyemail', {
      Token: token,
    }),
};
