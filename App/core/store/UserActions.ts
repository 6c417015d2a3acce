import { AnalyticsManager } from '../analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../analytics/analyticsEvents';
import { ApiClient } from '../api/ApiClient';
import { Session } from '../api/Session';
import {
  UserService,
  type EmailExistsAnswer,
  type LoginInput,
  type SetPasswordInput,
  type TokenResponse,
} from '../api/UserService';
import { inBackground } from '../common/inBackground';
import type { ApiError } from '../common/types/ApiError';
import type { Profile } from '../common/types/Profile';
import { DeviceStore, DeviceStoreKey, type LoginMethod } from '../platform/DeviceStore';
import { logOut as logOutOfFacebook } from '../platform/facebookLogin';
import { AuthStatus } from './AuthStatus';
import { CartActions } from './CartActions';
import { PendingActionQueue } from './PendingActionQueue';
import type { AfterLoginStep, ProfileLoadStep } from './profileSteps';
import { requestAction } from './requestAction';
import { SellBackActions } from './SellBackActions';
import type { AppAction, AppDispatch, AppThunk } from './types';

/** The text of a field. One that was never typed in has none, and stays out of the request. */
type Typed = string | undefined;

export interface UserState {
  /** A sign-in, a sign-up or an e-mail link is running. */
  isFetching: boolean;
  /** The last answer of a token request, a sign-up or an e-mail check. */
  data: TokenResponse | Profile | EmailExistsAnswer | null;
  error: ApiError | null;
  isResetingPassword: boolean;
  isSettingPassword: boolean;
  isSendingOTP?: boolean;
  isVerifyOTP?: boolean;
  isLinkingAccount?: boolean;
  isCheckingEmailExist?: boolean;
}

const ActionType = {
  SET_USER_DATA: 'SET_USER_DATA',
  LOGOUT: 'LOGOUT',
  LOGGINGIN: 'LOGGINGIN',
  LOGGEDIN: 'LOGGEDIN',
  LOGINFAIL: 'LOGINFAIL',
  SIGNNINGUP: 'SIGNNINGUP',
  SIGNUP_SUCCESS: 'SIGNUP_SUCCESS',
  SIGNUP_FAILURE: 'SIGNUP_FAILURE',
  RESETING_PASSWORD: 'RESETING_PASSWORD',
  RESET_PASSWORD_DONE: 'RESET_PASSWORD_DONE',
  SETTING_PASSWORD: 'SETTING_PASSWORD',
  SET_PASSWORD_SUCCESS: 'SET_PASSWORD_SUCCESS',
  SET_PASSWORD_FAILURE: 'SET_PASSWORD_FAILURE',
  SEND_OTP: 'SEND_OTP',
  SEND_OTP_SUCCESS: 'SEND_OTP_SUCCESS',
  SEND_OTP_FAILURE: 'SEND_OTP_FAILURE',
  VERIFY_OTP: 'VERIFY_OTP',
  VERIFY_OTP_SUCCESS: 'VERIFY_OTP_SUCCESS',
  VERIFY_OTP_FAILURE: 'VERIFY_OTP_FAILURE',
  LINK_ACCOUNT: 'LINK_ACCOUNT',
  LINK_ACCOUNT_SUCCESS: 'LINK_ACCOUNT_SUCCESS',
  LINK_ACCOUNT_FAILURE: 'LINK_ACCOUNT_FAILURE',
  LINK_EMAIL: 'LINK_EMAIL',
  LINK_EMAIL_SUCCESS: 'LINK_EMAIL_SUCCESS',
  LINK_EMAIL_FAILURE: 'LINK_EMAIL_FAILURE',
  CHECK_EMAIL_EXIST: 'EMAIL_EXIST',
  CHECK_EMAIL_EXIST_SUCCESS: 'EMAIL_EXIST_SUCCESS',
  CHECK_EMAIL_EXIST_FAILURE: 'EMAIL_EXIST_FAILURE',
} as const;

/** The requests that only keep a busy flag and the last error: the flag, and the types by step. */
const REQUESTS = {
  setPassword: {
    flag: 'isSettingPassword',
    started: ActionType.SETTING_PASSWORD,
    success: ActionType.SET_PASSWORD_SUCCESS,
    failure: ActionType.SET_PASSWORD_FAILURE,
  },
  sendOTP: {
    flag: 'isSendingOTP',
    started: ActionType.SEND_OTP,
    success: ActionType.SEND_OTP_SUCCESS,
    failure: ActionType.SEND_OTP_FAILURE,
  },
  verifyOTP: {
    flag: 'isVerifyOTP',
    started: ActionType.VERIFY_OTP,
    success: ActionType.VERIFY_OTP_SUCCESS,
    failure: ActionType.VERIFY_OTP_FAILURE,
  },
  linkAccount: {
    flag: 'isLinkingAccount',
    started: ActionType.LINK_ACCOUNT,
    success: ActionType.LINK_ACCOUNT_SUCCESS,
    failure: ActionType.LINK_ACCOUNT_FAILURE,
  },
  linkEmail: {
    flag: 'isFetching',
    started: ActionType.LINK_EMAIL,
    success: ActionType.LINK_EMAIL_SUCCESS,
    failure: ActionType.LINK_EMAIL_FAILURE,
  },
  emailExists: {
    flag: 'isCheckingEmailExist',
    started: ActionType.CHECK_EMAIL_EXIST,
    success: ActionType.CHECK_EMAIL_EXIST_SUCCESS,
    failure: ActionType.CHECK_EMAIL_EXIST_FAILURE,
  },
} as const;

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
        void DeviceStore.setLoginMethod('');
        throw { status: 401 } satisfies ApiError;
      }
    } catch (error) {
      await dispatch({ type: ActionType.LOGINFAIL, error });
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
  username: string,
  password: Typed,
  afterLogin: AfterLoginStep,
  profileLoadStep: ProfileLoadStep,
): AppThunk<Promise<void>> {
  const credentials: LoginInput = { grant_type: 'mobile', username, password };
  return signIn('mobile', credentials, afterLogin, profileLoadStep);
}

