/*
 * Runs the app as a phone does and checks that payments and web pages survive a lost connection,
 * an ended page process and links from outside. The native web view is replaced by an empty
 * component, and the tests call the handlers in its props with the events a device would send.
 * Payments are made directly on the server, behind the app's back, so the app has to ask to find
 * out. The first test is one long journey by one member, and its steps depend on those before
 * them.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import settings from 'corvane-settings';
import { Platform } from 'react-native';
import NativeWebView, { Commands } from 'react-native-webview/lib/RNCWebViewNativeComponent';
import type { PostCheckoutResponse } from '../../App/core/common/types/Checkout';
import { createMember } from './createMember';
import { pass, press, see, seeButton, seeLabel, seeText, startApp } from './startApp';

// The library's own code runs, and is told what its Java and its Objective-C send.
jest.mock('react-native-webview', () => ({
  WebView: jest.requireActual('react-native-webview/lib/WebView').default,
}));
// The library asks this module whether a load may start. Here the answer goes nowhere, as no
// native side waits for it.
jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({
  __esModule: true,
  default: { shouldStartLoadWithLockIdentifier() {} },
}));
// The factory is moved above the imports, so it has to fetch React itself. It draws nothing, but
// stays in the tree, where `findPages` finds it and its props.
jest.mock('react-native-webview/lib/RNCWebViewNativeComponent', () => ({
  __esModule: true,
  default: class extends jest.requireActual('react').Component {
    render = () => null;
  },
  Commands: { reload: jest.fn() },
}));

/**
 * The slash replaces the path of the configured address, and the result ends in one, so paths are
 * added without a leading slash.
 */
const MARKETPLACE = new URL('/', settings.api.consumerApiUrl).href;
const PAID = 'THANK YOU FOR YOUR ORDER';
const RETURN = `https://${settings.storefront.host}/sg/checkout/thankyou?status=success&orderId=`;

type Details = Record<string, unknown>;

/** Expect something of their number or their props: a whole page takes minutes to print. */
const findPages = () => screen.UNSAFE_queryAllByType(NativeWebView);

/** Tells the page in front what its Java or its Objective-C would. */
async function send(name: string, url: string, details?: Details) {
  // The details come last and win over the defaults, as `loading: true` does when a page starts to
  // load.
  const nativeEvent = { url, title: '', loading: false, canGoBack: false, ...details };
  const page = await see(findPages);
  // The handlers get an event with the methods React Native gives it, and `act` lets the updates
  // they cause finish before the test goes on.
  await act(async () =>
    page.props[name]({ nativeEvent, persist() {}, isDefaultPrevented: () => false }),
  );
}

/**
 * The order of a load that goes well. A payment page is shown like this before it is disturbed.
 */
async function showPage(url: string) {
  await send('onLoadingStart', url, { loading: true });
  await send('onLoadingProgress', url, { progress: 1 });
  await send('onLoadingFinish', url);
}

/** Android's says first that the page has come. */
async function breakConnection(url: string) {
  if (Platform.OS === 'android') {
    await send('onLoadingFinish', url);
    await send('onLoadingError', url, { code: -6, description: 'net::ERR_CONNECTION_ABORTED' });
  } else {
    // iOS sends the error alone, with its own domain and code, so the app can't count on the pair
    // of events that Android sends.
    const details = { domain: 'NSURLErrorDomain', didFailProvisionalNavigation: true };
    await send('onLoadingError', url, { code: -1005, description: 'Lost', ...details });
  }
}

/**
 * The two platforms report the end of a page's process through different props, and each run uses
 * the one of its platform.
 */
const endProcess = (url: string) =>
  Platform.OS === 'android'
    ? send('onRenderProcessGone', url, { didCrash: false })
    : send('onContentProcessDidTerminate', url);

async function signIn() {
  const app = startApp();
  await seeText(/The New Season/i);
  const member = await createMember();
  // This screen needs a member, so the link leads to the sign-in first. Its heading afterwards
  // shows that the sign-in went through.
  app.openLink('vovedevara://sg/account/credits');
  fireEvent.changeText(await seeLabel('Email'), member.email);
  fireEvent.changeText(await seeLabel('Password'), member.password);
  await press(seeButton('SIGN IN'));
  await seeText('AVAILABLE CREDITS');
  return { ...app, ...member };
}

const seePaid = () =>
  // The feedback box lies over the result.
  see(() => screen.queryAllByText(PAID, { includeHiddenElements: true }));

