import { ApiClient } from '../api/ApiClient';
import { Session } from '../api/Session';
import {
  UserService,
  type EmailExistsAnswer,
  type SetPasswordInput,
  type Typed,
} from '../api/UserService';
import type { Profile } from '../common/types/Profile';
import { DeviceStore } from '../platform/DeviceStore';
import { AuthStatus } from './AuthStatus';
import { changeAction } from './change';
import { requestAction } from './requestAction';
import type { AppThunk } from './types';
import { ActionType, REQUESTS } from './userActionTypes';

/** A forgotten password may be that of any account whose mobile number was proved. */
function isOwnPassword(user: Profile, input: SetPasswordInput): boolean {
  const { Number, CountryCode } = user.PhoneNumber ?? {};
  return (
    input.oldPassword != null ||
    (Number === input.phoneNumber && CountryCode === input.phoneCountryCode)
  );
}

/**
 * The server withdraws the old token with the old password. Without the new one a member would be
 * signed out, now and at the next start. Anybody else has yet to sign in, with the new password.
 */
async function changePassword(input: SetPasswordInput): Promise<void> {
  const askedIn = Session.getCount();
  const { Resource: ApiToken } = await UserService.setPassword(input);
  const user = await DeviceStore.loadUser();
  const isSameUser = askedIn === Session.getCount();
  if (user && AuthStatus.isAuthenticated(user) && isSameUser && isOwnPassword(user, input)) {
    ApiClient.setAPIToken({ token: ApiToken });
    await DeviceStore.saveUser({ ...user, ApiToken });
  }
}

/** A request of which the caller only learns whether it went well. */
function plainRequest(
  types: { started: string; success: string; failure: string },
  send: () => Promise<unknown>,
): AppThunk<Promise<void>> {
  return changeAction<undefined, void>({
    ...types,
    call: async () => {
      await send();
      return undefined;
    },
    result: () => undefined,
  });
}

/** The user slice's actions on passwords, one-time codes and what an account is linked to. */
export const credentialActions = {
  resetPassword: (
    email: Typed | null,
    identityProvider?: string,
    phoneCountryCode?: string | null,
    phoneNumber?: string | null,
  ): AppThunk<Promise<void>> =>
    plainRequest(
      {
        started: ActionType.RESETING_PASSWORD,
        success: ActionType.RESET_PASSWORD_DONE,
        failure: ActionType.RESET_PASSWORD_DONE,
      },
      () => UserService.resetPassword({ email, identityProvider, phoneCountryCode, phoneNumber }),
    ),

  setPassword: (
    oldPassword: string | null | undefined,
    newPassword: string,
    identityProvider?: string,
    phoneCountryCode?: string | null,
    phoneNumber?: string | null,
    otp?: string | null,
  ): AppThunk<Promise<void>> =>
    plainRequest(REQUESTS.setPassword, () =>
      changePassword({
        oldPassword,
        newPassword,
        identityProvider,
        phoneCountryCode,
        phoneNumber,
        otp,
      }),
    ),

  setPasswordForMobile: (
    newPassword: Typed,
    phoneCountryCode: string,
    phoneNumber: string,
    otp: string,
  ): AppThunk<Promise<void>> =>
    plainRequest(REQUESTS.setPassword, () =>
      changePassword({
        newPassword,
        identityProvider: 'Phone',
        phoneCountryCode,
        phoneNumber,
        otp,
      }),
    ),

  sendOTP: (
    country: string,
    phonecountrycode: string,
    phonenumber: string,
  ): AppThunk<Promise<void>> =>
    plainRequest(REQUESTS.sendOTP, () =>
      UserService.sendOTP({ country, phonecountrycode, phonenumber }),
    ),

  verifyOTP: (
    otp: string,
    country: string,
    phonecountrycode: string,
    phonenumber: string,
  ): AppThunk<Promise<void>> =>
    plainRequest(REQUESTS.verifyOTP, () =>
      UserService.verifyOTP({ otp, country, phonecountrycode, phonenumber }),
    ),

  /** Links a mobile number to the account of an e-mail address. */
  linkAccount: (
    email: Typed,
    password: Typed,
    otp: string,
    country: string,
    phonecountrycode: string,
    phonenumber: string,
  ): AppThunk<Promise<void>> =>
    plainRequest(REQUESTS.linkAccount, () =>
      UserService.linkAccount({ email, password, otp, country, phonecountrycode, phonenumber }),
    ),

  /** Links an e-mail address to the account of a mobile number. */
  linkEmail: (
    email: string,
    country?: string | null,
    phonecountrycode?: string | null,
    phonenumber?: string | null,
  ): AppThunk<Promise<void>> =>
    plainRequest(REQUESTS.linkEmail, () =>
      UserService.linkEmail({ email, country, phonecountrycode, phonenumber }),
    ),

  /** Completes with the answer itself. */
  emailExists: (email: Typed): AppThunk<Promise<EmailExistsAnswer>> =>
    requestAction({
      ...REQUESTS.emailExists,
      call: () => UserService.emailExists({ email }),
      result: ({ data }) => data,
    }),
};
