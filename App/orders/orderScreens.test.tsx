/*
 * Runs the order list, order detail and tracking pages against a fake server and checks what
 * shoppers see, which requests go out and which routes open. Pages load on `focus()`, so tests
 * render, focus and then press. Many tests queue answers that are used up one per request, so the
 * number and order of requests matter as much as the texts.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import type { Order } from '../core/common/types/Order';
import { OrderActions } from '../core/store/OrderActions';
import { fakeServer, reply } from '../core/testing/fakeServer';
import { LabelStore } from '../localisation/LabelStore';
import { renderScreen } from '../shell/screen/renderScreen.testing';
import { OrderDetailScreen } from './OrderDetailScreen';
import { OrderListingScreen } from './OrderListingScreen';
import { OrderScreen } from './OrderScreen';
import { TrackOrderScreen } from './tracking/TrackOrderScreen';

const YEAR = new Date().getFullYear();
/**
 * The fake server finds answers by method and full address, so this has to match the page's
 * request to the letter, month before day.
 */
const LIST = `GET sg/orders?request.startDate=01-01-${YEAR}&request.endDate=12-31-${YEAR}`;
const PAY = 'POST sg/layby/subsequentpayment';
const REFUSAL = reply(400, { Errors: [{ Message: 'Not today.' }] });

/** What a box covers is hidden from screen readers. */
const BEHIND = { includeHiddenElements: true };
const CHANGED = LabelStore.getLabelWithKey('common-termsChanged');

const Amount = { Amount: 750.25 };
const FIRST = { Status: 'New', Amount };
/**
 * Two open instalments, and the page offers PAY for both. The first has an amount, the second has
 * none.
 */
const LAYBY: Order = {
  Id: 'ab12',
  CreatedAt: '2020-01-06T10:00:00',
  Status: 'PaymentPartiallyTaken',
  GrandTotal: 1500.5,
  LaybyPayments: [FIRST, { Status: 'New' }],
};

/**
 * Presses the first match unless told otherwise, and throws if there is none. The async `act` lets
 * promises started by the press settle before the test goes on.
 */
const press = (text: string, index = 0) =>
  act(async () => fireEvent.press(screen.getAllByText(text)[index]));

/**
 * Opens the order's page and waits for its first load. `answers` is spread last, so a test can
 * replace the order itself; `requests` also counts that first load.
 */
async function openDetail(answers: Record<string, unknown>) {
  const requests = fakeServer({ 'GET sg/orders/ab12': LAYBY, ...answers });
  const page = renderScreen(OrderDetailScreen, { name: 'orderDetail', orderId: 'ab12' });
  await page.focus();
  return { ...page, requests };
}

