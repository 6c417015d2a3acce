import { inBackground } from '../../../core/common/inBackground';
import { CartActions } from '../../../core/store/CartActions';
import { CheckoutActions } from '../../../core/store/CheckoutActions';
import { ProfileActions } from '../../../core/store/ProfileActions';
import type { AppThunk } from '../../../core/store/types';
import { type ConfirmationOutcome, judgeFailedConfirmation } from '../logic/paymentOutcome';
import type { PaymentOrderRef } from '../parameters';

/** Loads the bag anew, and with it the credits that are left. */
export function refreshBag(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const { data } = await dispatch(CartActions.ActionCreator.listCheckoutItems());
    if (typeof data.AvailableCredits === 'number') {
      dispatch(ProfileActions.ActionCreator.updateCredits(data.AvailableCredits));
    }
  };
}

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
    inBackground(dispatch(refreshBag()));
    return { kind: 'confirmed', order };
  };
}
