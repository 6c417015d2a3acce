import { CheckoutService } from '../../../core/api/CheckoutService';
import { keepTrying } from '../../../core/common/keepTrying';
import type { PendingCharge } from '../../../core/common/types/Checkout';
import { change } from '../../../core/store/change';
import { CheckoutActions } from '../../../core/store/CheckoutActions';
import { followUp, quietly } from '../../../core/store/followUp';
import { OrderActions } from '../../../core/store/OrderActions';
import { getMemberId, PendingCharges } from '../../../core/store/PendingCharges';
import type { AppDispatch, AppThunk } from '../../../core/store/types';
import { refreshBag } from '../../requests/refreshBag';
import { judgeFailure, type OrderOutcome } from '../logic/paymentOutcome';
import type { PaymentEvidence, PaymentOrderRef } from '../parameters';

type Requests = Pick<typeof CheckoutService, 'postCheckout3DS' | 'confirmCheckout'>;

/** For the purchase in front, whose busy flags and confirmation the store holds. */
const askThroughStore = (dispatch: AppDispatch): Requests => {
  const { postCheckout3DS, confirmCheckout } = CheckoutActions.ActionCreator;
  return {
    postCheckout3DS: (check) => dispatch(quietly(postCheckout3DS(check))),
    confirmCheckout: ({ orderId, transactionNumber }) =>
      dispatch(quietly(confirmCheckout(orderId, transactionNumber))),
  };
};

const buildEvidence = ({ orderId, intentId }: PendingCharge): PaymentEvidence => ({
  check: { orderId, card3DSId: intentId },
});

/**
 * Tells the server what there is to show for a payment, and asks how it stands. Never fails: a
 * failure is an outcome too. Repeated, it pays nothing twice.
 */
export function settleOrder(
  order: PaymentOrderRef,
  evidence: PaymentEvidence = {},
  requests?: Requests,
): AppThunk<Promise<OrderOutcome>> {
  return async (dispatch) => {
    const { postCheckout3DS, confirmCheckout } = requests ?? askThroughStore(dispatch);
    const { check, transactionNumber } = evidence;
    let outcome: OrderOutcome;
    try {
      const answer = check && (await postCheckout3DS(check));
      const orderId = answer?.OrderId ?? order.orderId;
      const confirmation = await confirmCheckout({ orderId: orderId ?? '', transactionNumber });
      dispatch(OrderActions.ActionCreator.noteOrder(orderId));
      void dispatch(followUp(refreshBag()));
      outcome = {
        kind: 'paid',
        order: { ...order, orderId },
        confirmation: requests && confirmation,
      };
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
 * Asks until somebody knows. A charge that the app has made is followed wherever the shopper goes,
 * also into another purchase, which hears nothing of it. A bank's answer about the holder isn't: with
 * it the server may yet charge the card, while a shopper who is no longer watching pays in another
 * way.
 */
export function followOrder(
  order: PaymentOrderRef,
  evidence: PaymentEvidence,
  isWatched: () => boolean,
): AppThunk<Promise<OrderOutcome>> {
  return async (dispatch, getState) => {
    const memberId = getMemberId(getState());
    // The start opens the page of one charge that was cut off. Any other is followed without.
    const cutOff = await dispatch(PendingCharges.findCutOff());
    if (cutOff) {
      void dispatch(followOrder({ orderId: cutOff.orderId }, buildEvidence(cutOff), () => false));
    }
    const isCharged = Boolean(evidence.check?.card3DSId);
    const isWanted = () => (isCharged || isWatched()) && getMemberId(getState()) === memberId;
    return keepTrying(async () => {
      if (!isWanted()) {
        return { kind: 'abandoned' };
      }
      const outcome = await dispatch(settleOrder(order, evidence, CheckoutService));
      if (outcome.kind === 'unknown' && !outcome.needsSignIn) {
        throw new Error('Nobody knows yet');
      }
      return outcome;
    });
  };
}

/**
 * No piece is paid for while an earlier charge for it may turn out to have been made. Gives the
 * outcome that stands in the way of buying these pieces, if there is one. It is part of a change:
 * where it needs a sign-in, the order that was to follow waits for the next press.
 */
export function settleEarlierCharges(pieces: string[]): AppThunk<Promise<OrderOutcome | null>> {
  return change(async (dispatch) => {
    const charges = await dispatch(PendingCharges.find());
    for (const charge of charges) {
      if (charge.pieces?.some((piece) => pieces.includes(piece)) === false) {
        continue;
      }
      const order = { orderId: charge.orderId };
      const outcome = await dispatch(settleOrder(order, buildEvidence(charge)));
      const isUnpaid = outcome.kind === 'refused' || outcome.kind === 'failed';
      const isUnanswered = outcome.kind === 'unknown' && !outcome.needsSignIn;
      const mayGoOn = isUnpaid || (isUnanswered && !dispatch(PendingCharges.isHolding(charge)));
      if (!mayGoOn) {
        return outcome;
      }
    }
    return null;
  });
}
