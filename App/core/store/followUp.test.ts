/*
 * Runs one failing order request twice against the same store, alone and then through `followUp`,
 * and compares the global events of both runs. A 500 gives GLOBALERROR, then nothing; a 401 gives
 * NEEDLOGIN both times. The listeners serve all rows and write to one list.
 */
import { createTestStore } from '../testing/createTestStore';
import { fakeServer, reply } from '../testing/fakeServer';
import { followUp } from './followUp';
import { GlobalAppEmitter, GlobalAppEvent } from './GlobalAppEmitter';
import { OrderActions } from './OrderActions';

const { fetchOrderDetail } = OrderActions.ActionCreator;
const events: string[] = [];
const subscriptions = Object.values(GlobalAppEvent).map((name) =>
  GlobalAppEmitter.addListener(name, () => events.push(name)),
);
afterAll(() => subscriptions.forEach(({ remove }) => remove()));

/**
 * A function, because a promise rejected while the table is built would have no handler yet.
 */
const lost = () => Promise.reject(new TypeError('Network request failed'));

test.each([
  [reply(500), [GlobalAppEvent.GLOBALERROR], []],
  [lost, [GlobalAppEvent.NETWORK_REQUEST_FAILED], []],
  [reply(401), [GlobalAppEvent.NEEDLOGIN], [GlobalAppEvent.NEEDLOGIN]],
])('a failure (%#) after a change reaches the store, and no apology follows', async (...row) => {
  const [answer, eventsAlone, eventsAfterChange] = row;
  fakeServer({ 'GET sg/orders/7': answer });
  const { dispatch, getState } = createTestStore();
  events.length = 0;
  await expect(dispatch(fetchOrderDetail(7))).rejects.toBeTruthy();
  // `splice(0)` also empties the list, so the later check sees only the second run's events.
  expect(events.splice(0)).toEqual(eventsAlone);

  expect(await dispatch(followUp(fetchOrderDetail(7)))).toBeUndefined();
  expect(events).toEqual(eventsAfterChange);
  expect(getState().order.orderDetail).toMatchObject({ isFetching: false, error: {} });
});
