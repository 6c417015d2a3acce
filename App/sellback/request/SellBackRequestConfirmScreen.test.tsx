/*
 * Mounts result screens in a test harness and checks what they report and what they say. The first
 * table opens the sell-back confirmation twice with one result and expects a single analytics
 * event. The second opens four result screens against a real store and expects an e-mail sentence
 * only when the profile holds an address.
 */
import { screen } from '@testing-library/react-native';
import { PaymentResultScreen } from '../../checkout/payment/PaymentResultScreen';
import { SalesArrangeReturnResultScreen } from '../../consignment/sales/SalesArrangeReturnResultScreen';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { createTestStore } from '../../core/testing/createTestStore';
import { ReturnResultScreen } from '../../orders/returns/ReturnResultScreen';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { SellBackRequestConfirmScreen } from './SellBackRequestConfirmScreen';

afterEach(() => jest.restoreAllMocks());

// The event carries the route's total, not the sum of the items: both rows hold two items of 350,
// yet the row without totalCreditAmount expects 0.
test.each([
  ['bought pieces', {}, 0, 1],
  ['catalogue picks', { fromSellbackCatalog: true, totalCreditAmount: 700 }, 700, 3],
])('%s are reported once, however often it opens', (_name, mode, CreditAmount, screenMode) => {
  const send = jest.spyOn(AnalyticsManager, 'send').mockImplementation(() => undefined);
  const Items = [101, 102].map((Id) => ({ Id, CreditAmount: 350 }));
  const returnResult = { data: { Resource: { Items } } };
  const route = { name: 'sellBackRequestConfirm', returnResult, ...mode } as const;
  // Both mounts get the same returnResult object. The screen remembers results by identity, so an
  // equal copy in the second call would be reported again.
  renderScreen(SellBackRequestConfirmScreen, route);
  renderScreen(SellBackRequestConfirmScreen, route);
  expect(send.mock.calls).toEqual([
    [ANALYTICS_EVENTS.SELL_BACK_CONFIRM, { product: { CreditAmount, Id: '101,102' }, screenMode }],
  ]);
});

type TestStore = ReturnType<typeof createTestStore>;

test.each([
  [
    'a purchase',
    (store: TestStore) => renderScreen(PaymentResultScreen, { name: 'paymentResult' }, store),
  ],
  [
    'a return',
    (store: TestStore) => renderScreen(ReturnResultScreen, { name: 'returnResult' }, store),
  ],
  [
    'a sell request',
    (store: TestStore) =>
      renderScreen(SellBackRequestConfirmScreen, { name: 'sellBackRequestConfirm' }, store),
  ],
  [
    'the return of an unsold piece',
    (store: TestStore) =>
      renderScreen(SalesArrangeReturnResultScreen, { name: 'salesArrangeReturnResult' }, store),
  ],
])('the thanks for %s name an address, or no e-mail at all', async (_name, open) => {
  for (const Email of ['ann@x.io', null]) {
    // Each address gets a store of its own, so the profile from the first round can't leak into
    // the round with null.
    const testStore = createTestStore();
    testStore.dispatch({ type: 'FETCH_PROFILE_SUCCESS', data: { Email } });
    testStore.dispatch({ type: 'CONFIRM_CHECKOUT_SUCCESS', data: { Status: 'PaymentTaken' } });
    const { focus, unmount } = open(testStore);
    await focus();
    expect(screen.queryAllByText(/email has been sent to/)).toHaveLength(Email ? 1 : 0);
    unmount();
  }
});
