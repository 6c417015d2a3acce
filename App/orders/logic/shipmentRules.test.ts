/*
 * Checks what the shipment rules make of an order's status and its parcels: return button,
 * caption, status in words and delivery estimate. Most cases go through `buildShipmentViews`,
 * since the order's status can overrule what a parcel says about itself.
 */
import type { Shipment } from '../../core/common/types/Order';
import { buildShipmentViews, getBoutiqueEstimate, nameShipmentStatus } from './shipmentRules';

// `CanReturnItems` wins over the parcel's own status and even over a voucher shipment, but an
// order that is unpaid or cancelled hides the button regardless.
test.each<[string, Shipment, string]>([
  ['Delivered', { Status: 'Delivered', CanReturnItems: true }, 'enabled'],
  ['Unheard', { IsVoucherShipment: true, CanReturnItems: true }, 'enabled'],
  ['PaymentTaken', { Status: 'PendingShipment' }, 'disabled'],
  ['PaymentTaken', { Status: 'OnDelivery' }, 'hidden'],
  ['PaymentTaken', { Status: 'Delivered' }, 'hidden'],
  ['PaymentTaken', { IsVoucherShipment: true }, 'hidden'],
  ['PaymentPartiallyTaken', { CanReturnItems: true }, 'hidden'],
  ['PaymentFailed', { CanReturnItems: true }, 'hidden'],
  ['PaymentCancelled', { CanReturnItems: true }, 'hidden'],
])('in an order that is %s, %j has its return button %s', (status, shipment, expected) => {
  expect(buildShipmentViews(status, { Shipments: [shipment] })[0].returnButton).toBe(expected);
});

test('only parcels that have left are numbered, and none before the payment', () => {
  const Shipments = [{ Status: 'PendingPickup' }, {}, { IsVoucherShipment: true }, {}];
  const getCaptions = (status: string) =>
    buildShipmentViews(status, { Shipments }).map(({ caption }) => caption);
  // Waiting parcels and vouchers don't use up a number, so the fourth shipment is 2, not 4.
  expect(getCaptions('Unheard')).toEqual(['waiting', 1, undefined, 2]);
  expect(getCaptions('FraudPending').filter(Boolean)).toEqual([]);
});

test('a parcel’s status reads as words, not as a code', () => {
  // A space goes in wherever a small letter meets a capital; an absent status gives empty text.
  const codes = ['PendingShipment', 'OnDelivery', 'Delivered', undefined];
  expect(codes.map((Status) => nameShipmentStatus({ Status }))).toEqual([
    'Pending Shipment',
    'On Delivery',
    'Delivered',
    '',
  ]);
});

test.each([
  ['PaymentPending', 'A', 'In May', ''],
  ['Shipped', 'A', '', 'In May'],
  ['OnDelivery', 'A', '', ''],
  ['PaymentPending', 'C', '', ''],
  ['Shipped', 'C', '', ''],
])('%s with group %s estimates "%s" for the boutique, "%s" for the parcel', (...row) => {
  // The last two columns are the expected estimates, first the boutique's, then the first
  // parcel's.
  const [status, ProductGroup, ...expected] = row;
  // The group C item lies in the second shipment, yet it must blank the estimate of the first as
  // well.
  const boutique = { Shipments: [{ EstimatedDelivery: 'In May' }, { Items: [{ ProductGroup }] }] };
  const [{ estimatedDelivery }] = buildShipmentViews(status, boutique);
  expect([getBoutiqueEstimate(status, boutique), estimatedDelivery]).toEqual(expected);
});
