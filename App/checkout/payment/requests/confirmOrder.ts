/*
 * Asks for an order's confirmation through the store and turns both a result and a rejection into
 * an outcome, so callers branch on its `kind` and need no `catch`.
 */
import { CheckoutActions } from '../../../core/store/CheckoutActions';
import { followUp } from '../../../core/store/followUp';
import type { AppThunk } from '../../../core/store/types';
import { refreshBag } from '../../requests/refreshBag';
import { type ConfirmationOutcome, judgeFailedConfirmation } from '../logic/paymentOutcome';
import type { PaymentOrderRef } from '../parameters';

/** Asks the server how an order's payment stands. Never fails: a failure is an outcome too. */
export function confirmOrder(
  order: PaymentOrderRef,
  transactionNumber?: string,
): AppThunk<Promise<ConfirmationOutcome>> {
  return async (dispatch) => {
    try {
      await dispatch(
        CheckoutActions.ActionCreator.confirmCheckout(order.orderId ?? '', transactionNumber),
      );
    } catch (failure) {
      return judgeFailedConfirmation(order, failure);
    }
    // Reached only after a confirmation, and not awaited: the outcome doesn't wait for the bag.
    void dispatch(followUp(refreshBag()));
    return { kind: 'confirmed', order };
  };
}
