/*
 * Drives a tab's stack through its navigator with the real rules of stackRules, but without a
 * view. Moves go in through the navigator or straight into the stack, and are checked by the list
 * of route names and the log of did-focus reports. As no view ends a slide, a transition runs
 * until the test calls endTransition or another move completes it. So what is checked between a
 * move and that call is the state in mid-slide, where a leaving route is still on the list.
 */
import * as systemAlert from '../../core/platform/systemAlert';
import type { RouteProps } from '../routes/RouteProps';
import { NavigationDelegate } from './NavigationDelegate';
import { OwnRoute } from './OwnRoute';
import { buildResetStack, chooseTransition, isPoppedBackTo, isReplacedBy } from './stackRules';
import { TabStack } from './TabStack';

const route = (name: string, more: object = {}) => ({ name, ...more }) as RouteProps;

/** A tab whose screens stand at once, with a log of the focus that they would hear. */
function openTab(initialRoute: RouteProps, isTablet = false) {
  const focused: string[] = [];
  const tab = { isSelected: true };
  // The type is written out because the callbacks below name the stack while it is being made.
  // They run later, from focusTop or a move, when the constant has its value.
  const stack: TabStack = new TabStack(initialRoute, {
    chooseTransition,
    // Counts a screen as mounted as soon as its route is announced, since did-focus waits for
    // that. The settle that this sets off returns at once while a transition runs, so a pushed
    // page is logged at the end of its slide; a route that comes without a transition is logged
    // right here.
    onWillFocus: (next) => stack.screenDidMount(next),
    onDidFocus: ({ name }) => focused.push(name),
    isSelected: () => tab.isSelected,
  });
  const navigator = new NavigationDelegate(stack)
    .overrideRouteStackOn((from, to) =>
      buildResetStack(from, to, {
        initialRoute,
        routes: stack.getCurrentRoutes(),
        isSellCatalogShown: true,
      }),
    )
    .replaceRouteOn(isReplacedBy)
    .popToRouteOn((from, to) => isPoppedBackTo(from, to, isTablet));
  stack.focusTop();
  const names = () => navigator.getCurrentRoutes().map(({ name }) => name);
  return { stack, navigator, focused, names, tab };
}

describe('moves by the rules of the stack', () => {
  const cases: [string, { open: string[]; to: RouteProps; tablet?: boolean; gives: string[] }][] = [
    [
      'pushes',
      { open: ['search'], to: route('productDetail'), gives: ['home', 'search', 'productDetail'] },
    ],
    [
      'replaces one listing by the next',
      { open: ['productListing'], to: route('designer'), gives: ['home', 'designer'] },
    ],
    [
      'replaces a second sign-in',
      { open: ['login'], to: route('login'), gives: ['home', 'login'] },
    ],
    [
      'ends a payment on the root',
      { open: ['cart', 'checkout'], to: route('paymentResult'), gives: ['home', 'paymentResult'] },
    ],
    [
      'ends a password reset on the root',
      { open: ['login', 'forgotPassword'], to: route('login'), gives: ['home', 'login'] },
    ],
    [
      'puts the hub below a new sell back',
      {
        open: ['sellBackRequestConfirm'],
        to: route('sellBackDetail'),
        gives: ['home', 'sellBack', 'sellBackDetail'],
      },
    ],
    [
      'goes back to the hub on top of its order',
      {
        open: ['orderDetail', 'sellBack', 'sellBackDetail'],
        to: route('sellBack'),
        gives: ['home', 'orderDetail', 'sellBack'],
      },
    ],
    [
      'leaves the return wizard for its order',
      {
        open: ['orderDetail', 'returnItem', 'refundMethod'],
        to: route('orderDetail'),
        gives: ['home', 'orderDetail'],
      },
    ],
    [
      'leaves it for the order screen on tablets',
      { open: ['order', 'returnItem'], tablet: true, to: route('order'), gives: ['home', 'order'] },
    ],
    [
      'pushes an order that the wizard did not start from',
      {
        open: ['returnItem'],
        to: route('orderDetail'),
        gives: ['home', 'returnItem', 'orderDetail'],
      },
    ],
  ];
  test.each(cases)('%s', (_name, { open, to, tablet, gives }) => {
    const { stack, navigator, names } = openTab(route('home'), tablet);
    // Pushes go straight to the stack, past the rules of the navigator, so that the starting stack
    // is just as listed. Each push completes the one before it.
    open.forEach((name) => stack.push(route(name)));
    navigator.go(to);
    // Routes that were popped stay on the list until their slide has ended, so the names are read
    // after this.
    stack.endTransition();
    expect(names()).toEqual(gives);
  });
});

