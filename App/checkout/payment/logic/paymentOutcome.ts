import { isAbandoned } from '../../../core/api/Session';
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import { readError } from '../../../core/common/readError';
import type { ApiError } from '../../../core/common/types/ApiError';
import type { PaymentResult, PostCheckoutResponse } from '../../../core/common/types/Checkout';
import { LabelStore } from '../../../localisation/LabelStore';
import type { RouteProps } from '../../../shell/routes/RouteProps';
import type { PaymentEvidence, PaymentOrderRef, PaymentParameters } from '../parameters';

/** How the payment of an order ended, as far as anybody knows. No answer is not a no. */
export type OrderOutcome =
  | {
      kind: 'paid';
      order: PaymentOrderRef;
      /** Of an order that was followed. The store holds any other's. */
      confirmation?: PaymentResult;
    }
  /** Nothing was paid: the shopper may pay again. */
  | { kind: 'refused'; message: string; code?: string }
  /** The server refuses the order for a reason that paying again doesn't mend. */
  | { kind: 'failed'; order: PaymentOrderRef; code: string }
  /** It may have been paid, so nobody is told that it failed, nor asked to pay again. */
  | {
      kind: 'unknown';
      order: PaymentOrderRef;
      evidence: PaymentEvidence;
      /** It can't be asked again before the member has signed in. */
      needsSignIn?: boolean;
    }
  /** The member has left, and the next one has no part in it. */
  | { kind: 'abandoned' };

export type PaymentOutcome =
  | OrderOutcome
  | { kind: 'cardNotSaved' | 'orderNotPlaced'; error: ApiError }
  /** Paid or not: the order that it belongs to tells. */
  | { kind: 'instalmentOver'; isDeclined?: boolean };

/** The server's codes for an order that was not paid, and can be. */
const UNPAID = ['CHK-1014', 'CHK-1015', 'CHK-1032'];
/** For one that was cancelled, or whose payment has failed. */
export const CLOSED = 'CHK-1016';

export const isUnpaid = (code = ''): boolean => code === CLOSED || UNPAID.includes(code);

export const getNotSuccessfulText = (): string =>
  LabelStore.getLabelWithKey('PaymentResultScreen-caption-yourOrderWasNotSuccessful');

export function buildOrderRef(answer: PostCheckoutResponse): PaymentOrderRef {
  return {
    orderId: answer.OrderId,
    redirectForThree3ds: answer.RedirectFor3DS,
    redirectForPayment: answer.RedirectForPayment,
  };
}

/** Only a refusal that gives its reason is one: a proxy's, or the server's own fault, says nothing. */
export function judgeFailure(
  failure: unknown,
  order: PaymentOrderRef,
  evidence: PaymentEvidence,
): OrderOutcome {
  const { status, Errors } = readError(failure);
  const [reason] = getEntries(Errors);
  const code = getText(reason?.Code);
  if (isAbandoned(failure)) {
    return { kind: 'abandoned' };
  }
  const needsSignIn = status === 401;
  if (!code || needsSignIn || !(Number(status) >= 400 && Number(status) < 500)) {
    return { kind: 'unknown', order, evidence, needsSignIn };
  }
  return UNPAID.includes(code)
    ? { kind: 'refused', message: getText(reason?.Message) || getNotSuccessfulText(), code }
    : { kind: 'failed', order, code };
}

/** Where an order ends; nothing for one whose shopper stays where it can be paid. */
export function buildResultRoute(
  outcome: PaymentOutcome,
  cartData: PaymentParameters['cartData'],
): RouteProps<'paymentResult'> | null {
  switch (outcome.kind) {
    case 'paid':
      return { name: 'paymentResult', paymentResult: outcome.order, cartData };
    case 'unknown': {
      const { order: paymentResult, evidence } = outcome;
      return { name: 'paymentResult', paymentResult, cartData, evidence };
    }
    case 'failed':
      return {
        name: 'paymentResult',
        paymentResult: outcome.order,
        confirmError: true,
        confirmErrorCode: outcome.code,
      };
    default:
      return null;
  }
}
