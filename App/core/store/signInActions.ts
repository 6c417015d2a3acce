import { AnalyticsManager } from '../analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../analytics/analyticsEvents';
import { ApiClient } from '../api/ApiClient';
import { UserService, type LoginInput, type RegisterInput, type Typed } from '../api/UserService';
import { inBackground } from '../common/inBackground';
import { readError } from '../common/readError';
import type { ApiError } from '../common/types/ApiError';
import type { Profile } from '../common/types/Profile';
import { DeviceStore, type LoginMethod } from '../platform/DeviceStore';
import { logOut as logOutOfFacebook } from '../platform/facebookLogin';
import { AuthStatus } from './AuthStatus';
import { change } from './change';
import { forgetMember } from './forgetMember';
import { PendingActionQueue } from './PendingActionQueue';
import type { AfterLoginStep, ProfileLoadStep } from './profileSteps';
import type { AppDispatch, AppThunk } from './types';
import { ActionType } from './userActionTypes';

/** Starts again what failed because nobody was signed in. */
function replayPendingActions(dispatch: AppDispatch): void {
  for (const { action, args } of PendingActionQueue.get()) {
    inBackground(dispatch(action(args)));
  }
  PendingActionQueue.clean();
}

/**
 * Every way of signing in. The order is fixed: the new token is in force before the after-login
 * step loads the profile, and the waiting actions run only as the new user. A sign-in that fails
 * keeps them for the next one.
 */
function signIn(
  method: LoginMethod,
  credentials: LoginInput,
  afterLogin: AfterLoginStep,
  profileLoadStep: ProfileLoadStep,
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch({ type: ActionType.LOGGINGIN });
    let profile: Profile;
    try {
      const data = await UserService.login(credentials);
      void DeviceStore.setLoginMethod(method);
      dispatch({ type: ActionType.LOGGEDIN, data });
      profile = await afterLogin(dispatch, profileLoadStep);
      if (!AuthStatus.isAuthenticated(profile)) {
        // The server granted a token and then didn't know it.
        throw { status: 401 } satisfies ApiError;
      }
    } catch (error) {
      await dispatch({ type: ActionType.LOGINFAIL, error: readError(error) });
      throw error;
    }
    // The forms for e-mail and mobile number report their sign-ins themselves.
    if (method === 'facebook' || method === 'apple') {
      AnalyticsManager.send(ANALYTICS_EVENTS.SIGN_IN, {
        profile: { ...profile, SignInMethod: method },
      });
    }
    replayPendingActions(dispatch);
  };
}

function login(
  email: Typed,
  password: Typed,
  afterLogin: AfterLoginStep,
  profileLoadStep: ProfileLoadStep,
): AppThunk<Promise<void>> {
  return signIn('email', { username: email, password }, afterLogin, profileLoadStep);
}

/** `username` is "+", the dialling code, a blank and the national number. */
function mobileNumberLogin(
  username: Typed,
  password: Typed,
  afterLogin: AfterLoginStep,
  profileLoadStep: ProfileLoadStep,
): AppThunk<Promise<void>> {
  const credentials: LoginInput = { grant_type: 'mobile', username, password };
  return signIn('mobile', credentials, afterLogin, profileLoadStep);
}

const isRefusal = (failure: unknown) => /^4/.test(String(readError(failure).status));

/** The account that the last registration has made, or may have made: a lost answer is no refusal. */
let newAccount: Typed;

async function register(account: Typed, input: RegisterInput): Promise<Profile> {
  try {
    const profile = await UserService.register(input);
    newAccount = account;
    return profile;
  } catch (failure) {
    if (!isRefusal(failure)) {
      newAccount = account;
    }
    throw failure;
  }
}

/** False when the server lets nobody in; any other failure says nothing of the account. */
async function isLetIn(signingIn: Promise<void>): Promise<boolean> {
  try {
    await signingIn;
    return true;
  } catch (failure) {
    if (isRefusal(failure)) {
      return false;
    }
    throw failure;
  }
}

/** The user slice's actions that change who the user is. */
export const signInActions = {
  setApiToken:
    (data: { token?: string; tokenType?: string }): AppThunk<void> =>
    (dispatch) => {
      ApiClient.setAPIToken(data);
      dispatch({ type: ActionType.SET_USER_DATA, data });
    },

  login,

  fbLogin: (
    userId: string,
    accessToken: string,
    afterLogin: AfterLoginStep,
    profileLoadStep: ProfileLoadStep,
  ): AppThunk<Promise<void>> =>
    signIn(
      'facebook',
      { grant_type: 'facebook', username: userId, password: accessToken },
      afterLogin,
      profileLoadStep,
    ),

  appleLogin: (
    username: string,
    identityToken: string,
    givenName: string | null | undefined,
    familyName: string | null | undefined,
    afterLogin: AfterLoginStep,
    profileLoadStep: ProfileLoadStep,
  ): AppThunk<Promise<void>> =>
    signIn(
      'apple',
      {
        grant_type: 'apple',
        username,
        password: identityToken,
        given_name: givenName,
        family_name: familyName,
      },
      afterLogin,
      profileLoadStep,
    ),

  mobileNumberLogin,

  /**
   * Creates the account, then signs in to it. Where the connection breaks on the way, the account may
   * be there: the next press tries to sign in first, also from a form that was opened anew.
   */
  signUp:
    (
      firstname: Typed,
      lastname: Typed,
      email: Typed,
      password: Typed,
      country: string | undefined,
      invitecode: string | null | undefined,
      challenge: string | null,
      phonecountrycode: string | null,
      phonenumber: string | null,
      identityprovider: string | null,
      offersAndPromotions: boolean | undefined,
      afterLogin: AfterLoginStep,
      profileLoadStep: ProfileLoadStep,
    ): AppThunk<Promise<void>> =>
    async (dispatch) => {
      const isMobile = identityprovider === 'Phone';
      const account = isMobile ? `+${phonecountrycode} ${phonenumber}` : email;
      const enter = () =>
        dispatch(
          isMobile
            ? mobileNumberLogin(account, password, afterLogin, profileLoadStep)
            : login(account, password, afterLogin, profileLoadStep),
        );
      dispatch({ type: ActionType.SIGNNINGUP });
      try {
        if (account && account === newAccount && (await isLetIn(enter()))) {
          return;
        }
        const data = await dispatch(
          change(() =>
            register(account, {
              firstname,
              lastname,
              email,
              password,
              country,
              invitecode,
              challenge,
              phonecountrycode,
              phonenumber,
              identityprovider,
              offersAndPromotions,
            }),
          ),
        );
        AnalyticsManager.send(ANALYTICS_EVENTS.SIGN_UP, {
          profile: { ...data, SignUpMethod: phonenumber ? 'mobile' : 'email' },
        });
        dispatch({ type: ActionType.SIGNUP_SUCCESS, data });
        await enter();
      } catch (error) {
        await dispatch({ type: ActionType.SIGNUP_FAILURE, error: readError(error) });
        throw error;
      }
    },

  /** Completes when the saved user is gone. The quick sign-in and its credentials stay. */
  logout: (): AppThunk<Promise<void>> => async (dispatch) => {
    logOutOfFacebook();
    void DeviceStore.setLoginMethod('');
    ApiClient.clearAPIToken();
    dispatch(forgetMember());
    await DeviceStore.saveUser(null);
  },
};
