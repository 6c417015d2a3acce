/*
 * Runs ErrorMiddleware without a store and checks which events a failure raises, that they come
 * before the reducers, and what the caller of dispatch gets back. The event listeners and the fake
 * next write to one shared array, so a single comparison covers both the events and their order.
 */
import { combineReducers } from 'redux';
import type { ApiError } from '../common/types/ApiError';
import { reportFault } from '../common/reportFault';
import { ErrorMiddleware } from './ErrorMiddleware';
import { GlobalAppEmitter, GlobalAppEvent, type GlobalAppEventName } from './GlobalAppEmitter';
import type { AppAction } from './types';

jest.mock('../common/reportFault');

const names = Object.values(GlobalAppEvent);
let steps: unknown[];

function dispatch(action: AppAction): unknown {
  const reducers = combineReducers({
    slice: (state: number = 0) => state,
  });
  const next = (passed: unknown) => {
    steps.push('reducers');
    reducers(undefined, passed as AppAction);
    return passed;
  };
  // The store's two functions can be bare mocks, since the middleware ignores that argument.
  return ErrorMiddleware({ dispatch: jest.fn(), getState: jest.fn() })(next)(action);
}

beforeEach(() => {
  // The listeners below are added once for all tests and read this variable when they run, so they
  // write to the current test's array.
  steps = [];
  jest.clearAllMocks();
});

/**
 * Listens to every name in GlobalAppEvent, so an event that a case doesn't expect also lands in
 * steps and fails it.
 */
const subscriptions = names.map((name) =>
  GlobalAppEmitter.addListener(name, () => steps.push(name)),
);
afterAll(() => subscriptions.forEach(({ remove }) => remove()));

const lost = new TypeError('Network request failed');

test.each<[string, ApiError, (GlobalAppEventName | unknown[])[]]>([
  ['LOAD_WISHLIST_ERROR', { status: 401 }, [GlobalAppEvent.NEEDLOGIN]],
  // The request has opened it by itself.
  ['LOAD_WISHLIST_ERROR', { status: 401, isSignInOffered: true }, []],
  // The sign-in screen shows these itself.
  ['LOGINFAIL', { status: 401 }, []],
  ['SIGNUP_FAILURE', { status: 401 }, []],
  ['LOGINFAIL', { status: 500 }, [GlobalAppEvent.GLOBALERROR]],
  ['LOAD_WISHLIST_ERROR', { status: 400 }, []],
  ['DOWNLOAD_FAILED', { status: '-998', error: 'text' }, []],
  ['LOAD_WISHLIST_ERROR', lost, [GlobalAppEvent.NETWORK_REQUEST_FAILED]],
  ['LOAD_WISHLIST_ERROR', { status: 0, message: lost.message }, ['NETWORK_REQUEST_FAILED']],
  ['FETCH_TRANSLATION_FAILURE', lost, []],
])('%s with %j', async (type, error, events) => {
  const result = dispatch({ type, error });
  // Events and reducers have run by the time dispatch returns, so the order can be checked before
  // the rejection is awaited. LOGINFAIL with status 500, for example, must give GLOBALERROR, then
  // 'reducers'.
  expect(steps).toEqual([...events, 'reducers']);
  await expect(result).rejects.toBe(error);
});

test('a fault of our own fails the caller, reaches the slice and is reported', async () => {
  const error = new TypeError('undefined is not a function');
  const result = dispatch({ type: 'ADD_CART_FAILURE', error });
  expect(steps).toEqual(['reducers']);
  await expect(result).rejects.toBe(error);
  expect(reportFault).toHaveBeenCalledWith('Store ADD_CART_FAILURE', error);
});

test('an action without an error passes and comes back', () => {
  const action = { type: 'ADD_CART_SUCCESS', data: {} };
  expect(dispatch(action)).toBe(action);
});
