/*
 * Drives a `PaymentFlow` through page loads, messages, links and departures, and checks which
 * requests it sends and which outcomes it reports. `begin` starts a flow for one way of paying,
 * with canned server answers and mocks for charging a card and for asking about a charge. A case
 * then acts, lets promises and timers run with `settle`, and compares `getSent()` and `outcomes`.
 * Time is simulated, so waits of up to a minute cost nothing, but nothing asynchronous moves on
 * until `settle` is awaited.
 */
import { Session } from '../../../core/api/Session';
import { Deferred } from '../../../core/common/Deferred';
import type { PostCheckoutResponse } from '../../../core/common/types/Checkout';
import { DeviceStore } from '../../../core/platform/DeviceStore';
import * as reporting from '../../../core/platform/reporting';
import { createTestStore } from '../../../core/testing/createTestStore';
import { fakeServer, reply } from '../../../core/testing/fakeServer';
import type { PaymentParameters } from '../parameters';
import { PaymentFlow } from './PaymentFlow';
import type { PaymentOutcome } from './paymentOutcome';

const SHOP = 'http://localhost:4000';
const THANK_YOU = SHOP + '/web/sg/checkout/thankyou';
const BANK = 'https://bank.example';
const CONFIRM = 'GET checkout/confirmation?orderId=9';
const NOT_SUCCESSFUL = { kind: 'refused', message: expect.stringContaining('not successful') };

const order = { paymentResult: { orderId: 9 } };
const redirect: PostCheckoutResponse = { OrderId: 9, PaymentRedirectUrl: BANK + '/3ds' };
/**
 * Of these routes only this one has a transaction number, which is why its confirmations end in
 * `&transactionNo=R1`.
 */
const GATEWAY = { ...order, url: BANK, txn_ref_no: 'R1' };
const REDIRECT = { ...order, provider: 'Adyen', ThreeDSData: redirect };
/**
 * Differs from `REDIRECT` in the flag alone. With it the bank's message decides, and reaching the
 * thank-you address confirms nothing.
 */
const CHECK = { ...REDIRECT, ThreeDSData: { ...redirect, RedirectFor3DS: true } };
const CHECKOUT = { Totals: { Total: 4200 } };
/**
 * Has no `paymentResult`, so the flow must first place the order itself. `checkout` holds the
 * total of 4200 that the page shows, which the server's current total has to match.
 */
const NEW_CARD = {
  provider: 'Stripe',
  ThreeDSData: { RedirectFor3DS: true },
  checkout: CHECKOUT,
};
/**
 * The order exists already and its client secret is known. The later `ThreeDSData` replaces the
 * one from `NEW_CARD` as a whole, so the flag has to be repeated.
 */
const SAVED_CARD = {
  ...order,
  ...NEW_CARD,
  ThreeDSData: { OrderId: 9, RedirectFor3DS: true, ClientSecret: 'pi_1_secret_2' },
};
const PACE = { ...order, provider: 'Pace', url: BANK };
const RELY = { ...PACE, provider: 'Rely' };

/**
 * What the card page posts once a card has been entered; `SUCCEEDED` is what it posts when the
 * charge has gone through.
 */
const CARD = JSON.stringify({
  responseCode: 'create_payment_method',
  paymentMethod: { id: 'pm_1', card: { brand: 'mastercard', last4: '4444' } },
});
const SUCCEEDED = JSON.stringify({ paymentIntent: { id: 'pi_1', status: 'succeeded' } });

/**
 * A refusal is a 400 with a coded error. A bare 502 carries no verdict, and the flow treats the
 * two differently.
 */
const refuse = (Code: string) => reply(400, { Errors: [{ Code, Message: 'No.' }] });
/**
 * The async variant also lets pending promises run, so `settle()` with 0 delivers the server's
 * answers without moving the clock.
 */
const settle = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

/**
 * `answers` is spread last, so a case replaces a default by repeating its exact key, query
 * included. The keys begin with the country, `sg/`, which `getSent` cuts off: `PUT
 * sg/checkout/savestripecard` is compared as `PUT checkout/savestripecard`.
 */
