/*
 * Runs the checkout's actions through a test store against a fake server and checks the requests
 * sent, the values handed to the caller and the state left behind. It follows an order from its
 * placing through the second post to the confirmation, which also moves the profile's credits.
 * Further cases are answers that must not pass for an order: unreadable, empty, a mere notice,
 * refused or never arriving.
 */
import { createTestStore } from '../testing/createTestStore';
import { fakeServer, reply, unreadableReply } from '../testing/fakeServer';
import { CheckoutActions } from './CheckoutActions';

const {
  fetchCheckout,
  listDiscounts,
  setPaymentCard,
  removePaymentCard,
  setTenurePlan,
  postCheckout,
  postCheckout3DS,
  confirmCheckout,
} = CheckoutActions.ActionCreator;

test("the caller gets the server's answers themselves", async () => {
  fakeServer({
    'GET sg/checkout': { ItemCount: 1 },
    'GET sg/checkout/coupons': { Discounts: [{ Code: 'NEW' }] },
    'PUT sg/checkout/tenureplan': {},
  });
  const store = createTestStore();
  const checkout = await store.dispatch(fetchCheckout());
  // toBe asks for the same object, not an equal one: the answer isn't copied on its way to the
  // state or the caller.
  expect(store.getState().checkout.data).toBe(checkout);
  const coupons = await store.dispatch(listDiscounts());
  expect(coupons).toEqual([{ Code: 'NEW' }]);
  expect(store.getState().checkout.fetchDiscounts.discounts).toBe(coupons);
  // The server's {} isn't handed on; the creator's result turns it into undefined.
  expect(await store.dispatch(setTenurePlan(6))).toBeUndefined();
});

test('cards go to their provider', async () => {
  const requests = fakeServer({
    'PUT sg/checkout/savecard': {},
    'PUT sg/checkout/savestripecard': {},
    'DELETE sg/checkout/card': {},
  });
  const store = createTestStore();
  // Without a provider the card goes to Adyen; Stripe has a path of its own.
  await store.dispatch(setPaymentCard({ CardId: '8' }));
  await store.dispatch(setPaymentCard({ CardId: 'pm_8' }, 'Stripe'));
  await store.dispatch(removePaymentCard('8'));
  expect(requests.map(({ path, body }) => [path, body])).toEqual([
    ['sg/checkout/savecard', { CardId: '8' }],
    ['sg/checkout/savestripecard', { CardId: 'pm_8' }],
    ['sg/checkout/card', { CardId: '8', PaymentProvider: 'Adyen' }],
  ]);
});

test('an order is placed, checked by the bank and confirmed', async () => {
  // The transaction number a&b must arrive as a%26b, or its & would begin a new parameter.
  const requests = fakeServer({
    'POST sg/checkout': { OrderId: 70, RedirectFor3DS: true },
    'GET sg/checkout/confirmation?orderId=70&transactionNo=a%26b': {
      Id: 70,
      CreditsBalance: 0,
    },
    'GET sg/checkout/confirmation?orderId=70': { Id: 70, CreditsBalance: 12 },
    'GET sg/checkout/confirmation?orderId=71': { Id: 71 },
  });
  const store = createTestStore();
  const order = { contactNumber: '81234567', channel: 'ADR' };
  const { OrderId } = await store.dispatch(postCheckout(order));
  await store.dispatch(postCheckout3DS({ ...order, orderId: OrderId, card3DSHash: 'h' }));
  const common = { PhoneNumber: '81234567', Channel: 'ADR', DeliveryInstructions: {} };
  expect(requests.map(({ body }) => body)).toEqual([
    common,
    { ...common, Card3DSResponse: null, Card3DSHash: 'h', Card3DSId: null, OrderId: 70 },
  ]);

  // The balance goes from 50 to 0, then to 12, and stays there: a 0 is a balance to take over, a
  // missing one isn't. The e-mail shows that the rest of the profile is kept.
  store.dispatch({ type: 'FETCH_PROFILE_SUCCESS', data: { CreditsBalance: 50, Email: 'a@b.c' } });
  const result = await store.dispatch(confirmCheckout(70, 'a&b'));
  expect(store.getState().checkout.confirmCheckout).toEqual({ isConfirming: false, data: result });
  expect(store.getState().profile.data).toEqual({ CreditsBalance: 0, Email: 'a@b.c' });
  // An empty transaction number is left out of the query.
  await store.dispatch(confirmCheckout(70, ''));
  // Without a balance the known one stays.
  await store.dispatch(confirmCheckout(71));
  expect(store.getState().profile.data?.CreditsBalance).toBe(12);
});

test.each([
  ['unreadable', unreadableReply, { status: 200 }],
  ['empty', reply(204), { status: 200 }],
  ['a notice', { Message: 'Maintenance' }, { status: 200 }],
  ['a refusal', reply(400, { Errors: [] }), { status: 400, Errors: [] }],
])('an answer that is %s confirms no order', async (_case, answer, error) => {
  // Not just a refusal must reject: the other answers do so too, with status 200 in the error.
  fakeServer({ 'POST sg/checkout': answer });
  const store = createTestStore();
  await expect(store.dispatch(postCheckout({}))).rejects.toEqual(error);
  expect(store.getState().checkout.postCheckout).toEqual({ isPosting: false, error });
});

test('a connection that has died without a word leaves the checkout busy for half a minute at most', async () => {
  // The clock is replaced before the requests start, so that their time limits run on it.
  jest.useFakeTimers();
  const getMessage = (failure: Error) => failure.message;
  const noAnswer = () => new Promise<never>(() => undefined);
  fakeServer({ 'POST sg/checkout': noAnswer, 'GET sg/checkout/confirmation?orderId=70': noAnswer });
  const store = createTestStore();
  // Both wait at once, so one step of 30 seconds ends both. The catches are attached before it, or
  // the rejections would come without a handler.
  const failures = [
    store.dispatch(postCheckout3DS({ orderId: 70 })).catch(getMessage),
    store.dispatch(confirmCheckout(70)).catch(getMessage),
  ];
  await jest.advanceTimersByTimeAsync(30000);
  expect(await Promise.all(failures)).toEqual(Array(2).fill('Network request failed'));
  const { postCheckout: post, confirmCheckout: confirmation } = store.getState().checkout;
  expect([post.isPosting, confirmation.isConfirming]).toEqual([false, false]);
  jest.useRealTimers();
});
