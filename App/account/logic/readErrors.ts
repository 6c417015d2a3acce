import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import type { ApiError, ApiErrorEntry } from '../../core/common/types/ApiError';

/** What the server holds against a request, fit to be drawn; nothing for a lost connection. */
export function readErrors(failure: unknown): ApiErrorEntry[] {
  return getEntries((failure as ApiError | undefined)?.Errors).map(({ Code, Field, Message }) => ({
    Code: getText(Code),
    Field: getText(Field),
    Message: getText(Message),
  }));
}

export function readFirstMessage(failure: unknown): string {
  return readErrors(failure)[0]?.Message ?? '';
}

export function hasFieldError(errors: ApiErrorEntry[], field: string): boolean {
  return errors.some(({ Field }) => Field === field);
}
