/*
 * Posts an order's id to the server, which answers with the form for the next instalment payment.
 */
import type { LaybyPaymentForm } from '../common/types/Checkout';
import type { Identifier } from '../common/types/Identifier';
import { post } from './request';

/** Orders that are paid in instalments. */
export const LaybyService = {
  postLaybyPayment: ({ orderId }: { orderId: Identifier }) =>
    post<LaybyPaymentForm>('layby/subsequentpayment', { orderId }),
};