describe('a page at work', () => {
  const openPayment = (...above: string[]) => {
    const tab = openTab(route('home'));
    const payment = route('payment');
    const work = { isDone: false, mayLeave: false, onLeave: jest.fn() };
    tab.navigator.guardRoute(payment, {
      isAtWork: () => !work.isDone,
      mayLeave: () => work.isDone || work.mayLeave,
      onLeave: work.onLeave,
    });
    tab.stack.push(payment);
    above.forEach((name) => tab.stack.push(route(name)));
    tab.stack.endTransition();
    return { ...tab, work };
  };

  test('stays where it is, and hears only of the shopper who would go back', () => {
    const { navigator, names, work, stack } = openPayment();
    const tell = jest.spyOn(systemAlert, 'showAlert').mockReturnValue(undefined);
    navigator.go(route('sellBackRequestConfirm'));
    navigator.go(route('returnResult'));
    expect(names()).toEqual(['home', 'payment']);
    expect(tell.mock.calls.map(([title]) => title)).toEqual(['SELL SUBMITTED', 'RETURN REQUESTED']);
    expect(work.onLeave).not.toHaveBeenCalled();

    [navigator.back, navigator.pop].forEach((move) => move());
    navigator.popToRoute(navigator.getCurrentRoutes()[0]);
    navigator.replace(route('search'));
    expect([names(), work.onLeave.mock.calls.length]).toEqual([['home', 'payment'], 4]);

    work.isDone = true;
    navigator.back();
    stack.endTransition();
    expect(names()).toEqual(['home']);
  });

  test('is taken away by nobody but the shopper while they may still go back', () => {
    const { navigator, names, work, stack } = openPayment();
    jest.spyOn(systemAlert, 'showAlert').mockReturnValue(undefined);
    // May leave but still at work: the two answers differ here, so going elsewhere is refused
    // while back gets through.
    work.mayLeave = true;
    navigator.go(route('sellBackRequestConfirm'));
    expect([names(), navigator.isAtWork()]).toEqual([['home', 'payment'], true]);
    navigator.back();
    stack.endTransition();
    expect([names(), navigator.isAtWork()]).toEqual([['home'], false]);
  });

  test('outlasts a password reset on the way to the sign-in that it waits for', () => {
    const { navigator, names } = openPayment('login', 'forgotPassword');
    navigator.go(route('login'));
    // Read without endTransition: forgotPassword is off the list at once, while payment, still at
    // work, keeps its place below login.
    expect(names()).toEqual(['home', 'payment', 'login']);
  });

  test('has its result opened beneath a sign-in', () => {
    const { navigator, names, work } = openPayment('login', 'forgotPassword');
    work.isDone = true;
    navigator.go(route('paymentResult'));
    // The result takes the place of payment at index 1, and the two pages of the sign-in above it
    // stay.
    expect(names()).toEqual(['home', 'paymentResult', 'login', 'forgotPassword']);
  });
});

test('a route that is leaving stays on top, drops moves, and hands the focus on once', () => {
  const { stack, navigator, focused, names } = openTab(route('home'));
  navigator.go(route('search'));
  stack.endTransition();
  navigator.back();
  // The first back has made home the target, so search is on its way out but still listed. This
  // second one and the go after it are dropped, not kept for later.
  navigator.back();
  navigator.go(route('productDetail'));
  expect(names()).toEqual(['home', 'search']);

  stack.endTransition();
  expect(names()).toEqual(['home']);
  expect(focused).toEqual(['home', 'search', 'home']);

  navigator.back();
  navigator.go(route('productDetail'));
  expect(names()).toEqual(['home', 'productDetail']);
});