function begin(route: PaymentParameters, answers: object = {}) {
  const requests = fakeServer({
    'PUT sg/checkout/savestripecard': {},
    'POST sg/checkout': { OrderId: 9, RedirectFor3DS: true, ClientSecret: 'secret' },
    'GET sg/checkout': CHECKOUT,
    'GET sg/checkout/confirmation?orderId=9': { Status: 'PaymentTaken' },
    'GET sg/checkout/confirmation?orderId=9&transactionNo=R1': { Status: 'PaymentTaken' },
    ...answers,
  });
  const outcomes: PaymentOutcome[] = [];
  const hasLeft = jest.fn(() => false);
  const chargeCard = jest.fn();
  const askAboutCharge = jest.fn();
  const flow = new PaymentFlow(
    { onConfirmCheckoutError: () => undefined, ...route },
    {
      dispatch: createTestStore().dispatch,
      system: 'android',
      hasLeft,
      chargeCard,
      askAboutCharge,
      onChange: () => undefined,
      onOutcome: (outcome) => outcomes.push(outcome),
    },
  );
  flow.start();
  return {
    flow,
    outcomes,
    requests,
    chargeCard,
    askAboutCharge,
    // Changes only what `hasLeft` answers from now on. Going back while a payment runs is
    // `flow.leave()`, which is a different thing.
    leave: () => hasLeft.mockReturnValue(true),
    /** Without the reloads of bag and checkout. */
    getSent: () =>
      requests
        .map(({ method, path }) => `${method} ${path.slice(3)}`)
        .filter((line) => line !== 'GET checkout'),
    // Sends the four events of one page load in order: start, navigation while loading, end,
    // navigation when done. The flow hears the same address four times and must still act on it
    // once.
    visit(address: string) {
      flow.onLoadStart(address);
      flow.onNavigationChange({ address, title: '', isLoading: true });
      flow.onLoadEnd(address);
      flow.onNavigationChange({ address, title: '', isLoading: false });
    },
    // `about:blank` marks a message from the HTML that the app supplied itself; any other address
    // marks a page from the web.
    post: (text: string, pageAddress = 'about:blank') =>
      flow.onMessage({ text, pageAddress, isFromHtml: pageAddress === 'about:blank' }),
  };
}

// The fake clock has to be in place before `begin`, or timers that the flow sets would run in real
// time.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// The last column lists the expected confirmations. `R%31` has to be sent as `R1`, since `%31`
// encodes the digit 1. The rows with an empty list show what is not enough: the right path on a
// foreign host or inside a query, a missing verdict, or the number of another order.
it.each<[string, PaymentParameters, string, string[]]>([
  ['the gateway', GATEWAY, THANK_YOU, [CONFIRM + '&transactionNo=R1']],
  ['a redirect', REDIRECT, THANK_YOU, [CONFIRM]],
  [
    'Pace',
    PACE,
    THANK_YOU + '?o=9&status=success&transactionId=R1',
    [CONFIRM + '&transactionNo=R1'],
  ],
  [
    'Pace, with an encoded number',
    PACE,
    THANK_YOU + '?o=9&status=success&transactionId=R%31',
    [CONFIRM + '&transactionNo=R1'],
  ],
  ['Rely', RELY, THANK_YOU + '?o=9&charge_failed&transactionId=R1', [CONFIRM]],
  ['another host', GATEWAY, BANK + '/checkout/thankyou', []],
  ['a return address in a query', REDIRECT, SHOP + '/pay?to=/checkout/thankyou', []],
  ['a card check', CHECK, THANK_YOU, []],
  ['no verdict', PACE, THANK_YOU + '?o=9', []],
  ['another order', PACE, THANK_YOU + '?o=8&status=success', []],
  ["Rely's way out", RELY, THANK_YOU + '?o=9&status=success&cancel_url=x', []],
])('confirms by address once or not at all: %s', async (_name, route, address, expected) => {
  const { visit, getSent, outcomes } = begin(route);
  visit(address);
  // The second visit comes before the server has answered and the third after it, so neither a
  // request under way nor a finished one may be repeated.
  visit(address);
  await settle();
  visit(address);
  await settle(2000);
  expect(getSent()).toEqual(expected);
  // Each expected confirmation stands for one `paid`, so an empty list also demands that no
  // outcome is reported.
  expect(outcomes.map(({ kind }) => kind)).toEqual(expected.map(() => 'paid'));
});

