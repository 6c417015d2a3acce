import { Session } from '../api/Session';
import { requestAction, type RequestOptions, type SuccessAction } from './requestAction';
import type { AppThunk } from './types';

const refusals = new WeakSet<object>();

/**
 * For whatever the shopper has asked to be done, and not merely to see. It ends with the session in
 * which they pressed for it. The frame tells of its failure also over the next page, when the one
 * that asked was left meanwhile.
 */
export function change<Result>(request: AppThunk<Promise<Result>>): AppThunk<Promise<Result>> {
  return async (dispatch, getState) => {
    try {
      return await Session.makeChange(() => request(dispatch, getState));
    } catch (failure) {
      if (failure instanceof Object) {
        refusals.add(failure);
      }
      throw failure;
    }
  };
}

/** The common road of a request that changes something. */
export function changeAction<Data, Result = SuccessAction<Data>>(
  options: RequestOptions<Data, Result>,
): AppThunk<Promise<Result>> {
  return change(requestAction(options));
}

export const isFailedChange = (failure: unknown): boolean => refusals.has(failure as object);
