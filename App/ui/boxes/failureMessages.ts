import { isAbandoned } from '../../core/api/Session';
import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import type { ApiError } from '../../core/common/types/ApiError';
import type { Basket } from '../../core/common/types/Basket';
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
  return getEntries((failure as ApiError | undefined)?.Errors)
    .map(({ Message }) => getText(Message))
    .filter(Boolean);
}

/** Words for anything that was caught: the server's own messages, else the general apology. */
export function explainFailure(failure: unknown): string[] {
  const messages = getServerMessages(failure);
  return messages.length > 0 ? messages : [LabelStore.getLabelWithKey('common-error500')];
}

/** The shell has a box of its own for some failures, and a member who has left needs none. */
export function needsOwnBox(failure: unknown): boolean {
  return !isToldByShell(failure) && !isAbandoned(failure);
}

/** Messages in the shape that boxes and fields take. */
export function buildFailure(messages: string[]): ApiError {
  return { Errors: messages.map((Message) => ({ Code: '', Message })) };
}