// Where `onLaybyPaymentCompleted` is given, reaching the thank-you page ends the flow without a
// question to the server, and still only once.
it('confirms nothing for a later instalment', async () => {
  const { visit, getSent, outcomes } = begin({ ...GATEWAY, onLaybyPaymentCompleted: jest.fn() });
  visit(THANK_YOU);
  visit(THANK_YOU);
  await settle();
  expect([getSent(), outcomes]).toEqual([[], [{ kind: 'instalmentOver', isDeclined: false }]]);
});

describe("a bank's message", () => {
  it('is posted once, decoded twice, and confirmed even for a shopper who has left', async () => {
    const { post, leave, getSent, requests, outcomes } = begin(CHECK);
    // Three underscores part the response from its hash. Decoding `a%2520b` gives `a%20b` and
    // decoding that gives `a b`, which is what the server must receive.
    post('a%2520b___h', BANK);
    post('a%2520b___h', BANK);
    // `hasLeft` is true before any answer arrives, yet the confirmation is still sent and the
    // outcome reported.
    leave();
    await settle();
    expect(getSent()).toEqual(['POST checkout', CONFIRM]);
    expect(requests[0].body).toMatchObject({
      Card3DSResponse: 'a b',
      Card3DSHash: 'h',
      OrderId: 9,
    });
    expect(outcomes).toEqual([{ kind: 'paid', order: { orderId: 9 } }]);
  });

  // Each row fails in one respect: the sender, the shape of the text, or the stage that the
  // payment has reached. A page without an origin has the text `null` as its origin, which must
  // not match anything.
  it.each<[string, PaymentParameters, string, string?]>([
    ['of a stranger', CHECK, 'a___h', 'https://evil.example'],
    ['of a page without an origin', CHECK, 'a___h', 'null'],
    ['in one piece', CHECK, 'a', BANK],
    ['where no check was asked for', REDIRECT, 'a___h', BANK],
    ['that is any record', SAVED_CARD, '{}'],
    ['of an unfinished charge', SAVED_CARD, '{"paymentIntent":{"id":"pi","status":"processing"}}'],
    ['that is no JSON', SAVED_CARD, 'hello'],
    ['of a mistyped field', NEW_CARD, '{"error":{"type":"validation_error"}}'],
    ['of a charge before any order', NEW_CARD, SUCCEEDED],
    ['of a new card for an order that exists', SAVED_CARD, CARD],
  ])('%s is ignored', async (_name, route, text, sender = 'about:blank') => {
    const { post, getSent, outcomes } = begin(route);
    post(text, sender);
    await settle();
    expect([getSent(), outcomes]).toEqual([[], []]);
  });
});

// A lone `%` cannot be decoded, so the first row ends without a usable answer. A 400 gives a
// definite end with the server's message or code, while a 500 leaves the result `unknown` even
// when its body lists an error.
it.each<[string, object, string, object]>([
  ['an undecodable answer', {}, '%___h', NOT_SUCCESSFUL],
  [
    'a failed check',
    { 'POST sg/checkout': refuse('CHK-1032') },
    'a___h',
    { kind: 'refused', message: 'No.' },
  ],
  ['a failed post', { 'POST sg/checkout': reply(502) }, 'a___h', { kind: 'unknown' }],
  [
    "the server's own fault",
    { 'POST sg/checkout': reply(500, { Errors: [{ Code: 'Busy', Message: 'Later.' }] }) },
    'a___h',
    { kind: 'unknown' },
  ],
  [
    'an unpaid order',
    { 'GET sg/checkout/confirmation?orderId=9': refuse('CHK-1015') },
    'a___h',
    { kind: 'refused', message: 'No.' },
  ],
  [
    'another refusal',
    { 'GET sg/checkout/confirmation?orderId=9': refuse('CHK-1016') },
    'a___h',
    { kind: 'failed', code: 'CHK-1016' },
  ],
])('ends after %s', async (_name, answers, text, expected) => {
  const { post, outcomes } = begin(CHECK, answers);
  post(text, BANK);
  await settle();
  expect(outcomes).toMatchObject([expected]);
});

