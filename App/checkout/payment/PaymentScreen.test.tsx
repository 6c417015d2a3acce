/*
 * Feeds the payment screen made-up events of a native web view, then checks which screen is on
 * top, whether a spinner covers the page and how many confirmation requests went out. A test calls
 * `open` for one platform and one set of route parameters, then passes `send` a list of tuples,
 * each naming a handler prop of the mocked native component. Small builders compose these lists,
 * so a case reads as the order in which a platform tells of a load. Timers are faked, so nothing
 * that waits moves on until `settle` advances the clock.
 */
import { act, screen } from '@testing-library/react-native';
import { Linking, Platform } from 'react-native';
import NativeWebView, { Commands } from 'react-native-webview/lib/RNCWebViewNativeComponent';
import NativeModule from 'react-native-webview/lib/NativeRNCWebViewModule';
import { fakeServer } from '../../core/testing/fakeServer';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import type { PaymentParameters } from './parameters';
import { PaymentScreen } from './PaymentScreen';

// The library's own code runs, and is told what its Java and its Objective-C send.
jest.mock('react-native-webview', () => ({
  WebView: jest.requireActual('react').forwardRef((props: object, ref: unknown) => {
    // Required while rendering, not when the mock is made, so the platform that `open` has just
    // put in place decides which of the library's files runs.
    const { default: View } = jest.requireActual(
      `react-native-webview/lib/WebView.${jest.requireActual('react-native').Platform.OS}`,
    );
    // `forwardRef` hands over the ref apart from the props. Unless it is put back here, the ref
    // given to `WebView` would stay empty.
    return jest.requireActual('react').createElement(View, { ...props, ref });
  }),
}));
// The library gives its answer to a load question by calling this module, so the recorded calls
// are what `isAllowed` reads.
jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({
  __esModule: true,
  default: { shouldStartLoadWithLockIdentifier: jest.fn() },
}));
// Draws nothing, but its props hold the handlers the library made, and `send` calls those. A class
// can take the ref that the library attaches to its native view, which a plain function component
// could not.
jest.mock('react-native-webview/lib/RNCWebViewNativeComponent', () => ({
  __esModule: true,
  default: class extends jest.requireActual('react').Component {
    render = () => null;
  },
  Commands: { injectJavaScript: jest.fn() },
}));

/**
 * The shop's own base address. The thank-you path counts only below it: the same path on another
 * host must not confirm an order.
 */
const SHOP = 'http://localhost:4000/web/sg';
const THANK_YOU = SHOP + '/checkout/thankyou';
const BANK = 'https://bank.example/pay';
const PACE_PAGE = 'http://pace.localhost:4000/pay';
/**
 * The request may also carry `&transactionNo=R1`, so `open` has an answer ready for both forms.
 */
const CONFIRM = 'GET sg/checkout/confirmation?orderId=9';

const order = { paymentResult: { orderId: 9 }, onConfirmCheckoutError: jest.fn() };
const PAYPAL = { ...order, url: BANK, txn_ref_no: 'R1', isUseLoadingHandler: true };
const WALLET = {
  ...order,
  provider: 'Adyen',
  ThreeDSData: { OrderId: 9, PaymentRedirectUrl: BANK },
  isUseLoadingHandler: true,
};
const PACE = { ...order, provider: 'Pace', url: PACE_PAGE };
const SAVED_CARD = {
  ...order,
  provider: 'Stripe',
  ThreeDSData: { OrderId: 9, RedirectFor3DS: true, ClientSecret: 's' },
  stripeFormData: { accepted_cards: null, total: '', is_saved_cards: true, payment_method_id: 'p' },
};

/**
 * The name is that of the prop to call; the details are laid over the default event fields in
 * `send`.
 */
type NativeEvent = [name: string, url: string, details?: object];

const ask = (url: string, details = {}): NativeEvent => [
  'onShouldStartLoadWithRequest',
  url,
  details,
];
const start = (url: string, loading = true): NativeEvent => ['onLoadingStart', url, { loading }];
const finish = (url: string): NativeEvent => ['onLoadingFinish', url];
const progress = (url: string, part: number): NativeEvent => [
  'onLoadingProgress',
  url,
  { progress: part },
];
const fail = (url: string): NativeEvent => [
  'onLoadingError',
  url,
  { code: -6, description: 'net::ERR_CONNECTION_REFUSED' },
];

const android = {
  /** Asked about, unless a form was posted; told of when it has arrived. */
  load: (url: string) => [start(url), progress(url, 1), finish(url)],
};
const ios = {
  /** The web view is not loading yet when it tells of the start. */
  begin: (url: string) => [ask(url, { isTopFrame: true }), start(url, false)],
  load: (url: string) => [...ios.begin(url), progress(url, 1), finish(url)],
};

