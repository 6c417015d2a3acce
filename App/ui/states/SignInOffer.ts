import { createContext } from 'react';

/** What a page knows of the sign-in that its loads have asked for. */
export interface SignInOffer {
  /**
   * In which session the latest failure of a load was that nobody signed in: the page is a member's,
   * nothing is wrong.
   */
  refusedIn?: number;
  /** Somebody has signed in, so the page no longer invites to it. */
  renew: () => void;
  signIn: () => void;
}

/** Given by the shell to each page. */
export const SignInOfferContext = createContext<SignInOffer>({
  renew: () => undefined,
  signIn: () => undefined,
});