describe('a new card', () => {
  it('makes one order, is charged once and confirmed', async () => {
    const route = { ...NEW_CARD, idNumber: 'S1234567A' };
    const { flow, post, visit, getSent, requests, chargeCard, outcomes } = begin(route);
    post(CARD);
    // The repeated message and the second `start` must not lead to a second order or a second
    // charge; neither may the `CARD` that is posted again after the charge has begun.
    post(CARD);
    // The page has slid in only now.
    flow.start();
    await settle();
    visit('about:blank');
    post(CARD);
    post(SUCCEEDED);
    await settle();
    // The card is saved, the order is placed, the finished charge is reported by a second post to
    // the same path, and only then is the order confirmed.
    expect(getSent()).toEqual([
      'PUT checkout/savestripecard',
      'POST checkout',
      'POST checkout',
      CONFIRM,
    ]);
    // The card's last four digits are sent as `CardBinNumber`, and the brand `mastercard` makes
    // the method's id `mc`.
    expect(requests[0].body).toMatchObject({ CardBinNumber: '4444', PaymentMethodId: 'mc' });
    expect(requests.filter(({ method }) => method === 'POST').map(({ body }) => body)).toEqual([
      expect.objectContaining({ IdentityNumber: 'S1234567A' }),
      expect.objectContaining({ IdentityNumber: 'S1234567A', Card3DSId: 'pi_1' }),
    ]);
    // The secret comes from the answer to the order's post and `pm_1` from the page's message, so
    // the charge cannot start before both are there.
    expect(chargeCard.mock.calls).toEqual([['secret', 'pm_1']]);
    expect(outcomes).toMatchObject([{ kind: 'paid', order: { orderId: 9 } }]);
  });

  it('is not called unsuccessful while its order is posted, nor can the shopper leave', async () => {
    // A promise that never resolves keeps the order's post open for the whole case.
    const { flow, post, getSent, outcomes } = begin(NEW_CARD, {
      'POST sg/checkout': () => new Promise(() => undefined),
    });
    expect(flow.mayLeave()).toBe(true);
    post(CARD);
    await settle();
    // While the post is open the page's `go_back` is ignored: whether an order exists is not known
    // yet.
    post('go_back');
    expect([flow.mayLeave(), outcomes, getSent()]).toEqual([
      false,
      [],
      ['PUT checkout/savestripecard', 'POST checkout'],
    ]);
  });

  // The page says 4200. After saving the card the flow loads the checkout again and places the
  // order only if the total is the same, so both 4700 and a failed load end in `orderNotPlaced`.
  // `getSent` leaves that load out of its list.
  it.each([
    ['at another price than its page says', { Totals: { Total: 4700 } }],
    ['while nobody knows the price', reply(502)],
  ])('makes no order %s', async (_name, checkout) => {
    const { post, getSent, outcomes } = begin(NEW_CARD, { 'GET sg/checkout': checkout });
    post(CARD);
    await settle();
    expect(getSent()).toEqual(['PUT checkout/savestripecard']);
    expect(outcomes).toMatchObject([{ kind: 'orderNotPlaced' }]);
  });

  // The card is already on its way to the server when the shopper leaves; the step after it, the
  // order, must not follow.
  it('makes no order for a shopper who has left', async () => {
    const { post, leave, getSent } = begin(NEW_CARD);
    post(CARD);
    leave();
    await settle();
    expect(getSent()).toEqual(['PUT checkout/savestripecard']);
  });

  it('is neither charged nor kept for the next start once the shopper has left', async () => {
    const keep = jest.spyOn(DeviceStore, 'saveCharge');
    // Holds back the answer to the order's post, so that the shopper leaves between the request
    // and the secret it returns.
    const answer = new Deferred<PostCheckoutResponse>();
    const { post, leave, chargeCard } = begin(NEW_CARD, {
      'POST sg/checkout': () => answer.promise,
    });
    post(CARD);
    await settle();
    leave();
    answer.resolve(SAVED_CARD.ThreeDSData);
    await settle();
    expect([chargeCard.mock.calls, keep.mock.calls]).toEqual([[], []]);
  });

  it.each([
    ['PUT sg/checkout/savestripecard', 'cardNotSaved'],
    ['POST sg/checkout', 'orderNotPlaced'],
  ])('is not charged when %s fails', async (request, kind) => {
    const { flow, post, chargeCard, outcomes } = begin(NEW_CARD, { [request]: reply(502) });
    post(CARD);
    await settle();
    // After either failure the shopper may leave again, since no charge has begun.
    expect([outcomes, flow.mayLeave()]).toMatchObject([[{ kind }], true]);
    expect(chargeCard).not.toHaveBeenCalled();
  });
});

