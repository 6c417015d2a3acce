import { createTestStore } from '../testing/createTestStore';
import { fakeServer } from '../testing/fakeServer';
import { OrderActions } from './OrderActions';
import { SalesActions } from './SalesActions';

const { abandonOrder, fetchOrders } = OrderActions.ActionCreator;

test('an abandoned order gives its credits back before it counts as done', async () => {
  const store = createTestStore();
  fakeServer({ 'POST sg/orders/A1/abandon': { AvailableUserCredits: 40 } });
  const { data } = await store.dispatch(abandonOrder('A1'));
  expect(data.AvailableUserCredits).toBe(40);
  expect(store.getTypes()).toEqual(['ABANDON_ORDER', 'UPDATE_CREDITS', 'ABANDON_ORDER_SUCCESS']);
  expect(store.getState().profile.data?.CreditsBalance).toBe(40);
});

/** One slice serves every tab: what it holds always belongs to what was asked for last. */
test('late answers for another order or sell request change nothing', () => {
  const orderDetail = [
    { type: 'ORDER_DETAIL_FETCHING', orderId: 1 },
    { type: 'ORDER_DETAIL_FETCHING', orderId: '2' },
    { type: 'ORDER_DETAIL_FETCH_SUCCESS', orderId: '2', data: { Id: 2 } },
    { type: 'ORDER_DETAIL_FETCH_SUCCESS', orderId: 1, data: { Id: 1 } },
    { type: 'ORDER_DETAIL_FETCH_FAILURE', orderId: 1, error: { status: 404 } },
  ].reduce(OrderActions.Reducer, undefined)?.orderDetail;
  expect(orderDetail).toEqual({ isFetching: false, orderId: '2', data: { Id: 2 } });

  const asked = [
    { type: 'SALES_DETAIL_FETCHING', requestId: 1 },
    { type: 'SALES_DETAIL_SUCCESS', requestId: 1, data: { sku: 'S1' } },
    { type: 'SALES_DETAIL_FETCHING', requestId: 1 },
  ].reduce(SalesActions.Reducer, undefined);
  expect(asked).toMatchObject({ isFetching: true, data: { sku: 'S1' } });

  const other = [
    { type: 'SALES_DETAIL_FETCHING', requestId: 2 },
    { type: 'SALES_DETAIL_SUCCESS', requestId: 1, data: { sku: 'S1' } },
  ].reduce(SalesActions.Reducer, asked);
  expect(other).toMatchObject({ isFetching: true, requestId: 2, data: undefined });
});

test("a year's list empties while another loads, and a failure ends the spinner", async () => {
  const store = createTestStore();
  const path = 'GET sg/orders?request.startDate=01-01-2020&request.endDate=12-31-2020';
  fakeServer({ [path]: { Orders: [{ Id: 1 }] } });
  await store.dispatch(fetchOrders(2020));
  expect(store.getState().order.data?.Orders).toEqual([{ Id: 1 }]);
  const failing = store.dispatch(fetchOrders(2021));
  expect(store.getState().order).toMatchObject({ isFetching: true, data: undefined });
  await expect(failing).rejects.toMatchObject({ status: 404 });
  expect(store.getState().order).toMatchObject({ isFetching: false, error: { status: 404 } });
});