describe('the lists', () => {
  test('a card opens its order by the id as it came', async () => {
    // The null entry and the `Items` that aren't a list stand for bad data, which must not keep
    // the good card from showing.
    fakeServer({ [LIST]: { Orders: [null, { ...LAYBY, Items: 'none' }] } });
    const { focus, getRoutes } = renderScreen(OrderListingScreen, { name: 'orderListing' });
    await focus();
    expect(screen.getByText('Order Date: Mon, 6 Jan 2020')).toBeTruthy();
    await press('#AB12');
    // The card shows the number in capitals, but the route must carry the id unchanged.
    expect(getRoutes().at(-1)).toEqual({ name: 'orderDetail', orderId: 'ab12' });
  });

  const PAGES = [
    ['phone', () => renderScreen(OrderListingScreen, { name: 'orderListing' })],
    ['tablet', () => renderScreen(OrderScreen, { name: 'order' })],
  ] as const;

  test.each(PAGES)('on a %s a later focus asks only for a new order', async (_device, open) => {
    // One answer for each expected load of the list; the order's own answer is there for the
    // tablet, which shows a detail beside the list.
    const answers = [{ Orders: [] }, { Orders: [LAYBY] }];
    const requests = fakeServer({ [LIST]: () => answers.shift(), 'GET sg/orders/ab12': LAYBY });
    const { focus, testStore } = open();
    await focus();
    await focus();
    // The second focus finds the same latest order in the store, so the list still holds.
    expect(requests).toHaveLength(1);
    expect(screen.getByText('NO ORDERS')).toBeTruthy();

    // Changes the latest order in the store, which makes the loaded list outdated at the next
    // focus.
    act(() => void testStore.dispatch(OrderActions.ActionCreator.noteOrder('ab12')));
    await focus();
    // Ignores case because phones write the number in capitals and tablets as it came.
    expect(screen.getAllByText(/^#ab12$/i)).not.toEqual([]);
    // Compared with a count taken here, not a fixed number, as the tablet also asks for the
    // order's detail.
    const count = requests.length;
    await focus();
    expect(requests).toHaveLength(count);
  });

  test.each(PAGES)('on a %s a failure does not pass for an empty year', async (_device, open) => {
    const answers = [REFUSAL, { Orders: [] }];
    fakeServer({ [LIST]: () => answers.shift() });
    await open().focus();
    expect(screen.getByText('Not today.')).toBeTruthy();

    // The box has to go first, because what it covers is hidden from the query for TRY AGAIN.
    await press('OK');
    await screen.findByText('TRY AGAIN');
    await press('TRY AGAIN');
    expect(screen.getByText('NO ORDERS')).toBeTruthy();
    expect(screen.queryByText('TRY AGAIN')).toBeNull();
  });

  test('on a tablet the late answer for the first order does not replace the chosen one', async () => {
    // Replaced by the promise's `resolve` once the first order is asked for, so the test decides
    // when that answer arrives.
    let answerFirst = (_order: Order) => {};
    const requests = fakeServer({
      [LIST]: { Orders: [{ Id: 'first' }, LAYBY] },
      'GET sg/orders/first': () => new Promise((resolve) => (answerFirst = resolve)),
      'GET sg/orders/ab12': LAYBY,
    });
    await renderScreen(OrderScreen, { name: 'order' }).focus();
    await press('#ab12');
    await act(async () => answerFirst({ Id: 'first' }));
    // The pattern leaves the currency open and expects 750.25 to be shown without its cents.
    expect(screen.getByText(/^Instalment 1: .*750$/)).toBeTruthy();
    // The list, the first order and the chosen one; the late answer must not set off another load.
    expect(requests).toHaveLength(3);
  });
});

// An empty or absent list means that nothing has happened yet, while a value that isn't a list
// counts as an error.
test.each([
  [{ TrackingInfo: [] }, /nothing here/],
  [{}, /nothing here/],
  [{ TrackingInfo: 'none' }, /something is wrong/],
])('a tracking answered %j says so, and can be asked for again', async (first, words) => {
  const event = { Date: '2020-01-06T14:05', Time: '2020-01-06T14:05', Description: 'Collected' };
  const answers = [first, { TrackingInfo: [event] }];
  fakeServer({ 'GET sg/orders/Post/track/T1/22': () => answers.shift() });
  // These three fields make up the address above: `Post/track/T1/22`.
  const shipment = { Courier: 'Post', TrackingId: 'T1', MerchantOrderId: 22 };
  await renderScreen(TrackOrderScreen, { name: 'trackOrderScreen', shipment }).focus();
  expect(screen.getByText(words)).toBeTruthy();
  await press('TRY AGAIN');
  expect(screen.getByText('Collected')).toBeTruthy();
  expect(screen.queryByText(words)).toBeNull();
});

describe('an order', () => {
  test("never shows another tab's order, and takes its own back at the next focus", async () => {
    const { navigator, testStore, focus, requests } = await openDetail({
      'GET sg/orders/other': { Id: 'other' },
    });
    await focus();
    // Coming back to the front costs no request while the store still holds this page's order.
    expect(requests).toHaveLength(1);

    navigator.go({ name: 'orderListing' });
    // Puts another order into the store's single place, as another tab would do.
    await act(() => testStore.dispatch(OrderActions.ActionCreator.fetchOrderDetail('other')));
    // Neither number may show: the other order isn't this page's, and its own is no longer in the
    // store.
    expect(screen.queryByText(/^#/)).toBeNull();
    navigator.back();
    await focus();
    expect(screen.getByText('#AB12')).toBeTruthy();
  });

  test('can be pulled again after a failed load', async () => {
    // Read anew at each request, so changing the variable changes the next answer.
    let answer: unknown = REFUSAL;
    await openDetail({ 'GET sg/orders/ab12': () => answer });
    answer = LAYBY;
    // The pull is made by calling the handler directly. This also needs the scroll view to be
    // there after a failed load.
    const { refreshControl } = screen.UNSAFE_getAllByType(ScrollView)[0].props;
    await act(async () => refreshControl.props.onRefresh());
    expect(screen.getByText('#AB12')).toBeTruthy();
  });

  test('an empty answer is no order, and can be asked for again', async () => {
    let answer = {};
    await openDetail({ 'GET sg/orders/ab12': () => answer });
    answer = LAYBY;
    await press('TRY AGAIN');
    expect(screen.getByText('#AB12')).toBeTruthy();
  });

  test('two taps on PAY open one payment, whose end reloads the order', async () => {
    const { getRoutes, requests } = await openDetail({
      [PAY]: { FennickUrl: 'https://pay.test', FennickForm: { txn_ref_no: '7' } },
    });
    const buttons = screen.getAllByText('PAY');
    // Both presses happen before any answer can arrive, so the page itself has to hold back the
    // second.
    await act(async () => buttons.forEach((button) => fireEvent.press(button)));
    const payment = getRoutes().at(-1);
    // The form's fields lie directly in the route, beside the address.
    expect(payment).toMatchObject({ name: 'payment', url: 'https://pay.test', txn_ref_no: '7' });

    // The flag says whether the payment was declined; the order is loaded again even then.
    await act(async () => payment?.name === 'payment' && payment.onLaybyPaymentCompleted?.(true));
    // In turn: the first load, a fresh look at the order before paying, the payment, and the
    // reload after it.
    expect(requests.map(({ method, body }) => [method, body])).toEqual([
      ['GET', undefined],
      ['GET', undefined],
      ['POST', { orderId: 'ab12' }],
      ['GET', undefined],
    ]);
  });

  // `offers` lists how many PAY buttons are seen at successive moments. A paid instalment stays
  // without a button until the server knows of it, then the one left is offered; a declined one
  // brings both back at once.
  test.each([
    ['paid, which the server hears late', false, [0, 0, 1]],
    ['declined', true, [2]],
  ])('an instalment that was %s is not offered too early', async (_name, isDeclined, offers) => {
    const paid = { ...LAYBY, LaybyPayments: [{ Status: 'Paid', Amount }, FIRST] };
    // Used up by opening the page and by the look before paying.
    const answers: Order[] = [LAYBY, LAYBY];
    const { navigator, getRoutes, focus } = await openDetail({
      [PAY]: { FennickUrl: 'https://pay.test' },
      'GET sg/orders/ab12': () => answers.shift() ?? paid,
    });
    await press('PAY');
    const payment = getRoutes().at(-1);
    // Two more outdated answers, as if the server hadn't heard yet; after them the default is the
    // paid order.
    answers.push(LAYBY, LAYBY);
    jest.useFakeTimers();
    act(() => {
      navigator.back();
      if (payment?.name === 'payment') {
        payment.onLaybyPaymentCompleted?.(isDeclined);
      }
    });
    await focus();
    const offered: number[] = [];
    // The indexes serve as pauses in seconds: 0, 1 and 2, so the looks come at 0, 1 and 3 seconds.
    for (const pause of offers.keys()) {
      await act(() => jest.advanceTimersByTimeAsync(pause * 1000));
      offered.push(screen.queryAllByText('PAY').length);
    }
    // Restored before the check, so a failing expectation can't leave fake timers behind for later
    // tests.
    jest.useRealTimers();
    expect(offered).toEqual(offers);
  });

  test('after a payment PAY waits for the order, however the shopper returned', async () => {
    let answer: unknown = LAYBY;
    const { navigator, focus, requests } = await openDetail({
      'GET sg/orders/ab12': () => answer,
      [PAY]: { FennickUrl: 'https://pay.test' },
    });
    await press('PAY');
    // The shell counts the page beneath a payment as the one in front.
    await focus();
    // The opening load, the look before paying and the payment; focus beneath a payment must add
    // nothing.
    expect(requests).toHaveLength(3);
    // Never settles, which keeps the page in its waiting state for the rest of the test.
    answer = new Promise(() => {});
    act(() => navigator.back());
    // Holds straight after going back, with neither a focus nor a word from the payment page.
    expect(screen.queryByText('PAY')).toBeNull();
    await focus();
    expect(requests).toHaveLength(4);
    expect(screen.queryByText('PAY')).toBeNull();
  });

  // The numbers are the PAY buttons left and the payments sent. A new place in the list or another
  // due date doesn't stop the payment, but a changed amount does, and so does finding the
  // instalment paid, even if the next one costs the same.
  test.each([
    [
      'paid elsewhere',
      [
        { Status: 'Paid', Amount },
        { Status: 'New', Amount },
      ],
      1,
      0,
    ],
    ['dearer', [{ Status: 'New', Amount: { Amount: 800 } }, { Status: 'New' }], 2, 0],
    ['listed in another place', [{ Status: 'New' }, FIRST], 2, 1],
    ['due on another day', [{ ...FIRST, PaymentDueAt: '2030-01-06' }, { Status: 'New' }], 2, 1],
  ])('PAY for an instalment that is %s', async (_name, LaybyPayments, offered, paid) => {
    // Serves the opening load; the look before paying then gets the changed instalments.
    const answers: Order[] = [LAYBY];
    const { requests } = await openDetail({
      'GET sg/orders/ab12': () => answers.pop() ?? { ...LAYBY, LaybyPayments },
      [PAY]: {},
    });
    await press('PAY');
    // The notice about changed terms appears exactly where no payment was sent: 1 - 0 = 1.
    expect(screen.queryAllByText(CHANGED)).toHaveLength(1 - paid);
    // A box may cover the buttons by now, so hidden ones are counted too.
    expect(screen.getAllByText('PAY', BEHIND)).toHaveLength(offered);
    expect(requests.filter(({ method }) => method === 'POST')).toHaveLength(paid);
  });

  test('PAY goes when nothing is left to pay', async () => {
    // The third load, after the refusal, finds no instalments.
    const answers = [LAYBY, LAYBY];
    await openDetail({
      'GET sg/orders/ab12': () => answers.pop() ?? { ...LAYBY, LaybyPayments: [] },
      [PAY]: REFUSAL,
    });
    await press('PAY');
    expect(screen.getByText('Not today.')).toBeTruthy();
    expect(screen.queryByText('PAY', BEHIND)).toBeNull();
  });

  // An answer without an address to pay at is treated like a refusal.
  test.each([REFUSAL, {}])('PAY answered with %j opens a message, no payment', async (answer) => {
    const { getRoutes } = await openDetail({ [PAY]: answer });
    await press('PAY');
    expect(screen.getByText('OOPS!')).toBeTruthy();
    expect(getRoutes().at(-1)?.name).toBe('orderDetail');
  });

  // The confirm button goes once the transfer is processed, received or cancelled. The
  // instructions stay for a cancelled order, and the bank reference shows only while a processed
  // transfer hasn't been received.
  test.each([
    ['PaymentPending', {}, ['CONFIRM TRANSFER', 'Two days']],
    ['PaymentPending', { OfflinePaymentProcessed: true }, ['TRX-1']],
    ['PaymentPending', { OfflinePaymentReceived: true }, []],
    ['PaymentCancelled', {}, ['Two days']],
  ])('a transfer that is %s with %j shows %j', async (Status, flags, shown) => {
    await openDetail({
      'GET sg/orders/ab12': {
        Status,
        Payments: [{ PaymentType: 'OfflineBankTransfer', BankReferenceNumber: 'TRX-1', ...flags }],
        PaymentInstructions: { Remarks: JSON.stringify({ DisplayInfo: { Expiry: 'Two days' } }) },
      },
    });
    // A cancelled order doesn't open on its payment details, so that tab is pressed first.
    if (Status === 'PaymentCancelled') {
      await press('PAYMENT');
    }
    const texts = ['CONFIRM TRANSFER', 'TRX-1', 'Two days'];
    // Filtering keeps the order of `texts`, so the expected lists must follow it.
    expect(texts.filter((text) => screen.queryByText(text))).toEqual(shown);
  });
});
