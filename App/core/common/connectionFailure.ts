import { readError } from './readError';

/** Platforms word a lost connection in their own ways; the app knows it by this message. */
const MESSAGE = 'Network request failed';

export function failAsLostConnection(cause: unknown): never {
  throw new TypeError(MESSAGE, { cause });
}

export const isLostConnection = (failure: unknown): boolean =>
  readError(failure).message === MESSAGE;
