import type { Middleware } from 'redux';
import { isLostConnection } from '../common/connectionFailure';
import { readError } from '../common/readError';
import { reportFault } from '../common/reportFault';
import { GlobalAppEmitter, GlobalAppEvent } from './GlobalAppEmitter';
import type { AppAction } from './types';

/** The sign-in screens show a refusal themselves; NEEDLOGIN would replace them and the message. */
const SIGN_IN_FAILURES = ['LOGINFAIL', 'SIGNUP_FAILURE'];

/** The app starts with the labels it has: no reason to cover the first page with a modal. */
const LABEL_LOAD_FAILURE = 'FETCH_TRANSLATION_FAILURE';

/** The sign-in, the alert or the no-network box answers this failure. */
export function isToldByShell(error: unknown): boolean {
  const { status } = readError(error);
  return status ? status === 401 || status === 500 : isLostConnection(error);
}

function announceFailure({ type, error, isFollowUp }: AppAction): void {
  const { status, isSignInOffered } = readError(error);
  if (status === 401) {
    if (!isSignInOffered && !SIGN_IN_FAILURES.includes(type)) {
      GlobalAppEmitter.emit(GlobalAppEvent.NEEDLOGIN);
    }
  } else if (status === 500) {
    if (!isFollowUp) {
      GlobalAppEmitter.emit(GlobalAppEvent.GLOBALERROR);
    }
  } else if (!status && isLostConnection(error)) {
    if (type !== LABEL_LOAD_FAILURE && !isFollowUp) {
      GlobalAppEmitter.emit(GlobalAppEvent.NETWORK_REQUEST_FAILED);
    }
  } else if (!status) {
    reportFault('Store ' + type, error);
  }
}

/**
 * Turns failure actions into app-wide events and failed results. The events come first, so the
 * sign-in screen or the alert is there before the slice changes; the reducers see every failure,
 * so no busy flag stays set; and the caller of `dispatch` gets the error as a rejected promise.
 */
export const ErrorMiddleware: Middleware = () => (next) => (action) => {
  const appAction = action as AppAction;
  if (!appAction.error) {
    return next(action);
  }
  announceFailure(appAction);
  next(action);
  return Promise.reject(appAction.error);
};
