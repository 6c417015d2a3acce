import type { Identifier } from './types/Identifier';

/** The server sends ids as numbers or texts, links always as texts. */
export function isSameId(one?: Identifier | null, other?: Identifier | null): boolean {
  return String(one) === String(other);
}
