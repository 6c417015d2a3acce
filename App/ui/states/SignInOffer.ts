import { createContext } from 'react';

/** What a page knows of the sign-in that its loads have asked for. */
export interface SignInOffer {
  /** The shopper has gone on without: the page is refused to a guest, and nothing is wrong. */
  isDeclined: () => boolean;
  /** The next refused load opens the sign-in again. */
  renew: () => void;
}

/** Given by the shell to each page. */
export const SignInOfferContext = createContext<SignInOffer>({
  isDeclined: () => false,
  renew: () => undefined,
});
