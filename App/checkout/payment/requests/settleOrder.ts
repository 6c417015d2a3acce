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
import { CLOSED, judgeFailure, type OrderOutcome } from '../logic/paymentOutcome';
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
 * One question. Of a charge that another tab is at work on nobody knows yet: to ask about it would
 * cancel its order.
 */
function ask(
  order: PaymentOrderRef,
  evidence: PaymentEvidence,
  requests?: Requests,
): AppThunk<Promise<OrderOutcome>> {
  return async (dispatch) => {
    const { postCheckout3DS, confirmCheckout } = requests ?? askThroughStore(dispatch);
    const { check, transactionNumber } = evidence;
    if (check?.card3DSId && (await PendingCharges.isElsewhere(order.orderId ?? ''))) {
      return { kind: 'unknown', order, evidence };
    }
    try {
      const answer = check && (await postCheckout3DS(check));
      const orderId = answer?.OrderId ?? order.orderId;
      const confirmation = await confirmCheckout({ orderId: orderId ?? '', transactionNumber });
      dispatch(OrderActions.ActionCreator.noteOrder(orderId));
      void dispatch(followUp(refreshBag()));
      return {
        kind: 'paid',
        order: { ...order, orderId },
        confirmation: requests && confirmation,
      };
    } catch (failure) {
      return judgeFailure(failure, order, evidence);
    }
  };
}

/** A charge stays on the device until its end is known. */
function conclude(
  { orderId }: PaymentOrderRef,
  asking: AppThunk<Promise<OrderOutcome>>,
): AppThunk<Promise<OrderOutcome>> {
  return async (dispatch) => {
    const outcome = await dispatch(asking);
    if (orderId && outcome.kind !== 'unknown' && outcome.kind !== 'abandoned') {
      void dispatch(PendingCharges.forget(orderId));
    }
    return outcome;
  };
}

/**
 * Tells the server what there is to show for a payment, and asks how it stands. Never fails: a
 * failure is an outcome too. Repeated, it pays nothing twice.
 */
export const settleOrder = (order: PaymentOrderRef, evidence: PaymentEvidence = {}) =>
  conclude(order, ask(order, evidence));

/** Asked so often, over some 15 seconds, the server has heard from whoever took the money. */
export const QUESTIONS = 5;

/** The bank's answer about the holder reaches the server with the question. */
const isWordAwaited = ({ check, isDeclined }: PaymentEvidence): boolean =>
  check ? Boolean(check.card3DSId) : !isDeclined;

interface Waiting {
  isWanted: () => boolean;
  /** After so many questions without an answer nobody knows how the payment has ended. */
  attempts: number;
  requests?: Requests;
}

/**
 * As `settleOrder`, but patiently. A provider's word may reach the server after the shopper: "not paid"
 * counts only once it has been repeated, unless no such word is on its way.
 */
export const awaitOutcome = (
  order: PaymentOrderRef,
  evidence: PaymentEvidence,
  { isWanted, attempts, requests }: Waiting,
) =>
  conclude(order, (dispatch, getState) => {
    const memberId = getMemberId(getState());
    let asked = 0;
    let refusal: OrderOutcome | undefined;
    return keepTrying(async () => {
      if (!isWanted() || getMemberId(getState()) !== memberId) {
        return { kind: 'abandoned' };
      }
      const outcome = await dispatch(ask(order, evidence, requests));
      asked += 1;
      const isEarly = outcome.kind === 'refused' && isWordAwaited(evidence) && asked < QUESTIONS;
      const isUnanswered = outcome.kind === 'unknown' && !outcome.needsSignIn && asked < attempts;
      if (isEarly || isUnanswered) {
        refusal = isEarly ? outcome : refusal;
        throw new Error('Nobody knows yet');
      }
      // An unpaid order that the server has closed meanwhile keeps nobody from paying again.
      return refusal && outcome.kind === 'failed' && outcome.code === CLOSED ? refusal : outcome;
    });
  });

/**
 * Waits for the end of a payment whose page is gone. A charge that the app has made is followed
 * wherever the shopper goes, also into another purchase, which hears nothing of it. A bank's answer
 * about the holder isn't: with it the server may yet charge the card, while a shopper who is no longer
 * watching pays in another way.
 */
export function followOrder(
  order: PaymentOrderRef,
  evidence: PaymentEvidence,
  isWatched: () => boolean,
): AppThunk<Promise<OrderOutcome>> {
  return async (dispatch) => {
    const outcome = dispatch(
      awaitOutcome(order, evidence, {
        isWanted: () => Boolean(evidence.check?.card3DSId) || isWatched(),
        attempts: Infinity,
        requests: CheckoutService,
      }),
    );
    // The start opens the page of one charge that was cut off. Any other is followed without.
    const cutOff = await dispatch(PendingCharges.findCutOff());
    if (cutOff) {
      void dispatch(followOrder({ orderId: cutOff.orderId }, buildEvidence(cutOff), () => false));
    }
    return outcome;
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
