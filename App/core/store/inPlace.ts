import { isStart } from './requestAction';
import { rewriteActions } from './rewriteActions';
import type { AppThunk } from './types';

/**
 * For loading again what a page shows. It stands as it is until the answer comes, and after a failure:
 * the store hears nothing of the beginning, and of a failure only what the shell has to tell.
 */
export function inPlace<Result>(load: AppThunk<Promise<Result>>): AppThunk<Promise<Result>> {
  return rewriteActions(load, (action) => {
    if (isStart(action)) {
      return undefined;
    }
    return action.error ? { ...action, type: 'RELOAD_FAILURE' } : action;
  });
}