/**
 * The server withdraws the old token with the old password. Without the new one in the saved user,
 * the next start would find the member signed out. A guest who resets a forgotten password has
 * yet to sign in, and must not find that done at the next start.
 */
async function changePassword(input: SetPasswordInput): Promise<void> {
  const askedIn = Session.getCount();
  const { Resource: ApiToken } = await UserService.setPassword(input);
  const savedUser = await DeviceStore.loadUser();
  if (AuthStatus.isAuthenticated(savedUser) && askedIn === Session.getCount()) {
    await DeviceStore.saveUser({ ...savedUser, ApiToken });
  }
}

/** A request of which the caller only learns whether it went well. */
function plainRequest(
  types: { started: string; success: string; failure: string },
  send: () => Promise<unknown>,
): AppThunk<Promise<void>> {
  return requestAction<undefined, void>({
    ...types,
    call: async () => {
      await send();
      return undefined;
    },
    result: () => undefined,
  });
}

/** Nothing of a member stays for the guest, or for whoever signs in next. */
export function forgetMember(dispatch: AppDispatch, purgeWishlist: () => unknown): void {
  void DeviceStore.setLoginMethod('');
  void DeviceStore.removeItem(DeviceStoreKey.SellToUsProductData);
  inBackground(purgeWishlist());
  dispatch({ type: ActionType.LOGOUT });
  dispatch(CartActions.ActionCreator.cleanCartsData());
  dispatch(SellBackActions.ActionCreator.resetSellBackPromotion());
}

const ActionCreator = {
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

  /** Creates the account, then signs in to it. */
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
      dispatch({ type: ActionType.SIGNNINGUP });
      try {
        const data = await UserService.register({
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
        });
        AnalyticsManager.send(ANALYTICS_EVENTS.SIGN_UP, {
          profile: { ...data, SignUpMethod: phonenumber ? 'mobile' : 'email' },
        });
        dispatch({ type: ActionType.SIGNUP_SUCCESS, data });
        await dispatch(
          identityprovider === 'Phone'
            ? mobileNumberLogin(
                `+${phonecountrycode} ${phonenumber}`,
                password,
                afterLogin,
                profileLoadStep,
              )
            : login(email, password, afterLogin, profileLoadStep),
        );
      } catch (error) {
        await dispatch({ type: ActionType.SIGNUP_FAILURE, error });
        throw error;
      }
    },

  /** Completes when the saved user is gone. The quick sign-in and its credentials stay. */
  logout:
    (persistor?: { purge: () => unknown } | null): AppThunk<Promise<void>> =>
    async (dispatch) => {
      logOutOfFacebook();
      AnalyticsManager.send(ANALYTICS_EVENTS.SIGN_OUT);
      ApiClient.clearAPIToken();
      Session.end();
      forgetMember(dispatch, () => persistor?.purge());
      await DeviceStore.saveUser(null);
    },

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

const initialState: UserState = {
  isFetching: false,
  data: null,
  error: null,
  isResetingPassword: false,
  isSettingPassword: false,
};

function reduceRequest(state: UserState, { type, error }: AppAction): UserState {
  for (const { flag, started, success, failure } of Object.values(REQUESTS)) {
    switch (type) {
      case started:
      case success:
        return { ...state, [flag]: type === started, error: null };
      case failure:
        return { ...state, [flag]: false, error: error as ApiError };
    }
  }
  return state;
}

function Reducer(state: UserState = initialState, action: AppAction): UserState {
  const data = action.data as UserState['data'];
  switch (action.type) {
    case ActionType.LOGOUT:
      return { ...state, isFetching: false };
    case ActionType.LOGGINGIN:
    case ActionType.SIGNNINGUP:
      return { ...state, isFetching: true, error: null };
    case ActionType.LOGGEDIN:
    case ActionType.SIGNUP_SUCCESS:
      return { ...state, isFetching: false, data };
    case ActionType.LOGINFAIL:
    case ActionType.SIGNUP_FAILURE:
      return { ...state, isFetching: false, error: action.error as ApiError };

    case ActionType.RESETING_PASSWORD:
      return { ...state, isResetingPassword: true };
    case ActionType.RESET_PASSWORD_DONE:
      // The form shows its failure itself; the error of another action stays.
      return { ...state, isResetingPassword: false };

    case ActionType.CHECK_EMAIL_EXIST_SUCCESS:
      return { ...reduceRequest(state, action), data };
    default:
      return reduceRequest(state, action);
  }
}

/**
 * Signing in, up and out, and what belongs to an account's credentials. Who the user is stands in
 * the profile slice; this one holds progress, the last answer and the last error.
 */
export const UserActions = { ActionType, ActionCreator, Reducer };
