import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import { readError } from '../../core/common/readError';
import type { ApiErrorEntry } from '../../core/common/types/ApiError';
import { LabelStore } from '../../localisation/LabelStore';
import { explainFailure } from '../../ui/boxes/failureMessages';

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
 * An apology for a fault that nobody else would tell of: a gateway's error page, or an answer that
 * makes no sense. Nothing for a refusal, nor for the 500 that the shell announces.
 */
export function readFault(failure: unknown): ApiErrorEntry[] {
  const status = readStatus(failure);
  return status > 500 || status < 400 ? buildApology() : [];
}

/** What a form says of its failed request. */
export function explainErrors(failure: unknown): ApiErrorEntry[] {
  const errors = readErrors(failure);
  return errors.length > 0 ? errors : readFault(failure);
}

/** For a failure that nobody else tells of, whatever it is. */
export function explainAnyError(failure: unknown): ApiErrorEntry[] {
  return explainFailure(failure).map((Message) => ({ Code: APOLOGY_CODE, Message }));
}

/** A sign-in's 401 opens no other sign-in screen, so its form has to tell of that too. */
export function explainSignInErrors(failure: unknown): ApiErrorEntry[] {
  const errors = explainErrors(failure);
  return errors.length === 0 && readStatus(failure) === 401 ? buildApology() : errors;
}

export function hasFieldError(errors: ApiErrorEntry[], field: string): boolean {
  return errors.some(({ Field }) => Field === field);
}
