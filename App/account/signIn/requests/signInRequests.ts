/*
 * Builds the thunks that sign a user in by password, through Apple or by registering a new
 * account. Each awaits one UserActions action with SIGN_IN_STEPS spread in as its last arguments,
 * so every way in hands over the same follow-up steps. Nothing is caught here: a rejection goes to
 * whoever dispatched the thunk, and whatever stands after the failed await is skipped.
 */
import { AnalyticsManager } from '../../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../../core/analytics/analyticsEvents';
import { AppleAuthentication } from '../../../core/platform/AppleAuthentication';
import type { AppThunk } from '../../../core/store/types';
import { UserActions } from '../../../core/store/UserActions';
import { formatPhoneNumber } from '../../../core/utils/validation';
import { SignInMethod, type SignInMethodCode } from '../../logic/SignInMethod';
import { SIGN_IN_STEPS } from '../../requests/dispatchLoggedInAction';
import type { LoginData, SignUpData } from '../logic/loginForms';
import { readAppleIdentity } from '../logic/readAppleIdentity';
import { getInviteCode } from '../logic/signInRules';

const { login, mobileNumberLogin, appleLogin, signUp } = UserActions.ActionCreator;

export function signInWithPassword(
  method: SignInMethodCode,
  { email, password, phoneCountry, mobileNumber }: LoginData,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const isEmail = method === SignInMethod.email;
    // Worked out for both methods, though only the mobile branch reads it.
    const phone = formatPhoneNumber(phoneCountry.telpCountry, mobileNumber);
    await dispatch(
      isEmail
        ? login(email, password, ...SIGN_IN_STEPS)
        : mobileNumberLogin(phone, password, ...SIGN_IN_STEPS),
    );
    // Reads the state after the await, so the event carries the profile as the sign-in left it. A
    // rejected sign-in sends nothing.
    AnalyticsManager.send(ANALYTICS_EVENTS.SIGN_IN, {
      profile: { ...getState().profile.data, SignInMethod: isEmail ? 'email' : 'mobile' },
    });
  };
}

export function signInWithApple(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const credential = await AppleAuthentication.requestAppleAuthentication();
    const { username, token, givenName, familyName } = readAppleIdentity(credential);
    await dispatch(appleLogin(username, token, givenName, familyName, ...SIGN_IN_STEPS));
  };
}

/** Registers and signs in. */
export function registerByEmail(
  { firstName, lastName, email, password }: SignUpData,
  countryCode: string | undefined,
  wantsOffers: boolean,
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    // Holds the four argument places between the invite code and wantsOffers. The tuple type fixes
    // the length at four; one more or one fewer would shift wantsOffers and the steps after it.
    const withoutPhone = [null, null, null, null] as const;
    await dispatch(
      signUp(
        firstName,
        lastName,
        email,
        password,
        countryCode,
        getInviteCode(),
        ...withoutPhone,
        wantsOffers,
        ...SIGN_IN_STEPS,
      ),
    );
  };
}