/**
 * Even with 0 ms this lets promises already under way go on and runs timers that are due, inside
 * `act` so that the redraws they cause are done before the next check.
 */
const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
const isCovered = () => screen.queryAllByLabelText('Loading').length > 0;

async function open(system: 'ios' | 'android', route: PaymentParameters) {
  // Has to come before rendering: the screen passes `Platform.OS` to its flow when it is
  // constructed, and the mocked `WebView` picks its file by it.
  jest.replaceProperty(Platform, 'OS', system);
  const requests = fakeServer({
    'GET sg/checkout': {},
    [CONFIRM]: { Status: 'PaymentTaken' },
    [CONFIRM + '&transactionNo=R1']: { Status: 'PaymentTaken' },
  });
  const view = renderScreen(PaymentScreen, { name: 'payment', ...route });
  await settle();
  return {
    ...view,
    // Counts anew at each call from the list the fake server keeps, whichever form the request
    // took.
    getConfirmations: () => requests.filter(({ path }) => path.includes('confirmation')).length,
    getTop: () => view.getRoutes().at(-1)?.name,
    send: async (...events: NativeEvent[]) => {
      for (const [name, url, details] of events) {
        // Looked up again for each event, as an earlier one may have replaced or removed the page.
        // Once there is no page, the event is dropped.
        const [page] = view.UNSAFE_queryAllByType(NativeWebView);
        // The details come last and win: `start(BANK)` turns the default `loading: false` into
        // true.
        const nativeEvent = { url, title: '', loading: false, lockIdentifier: 1, ...details };
        act(() =>
          page?.props[name]({ nativeEvent, persist() {}, isDefaultPrevented: () => false }),
        );
      }
      // Nothing is awaited within the loop, so no server answer or timer can slip in between two
      // events. What they set off together is worked through here.
      await settle();
    },
  };
}

/**
 * The first argument is the verdict on the latest question only; it is undefined when none was
 * answered.
 */
const isAllowed = () =>
  jest.mocked(NativeModule.shouldStartLoadWithLockIdentifier).mock.lastCall?.[0];

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// Each row gives a name, a platform, the route, the events and, where the cover is lifted by time
// alone, the milliseconds to wait.
it.each<[string, 'ios' | 'android', PaymentParameters, NativeEvent[], number?]>([
  [
    'has changed its address',
    'android',
    PACE,
    [...android.load(PACE_PAGE), start(PACE_PAGE + '/2', false)],
  ],
  [
    'has changed its address while it was loading',
    'android',
    PAYPAL,
    [start(BANK), start(BANK + '/2'), finish(BANK), progress(BANK, 1)],
  ],
  [
    'has led to a download',
    'android',
    WALLET,
    [...android.load(BANK), ask(BANK + '/terms.pdf'), progress(BANK, 1)],
  ],
  [
    'was to be redirected to a refused address',
    'ios',
    PACE,
    [...ios.begin(PACE_PAGE), ask('http://pace.localhost:4000/pace/pop-up', { isTopFrame: true })],
  ],
  ['has led to a place within it', 'ios', PAYPAL, [...ios.load(BANK), ...ios.begin(BANK + '#2')]],
  ['seems only to pass on', 'ios', WALLET, ios.load(BANK + '?redirect=1'), 5000],
  ['waits for its last picture', 'android', WALLET, [start(BANK), progress(BANK, 0.9)], 15000],
])('uncovers a page that %s (%s)', async (_name, system, route, events, wait = 0) => {
  const { send, getTop, getConfirmations } = await open(system, route);
  await send(...events);
  // With the default 0 the events themselves must lift the cover. The page stuck at 0.9 never
  // sends a finish, so it is looked at after 15000 ms.
  await settle(wait);
  // The last two values show that the page was merely uncovered: the shopper is still on it and no
  // order was confirmed.
  expect([isCovered(), getTop(), getConfirmations()]).toEqual([false, 'payment', 0]);
});

