import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import { readError } from '../../../core/common/readError';
import type { ApiError } from '../../../core/common/types/ApiError';
import type { PostCheckoutResponse } from '../../../core/common/types/Checkout';
import { LabelStore } from '../../../localisation/LabelStore';
import type { RouteProps } from '../../../shell/routes/RouteProps';
import type { PaymentOrderRef, PaymentParameters } from '../parameters';

export type ConfirmationOutcome =
  | { kind: 'confirmed'; order: PaymentOrderRef }
  /** Nobody can tell whether it was paid, so the shopper must not simply try again. */
  | { kind: 'unconfirmed'; order: PaymentOrderRef; code?: string }
  /** The server knows that nothing was paid. */
  | { kind: 'unpaid'; message: string };

export type PaymentOutcome =
  | ConfirmationOutcome
  /** Cancelled, declined, or the page failed. */
  | { kind: 'refused'; message: string }
  | { kind: 'cardNotSaved' | 'orderNotPlaced'; error: ApiError }
  | { kind: 'instalmentPaid' };

export const getNotSuccessfulText = (): string =>
  LabelStore.getLabelWithKey('PaymentResultScreen-caption-yourOrderWasNotSuccessful');

export function buildOrderRef(answer: PostCheckoutResponse): PaymentOrderRef {
  return {
    orderId: answer.OrderId,
    redirectForThree3ds: answer.RedirectFor3DS,
    redirectForPayment: answer.RedirectForPayment,
  };
}

export function readFirstError(failure: unknown): { code: string; message: string } {
  const [first] = getEntries(readError(failure).Errors);
  return { code: getText(first?.Code), message: getText(first?.Message) || getNotSuccessfulText() };
}

export function judgeFailedConfirmation(
  order: PaymentOrderRef,
  failure: unknown,
): ConfirmationOutcome {
  const { code, message } = readFirstError(failure);
  return code === 'CHK-1014' || code === 'CHK-1015'
    ? { kind: 'unpaid', message }
    : { kind: 'unconfirmed', order, code };
}

export function buildResultRoute(
  outcome: Exclude<ConfirmationOutcome, { kind: 'unpaid' }>,
  cartData: PaymentParameters['cartData'],
): RouteProps<'paymentResult'> {
  const route = { name: 'paymentResult', paymentResult: outcome.order } as const;
  return outcome.kind === 'confirmed'
    ? { ...route, cartData }
    : { ...route, confirmError: true, confirmErrorCode: outcome.code };
}
