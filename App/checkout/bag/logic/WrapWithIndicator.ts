import type { ApiError } from '../../../core/common/types/ApiError';

/**
 * How every part of the bag sends a change: under the screen's spinner, one at a time. The
 * callbacks run once the spinner has gone; without `onFailure` the bag's message box opens.
 */
export type WrapWithIndicator = <Result>(
  operation: () => Promise<Result>,
  onSuccess?: (result: Result) => void,
  onFailure?: (error: ApiError) => void,
) => Promise<void>;
