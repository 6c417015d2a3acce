import type { AppAction, AppDispatch, AppThunk } from './types';

/** The request, whose actions reach the store as `rewrite` gives them, or not at all. */
export function rewriteActions<Result>(
  request: AppThunk<Promise<Result>>,
  rewrite: (action: AppAction) => AppAction | undefined,
): AppThunk<Promise<Result>> {
  return (dispatch, getState) => {
    const dispatchRewritten = ((action: AppAction | AppThunk) => {
      if (typeof action === 'function') {
        return action(dispatchRewritten, getState);
      }
      const rewritten = rewrite(action);
      return rewritten ? dispatch(rewritten) : action;
    }) as AppDispatch;
    return request(dispatchRewritten, getState);
  };
}
