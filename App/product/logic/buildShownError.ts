import type { ApiError } from '../../core/common/types/ApiError';
import { explainFailure } from '../../ui/boxes/failureMessages';

/** What a sheet shows of a failure: never nothing, which would leave the shopper waiting. */
export function buildShownError(failure: unknown): ApiError {
  return { Errors: explainFailure(failure).map((Message) => ({ Code: '', Message })) };
}
