import type { EmailExistsAnswer, TokenResponse } from '../api/UserService';
import type { ApiError } from '../common/types/ApiError';
import type { Profile } from '../common/types/Profile';
import { credentialActions } from './credentialActions';
import { signInActions } from './signInActions';
import type { AppAction } from './types';
import { ActionType, REQUESTS } from './userActionTypes';

export interface UserState {
  /** A sign-in, a sign-up or an e-mail link is running. */
  isFetching: boolean;
  /** The last answer of a token request, a sign-up or an e-mail check. */
  data: TokenResponse | Profile | EmailExistsAnswer | null;
  error?: ApiError;
  isResetingPassword: boolean;
  isSettingPassword: boolean;
  isSendingOTP?: boolean;
  isVerifyOTP?: boolean;
  isLinkingAccount?: boolean;
  isCheckingEmailExist?: boolean;
}

const ActionCreator = { ...signInActions, ...credentialActions };

const initialState: UserState = {
  isFetching: false,
  data: null,
  isResetingPassword: false,
  isSettingPassword: false,
};

function reduceRequest(state: UserState, { type, error }: AppAction): UserState {
  for (const { flag, started, success, failure } of Object.values(REQUESTS)) {
    switch (type) {
      case started:
      case success:
        return { ...state, [flag]: type === started, error: undefined };
      case failure:
        return { ...state, [flag]: false, error };
    }
  }
  return state;
}

function Reducer(state: UserState = initialState, action: AppAction): UserState {
  const data = action.data as UserState['data'];
  switch (action.type) {
    case ActionType.LOGGINGIN:
    case ActionType.SIGNNINGUP:
      return { ...state, isFetching: true, error: undefined };
    case ActionType.LOGGEDIN:
    case ActionType.SIGNUP_SUCCESS:
      return { ...state, isFetching: false, data };
    case ActionType.LOGINFAIL:
    case ActionType.SIGNUP_FAILURE:
      return { ...state, isFetching: false, error: action.error };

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
