import type { ApiError } from '../common/types/ApiError';
import type { RootState } from './RootReducer';

export type { RootState };

/** A record action. Failure actions carry `error`; ErrorMiddleware reads it. */
export interface AppAction {
  type: string;
  data?: unknown;
  error?: ApiError;
  /** Of a failure: the change before it was made, so the shell has nothing to apologise for. */
  isFollowUp?: boolean;
  [field: string]: unknown;
}

export type GetState = () => RootState;

/** An asynchronous action: the store calls it with `dispatch` and `getState`. */
export type AppThunk<Result = unknown> = (dispatch: AppDispatch, getState: GetState) => Result;

/**
 * Thunks give back what they return. Record actions give back themselves, except failure actions:
 * ErrorMiddleware answers those with a rejected promise that carries the error.
 */
export interface AppDispatch {
  <Result>(thunk: AppThunk<Result>): Result;
  <Action extends AppAction>(action: Action): Action;
}
