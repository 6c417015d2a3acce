/*
 * Runs store actions against a fake server and checks the request each one makes, what its caller
 * gets and what the store holds afterwards. The thunks are built while the tables are read, but
 * they are dispatched later, once the test has set up its server and a fresh store. The second
 * table turns to answers with status 200 that don't confirm what was asked: there the action must
 * fail.
 */
import { createTestStore } from '../testing/createTestStore';
import { fakeServer, unreadableReply } from '../testing/fakeServer';
import { AddressBookActions } from './AddressBookActions';
import { CartActions } from './CartActions';
import { CheckoutActions } from './CheckoutActions';
import { ProfileActions } from './ProfileActions';
import { SellBackActions } from './SellBackActions';
import type { AppThunk } from './types';
import { UserActions } from './UserActions';

const addresses = AddressBookActions.ActionCreator;
const cart = CartActions.ActionCreator;
const checkout = CheckoutActions.ActionCreator;
const sellBack = SellBackActions.ActionCreator;
const user = UserActions.ActionCreator;

/**
 * Actions that load a profile take the step after it as an argument; with this one the table needs
 * no route for the configuration.
 */
const loadStep = async () => ({ Countries: [{ Id: 1, IsoCode: 'SG' }] });
const afterLogin = async () => ({ AuthenticationStatus: 'Authenticated' });
/**
 * The answer wherever a row gives none, which is why it turns up again in `result` and `state`.
 */
const data = { Id: 9 };

interface Case {
  action: AppThunk<Promise<unknown>>;
  /**
   * Method and path in one text, used as the fake server's route, the title of the test and the
   * expected first request.
   */
  request: string;
  /**
   * Left out, it demands a request without a body, as with the DELETE of the credits.
   */
  body?: object;
  answer?: object;
  /** What the caller gets and what the store then holds, in part. */
  result?: object;
  state?: object;
}

test.each<Case>([
  {
    action: cart.applyCredits(),
    request: 'PUT sg/checkout/credits',
    body: {},
    result: { data },
    state: { cart: { data } },
  },
  {
    action: cart.removeCredits(),
    request: 'DELETE sg/checkout/credits',
    result: { data },
    state: { cart: { data } },
  },
  {
    action: checkout.setShippingAddress(3),
    request: 'PUT sg/checkout/shippingaddress',
    body: { AddressId: 3 },
    result: { data },
    state: { checkout: { setShippingAddress: { isSetting: false, data } } },
  },
  {
    action: checkout.setBillingAddress(3),
    request: 'PUT sg/checkout/billingaddress',
    body: { AddressId: 3 },
    result: { data },
    state: { checkout: { setBillingAddress: { isSetting: false, data } } },
  },
  {
    action: checkout.listDiscounts(),
    request: 'GET sg/checkout/coupons',
    answer: { Discounts: null },
    result: [],
    state: { checkout: { fetchDiscounts: { discounts: [] } } },
  },
  {
    action: checkout.postCheckout({ identityNumber: 'S123' }),
    request: 'POST sg/checkout',
    body: { IdentityNumber: 'S123' },
    answer: { RedirectForPayment: true },
    result: { RedirectForPayment: true },
  },
  {
    action: addresses.editAddress({ id: 3, name: 'Ann' }),
    request: 'PUT sg/addressbook/3',
    body: { Name: 'Ann' },
    result: { data },
    state: { addressBook: { editAddress: { isEditing: false, data } } },
  },
  {
    action: sellBack.cancelSellBack({ id: 3 }),
    request: 'PUT sg/sellback/sales/3/cancel',
    result: { data },
  },
  {
    action: ProfileActions.ActionCreator.updateProfile({ Otp: '1234' }, loadStep),
    request: 'PUT sg/profile',
    body: { Challenge: '1234' },
    state: { profile: { isFetching: false, data: { Locale: 'sg' } } },
  },
  {
    action: user.setPassword('old', 'new', 'Phone', '65', '81234567', '1234'),
    request: 'POST sg/profile/setpassword',
    body: { Password: 'new', OldPassword: 'old', Challenge: '1234' },
    answer: { Resource: 'T' },
    state: { user: { isSettingPassword: false, error: undefined } },
  },
  {
    action: user.fbLogin('id', 'access', afterLogin, loadStep),
    request: 'POST sg/token',
    body: { grant_type: 'facebook', username: 'id', password: 'access' },
    answer: { access_token: 'T' },
    state: { user: { isFetching: false, data: { access_token: 'T' } } },
  },
])('$request', async ({ action, request, body, answer = data, result, state = {} }) => {
  // The profile route serves actions that load the profile after their own request: the row of
  // `PUT sg/profile` expects the Locale 'sg', which its answer { Id: 9 } lacks.
  const requests = fakeServer({ 'GET sg/profile': { Locale: 'sg' }, [request]: answer });
  const store = createTestStore();
  // The order of the two properties matters: `requests` has no first entry until the dispatch has
  // been awaited.
  const outcome = { result: await store.dispatch(action), body: requests[0].body };

  expect(`${requests[0].method} ${requests[0].path}`).toBe(request);
  // An expected undefined matches nothing but undefined, so a row without `result` demands that
  // the action gives none. Further fields inside a body or a result pass.
  expect(outcome).toMatchObject({ result, body });
  expect(store.getState()).toMatchObject(state);
});

test.each<[string, AppThunk<Promise<unknown>>, unknown]>([
  ['GET sg/checkout/confirmation?orderId=1', checkout.confirmCheckout(1), unreadableReply],
  ['POST sg/profile/setpassword', user.setPassword('old', 'new'), unreadableReply],
  ['POST sg/profile/setpassword', user.setPassword('old', 'new'), { Message: 'Maintenance' }],
])('%s is not done by a 200 that says nothing of it', async (request, action, answer) => {
  fakeServer({ [request]: answer });
  // The second answer for the password can be read, but it lacks the `Resource` that confirms the
  // change in the table above.
  await expect(createTestStore().dispatch(action)).rejects.toEqual({ status: 200 });
});
