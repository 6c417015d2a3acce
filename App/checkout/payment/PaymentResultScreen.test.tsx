/*
 * Tests the page that ends a checkout: which words and buttons it shows for each state of the
 * payment, and which analytics event it sends. Results known from the start come from the store;
 * open ones come with evidence, and the page then asks a faked server again and again under fake
 * timers. Further cases cover a shopper who leaves meanwhile, links that lead back to the same
 * order, and the form that confirms a bank transfer.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import * as systemAlert from '../../core/platform/systemAlert';
import { createTestStore } from '../../core/testing/createTestStore';
import { fakeServer, reply } from '../../core/testing/fakeServer';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { isShown, press } from '../shopper.testing';
import { PaymentRemarksView } from './components/PaymentRemarksView';
import type { PaymentEvidence, PaymentResultParameters } from './parameters';
import { PaymentResultScreen } from './PaymentResultScreen';

/**
 * The store gets these remarks as a JSON string, as the screen parses them; the transfer form
 * further down takes the object itself.
 */
const remarks = { DisplayInfo: { BankTransferInfo: { BankName: 'Merlion Bank' } } };
const { ORDER_COMPLETE, ORDER_FAILED } = ANALYTICS_EVENTS;

// The last column says whether the order stands. A status that the page doesn't know, such as
// `Unheard`, still counts as an order, while `confirmError` outweighs the status in the store.
it.each<[string, PaymentResultParameters, string | RegExp, boolean]>([
  ['PaymentTaken', {}, 'THANK YOU FOR YOUR ORDER', true],
  ['PaymentPartiallyTaken', {}, '(PENDING PAYMENT)', true],
  ['FraudPending', {}, 'PROCESSING PAYMENT', true],
  ['Unheard', {}, 'OOPS!', true],
  ['PaymentFailed', {}, 'Something went wrong.', false],
  ['PaymentPending', { confirmError: true, confirmErrorCode: 'CHK-1016' }, /not successful/, false],
])('shows and reports %s with %j', async (Status, route, banner, isOrdered) => {
  // The spy outlives a single case, so calls from the case before are cleared, or the count of
  // events would be wrong.
  const send = jest.spyOn(AnalyticsManager, 'send').mockClear();
  const testStore = createTestStore();
  const data = {
    Status,
    Payments: [{ Description: 'Visa' }],
    PaymentInstructions: { Remarks: JSON.stringify(remarks) },
  };
  // The result is in the store before the page mounts, so it can conclude at once, without
  // evidence to follow.
  testStore.dispatch({ type: 'CONFIRM_CHECKOUT_SUCCESS', data });
  const { focus } = renderScreen(
    PaymentResultScreen,
    { name: 'paymentResult', paymentResult: { orderId: 9001 }, ...route },
    testStore,
  );
  await focus();
  expect([banner, '#9001', 'TRACK ORDER', 'Visa'].map(isShown)).toEqual([
    true,
    true,
    isOrdered,
    isOrdered,
  ]);
  // After a failed confirmation the store's result is that of an earlier order.
  expect(isShown('Merlion Bank')).toBe(!route.confirmError);
  // Comparing the whole list also proves that the event is sent once, though mount, focus and
  // changed props may each lead to it.
  expect(send.mock.calls.map(([event]) => event)).toEqual([
    isOrdered ? ORDER_COMPLETE : ORDER_FAILED,
  ]);
});

