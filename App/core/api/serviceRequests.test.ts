/*
 * Calls service methods against a fake server and checks the exact method, path, query and body
 * that leave the app. A row of the table holds the expected request line, the expected body and
 * the call itself; the request line doubles as the row's title and as the key under which the fake
 * server has an answer. What a service makes of that answer plays no part in the table. The last
 * test covers the opposite case, an id for which nothing may be sent.
 */
import { fakeServer } from '../testing/fakeServer';
import { AddressBookService } from './AddressBookService';
import { CampaignService } from './CampaignService';
import { OrderService } from './OrderService';
import { SellBackService } from './SellBackService';
import { WishlistService } from './WishlistService';

/**
 * The three ids differ, so two of them swapped in a path would fail the comparison.
 */
const shipment = { id: 'A1', merchantOrderId: 22, shipmentId: 333 };

/** Requests whose form the server insists on, in its own odd spelling where it has one. */
test.each<[string, unknown, () => Promise<unknown>]>([
  [
    'GET orders?request.startDate=01-01-2019&request.endDate=12-31-2019',
    undefined,
    () => OrderService.listOrders({ year: 2019 }),
  ],
  [
    'GET orders/A1/merchantorders/22/shipments/333/pickupdatetime?adddressBookId=5',
    undefined,
    () => OrderService.fetchPickUpDateTime({ ...shipment, addressbookId: 5 }),
  ],
  [
    'GET orders/A1/merchantorders/22/refundmethods?itemIds=7&itemIds=9',
    undefined,
    () => OrderService.fetchRefundMethods({ ...shipment, itemIds: [7, 9] }),
  ],
  [
    'GET orders/A1/merchantorders/22/refundmethods?',
    undefined,
    () => OrderService.fetchRefundMethods(shipment),
  ],
  [
    'GET orders/Speed%20Post/track/T%2F1/22',
    undefined,
    () =>
      OrderService.fetchOrderTrackingInfo({
        courier: 'Speed Post',
        trackingNumber: 'T/1',
        merchantOrderId: 22,
      }),
  ],
  [
    'PUT addressbook/42',
    {
      Name: 'Ana',
      Line2: null,
      CountryId: 3,
      ContactNumber: { Number: '81234567', CountryCode: '65' },
    },
    () =>
      AddressBookService.updateAddress({
        id: 42,
        name: 'Ana',
        line2: null,
        countryId: 3,
        phoneNumber: '81234567',
        phoneCountryCode: '65',
      }),
  ],
  ['DELETE addressbook/42', undefined, () => AddressBookService.removeAddress({ id: 42 })],
  [
    'PUT wishlist/item',
    { ProductId: '7', VariantId: null },
    () => WishlistService.addProduct({ id: '7' }),
  ],
  [
    'POST campaign/12%3Fa%3D1/click',
    { token: 'T&1' },
    () => CampaignService.clickCampaignLink('12?a=1', 'T&1'),
  ],
  ['GET sellback/sales?pageSize=25&pageNumber=1', undefined, SellBackService.listSellBackSales],
  ['GET sellback/sales/initialise?', undefined, SellBackService.initialiseSellBack],
  [
    'GET sellback/sales/initialise?SellbackIds=7&SellbackIds=9',
    undefined,
    () => SellBackService.initialiseSellBack({ sellbackIds: [7, 9] }),
  ],
  [
    'GET sellback/catalogue/101_102/initialise?conditions=Mint_Good',
    undefined,
    () =>
      SellBackService.initialSellBackCatalogue({ productIds: '101_102', conditions: 'Mint_Good' }),
  ],
  [
    'GET sellback/catalogue/101/initialise',
    undefined,
    () => SellBackService.initialSellBackCatalogue({ productIds: '101' }),
  ],
  [
    'PUT sellback/sales/5/action?isAccept=false',
    undefined,
    () => SellBackService.acceptOrCancelSellBackPriceChange({ id: 5, isAccepting: false }),
  ],
  [
    'POST sellback/sales',
    {
      Shipment: { ShipmentType: 'drop_off', AddressId: null, DateTimeCompositeId: 'D1' },
      SellbackIds: [7],
    },
    () =>
      SellBackService.submitSellBack({
        shipmentType: 'drop_off',
        addressId: null,
        dateTimeCompositeId: 'D1',
        sellbackIds: [7],
      }),
  ],
  [
    'POST sellback/sales',
    { Shipment: { ShipmentType: 'send_in', Instructions: '' }, SellbackIds: [] },
    () => SellBackService.submitSellBack({ shipmentType: 'send_in', instructions: '' }),
  ],
])('%s', async (expected, body, call) => {
  // A string pattern replaces its first match alone, so the locale goes between method and path:
  // 'PUT addressbook/42' becomes 'PUT sg/addressbook/42'.
  const requests = fakeServer({ [expected.replace(' ', ' sg/')]: [] });
  // Only the request counts here: some take the empty list for a senseless answer.
  await call().catch(() => undefined);
  // toEqual passes over keys that are undefined but not over null: in the address row Line2 has to
  // be sent as null, while a Line1 may be absent or undefined.
  expect(requests[0].body).toEqual(body);
});

// A URL parser takes '..' for a step up, so 'orders/..' would end at the parent of orders. Both
// halves count: the call rejects, and the list of requests stays empty.
test('an id that would lead to another address is refused before anything is sent', async () => {
  const requests = fakeServer({});
  await expect(OrderService.loadOrder({ id: '..' })).rejects.toThrow();
  expect(requests).toEqual([]);
});
