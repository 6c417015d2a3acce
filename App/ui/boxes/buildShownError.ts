import { isAbandoned } from '../../core/api/Session';
import { getEntries } from '../../core/common/getEntries';
import type { ApiError } from '../../core/common/types/ApiError';
import { buildFailure, explainFailure } from './failureMessages';

/** What a sheet shows of a failure: never nothing, which would leave the shopper waiting. */
export function buildShownError(failure: unknown): ApiError {
  const refusal: ApiError = failure ?? {};
  // Whoever comes back from the sign-in needs no apology.
  if (isAbandoned(failure) || refusal.status === 401) {
    return { Errors: getEntries(refusal.Errors) };
  }
  return buildFailure(explainFailure(failure));
}
