import type { ApiError } from './types/ApiError';

/** Anything that was caught, as the value with which requests fail. Each field may be missing. */
export function readError(caught: unknown): ApiError {
  return caught ?? {};
}