describe('a shopper who goes back while a card is charged', () => {
  // An unclear end carries evidence with the charge's id and the order. Where the processor stays
  // silent, `pi_1` can only be taken from the client secret `pi_1_secret_2`.
  const evidence = { check: expect.objectContaining({ card3DSId: 'pi_1', orderId: 9 }) };
  const UNKNOWN = { kind: 'unknown', order: { orderId: 9 }, evidence };

  it('waits, and after a long time at the bank the processor is asked first', async () => {
    const { flow, post, askAboutCharge, outcomes } = begin(SAVED_CARD);
    await settle(29000);
    // After 29 seconds going back has no effect yet; the case below shows that it has after 30.
    flow.leave();
    expect([askAboutCharge.mock.calls, flow.isWorking]).toEqual([[], false]);
    await settle(60000);
    // By now 89 seconds have passed, so the processor is asked. The second call must not ask
    // again, and until the answer comes or the wait is over the shopper cannot leave.
    flow.leave();
    flow.leave();
    expect([askAboutCharge.mock.calls, flow.isWorking]).toEqual([[['pi_1_secret_2']], true]);
    await settle(29000);
    expect([flow.mayLeave(), outcomes]).toEqual([false, []]);
    post(SUCCEEDED);
    await settle(60000);
    expect(outcomes).toEqual([{ kind: 'paid', order: { orderId: 9 } }]);
  });

  it('is sent to the order when the processor has no answer either', async () => {
    const { flow, outcomes, getSent } = begin(SAVED_CARD);
    await settle(30000);
    flow.leave();
    // Another 30 seconds without an answer end the wait as `unknown`, and nothing has been posted
    // to the server by then.
    await settle(30000);
    expect([outcomes, getSent()]).toEqual([[UNKNOWN], []]);
  });

  it('is sent to the order when the server leaves the confirmation unanswered', async () => {
    const { flow, post, outcomes } = begin(SAVED_CARD, {
      'POST sg/checkout': () =>
        new Promise((resolve) => setTimeout(resolve, 20000, { OrderId: 9 })),
      'GET sg/checkout/confirmation?orderId=9': () => new Promise(() => undefined),
    });
    await settle(60000);
    // The wait for the server counts from this message. The post is answered after 20 seconds, but
    // that does not start the 30 seconds anew: going back does nothing at 29 and ends the flow at
    // 30.
    post(SUCCEEDED);
    flow.leave();
    await settle(29000);
    flow.leave();
    expect([flow.mayLeave(), outcomes]).toEqual([false, []]);
    await settle(1000);
    flow.leave();
    expect(outcomes).toEqual([UNKNOWN]);
  });

  it('is told nothing once another member has the device', async () => {
    const { flow, leave, outcomes } = begin(SAVED_CARD);
    await settle(30000);
    flow.leave();
    // With `hasLeft` true the wait still runs out, but its outcome is withheld from whoever uses
    // the device now.
    leave();
    await settle(30000);
    expect(outcomes).toEqual([]);
  });
});

