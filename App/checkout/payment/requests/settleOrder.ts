import { keepTrying } from '../../../core/common/keepTrying';
import { CheckoutActions } from '../../../core/store/CheckoutActions';
import { followUp, quietly } from '../../../core/store/followUp';
import { getMemberId, PendingCharges } from '../../../core/store/PendingCharges';
import type { AppThunk } from '../../../core/store/types';
import { refreshBag } from '../../requests/refreshBag';
import { judgeFailure, type OrderOutcome } from '../logic/paymentOutcome';
import type { PaymentEvidence, PaymentOrderRef } from '../parameters';

const { postCheckout3DS, confirmCheckout } = CheckoutActions.ActionCreator;

/**
 * Tells the server what there is to show for a payment, and asks how it stands. Never fails: a
 * failure is an outcome too. Repeated, it pays nothing twice.
 */
export function settleOrder(
  order: PaymentOrderRef,
  evidence: PaymentEvidence = {},
): AppThunk<Promise<OrderOutcome>> {
  return async (dispatch) => {
    const { check, transactionNumber } = evidence;
    let outcome: OrderOutcome;
    try {
      const answer = check && (await dispatch(quietly(postCheckout3DS(check))));
      const orderId = answer?.OrderId ?? order.orderId;
      await dispatch(quietly(confirmCheckout(orderId ?? '', transactionNumber)));
      void dispatch(followUp(refreshBag()));
      outcome = { kind: 'paid', order: { ...order, orderId } };
    } catch (failure) {
      outcome = judgeFailure(failure, order, evidence);
    }
    if (order.orderId && outcome.kind !== 'unknown' && outcome.kind !== 'abandoned') {
      void dispatch(PendingCharges.forget(order.orderId));
    }
    return outcome;
  };
}

/**
 * Asks until somebody knows. A charge that the app has made is followed wherever the shopper goes. A
 * bank's answer about the holder isn't: with it the server may yet charge the card, while a shopper
 * who is no longer watching pays in another way.
 */
export function followOrder(
  order: PaymentOrderRef,
  evidence: PaymentEvidence,
  isWatched: () => boolean,
): AppThunk<Promise<OrderOutcome>> {
  return (dispatch, getState) => {
    const memberId = getMemberId(getState());
    const isCharged = Boolean(evidence.check?.card3DSId);
    const isWanted = () => (isCharged || isWatched()) && getMemberId(getState()) === memberId;
    return keepTrying(async () => {
      if (!isWanted()) {
        return { kind: 'abandoned' };
      }
      const outcome = await dispatch(settleOrder(order, evidence));
      if (outcome.kind === 'unknown' && !outcome.needsSignIn) {
        throw new Error('Nobody knows yet');
      }
      return outcome;
    });
  };
}

/**
 * Nothing is charged while an earlier charge may turn out to have been made. Gives its outcome,
 * unless there is none or it came to nothing.
 */
export function settleEarlierCharge(): AppThunk<Promise<OrderOutcome | null>> {
  return async (dispatch) => {
    const charge = await dispatch(PendingCharges.find());
    if (!charge) {
      return null;
    }
    const { orderId, intentId: card3DSId } = charge;
    const outcome = await dispatch(settleOrder({ orderId }, { check: { orderId, card3DSId } }));
    return outcome.kind === 'refused' || outcome.kind === 'failed' ? null : outcome;
  };
}
