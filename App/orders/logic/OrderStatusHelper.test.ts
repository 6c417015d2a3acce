/*
 * Pins down how status codes map to label colours and how an order's items decide whether it is
 * all gift cards or holds a pre-order.
 */
import type { OrderLineItem } from '../../core/common/types/Order';
import { OrderStatusHelper } from './OrderStatusHelper';

/**
 * The empty first shipment makes sure that a shipment without `Items` is coped with.
 */
const boutiqueOf = (...Items: OrderLineItem[]) => ({ Shipments: [{}, { Items }] });

// Codes match exactly: lower-case "delivered" turns red, just like an unknown or absent status.
test.each([
  ['#0aad53', ['PaymentTaken', 'Shipped', 'Delivered', 'RefundApproved', 'OnDelivery']],
  ['#ff9d3f', ['PaymentPending', 'FraudPending', 'PaymentPartiallyTaken']],
  ['#ff9d3f', ['ReturnPending', 'PartiallyDelivered']],
  ['#ff0000', ['PaymentFailed', 'PaymentCancelled', 'delivered', 'Unheard', undefined]],
])('%s is the colour of %j', (colour, statuses) => {
  expect(statuses.map(OrderStatusHelper.getPaymentStatusLabelColor)).toEqual(
    statuses.map(() => colour),
  );
});

test('an order holds only gift cards until one line is something else', () => {
  const { isGiftVoucherOnly } = OrderStatusHelper;
  const card = { IsVoucherItem: true };
  expect(isGiftVoucherOnly(undefined)).toBe(true);
  expect(isGiftVoucherOnly([{}, boutiqueOf(card)])).toBe(true);
  expect(isGiftVoucherOnly([boutiqueOf(card), boutiqueOf(card, {})])).toBe(false);
});

// Being pre-owned cancels the "preorder" classification but not product group C, which counts by
// itself.
test.each([
  [{ ProductGroup: 'C', IsPreOwned: true }, true],
  [{ Classification: 'preorder' }, true],
  [{ Classification: 'preorder', IsPreOwned: true }, false],
  [{ ProductGroup: 'A' }, false],
])('a boutique with %j holds a pre-order: %s', (item, expected) => {
  expect(OrderStatusHelper.isContainPreOrderProduct(boutiqueOf({}, item))).toBe(expected);
});
