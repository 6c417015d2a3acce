import { createContext } from 'react';

/** What a page knows of the sign-in that its loads have asked for. */
export interface SignInOffer {
  /** In which session a load failed because nobody signed in: the page is a member's, nothing is wrong. */
  refusedIn?: number;
  /** The page's loads go out again, and may open the sign-in. */
  renew: () => void;
  signIn: () => void;
}

/** Given by the shell to each page. */
export const SignInOfferContext = createContext<SignInOffer>({
  renew: () => undefined,
  signIn: () => undefined,
});
