import { isAbandoned } from '../../core/api/Session';
import type { ApiError } from '../../core/common/types/ApiError';
import { isToldByShell } from '../../core/store/ErrorMiddleware';
import { explainFailure, getFailureMessages } from '../../ui/boxes/failureMessages';

/** A failure in words, unless the shell has told it already or its member has signed out. */
export function getUntoldFailure(reason: unknown): ApiError | undefined {
  return isToldByShell(reason) || isAbandoned(reason)
    ? undefined
    : { Errors: explainFailure(reason).map((Message) => ({ Code: '', Message })) };
}

/** The failure brings messages for a box, and no other box is up for it. */
export function hasOwnWords(reason: unknown): reason is ApiError {
  return Boolean(getUntoldFailure(reason)) && getFailureMessages(reason as ApiError).some(Boolean);
}