test('going to the root on the way back focuses the root alone', () => {
  const { stack, navigator, focused } = openTab(route('home'));
  ['search', 'productDetail'].forEach((name) => stack.push(route(name)));
  stack.endTransition();
  focused.length = 0;
  navigator.back();
  // Takes over while productDetail is leaving: that move is completed at once and search starts to
  // leave. The focus due to search is replaced by the one for home before search could be told.
  navigator.popToRoute(navigator.getCurrentRoutes()[0]);
  stack.endTransition();
  expect(focused).toEqual(['home']);
  expect(navigator.isPopping()).toBe(false);
});

test('going back on the way to the root changes nothing; a delayed one comes after it', () => {
  const { stack, navigator, focused, names } = openTab(route('home'));
  ['search', 'genericLink', 'productDetail'].forEach((name) => stack.push(route(name)));
  stack.endTransition();
  navigator.popToRoute(navigator.getCurrentRoutes()[1]);
  navigator.back();
  navigator.pop();
  navigator.backWhenSettled();
  // Tells search of its focus first and then runs the delayed back, which starts a slide of its
  // own; hence the second endTransition below.
  stack.endTransition();
  expect(focused.at(-1)).toBe('search');
  stack.endTransition();
  expect(names()).toEqual(['home']);
  expect(navigator.isPopping()).toBe(false);
});

test('a screen that closes itself while the one above it leaves goes with it', () => {
  const { stack, navigator, names } = openTab(route('home'));
  const payment = route('payment');
  [payment, route('login')].forEach((each) => stack.push(each));
  stack.endTransition();
  navigator.back();
  // Payment is the page being uncovered here, not the one on top. The names are read without
  // endTransition, so both pages must be gone at once.
  new OwnRoute(navigator, payment).close();
  expect(names()).toEqual(['home']);
});

test('a page that is uncovered in another tab gets the focus when its tab is selected', () => {
  const { stack, navigator, focused, tab } = openTab(route('home'));
  navigator.go(route('search'));
  stack.endTransition();
  navigator.back();
  tab.isSelected = false;
  // The move ends, but the focus of home stays due, as settle reports it just for a selected tab.
  stack.endTransition();
  expect(focused).toEqual(['home', 'search']);

  tab.isSelected = true;
  stack.focusTop();
  expect(focused).toEqual(['home', 'search', 'home']);
});

test('a sign-in asked for while a page leaves opens when it has left', () => {
  const { stack, navigator, names } = openTab(route('home'));
  stack.push(route('search'));
  stack.endTransition();
  navigator.back();
  // Queued until the slide has ended, where a plain go would be dropped while search leaves.
  navigator.goWhenSettled(route('login'));
  stack.endTransition();
  expect(names()).toEqual(['home', 'login']);
});

test('what waits for a move comes after the focus of the page that it has led to', () => {
  const { stack, navigator, focused } = openTab(route('home'));
  stack.push(route('search'));
  stack.endTransition();
  navigator.back();
  let show = () => {};
  // Holds back the drawing until show is called. In between the transition is already null, and
  // whenSettled waits because of isDrawing alone.
  stack.setDraw((whenDrawn) => (show = whenDrawn));
  stack.endTransition();
  stack.whenSettled(() => focused.push('settled'));
  show();
  expect(focused).toEqual(['home', 'search', 'home', 'settled']);
});

test('entries are found by reference, also when one record is opened twice', () => {
  const { stack, navigator } = openTab(route('home'));
  const product = route('productDetail', { productId: '7' });
  stack.push(product);
  // The second push of the same record puts in a shallow copy, so that indexOf and the WeakMap of
  // transitions can tell the two entries apart.
  stack.push(product);
  const [, first, second] = navigator.getCurrentRoutes();
  expect(first).toBe(product);
  expect(second).toEqual(product);
  expect(second).not.toBe(product);
  expect(navigator.getPopToRoute(route('productDetail'))).toBe(second);

  // Counted from the end: -2 of three entries is index 1, the first productDetail.
  navigator.replaceNavHistory({ index: -2, newRoute: route('search') });
  expect(navigator.getCurrentRoutes().map(({ name }) => name)).toEqual([
    'home',
    'search',
    'productDetail',
  ]);
});
