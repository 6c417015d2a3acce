import type { ApiError } from '../../core/common/types/ApiError';
import {
  buildFailure,
  explainFailure,
  getFailureMessages,
  needsOwnBox,
} from '../../ui/boxes/failureMessages';

/** A failure in words, unless the shell has told it already or its member has signed out. */
export function getUntoldFailure(reason: unknown): ApiError | undefined {
  return needsOwnBox(reason) ? buildFailure(explainFailure(reason)) : undefined;
}

/** The failure brings messages for a box, and no other box is up for it. */
export function hasOwnWords(reason: unknown): reason is ApiError {
  return needsOwnBox(reason) && getFailureMessages(reason as ApiError).some(Boolean);
}