describe('the order is confirmed once', () => {
  // Carries the verdict in its query. One case first visits the address with `?o=9` alone, and
  // must still end with a single confirmation.
  const returned = THANK_YOU + '?o=9&status=success&transactionId=R1';

  it.each<[string, 'ios' | 'android', PaymentParameters, NativeEvent[]]>([
    [
      'the thank-you page passes on',
      'android',
      WALLET,
      [...android.load(BANK), ask(THANK_YOU), ask(SHOP), ...android.load(SHOP)],
    ],
    [
      'the thank-you page passes on',
      'ios',
      PAYPAL,
      [...ios.load(BANK), ...ios.begin(THANK_YOU), ...ios.load(SHOP)],
    ],
    [
      'the return address passes on',
      'android',
      PACE,
      [...android.load(PACE_PAGE), ask(returned), ask(SHOP), ...android.load(SHOP)],
    ],
    [
      'a return address without a verdict passes on to one that has it',
      'ios',
      PACE,
      [...ios.load(PACE_PAGE), ...ios.begin(THANK_YOU + '?o=9'), ...ios.load(returned)],
    ],
    [
      'the thank-you page fails',
      'android',
      PAYPAL,
      [...android.load(BANK), ask(THANK_YOU), finish(THANK_YOU), fail(THANK_YOU)],
    ],
    [
      'a form is posted to it, and it fails',
      'android',
      WALLET,
      [...android.load(BANK), finish(THANK_YOU), fail(THANK_YOU)],
    ],
    [
      'it fails, and the system names the page before it',
      'ios',
      WALLET,
      [...ios.load(BANK), ...ios.begin(THANK_YOU), fail(BANK)],
    ],
    [
      'the provider only changes the address',
      'ios',
      PAYPAL,
      [...ios.load(BANK), finish(THANK_YOU)],
    ],
    ['all goes well', 'android', PAYPAL, [ask(THANK_YOU), ...android.load(THANK_YOU)]],
  ])('when %s (%s)', async (_name, system, route, events) => {
    const { send, getTop, getConfirmations } = await open(system, route);
    await send(...events);
    // Leaves time for a second confirmation to show up, so that the count of 1 below rules out a
    // repeat as well as a missing one.
    await settle(2000);
    expect([getTop(), getConfirmations()]).toEqual(['paymentResult', 1]);
  });

  it.each([THANK_YOU, 'https://evil.example/checkout/thankyou'])(
    'but not for a frame within the page, nor for a stranger: %s',
    async (url) => {
      const { send, getTop, getConfirmations } = await open('ios', PAYPAL);
      // The flag is worked out from the address: the shop's own page is asked for in a frame
      // (`isTopFrame` false), the stranger's in the top frame (true). Each case thus fails just
      // one of the two conditions.
      await send(...ios.load(BANK), ask(url, { isTopFrame: !url.startsWith(SHOP) }));
      // Both loads may go ahead; they just don't count as a return to the shop.
      expect([isAllowed(), getTop(), getConfirmations()]).toEqual([true, 'payment', 0]);
    },
  );
});

it('judges a new window as it does any other page, and shows it in place', async () => {
  const { send } = await open('android', PACE);
  const openUrl = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  const documents = PACE_PAGE + '/terms-of-service';
  // One address for each way of being judged: the pop-up and the blank page lead nowhere, the
  // terms go to the system, and the bank's page is opened in the present web view.
  const addresses = ['http://pace.localhost:4000/pace/pop-up', documents, 'about:blank', BANK];
  await send(
    ...addresses.map((targetUrl): NativeEvent => ['onOpenWindow', PACE_PAGE, { targetUrl }]),
  );
  expect(openUrl.mock.calls).toEqual([[documents]]);
  // The first argument of the command is the view, so only the second, the script, is compared.
  expect(jest.mocked(Commands.injectJavaScript).mock.calls.map(([, script]) => script)).toEqual([
    `location.assign("${BANK}"); true;`,
  ]);
});

it("opens a bank's app, which the system doesn't know", async () => {
  const { send, getTop } = await open('android', WALLET);
  // Spying on a method that is already spied on gives back the same mock, so calls from the test
  // before are cleared first.
  const openUrl = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true);
  // The system denies knowing the address, yet `openURL` must still be tried; the web view itself
  // is told not to load it.
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(false);
  await send(...android.load(BANK), ask('bankapp://pay?id=1'));
  expect([isAllowed(), getTop()]).toEqual([false, 'payment']);
  expect(openUrl.mock.calls).toEqual([['bankapp://pay?id=1']]);
});

describe('going back while a card is charged', () => {
  it('waits for the page, and asks nobody to pay again when no word comes', async () => {
    const { navigator, getRoutes, getTop } = await open('android', SAVED_CARD);
    const [home] = getRoutes();
    // Tries every kind of leaving in turn, since each one reaches the navigator by a different
    // method.
    const tryAll = () =>
      act(() => {
        navigator.back();
        navigator.pop();
        navigator.popToRoute(home);
        navigator.replace({ name: 'checkout' });
      });
    tryAll();
    await settle(30000);
    // After 30 seconds without word the guard must still hold. Only within the next 30 does the
    // screen give way, and then to the result page, not back to the checkout.
    tryAll();
    expect(getTop()).toBe('payment');
    await settle(30000);
    expect(getRoutes().at(-1)).toMatchObject({ name: 'paymentResult', evidence: {} });
  });
});
