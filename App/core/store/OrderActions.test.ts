/*
 * Runs the order and sell-request thunks against a test store and a fake server. The central cases
 * are races, in which an earlier request is answered after a later one; Deferred holds the first
 * answer back until the test releases it. The others check the order of actions and what the slice
 * holds while a request is under way.
 */
import { Deferred } from '../common/Deferred';
import { createTestStore } from '../testing/createTestStore';
import { fakeServer, reply } from '../testing/fakeServer';
import { OrderActions } from './OrderActions';
import { SalesActions } from './SalesActions';
import type { AppThunk, RootState } from './types';

const { abandonOrder, fetchGiftVouchers, fetchOrderDetail, fetchOrders } =
  OrderActions.ActionCreator;
const { getSellRequestDetail } = SalesActions.ActionCreator;

test('an abandoned order gives its credits back before it counts as done', async () => {
  const store = createTestStore();
  fakeServer({ 'POST sg/orders/A1/abandon': { AvailableUserCredits: 40 } });
  const { data } = await store.dispatch(abandonOrder('A1'));
  expect(data.AvailableUserCredits).toBe(40);
  expect(store.getTypes()).toEqual(['ABANDON_ORDER', 'UPDATE_CREDITS', 'ABANDON_ORDER_SUCCESS']);
  expect(store.getState().profile.data?.CreditsBalance).toBe(40);
});

/** One slice serves every tab: what it holds always belongs to what was asked for last. */
describe.each<[string, (id: number) => AppThunk<Promise<unknown>>, (state: RootState) => unknown]>([
  ['an order', fetchOrderDetail, ({ order }) => order.orderDetail],
  [
    "an order's codes",
    (orderId) => fetchGiftVouchers({ orderId, itemId: 5 }),
    ({ order }) => order.giftCardList,
  ],
  [
    "a line's codes",
    (itemId) => fetchGiftVouchers({ orderId: 5, itemId }),
    ({ order }) => order.giftCardList,
  ],
  ['a sell request', (request_id) => getSellRequestDetail({ request_id }), ({ sales }) => sales],
])('%s', (_name, ask, select) => {
  test.each([
    ['answer', { Id: 1 }],
    ['failure', reply(404)],
  ])('stays when the %s for an earlier one comes late', async (_case, lateAnswer) => {
    const late = new Deferred<unknown>();
    // Handed out in the order of the requests, whatever their path: the first gets the open
    // promise, the second gets Id 2 at once.
    const answers = [late.promise, { Id: 2 }];
    const paths = ['1', '2', '1/vouchers/5', '2/vouchers/5', '5/vouchers/1', '5/vouchers/2'];
    const keys = ['POST sg/account/sell', ...paths.map((path) => 'GET sg/orders/' + path)];
    // Every route draws on the same queue, so one setup serves all the rows above.
    fakeServer(Object.fromEntries(keys.map((key) => [key, () => answers.shift()])));
    const { dispatch, getState } = createTestStore();

    // A late 404 may reject this promise; catching it lets the test go on to look at the state.
    const first = dispatch(ask(1)).catch(() => undefined);
    await dispatch(ask(2));
    late.resolve(lateAnswer);
    // Waits until the late answer has been dealt with; without this the state would be read too
    // early to prove anything.
    await first;
    expect(select(getState())).toMatchObject({ isFetching: false, data: { Id: 2 } });
    expect(select(getState())).not.toMatchObject({ error: { status: 404 } });
  });
});

test('a sell request stays while it is refreshed, and goes when another is asked for', async () => {
  fakeServer({ 'POST sg/account/sell': { sku: 'S1' } });
  const { dispatch, getState } = createTestStore();
  await dispatch(getSellRequestDetail({ request_id: 1 }));
  // Not awaited, because the state during the request is what counts. The string '1' must pass for
  // the same request as the number 1, so the data stays.
  void dispatch(getSellRequestDetail({ request_id: '1' }));
  expect(getState().sales).toMatchObject({ isFetching: true, data: { sku: 'S1' } });
  void dispatch(getSellRequestDetail({ request_id: 2 }));
  expect(getState().sales).toMatchObject({ isFetching: true, requestId: 2, data: undefined });
});

test("a year's list empties while another loads, and a failure ends the spinner", async () => {
  const store = createTestStore();
  // The dates are written month-day-year and span the whole of 2020, from 01-01 to 12-31.
  const path = 'GET sg/orders?request.startDate=01-01-2020&request.endDate=12-31-2020';
  fakeServer({ [path]: { Orders: [{ Id: 1 }] } });
  await store.dispatch(fetchOrders(2020));
  expect(store.getState().order.data?.Orders).toEqual([{ Id: 1 }]);
  // No route exists for 2021, so this request ends in a 404. The emptied list is checked first,
  // while the request is still open.
  const failing = store.dispatch(fetchOrders(2021));
  expect(store.getState().order).toMatchObject({ isFetching: true, data: undefined });
  await expect(failing).rejects.toMatchObject({ status: 404 });
  expect(store.getState().order).toMatchObject({ isFetching: false, error: { status: 404 } });
});