test('whatever becomes of the page, the server knows whether it was paid', async () => {
  const { openLink, callApi } = await signIn();
  const gateway = MARKETPLACE + 'pay/gateway';
  const wallet = MARKETPLACE + 'pay/wallet';

  /** On the provider's own page. */
  const payNow = (id: unknown) => fetch(`${MARKETPLACE}pay/finish?outcome=paid&order=${id}`);
  // The order's number is read from the HTML the app gave the page. With no page open, or no
  // number in it, this throws.
  const readOrderId = () => /CV\d+/.exec(findPages()[0].props.source.html)![0];
  const checkOut = async (way: string) => {
    // Filled on the server, past the app, so each purchase starts with a new piece and the cart is
    // then opened by a link.
    await callApi('POST', 'basket', { ProductId: 1200196, VariantId: 12001961 });
    openLink('vovedevara://sg/cart');
    await press(seeButton(/^CHECKOUT/));
    await seeText('SHIPPING DETAILS');
    await press(seeButton('NEXT'));
    await press(see(() => screen.queryAllByRole('radio', { name: way })));
    await press(seeButton('NEXT'));
    await press(see(() => screen.queryAllByRole('checkbox', { name: /^I have read/ })));
    await press(seeButton('CONFIRM & PAY'));
  };

  await checkOut('PayPal');
  // Nothing has been paid when the connection breaks, so the app must ask the server and tell the
  // shopper so.
  await showPage(gateway);
  await breakConnection(gateway);
  await seeText('This order has not been paid.');
  await press(seeButton('OK'));

  await press(seeButton('CONFIRM & PAY'));
  await showPage(gateway);
  // The same break as before, but the money has been taken: the answer must come from the server,
  // not from the failed page.
  await payNow(readOrderId());
  await breakConnection(gateway);
  await seePaid();

  await checkOut('Wallets');
  await showPage(wallet);
  await payNow(readOrderId());
  await endProcess(wallet);
  // The page closes by itself once its process is gone.
  expect(findPages().length).toBe(0);
  await seePaid();

  // Links leave the payment alone, but for the way back from the wallet's app.
  await checkOut('Wallets');
  await showPage(wallet);
  // Neither a link to the checkout nor a return that names another order, CV0, may close the page.
  // Half a second passes so that a late reaction would be noticed.
  for (const link of ['vovedevara://sg/checkout', RETURN + 'CV0']) {
    openLink(link);
    await pass(500);
    expect(findPages().length).toBe(1);
  }
  const id = readOrderId();
  await payNow(id);
  // This one names the order that is being paid, so it ends the wait.
  openLink(RETURN + id);
  await seePaid();

  // The system has ended the app meanwhile, and nobody is waiting for the link.
  openLink('vovedevara://sg/women');
  await seeText('WOMEN');
  // The order is made and paid through the server alone, so the app holds nothing about it and the
  // link's number is all it has to go by.
  await callApi('POST', 'basket', { ProductId: 1200196, VariantId: 12001961 });
  await callApi('PUT', 'checkout/paymentmethod', { PaymentMethodId: 'paypal' });
  const { OrderId } = await callApi<PostCheckoutResponse>('POST', 'checkout', {});
  await payNow(OrderId);
  openLink(RETURN + OrderId);
  // The number on the screen shows that this is the result of the new order and not one left from
  // the payments above.
  await see(() =>
    screen.queryAllByText(new RegExp(String(OrderId)), { includeHiddenElements: true }),
  );
  await seePaid();
});

test('a web page that is gone loads again', async () => {
  const { openLink } = startApp();
  await seeText(/The New Season/i);
  openLink('vovedevara://sg/mkt-app/app-whiteglove-faq');
  const address = (await see(findPages)).props.source.uri;
  await breakConnection(address);
  // The library's own error text must not show; the app puts its own button there instead.
  expect(screen.queryByText(/Error loading page/)).toBeNull();
  await press(seeButton('TRY AGAIN'));
  expect(Commands.reload).toHaveBeenCalledTimes(1);
  // A load that succeeds takes the button away again.
  await showPage(address);
  expect(screen.queryByRole('button', { name: 'TRY AGAIN' })).toBeNull();

  const [page] = findPages();
  await endProcess(address);
  const [next] = findPages();
  // A view whose process has ended can't be used again, so a new one must be mounted. The
  // comparison is made first and its boolean expected, since a failure would otherwise print both
  // pages.
  expect(next === page).toBe(false);
  // The new view opens the same address, so the reader stays where they were.
  expect(next.props.source).toEqual({ uri: address });
});
