/*
 * Checks what body reaches the back office for the seller's actions, and which calls send the
 * country in capitals. Updates are dispatched through a real store, so the way from the action's
 * named fields to the service's long positional list is covered too. The input fills nearly every
 * field, which makes a field sent for the wrong action show up as a difference.
 */
import type { SellRequestUpdateInput } from '../common/types/SellRequest';
import { SalesActions } from '../store/SalesActions';
import { createTestStore } from '../testing/createTestStore';
import { fakeServer } from '../testing/fakeServer';
import { SellRequestService } from './SellRequestService';

/** Every field there is, so that a case shows which of them an action sends. */
const input: SellRequestUpdateInput = {
  user_id: 'U1',
  country_code: 'sg',
  sell_offer_accepted_status: 'consignment_accepted',
  request_id: 9,
  shipment_type_code: 'return',
  shipment_date: '2021-02-11',
  shipment_time: '10:00',
  address_street1: 'Line 1',
  address_street2: 'Line 2',
  city: 'Singapore',
  state: 'SG',
  postal_code: '018956',
  consignment_selling_price: 100,
  direct_selling_price: null,
  consignment_message: 'c',
  direct_sell_message: 'd',
  payment_mode: 'Bank',
  payment_information: 'DBS 1',
  new_selling_price: 90,
  identification_number: 'S123',
};

/**
 * Expected whatever the action is. The direct price goes in as null and is sent as 0.
 */
const always = {
  endpoint: '/api/update_request.json',
  user_id: 'U1',
  country_code: 'SG',
  request_id: 9,
  address_street2: 'Line 2',
  city: 'Singapore',
  state: 'SG',
  postal_code: '018956',
  consignment_message: 'c',
  direct_sell_message: 'd',
  new_selling_price: 90,
  consignment_selling_price: 100,
  direct_selling_price: 0,
};

const shipment = { shipment_date: '2021-02-11', shipment_time: '10:00' };
const payment = { payment_mode: 'Bank', payment_information: 'DBS 1' };

// The third column holds what an action adds to the common fields. A price change adds nothing,
// and the payment rows differ by country: MY sends the identification number, HK does not.
test.each<[string, string, object]>([
  ['act_change_price', 'sg', {}],
  ['act_nego_accept', 'sg', { sell_offer_accepted_status: 'consignment_accepted' }],
  ['act_pickup_schedule', 'sg', shipment],
  [
    'act_return_initialization',
    'sg',
    { ...shipment, shipment_type_code: 'return', address_street1: 'Line 1' },
  ],
  ['act_payment_select', 'my', { ...payment, identification_number: 'S123' }],
  ['act_payment_select', 'hk', payment],
])('%s in %s sends its own fields only', async (action_code, country_code, own) => {
  // The path stays at sg for the MY and HK rows as well, since the seller's country travels in the
  // body alone.
  const requests = fakeServer({ 'POST sg/account/sell': { return_code: 1 } });
  const store = createTestStore();
  await store.dispatch(
    SalesActions.ActionCreator.updateSellRequest({ ...input, action_code, country_code }),
  );
  // The row's country and action come after the common fields, so they replace the SG set there.
  expect(requests[0].body).toEqual({
    ...always,
    country_code: country_code.toUpperCase(),
    action_code,
    ...own,
  });
});

test('only the detail and the changes want the country in capitals', async () => {
  const requests = fakeServer({ 'POST sg/account/sell': {} });
  await SellRequestService.getRequestDetail('U1', 'sg', 9);
  await SellRequestService.getPaymentOptions('U1', 'sg', 9);
  await SellRequestService.getPreferredTimes('U1', 'sg', '2021-02-11', 'pick_up');
  await SellRequestService.getShipmentType('U1', 'sg', 'housecall', SellRequestService.toCorvane);
  // The requests are recorded in the order of the calls, so the first entry belongs to the detail.
  const countries = requests.map(({ body }) => (body as SellRequestUpdateInput).country_code);
  expect(countries).toEqual(['SG', 'sg', 'sg', 'sg']);
});
