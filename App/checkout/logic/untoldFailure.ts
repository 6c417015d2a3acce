import { isAbandoned } from '../../core/api/Session';
import { getEntries } from '../../core/common/getEntries';
import type { ApiError } from '../../core/common/types/ApiError';
import { buildFailure, explainFailure } from '../../ui/boxes/failureMessages';

/**
 * What is left to say about a failure that must not pass in silence. The shell answers a 401 with
 * the sign-in, and has its own apologies for a 500 and a lost connection.
 */
export function getUntoldMessages(error: ApiError | undefined): string[] {
  if (error?.status === 401 || isAbandoned(error)) {
    return [];
  }
  const hasApology = error?.status === 500 || error?.message === 'Network request failed';
  return hasApology && getEntries(error.Errors).length === 0 ? [] : explainFailure(error);
}

/** The same in the shape that message boxes and fields take. */
export function getUntoldFailure(error: ApiError | undefined): ApiError {
  return buildFailure(getUntoldMessages(error));
}