describe('a page that is gone', () => {
  // The address has a query on purpose: it must not turn up in the error report.
  const failure = { address: BANK + '/pay?token=secret', code: -2, description: 'Lost' };
  const fail = (flow: PaymentFlow) => flow.onLoadFailure(failure);
  const endProcess = (flow: PaymentFlow) => flow.onProcessEnd();
  const PAID = { kind: 'paid', order: { orderId: 9 } };

  // Losing the page says nothing about the money, so the flow asks the server instead of reporting
  // a failure. A saved card has one more post before the confirmation. The page is lost twice, yet
  // the requests are sent once.
  it.each<[string, PaymentParameters, (flow: PaymentFlow) => void, string[]]>([
    ['the gateway fails', GATEWAY, fail, [CONFIRM + '&transactionNo=R1']],
    ['a wallet is ended', REDIRECT, endProcess, [CONFIRM]],
    ['Pace fails', PACE, fail, [CONFIRM]],
    ['Rely is ended', RELY, endProcess, [CONFIRM]],
    ['a card check fails', CHECK, fail, [CONFIRM]],
    ['a card is ended', SAVED_CARD, endProcess, ['POST checkout', CONFIRM]],
    ['a card fails', SAVED_CARD, fail, ['POST checkout', CONFIRM]],
  ])('has the server asked: the page of %s', async (_name, route, lose, expected) => {
    const { flow, outcomes, getSent } = begin(route);
    lose(flow);
    lose(flow);
    await settle();
    expect([flow.isPageLost, flow.mayLeave(), outcomes]).toEqual([true, false, []]);
    await settle(20000);
    expect([getSent(), outcomes]).toEqual([expected, [PAID]]);
  });

  // The answers are given in turn. A 502 or a first "not paid" does not end the asking, so a later
  // `PaymentTaken` still wins. Once the server has said "not paid", a later `CHK-1016` does not
  // replace it: the outcome keeps `CHK-1015`.
  it.each<[string, unknown[], object]>([
    [
      "paid, though the provider's word and the connection come late",
      [reply(502), refuse('CHK-1015'), { Status: 'PaymentTaken' }],
      PAID,
    ],
    ['not paid', [refuse('CHK-1015')], { kind: 'refused', message: 'No.' }],
    ['closed', [refuse('CHK-1016')], { kind: 'failed', code: 'CHK-1016' }],
    [
      'not paid, and closed meanwhile',
      [refuse('CHK-1015'), reply(502), refuse('CHK-1016')],
      { kind: 'refused', message: 'No.', code: 'CHK-1015' },
    ],
    ['unknown', [reply(502)], { kind: 'unknown', order: { orderId: 9 } }],
  ])('ends as the server says: %s', async (_name, answers, expected) => {
    // The last answer is repeated for as long as the flow asks.
    const next = () => (answers.length > 1 ? answers.shift() : answers[0]);
    const { flow, outcomes } = begin(REDIRECT, {
      'GET sg/checkout/confirmation?orderId=9': next,
    });
    fail(flow);
    await settle(16000);
    expect(outcomes).toMatchObject([expected]);
  });

  it('is reported without its query, and says nothing while it goes on loading', () => {
    const report = jest.spyOn(reporting, 'generateCrashlyticsAndBugsnagError');
    const { flow } = begin(GATEWAY);
    // A failure during a load that goes on is reported, but the page does not count as lost.
    flow.onLoadFailure({ ...failure, isLoading: true });
    expect([flow.isPageLost, flow.isWorking]).toEqual([false, false]);
    expect(String(report.mock.calls[0][3])).toContain(`URL : ${BANK}/pay, code : -2`);
  });

  it('leaves a later instalment to its order', async () => {
    const { flow, getSent, outcomes } = begin({ ...GATEWAY, onLaybyPaymentCompleted: jest.fn() });
    fail(flow);
    await settle(1000);
    expect([getSent(), outcomes]).toEqual([[], [{ kind: 'instalmentOver' }]]);
  });

  it('does not undo a confirmation', async () => {
    const { flow, visit, getSent, outcomes } = begin(GATEWAY);
    visit(THANK_YOU);
    // The confirmation is under way already, so the lost page must not add a second one.
    fail(flow);
    await settle(20000);
    expect([getSent().length, outcomes]).toMatchObject([1, [PAID]]);
  });

  it('had charged nothing before there was an order', async () => {
    // No card has been entered, so there is nothing to ask about and the page does not count as
    // lost.
    const entering = begin(NEW_CARD);
    endProcess(entering.flow);
    expect(entering.flow.isPageLost).toBe(false);

    // Both posts go to the same path; only the one after the charge has a `Card3DSId`, and that is
    // the one refused here.
    const { flow, post, chargeCard, getSent, outcomes } = begin(NEW_CARD, {
      'POST sg/checkout': ({ body }: { body: { Card3DSId?: string } }) =>
        body.Card3DSId ? refuse('CHK-1032') : SAVED_CARD.ThreeDSData,
    });
    post(CARD);
    // The page ends while the order is still being placed. The flow carries on, tries the charge
    // once and then lets the server decide.
    endProcess(flow);
    await settle(20000);
    expect(getSent()).toContain('POST checkout');
    expect(outcomes).toMatchObject([{ kind: 'refused', message: 'No.' }]);
    expect(chargeCard).toHaveBeenCalledTimes(1);
  });

  it('is asked about no more once another member has the device', async () => {
    const { flow, leave, getSent, outcomes } = begin(REDIRECT);
    fail(flow);
    leave();
    await settle(20000);
    expect([getSent(), outcomes]).toEqual([[], []]);
  });

  it('has never been there where the address is none', () => {
    // An address that is no web page ends the flow within `start`, so the outcome is there without
    // any `settle`.
    expect(begin({ ...GATEWAY, url: 'javascript:pay()' }).outcomes).toEqual([NOT_SUCCESSFUL]);
  });
});

