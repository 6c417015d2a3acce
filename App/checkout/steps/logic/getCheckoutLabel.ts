/*
 * Builds label keys by prefix: getPaymentLabel('CardExpired') looks up
 * 'checkoutScreen-paymentGroup-CardExpired'.
 */
import { LabelStore } from '../../../localisation/LabelStore';

export const getCheckoutLabel = (name: string): string =>
  LabelStore.getLabelWithKey('checkoutScreen-' + name);

export const getPaymentLabel = (name: string): string => getCheckoutLabel('paymentGroup-' + name);
