/*
 * Builds the parameters of the following checkout step from this step's entries, passing the
 * choice of payment through `withoutCardSecrets` so that a card's number and code stay behind.
 */
import { PaymentProviderName } from '../../../core/common/AppConstants';
import type { Checkout } from '../../../core/common/types/Checkout';
import type { RouteProps } from '../../../shell/routes/RouteProps';
import type { CheckoutParameters } from '../parameters';
import { getSteps } from './checkoutSteps';
import type { DeliveryInstructions } from './DeliveryInstructions';
import type { PageEntries } from './PageEntries';
import { withoutCardSecrets } from './paymentChoice';

/** On phones each step hands what was entered so far on to the next. */
export function buildNextStepRoute(
  { currentStep = 0, isVoucher, isCreditsChecked }: CheckoutParameters,
  { contact, choice }: PageEntries,
  deliveryInstructions: DeliveryInstructions,
  checkout: Checkout,
): RouteProps<'checkout'> {
  const { contactNumber, phoneCountry, identityNumber } = contact;
  // `currentStep` is an index into the list that `getSteps` gives for this kind of checkout. Only
  // a Stripe method on the step called `Payment` sends the checkout along as `prevCheckoutData`;
  // otherwise that is null.
  const isNewStripeCard =
    getSteps(isVoucher)[currentStep] === 'Payment' &&
    choice.selectedMethod?.Provider === PaymentProviderName.stripe;
  return {
    name: 'checkout',
    currentStep: currentStep + 1,
    isVoucher,
    isCreditsChecked,
    contactNumber,
    phoneCountry,
    identityNumber,
    deliveryInstructions,
    ...withoutCardSecrets(choice),
    prevCheckoutData: isNewStripeCard ? checkout : null,
  };
}
