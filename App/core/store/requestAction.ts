import { readError } from '../common/readError';
import type { AppAction, AppDispatch, AppThunk, GetState } from './types';

export interface SuccessAction<Data> extends AppAction {
  data: Data;
}

export interface RequestOptions<Data, Result> {
  /** Type of the started action, or the whole action when it carries inputs. */
  started?: string | AppAction;
  success: string;
  failure: string;
  call: AppThunk<Promise<Data>>;
  /** Work between the answer and the success action (badge counts, saved copies, other slices). */
  onAnswer?: (data: Data, dispatch: AppDispatch, getState: GetState) => void;
  /** Fields of the success action beside `type` and `data`. */
  successFields?: (data: Data) => Record<string, unknown>;
  /** Fields of the failure action beside `type` and `error`. */
  failureFields?: Record<string, unknown>;
  /** Work before the failure action, such as queueing the action for after the sign-in. */
  onError?: (error: unknown) => void;
  /** What the caller gets; the success action when left out. */
  result?: (action: SuccessAction<Data>, dispatch: AppDispatch) => Result;
}

const starts = new WeakSet<object>();

/** Whether the action only says that a request has begun. */
export const isStart = (action: AppAction): boolean => starts.has(action);

/**
 * The common road of a request: started action, service call, then the success action with `data`
 * or the failure action with `error`. The caller's promise rejects with the error of the failure.
 */
export function requestAction<Data, Result = SuccessAction<Data>>(
  options: RequestOptions<Data, Result>,
): AppThunk<Promise<Result>> {
  return async (dispatch, getState) => {
    const { started, success, failure, call, onAnswer, successFields, failureFields } = options;
    if (started) {
      const start = typeof started === 'string' ? { type: started } : started;
      starts.add(start);
      dispatch(start);
    }
    try {
      const data = await call(dispatch, getState);
      onAnswer?.(data, dispatch, getState);
      const action = dispatch({ type: success, data, ...successFields?.(data) });
      return options.result ? options.result(action, dispatch) : (action as Result);
    } catch (reason) {
      // A failure action without an error would pass for a success.
      const error = readError(reason ?? new Error(failure + ' without a reason'));
      options.onError?.(error);
      return dispatch({ type: failure, error, ...failureFields }) as unknown as Promise<Result>;
    }
  };
}