// The server may learn of a payment later than the shopper returns. Unless the address says
// failed, cancelled or declined, a "not paid" is therefore asked about again: a third answer of
// "paid" ends it after 3 seconds, and constant refusals after 15. With such a word in the address
// the first refusal is final.
describe('whoever comes back, by the page or by a link, while the server says "not paid"', () => {
  const UNPAID = refuse('CHK-1015');
  const TOLD = { Status: 'PaymentTaken' };

  it.each<[string, PaymentParameters, string, object, number, string]>([
    ['has paid at the gateway', GATEWAY, '', TOLD, 3, 'paid'],
    ['has paid with a wallet', REDIRECT, '?o=9&status=success', TOLD, 3, 'paid'],
    ['has paid with Pace', PACE, '?o=9&status=success', TOLD, 3, 'paid'],
    ['waits for Rely', RELY, '?o=9&authorise_under_review', TOLD, 3, 'paid'],
    ['has not paid after all', GATEWAY, '?o=9&status=success', UNPAID, 15, 'refused'],
    ['was declined at the gateway', GATEWAY, '?o=9&status=failed', UNPAID, 0, 'refused'],
    ['has cancelled a wallet', REDIRECT, '?o=9&status=cancelled', UNPAID, 0, 'refused'],
    ['was declined by Pace', PACE, '?o=9&status=failed', UNPAID, 0, 'refused'],
    ['was declined by Rely', RELY, '?o=9&authorise_declined', UNPAID, 0, 'refused'],
  ])('%s', async (_name, route, query, last, seconds, kind) => {
    const comeBack = [
      ({ visit }: ReturnType<typeof begin>) => visit(THANK_YOU + query),
      ({ flow }: ReturnType<typeof begin>) => flow.onLink('/checkout/thankyou' + query),
    ];
    for (const move of comeBack) {
      // Made anew for each way back, because `shift` empties it. The first two questions get "not
      // paid" and all later ones get `last`.
      const answers = [UNPAID, UNPAID];
      const answer = () => answers.shift() ?? last;
      const payment = begin(route, {
        'GET sg/checkout/confirmation?orderId=9': answer,
        'GET sg/checkout/confirmation?orderId=9&transactionNo=R1': answer,
      });
      move(payment);
      const { flow, outcomes, getSent } = payment;
      // Stops one millisecond short, at 2999 for 3 seconds, so that `settle(1)` below hits the
      // exact moment. For 0 seconds it only lets the answers arrive.
      await settle(seconds && seconds * 1000 - 1);
      expect([flow.isWorking, flow.mayLeave(), getSent()[0]]).toEqual([
        true,
        seconds === 0,
        expect.stringContaining(CONFIRM),
      ]);
      expect(outcomes).toHaveLength(seconds ? 0 : 1);
      await settle(1);
      expect(outcomes).toMatchObject([{ kind }]);
    }
  });
});