describe('an order of which nobody knows whether it was paid', () => {
  const CONFIRMATION = 'GET sg/checkout/confirmation?orderId=9001';
  const check = { card3DSId: 'pi_1', orderId: 9001 };
  const refuse = (Code: string) => reply(400, { Errors: [{ Code, Message: 'No.' }] });

  // Fake timers are set before the page is drawn, since it begins to ask on mounting and the waits
  // between its questions must be under the test's control.
  async function open(answers: object, evidence: PaymentEvidence = { check }) {
    jest.useFakeTimers();
    const requests = fakeServer({ 'POST sg/checkout': { OrderId: 9001 }, ...answers });
    const send = jest.spyOn(AnalyticsManager, 'send').mockClear();
    const route = { name: 'paymentResult', paymentResult: { orderId: 9001 }, evidence } as const;
    const view = renderScreen(PaymentResultScreen, route);
    await view.focus();
    return { ...view, requests, getEvents: () => send.mock.calls.map(([event]) => event) };
  }
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  afterEach(() => jest.useRealTimers());

  // The last column counts the POSTs expected. All three cases begin with a 502 and a lost
  // connection. A payment taken or a `CHK-1` settles it at the third question, whereas `CHK-1015`
  // is believed only after 5.
  it.each([
    [{ Status: 'PaymentTaken' }, 'THANK YOU FOR YOUR ORDER', true, ORDER_COMPLETE, 3],
    [refuse('CHK-1015'), /not successful/, false, ORDER_FAILED, 5],
    [refuse('CHK-1'), 'Something went wrong.', false, ORDER_FAILED, 3],
  ])(
    'is being processed until the server knows more: %j',
    async (known, words, isOrdered, event, questions) => {
      const answers = [reply(502), () => Promise.reject(new TypeError()), known];
      const { getEvents, requests } = await open({
        [CONFIRMATION]: () => {
          // The first two answers are used up, and from then on `known` is given however often the
          // page asks. Functions run only when asked, so the rejection doesn't arise before its
          // turn.
          const answer = answers.length > 1 ? answers.shift() : known;
          return typeof answer === 'function' ? answer() : answer;
        },
      });
      await pass(2000);
      expect(['PROCESSING PAYMENT', 'TRACK ORDER', 'OOPS!'].map(isShown)).toEqual([
        true,
        true,
        false,
      ]);
      // Nothing is reported while the end is open, as an event can't be taken back once the answer
      // turns out otherwise.
      expect(getEvents()).toEqual([]);
      await pass(questions > 3 ? 14000 : 2000);
      expect([words, 'TRACK ORDER'].map(isShown)).toEqual([true, isOrdered]);
      expect(getEvents()).toEqual([event]);
      // Another minute passes to show that the asking has ended: the number of POSTs must not have
      // grown.
      await pass(60000);
      const posts = requests.filter(({ method }) => method === 'POST');
      expect(posts.map(({ body }) => body)).toEqual(
        Array(questions).fill(expect.objectContaining({ Card3DSId: 'pi_1', OrderId: 9001 })),
      );
    },
  );

  // The server refuses twice with `CHK-1015` and then says that the payment is taken. Without
  // `isDeclined` the page asks on and reaches the third answer; with it the first refusal is
  // final, and the later success is never shown.
  it.each([
    ['waits for their word', false, 'PROCESSING PAYMENT', 'THANK YOU FOR YOUR ORDER'],
    ['believes that they have declined', true, /not successful/, /not successful/],
  ])('opened by a link from the provider, %s', async (_name, isDeclined, first, last) => {
    const answers = [refuse('CHK-1015'), refuse('CHK-1015')];
    const answer = () => answers.shift() ?? { Status: 'PaymentTaken' };
    await open({ [CONFIRMATION]: answer }, { isDeclined });
    await pass(0);
    expect(isShown(first)).toBe(true);
    await pass(3000);
    expect(isShown(last)).toBe(true);
  });

  // The order is still followed after `back`: the first POST gets a 502 and a later one a refusal.
  // With the page gone, the message has to come as a system alert.
  it('is confirmed for a shopper who goes on, and a refusal is told over their page', async () => {
    const tell = jest.spyOn(systemAlert, 'showAlert').mockReturnValue(undefined);
    const answers = [reply(502)];
    const { navigator } = await open({
      'POST sg/checkout': () => answers.shift() ?? refuse('CHK-1032'),
    });
    act(() => navigator.back());
    await pass(15000);
    expect(tell.mock.lastCall?.[1]).toContain('not successful');
  });
});

// Only the link with this page's own order, 9001, is heard. Another order's id or another path is
// left to open as usual.
it("hears the provider's way back to its order, which would open it once more", () => {
  const route = { name: 'paymentResult', paymentResult: { orderId: 9001 } } as const;
  const { navigator } = renderScreen(PaymentResultScreen, route);
  const links = ['/checkout/thankyou?orderId=9001', '/checkout/thankyou?orderId=8', '/orders/9001'];
  expect(links.map(navigator.hasHeard)).toEqual([true, false, false]);
});

// The payer's initial is filled in from `payment`, so the first press misses the reference alone
// and shows one message. Only the second press, with both entries, reaches the callback.
it('confirms a transfer only with both entries', async () => {
  const onConfirmTransferPress = jest.fn();
  jest.useFakeTimers();
  render(
    <PaymentRemarksView
      remarks={remarks}
      paymentType="OfflineBankTransfer"
      confirmTransferProps={{ payment: { PayerInitial: 'CW' }, onConfirmTransferPress }}
    />,
  );
  await press('CONFIRM TRANSFER');
  expect(screen.getAllByText('This field is required')).toHaveLength(1);
  fireEvent.changeText(screen.getByLabelText('Bank Transfer Reference Number'), 'R1');
  jest.advanceTimersByTime(2000);
  await press('CONFIRM TRANSFER');
  jest.useRealTimers();
  expect(onConfirmTransferPress.mock.calls).toEqual([
    [{ referenceNumber: 'R1', payerInitial: 'CW' }],
  ]);
});
