import { isAbandoned } from '../../core/api/Session';
import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import { readError } from '../../core/common/readError';
import type { ApiError } from '../../core/common/types/ApiError';
import type { Basket } from '../../core/common/types/Basket';
import { reportFault } from '../../core/common/reportFault';
import { isToldByShell } from '../../core/store/ErrorMiddleware';
import { LabelStore } from '../../localisation/LabelStore';

/** What a failed request says to the user: an envelope, a text, or anything that was thrown. */
export type Failure = ApiError | string | null | undefined;

/** What the server holds against the bag, then against each of its lines. */
export function getBasketMessages(basket: Basket): string[] {
  const items = getEntries(basket.Boutiques).flatMap((boutique) => getEntries(boutique.Items));
  return [
    ...getEntries(basket.ValidationMessages),
    ...items.flatMap((item) => item.ValidationMessages),
  ]
    .map(getText)
    .filter(Boolean);
}

/** The messages of a failure, none for one that carries a status alone. */
export function getFailureMessages(failure: Failure): string[] {
  if (typeof failure === 'string') {
    return [failure];
  }
  if (failure?.Errors) {
    return getEntries(failure.Errors).map(({ Message }) => getText(Message));
  }
  const message = [failure?.error, failure?.message].find((text) => typeof text === 'string');
  return message === undefined ? [] : [message];
}

/** The server's own words in anything that was caught. */
export function getServerMessages(failure: unknown): string[] {
  return getEntries(readError(failure).Errors)
    .map(({ Message }) => getText(Message))
    .filter(Boolean);
}

/** Words for anything that was caught: the server's own messages, else the general apology. */
export function explainFailure(failure: unknown): string[] {
  const messages = getServerMessages(failure);
  if (messages.length > 0) {
    return messages;
  }
  reportFault('Apology', failure);
  return [LabelStore.getLabelWithKey('common-error500')];
}

const told = new WeakSet<object>();

/** Nobody hears of it a second time. */
export function noteTold(failure: unknown): void {
  if (failure instanceof Object) {
    told.add(failure);
  }
}

/** A member who has left is told nothing, and the sign-in answers a 401. */
function needsNoWords(failure: unknown): boolean {
  const error = readError(failure);
  return isAbandoned(error) || error.status === 401 || told.has(error);
}

/**
 * The one rule for whether a screen tells of a failure. The shell apologises for a 500 or a lost
 * connection, but never passes on the server's own words; its apology gives way to the box that does.
 */
export function needsOwnBox(failure: unknown): boolean {
  return (
    !needsNoWords(failure) && (!isToldByShell(failure) || getServerMessages(failure).length > 0)
  );
}

/** For a request that passes the store by: the shell hears nothing of it, and apologises for none. */
export function failInWords(failure: unknown): never {
  throw needsNoWords(failure) ? failure : buildFailure(explainFailure(failure));
}

/** What is left for the screen to say, in the shape that boxes and fields take. */
export function getUntoldFailure(failure: unknown): ApiError | undefined {
  return needsOwnBox(failure) ? buildFailure(explainFailure(failure)) : undefined;
}

/** The same as one text; empty when nothing is left. */
export function getUntoldText(failure: unknown): string {
  return needsOwnBox(failure) ? explainFailure(failure).join('\n') : '';
}

/** A refusal for the screen to tell that brings its own words, as a list or as a single text. */
export function hasOwnWords(failure: unknown): failure is ApiError {
  const error = readError(failure);
  const isRefusal = Boolean(error.status ?? error.Errors);
  return isRefusal && needsOwnBox(error) && getFailureMessages(error).some(Boolean);
}

/** Messages in the shape that boxes and fields take. */
export function buildFailure(messages: string[]): ApiError {
  return { Errors: messages.map((Message) => ({ Code: '', Message })) };
}
