import { reportFault } from '../common/reportFault';
import type { AppAction, AppDispatch, AppThunk } from './types';

/**
 * The request that follows a change which was made, mostly to load what it has changed. When it
 * fails, an apology would read as if the change had failed: so nobody is told, the caller gets
 * nothing, and the page shows that it has nothing current to show. Only an expired session leads to
 * the sign-in as ever.
 */
export function followUp<Result>(
  request: AppThunk<Promise<Result>>,
): AppThunk<Promise<Result | undefined>> {
  return (dispatch, getState) => {
    const quietly = ((action: AppAction | AppThunk) =>
      typeof action === 'function'
        ? action(quietly, getState)
        : dispatch(action.error ? { ...action, isFollowUp: true } : action)) as AppDispatch;
    return request(quietly, getState).catch((error: unknown) => {
      reportFault('Follow-up', error);
      return undefined;
    });
  };
}