// `onLink` returns whether the link belongs to this payment. That is also true where nothing is
// sent, as for a card check or a cancelled plan, and false for another order or a path other than
// the return. Unlike a page load, a link without a verdict is enough for Pace to be confirmed.
describe("a link by which a wallet's or a bank's app leads back", () => {
  const RETURN = '/checkout/thankyou';

  it.each<[string, PaymentParameters, string, boolean, string[]]>([
    ['the gateway', GATEWAY, '?orderId=9', true, [CONFIRM + '&transactionNo=R1']],
    ['a wallet', REDIRECT, '', true, [CONFIRM]],
    ['Pace', PACE, '?orderId=9&status=success', true, [CONFIRM]],
    ['Pace, without a verdict', PACE, '?orderId=9', true, [CONFIRM]],
    ['Pace, cancelled', PACE, '?orderId=9&status=cancelled', true, []],
    ['a card check, which has its own message', CHECK, '?orderId=9', true, []],
    ['another order', GATEWAY, '?orderId=8', false, []],
  ])('counts as if the page had come to it: %s', async (_name, route, query, isOurs, expected) => {
    const { flow, getSent, outcomes } = begin(route);
    expect([flow.onLink(RETURN + query), flow.onLink('/checkout')]).toEqual([isOurs, false]);
    flow.onLink(RETURN + query);
    await settle(1000);
    expect(getSent()).toEqual(expected);
    expect(outcomes.filter(({ kind }) => kind === 'paid')).toHaveLength(expected.length);
  });
});

// `close` asks the server once after the shopper has gone back, and only a paid order is reported.
// A card check and a later instalment are not asked about at all.
describe('a shopper who has gone back', () => {
  it.each<[string, PaymentParameters, unknown, string[], object[]]>([
    ['has paid', GATEWAY, {}, [CONFIRM + '&transactionNo=R1'], [{ kind: 'paid' }]],
    ['has not paid', PACE, refuse('CHK-1015'), [CONFIRM], []],
    ['had a card checked', CHECK, {}, [], []],
    ['pays in instalments', { ...GATEWAY, onLaybyPaymentCompleted: jest.fn() }, {}, [], []],
  ])('is told of nothing but a paid order: %s', async (_name, route, answer, sent, expected) => {
    const { flow, leave, getSent, outcomes } = begin(route, {
      'GET sg/checkout/confirmation?orderId=9': answer,
    });
    leave();
    await flow.close();
    await settle();
    expect(getSent()).toEqual(sent);
    expect(outcomes).toMatchObject(expected);
  });

  it('is not asked about once another member has the device', async () => {
    const { flow, getSent } = begin(GATEWAY);
    // `hasLeft` still answers false here, so it is the ended session that prevents the request.
    Session.end();
    await flow.close();
    expect(getSent()).toEqual([]);
  });
});

it('leaves a cancelled instalment plan after a second', async () => {
  const { visit, outcomes, getSent } = begin(PACE);
  visit(THANK_YOU + '?o=9&status=cancelled');
  // A cancelled plan is reported after exactly 1000 milliseconds, and the server is not asked.
  await settle(999);
  expect(outcomes).toEqual([]);
  await settle(1);
  expect([outcomes, getSent()]).toEqual([[NOT_SUCCESSFUL], []]);
});

it('asks about an instalment plan that the storefront answers with its home page', async () => {
  const { flow, visit, outcomes, getSent } = begin(PACE);
  const home = { address: SHOP, title: 'Home', isLoading: false };
  // The home page counts only after the return address. Seen first it means nothing, and the
  // return without a verdict does not settle the payment either; the same event afterwards leads
  // to the confirmation.
  flow.onNavigationChange(home);
  visit(THANK_YOU + '?o=9');
  await settle(1000);
  expect(outcomes).toEqual([]);
  flow.onNavigationChange(home);
  await settle(1000);
  expect([outcomes, getSent()]).toMatchObject([[{ kind: 'paid' }], [CONFIRM]]);
});

it("keeps Pace's documents and pop-ups out of the page", () => {
  const { flow } = begin(PACE);
  const paths = ['/pay', '/terms-of-service', '/pace/pop-up'];
  const allowed = paths.map((path) => flow.onLoadRequest('http://pace.localhost:4000' + path));
  expect(allowed).toEqual([true, false, false]);
});

it("waits for the load's end of a bank that is slow to start on Android", () => {
  const { flow } = begin({
    ...GATEWAY,
    selectedPaymentGroupType: 'IPP',
    selectedBankCode: 'dokupay',
  });
  // For this group and bank a navigation that says it is done does not end the busy state; only
  // `onLoadEnd` does.
  flow.onNavigationChange({ address: BANK, title: '', isLoading: false });
  expect(flow.isBusy).toBe(true);
  flow.onLoadEnd(BANK);
  expect(flow.isBusy).toBe(false);
});
