import { createRef } from 'react';
import type { View } from 'react-native';
import type { Checkout, CheckoutBoutique } from '../../../core/common/types/Checkout';
import type { RouteProps } from '../../../shell/routes/RouteProps';
import type { CreditCardData } from '../logic/cardEntry';
import type { CheckoutStep } from '../logic/checkoutSteps';
import type { ContactDetails } from '../logic/contactDetails';
import type { DeliveryInstructions } from '../logic/DeliveryInstructions';
import type { PaymentChoice, PaymentOption } from '../logic/paymentChoice';
import type { Marks, Policy } from '../logic/stepChecks';

/** What the shopper can do on the page. */
export interface CheckoutHandlers {
  open: (route: RouteProps) => void;
  backToStep: (step: CheckoutStep) => void;
  editContact: (changes: Partial<ContactDetails>) => void;
  leaveEmailField: () => void;
  linkEmail: () => void;
  pickTime: (boutique: CheckoutBoutique) => void;
  chooseGroup: (group: PaymentOption) => void;
  changeChoice: (changes: PaymentChoice) => void;
  changeCard: (card: CreditCardData) => void;
  removeCard: (card: PaymentOption) => void;
  pickBank: () => void;
  pickTenure: () => void;
  showGroupInfo: (group: PaymentOption) => void;
  showSecurityCodeInfo: () => void;
  showPaceInfo: (address: string) => void;
  /** On tablets the ways of paying are shown on demand. */
  startSelecting: () => void;
  cancelSelecting: () => void;
  saveSelection: () => void;
  togglePolicy: (policy: Policy) => void;
  proceed: () => void;
}

/** The views that the page scrolls to. */
export const createAnchors = () => ({
  totals: createRef<View>(),
  email: createRef<View>(),
  identity: createRef<View>(),
  shipping: createRef<View>(),
  payment: createRef<View>(),
  chosenGroup: createRef<View>(),
  billing: createRef<View>(),
});

/** All that the page and its sections draw. */
export interface CheckoutPageProps {
  checkout: Checkout;
  step: CheckoutStep;
  isVoucher?: boolean;
  isCreditsChecked?: boolean;
  isIdentityRequired: boolean;
  /** As the profile holds it, which is how banks' help texts are found. */
  profileCountry: string;
  contact: ContactDetails;
  instructions: DeliveryInstructions;
  choice: PaymentChoice;
  isSelectingPaymentMethod: boolean;
  tickedPolicies: readonly Policy[];
  marks: Marks;
  anchors: ReturnType<typeof createAnchors>;
  handlers: CheckoutHandlers;
}

/** Only the review step offers "Change". */
export function getChangeHandler({ step, handlers }: CheckoutPageProps, editedOn: CheckoutStep) {
  return step === 'Review' ? () => handlers.backToStep(editedOn) : undefined;
}
