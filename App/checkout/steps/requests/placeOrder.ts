/*
 * Carries out the press that places an order, up to the route that follows it. Charges of earlier
 * orders for the same pieces are settled first, and only then is a new order posted, or left to
 * the payment page if that posts it. An answer that asks for a redirect leads to the payment page;
 * any other is settled here and leads to the result page, unless it was refused. Failures go to
 * the listeners, and the thunk then gives null.
 */
import { Platform } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import type { ApiError } from '../../../core/common/types/ApiError';
import type { Checkout } from '../../../core/common/types/Checkout';
import { CheckoutActions } from '../../../core/store/CheckoutActions';
import type { AppThunk } from '../../../core/store/types';
import { formatPhoneNumber } from '../../../core/utils/validation';
import type { RouteProps } from '../../../shell/routes/RouteProps';
import { buildOrderRef, buildResultRoute } from '../../payment/logic/paymentOutcome';
import type { PaymentParameters } from '../../payment/parameters';
import { settleEarlierCharges, settleOrder } from '../../payment/requests/settleOrder';
import { getPieces, payAsShown } from '../../requests/payAsShown';
import { reloadCheckout } from '../../requests/reloadCheckout';
import { buildPaymentRoute, isOrderPostedLater } from '../logic/buildPaymentRoute';
import type { ContactDetails } from '../logic/contactDetails';
import type { DeliveryInstructions } from '../logic/DeliveryInstructions';
import { type PaymentChoice, readSavedWay } from '../logic/paymentChoice';

interface Order {
  checkout: Checkout;
  choice: PaymentChoice;
  contact: ContactDetails;
  isIdentityRequired: boolean;
  instructions: DeliveryInstructions;
}

/** Who hears of a payment that came to nothing, here or on the payment page. */
export interface OrderListeners {
  showNotProcessed: (message: string) => void;
  showOrderFailure: (failure: ApiError) => void;
  showChoiceFailure: (failure: ApiError) => void;
}

/**
 * Posts the order and gives the route on which it goes on; none when a listener has been told, or
 * when the shopper no longer wants it.
 */
export function placeOrder(
  { checkout, choice, contact, isIdentityRequired, instructions }: Order,
  listeners: OrderListeners,
  isWanted: () => boolean,
): AppThunk<Promise<RouteProps<'payment' | 'paymentResult'> | null>> {
  return async (dispatch, getState) => {
    // Put together before the first wait, so the result page gets the cart as it was when the
    // shopper pressed. The listeners go along for failures on the payment page.
    const given: PaymentParameters = {
      phoneNumber: contact.contactNumber,
      platform: Platform.OS === 'ios' ? 'IPH' : 'ADR',
      instruction: instructions.getFinalInstructions(checkout),
      idNumber: isIdentityRequired ? contact.identityNumber : undefined,
      cartData: getState().cart,
      checkout,
      on3DSPaymentError: listeners.showNotProcessed,
      onConfirmCheckoutError: listeners.showNotProcessed,
      onStartCheckoutError: listeners.showOrderFailure,
      onSetPaymentError: listeners.showChoiceFailure,
    };
    // Must come before the new order is posted, or pieces for which a charge was already made
    // could be charged for twice.
    const earlier = await dispatch(settleEarlierCharges(getPieces(checkout)));
    if (earlier) {
      // A press that first needs a sign-in leads nowhere by itself: the member presses again.
      const needsSignIn = earlier.kind === 'unknown' && earlier.needsSignIn;
      // Any other earlier charge that comes back ends the press: its own result is shown, and no
      // new order is posted.
      return needsSignIn ? null : buildResultRoute(earlier, given.cartData);
    }
    const isPostedLater = isOrderPostedLater(choice, checkout);
    const post = CheckoutActions.ActionCreator.postCheckout({
      contactNumber: formatPhoneNumber(contact.phoneCountry.telpCountry, contact.contactNumber),
      channel: given.platform,
      deliveryInstructions: given.instruction,
      identityNumber: given.idNumber,
    });
    // isWanted is asked only when the order is about to be sent, as the shopper may have gone back
    // during the waits before. Holding back gives null, while a failure gives undefined, the
    // listener's result.
    const answer = await dispatch(
      payAsShown(
        checkout,
        async (send) => (isWanted() && !isPostedLater ? send(post) : null),
        GridLayout.isTablet || isPostedLater ? undefined : readSavedWay,
      ),
    ).catch(listeners.showOrderFailure);
    // The strict comparison matters: undefined means that a failure has already been shown, and
    // the payment page mustn't open after it. Null alone doesn't tell whether the shopper left, so
    // isWanted is asked again.
    if (answer === null && isPostedLater && isWanted()) {
      return buildPaymentRoute(choice, checkout, given);
    }
    if (!answer) {
      return null;
    }
    if (answer.RedirectFor3DS || answer.RedirectForPayment) {
      return buildPaymentRoute(choice, checkout, given, answer);
    }
    // Without a redirect there is nothing more for the shopper to do, so the order's outcome is
    // asked for right away.
    const outcome = await dispatch(settleOrder(buildOrderRef(answer)));
    if (outcome.kind === 'refused') {
      // Not waited for: the listener is told at once, while the checkout is loaded afresh for
      // another try.
      void dispatch(reloadCheckout());
      listeners.showNotProcessed(outcome.message);
      return null;
    }
    return buildResultRoute(outcome, given.cartData);
  };
}
