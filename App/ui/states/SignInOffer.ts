import { createContext } from 'react';

/** What a page knows of the sign-in that its loads have asked for. */
export interface SignInOffer {
  /** The shopper has gone on without: the page is refused to a guest, and nothing is wrong. */
  isDeclined: () => boolean;
  /** The page's loads go out again, and may open the sign-in. */
  renew: () => void;
  signIn: () => void;
}

/** Given by the shell to each page. */
export const SignInOfferContext = createContext<SignInOffer>({
  isDeclined: () => false,
  renew: () => undefined,
  signIn: () => undefined,
});
