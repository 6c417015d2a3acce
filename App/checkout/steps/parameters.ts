import type { Checkout } from '../../core/common/types/Checkout';
import type { DeliveryInstructions } from './logic/DeliveryInstructions';
import type { PaymentChoice } from './logic/paymentChoice';

/** The bag gives the first three; on phones each step hands the rest on to the next. */
export interface CheckoutParameters extends PaymentChoice {
  /** From 0. On tablets one route holds all steps, and this stays 0. */
  currentStep?: number;
  /** The bag holds nothing but gift cards: there is no shipping step. */
  isVoucher?: boolean;
  /** Store credits are applied in the bag. */
  isCreditsChecked?: boolean;
  contactNumber?: string;
  phoneCountry?: { isoCode: string; telpCountry: string };
  identityNumber?: string;
  /** One object for all steps. */
  deliveryInstructions?: DeliveryInstructions;
  /** Comes with the choice of a new Stripe card, of which the server knows nothing yet. */
  prevCheckoutData?: Checkout | null;
}
