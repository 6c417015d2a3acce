import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import { readError } from '../../core/common/readError';
import type { ApiErrorEntry } from '../../core/common/types/ApiError';
import { LabelStore } from '../../localisation/LabelStore';
import { needsOwnBox } from '../../ui/boxes/failureMessages';

/** What the server holds against a request, fit to be drawn; nothing for a lost connection. */
export function readErrors(failure: unknown): ApiErrorEntry[] {
  return getEntries(readError(failure).Errors).map(({ Code, Field, Message }) => ({
    Code: getText(Code),
    Field: getText(Field),
    Message: getText(Message),
  }));
}

/** The code of an entry that is shown whichever codes and fields its form listens for. */
export const APOLOGY_CODE = 'Apology';

export function buildApology(): ApiErrorEntry[] {
  return [{ Code: APOLOGY_CODE, Message: LabelStore.getLabelWithKey('common-error500') }];
}

/** NaN for a failure that is no answer of the server. */
export function readStatus(failure: unknown): number {
  return failure instanceof Object && 'status' in failure ? Number(failure.status) : NaN;
}

/**
 * An apology for an answer that nobody else would tell of: a refusal without words, a gateway's
 * error page, or one that makes no sense.
 */
function readFault(failure: unknown): ApiErrorEntry[] {
  return !Number.isNaN(readStatus(failure)) && needsOwnBox(failure) ? buildApology() : [];
}

const hasWords = (errors: ApiErrorEntry[]) => errors.some(({ Message }) => Message);

/**
 * What a form says of its failed request. Entries without words stay for their codes and fields. A
 * 401 is answered by the sign-in: its words would still stand there when that is done.
 */
export function explainErrors(failure: unknown): ApiErrorEntry[] {
  const errors = readStatus(failure) === 401 ? [] : readErrors(failure);
  return hasWords(errors) ? errors : [...errors, ...readFault(failure)];
}

/**
 * A sign-in's 401 opens no other sign-in screen, so its form has to tell of that too. A form that
 * shows only some of the server's messages apologises when none is left.
 */
export function explainSignInErrors(
  failure: unknown,
  getShown = (errors: ApiErrorEntry[]) => errors,
): ApiErrorEntry[] {
  const errors = readErrors(failure);
  const status = readStatus(failure);
  const isUntold = !Number.isNaN(status) && status !== 500 && !hasWords(getShown(errors));
  return isUntold ? [...errors, ...buildApology()] : errors;
}

export function hasFieldError(errors: ApiErrorEntry[], field: string): boolean {
  return errors.some(({ Field }) => Field === field);
}
