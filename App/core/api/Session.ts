import { readError } from '../common/readError';
import type { ApiError } from '../common/types/ApiError';

/** A status in text form: the failure raises no app-wide event and is reported nowhere. */
const ABANDONED = 'abandoned';

let count = 0;
const waiting = new Set<() => void>();

/** Whether a request failed only because the user who had sent it was signed out meanwhile. */
export function isAbandoned(error: unknown): boolean {
  return readError(error).status === ABANDONED;
}

/** Ties answers to the user who asked for them. */
export const Session = {
  /** Work that finds another count than it began with was begun for somebody else. */
  getCount: (): number => count,

  /** Somebody has signed in. What they began as a guest goes on. */
  begin(): void {
    count += 1;
  },

  /** The user is gone, by a sign-out or a refused token. Nobody waits for their answers. */
  end(): void {
    count += 1;
    waiting.forEach((abandon) => abandon());
    waiting.clear();
  },

  /**
   * The request's outcome, or a failure the moment that the session ends: spinners stop and busy
   * flags fall before the next user asks for anything, and the late answer reaches no one.
   */
  untilEnd<Answer>(request: Promise<Answer>): Promise<Answer> {
    return new Promise((resolve, reject) => {
      const abandon = () => reject({ status: ABANDONED } satisfies ApiError);
      waiting.add(abandon);
      void request.then(resolve, reject).finally(() => waiting.delete(abandon));
    });
  },
};
