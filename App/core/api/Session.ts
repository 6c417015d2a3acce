import { Deferred } from '../common/Deferred';
import { readError } from '../common/readError';
import type { ApiError } from '../common/types/ApiError';

/** A status in text form: the failure raises no app-wide event and is reported nowhere. */
const ABANDONED = 'abandoned';

let count = 0;
let isMember = false;
/** No longer after a sign-in, until the profile tells whose the new token is. */
let isIdentified = true;
/** Settled as soon as the user is identified. */
let identity = new Deferred();
const waiting = new Set<() => void>();

/** The shell's way to the sign-in. */
interface SignInDesk {
  open: () => void;
  /** Completes when the sign-in has been left: true when there is somebody else to load for. */
  openForLoad: () => Promise<boolean>;
  /** Whether the shopper has chosen to go on without, on the page in front: it then invites them. */
  turnsAway: () => boolean;
}

let desk: SignInDesk | undefined;
/** The loads for which this user has declined to sign in, with their refusals. */
const declined = new Map<string, ApiError>();

const markAsOffered = (refusal: ApiError): ApiError => ({ ...refusal, isSignInOffered: true });

/** Whether a request failed only because the member who had sent it has left meanwhile. */
export function isAbandoned(error: unknown): boolean {
  return readError(error).status === ABANDONED;
}

/** Ties answers to the user who asked for them. */
export const Session = {
  /**
   * Grows with every sign-in, and when a member leaves. Whatever was refused or read for a count
   * that is over is asked for again.
   */
  getCount: (): number => count,

  /**
   * Somebody has signed in, or the former token is no longer good. Work that was begun goes on, and
   * until the profile tells more the user counts as a member.
   */
  begin(): void {
    count += 1;
    declined.clear();
    isMember = true;
    isIdentified = false;
    const former = identity;
    identity = new Deferred();
    // Whoever is waiting since an earlier sign-in goes on waiting.
    former.resolve(identity.promise);
  },

  /** The profile has told whose the token is. */
  identify(isTheirsAMember: boolean): void {
    isMember = isTheirsAMember;
    isIdentified = true;
    identity.resolve();
  },

  isMember: (): boolean => isMember,

  isIdentified: (): boolean => isIdentified,

  /** Completes once no other member can turn out to have signed in. */
  whenIdentified: (): Promise<void> => identity.promise,

  /** The member has left. Nobody waits for their answers. */
  end(): void {
    count += 1;
    declined.clear();
    isMember = false;
    waiting.forEach((abandon) => abandon());
    waiting.clear();
  },

  setSignInDesk(signInDesk?: SignInDesk): void {
    desk = signInDesk;
  },

  /** For a change: opens the sign-in, and gives what the change fails with. */
  offerSignIn(refusal: ApiError): ApiError {
    desk?.open();
    return desk ? markAsOffered(refusal) : refusal;
  },

  /** For a load: completes when there is somebody else to send it for, and fails if nobody signs in. */
  async askForSignIn(refusal: ApiError, load: string): Promise<void> {
    if (!desk) {
      throw refusal;
    }
    if (!(await desk.openForLoad())) {
      declined.set(load, markAsOffered(refusal));
      throw declined.get(load);
    }
  },

  /** Fails as before a load that the page in front asks for once more, as at its next focus. */
  checkDeclined(load: string): void {
    const refusal = declined.get(load);
    if (refusal && desk?.turnsAway()) {
      throw refusal;
    }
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
