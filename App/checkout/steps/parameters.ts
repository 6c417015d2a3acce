/** What the bag starts a checkout with. */
export interface CheckoutParameters {
  /** From 0. On tablets one route holds all steps, and this stays 0. */
  currentStep?: number;
  /** The bag holds nothing but gift cards: there is no shipping step. */
  isVoucher?: boolean;
  /** Store credits are applied in the bag. */
  isCreditsChecked?: boolean;
}
