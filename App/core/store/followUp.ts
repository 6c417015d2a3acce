import { reportFault } from '../common/reportFault';
import { rewriteActions } from './rewriteActions';
import type { AppThunk } from './types';

/**
 * For a request whose failure its caller tells, or nobody: the shell makes no apology for it. Only an
 * expired session leads to the sign-in as ever.
 */
export function quietly<Result>(request: AppThunk<Promise<Result>>): AppThunk<Promise<Result>> {
  return rewriteActions(request, (action) =>
    action.error ? { ...action, isFollowUp: true } : action,
  );
}

/**
 * The request that follows a change which was made, mostly to load what it has changed. When it
 * fails, an apology would read as if the change had failed: so nobody is told, the caller gets
 * nothing, and the page shows that it has nothing current to show.
 */
export function followUp<Result>(
  request: AppThunk<Promise<Result>>,
): AppThunk<Promise<Result | undefined>> {
  return (dispatch) =>
    dispatch(quietly(request)).catch((error: unknown) => {
      reportFault('Follow-up', error);
      return undefined;
    });
}
