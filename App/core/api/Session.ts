import { Deferred } from '../common/Deferred';
import { LastPress } from '../common/LastPress';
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

/** A page whose load is refused, or somebody who has pressed something there. */
export interface Asker {
  /**
   * Opens the sign-in, and completes when it was left: true when the server may answer now. A page
   * does so once in a session, a press every time. What is public goes on without a sign-in as well.
   */
  askForSignIn: (isPublic?: boolean) => Promise<boolean>;
  /** The page then invites to sign in, or apologises. */
  noteFailure: (isRefused: boolean) => void;
}

/** The shell's way to the sign-in. */
interface SignInDesk {
  open: () => void;
  /** Who asks for what is sent now. */
  findAsker: () => Asker | undefined;
}

let desk: SignInDesk | undefined;
/** How many changes are being made. */
let changes = 0;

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
    isMember = false;
    waiting.forEach((abandon) => abandon());
    waiting.clear();
  },

  /** Gives what takes the desk away again, unless another frame has brought its own. */
  setSignInDesk(signInDesk: SignInDesk): { remove: () => void } {
    desk = signInDesk;
    return {
      remove: () => {
        desk = desk === signInDesk ? undefined : desk;
      },
    };
  },

  findAsker: (): Asker | undefined => desk?.findAsker(),

  /** For a change: opens the sign-in, and gives what the change fails with. */
  offerSignIn(refusal: ApiError): ApiError {
    desk?.open();
    return desk ? markAsOffered(refusal) : refusal;
  },

  /** For a change that a sign-in has overtaken: it fails as if that had been offered for it. */
  buildOvertaken: (): ApiError => markAsOffered({ status: 401 }),

  /** For a load: completes when it can be sent again, and fails if nobody signs in. */
  async askForSignIn(refusal: ApiError, asker?: Asker, isPublic?: boolean): Promise<void> {
    if (!asker) {
      throw refusal;
    }
    if (!(await asker.askForSignIn(isPublic))) {
      asker.noteFailure(true);
      throw markAsOffered(refusal);
    }
  },

  /** The whole of a change, with what it reads before. */
  async makeChange<Result>(change: () => Promise<Result>): Promise<Result> {
    changes += 1;
    try {
      return await change();
    } finally {
      changes -= 1;
    }
  },

  /** Whether somebody has pressed for a change, of which what is sent now may be a part. */
  isChanging: (): boolean => changes > 0 && LastPress.isFresh(),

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
