import { SellBackTabView } from '../../core/common/AppConstants';
import type { RouteName, RouteProps } from '../routes/RouteProps';
import { isRouteMainSibling } from '../routes/routeTests';

export type TransitionName = 'fromRight' | 'fromLeft' | 'fromBottom';

interface ResetContext {
  /** The tab's first route: the same record stands at the bottom of the stacks built here. */
  initialRoute: RouteProps;
  routes: RouteProps[];
  isSellCatalogShown: boolean;
}

/**
 * Flows that end here start the tab over: nobody steps back into a finished payment or sign-up. But the
 * page that has asked for a sign-in stays beneath it.
 */
const ENDED_FLOWS: Partial<Record<RouteName, RouteName[]>> = {
  paymentResult: ['order'],
  forgotPassword: ['login'],
  setPassword: ['login'],
  linkAccount: ['profile', 'login'],
  mobileRegCompletion: ['profile', 'login'],
};

/** Pages on which somebody may just be signing in: they stay in front until they close themselves. */
const SIGN_IN_PAGES: RouteName[] = ['login', 'linkAccount', 'mobileRegCompletion'];

interface Result {
  /**
   * The steps that led here, which leave the stack: what was submitted can't be edited. Without them
   * all others leave it: also the pages below the steps still offer the goods.
   */
  steps?: RouteName[];
  /** The headline that tells the result where its page can't be opened. */
  label: string;
}

const RESULTS: Partial<Record<RouteName, Result>> = {
  paymentResult: { label: 'PaymentResultScreen-caption-processingPayment' },
  sellBackRequestConfirm: { label: 'SellBackRequestConfirmScreen-sellBackSubmitted' },
  returnResult: {
    steps: ['returnItem', 'refundMethod', 'arrangeCollection'],
    label: 'ReturnResultScreen-ReturnRequested',
  },
  salesArrangeReturnResult: {
    steps: ['salesArrangeReturn'],
    label: 'ReturnResultScreen-ReturnRequested',
  },
};

export const getResultLabel = ({ name }: RouteProps): string | undefined => RESULTS[name]?.label;

/** The whole new stack for a move, bottom first, or null when the move keeps the stack. */
export function buildResetStack(
  from: RouteProps,
  to: RouteProps,
  { initialRoute, routes, isSellCatalogShown }: ResetContext,
): RouteProps[] | null {
  const result = RESULTS[to.name];
  if (result && !result.steps) {
    const signIn = routes.findIndex(({ name }) => SIGN_IN_PAGES.includes(name));
    return [initialRoute, to, ...(signIn < 0 ? [] : routes.slice(signIn))];
  }
  if (ENDED_FLOWS[from.name]?.includes(to.name)) {
    const form = routes.findIndex(({ name }) => name === 'login');
    return to.name === 'login' && form > 0 ? [...routes.slice(0, form), to] : [initialRoute, to];
  }
  const others = routes.filter(({ name }) => !result?.steps?.includes(name));
  if (others.length < routes.length) {
    return [...others, to];
  }
  if (from.name === 'sellBackRequestConfirm' && to.name === 'sellBack') {
    const hub = from.fromSellbackCatalog ? { ...to, tabView: SellBackTabView.SellToCorvane } : to;
    return [initialRoute, hub];
  }
  if (from.name === 'sellBackRequestConfirm' && to.name === 'sellBackDetail') {
    const hub: RouteProps = {
      name: 'sellBack',
      tabView: SellBackTabView.Submitted,
      isShowSellToCorvane: isSellCatalogShown,
    };
    return [initialRoute, hub, to];
  }
  if (from.name === 'sellBackDetail' && to.name === 'sellBack') {
    // Opened from an order, the hub goes back on top of that order.
    if (routes.some(({ name }) => name === 'orderDetail')) {
      const hub = routes.findIndex(({ name }) => name === 'sellBack');
      return [...(hub < 0 ? routes : routes.slice(0, hub)), to];
    }
    return [initialRoute, to];
  }
  return null;
}

/**
 * Pages that anybody may see, and whose parameters tell nothing of who has opened them. Any other
 * page leaves with its member: also a campaign's, which shows how they have played.
 */
const PUBLIC_PAGES: RouteName[] = [
  'productListing',
  'genericLink',
  'search',
  'searchResult',
  'boutiqueListing',
  'boutiqueDetail',
  'eventListing',
  'eventDetail',
  'designer',
  'recentlySoldListScreen',
  'gallery',
  'sizeChart',
  'sellLanding',
  'sellCatalogLandingScreen',
  'sellbackCatalogListing',
  'sellBackInfo',
  'whiteGlove',
  'whiteGloveFaq',
  'whiteGloveBenefit',
  'whiteGloveHowWork',
  'brandAccept',
  'loyalty',
  'loyaltyFAQ',
  'marketingStaticScreen',
  'marketingWebScreen',
];

/** The same page as anybody would open it, or nothing where it may hold what is a member's. */
function buildPublicPage(route: RouteProps): RouteProps[] {
  if (route.name === 'productDetail') {
    // Without the line of the bag that it may be changing.
    const { name, productId, isVoucher, isSellBackCatalog } = route;
    return [{ name, productId, isVoucher, isSellBackCatalog }];
  }
  if (route.name === 'browseScreen') {
    // The storefront's help and terms. A whole address may be a secret, as that for a new password.
    const { name, title, shortUri, uri } = route;
    return shortUri && !uri ? [{ name, title, shortUri }] : [];
  }
  return PUBLIC_PAGES.includes(route.name) ? [{ ...route }] : [];
}

/**
 * What a tab shows when a member has left: its root, and of the other pages those known to be
 * public. All are new records, so that no screen keeps what was typed or opened. The page on which
 * the next member is signing in stays in front until it closes itself.
 */
export function buildStackForNextUser(root: RouteProps, routes: RouteProps[], isInFront: boolean) {
  const top = routes[routes.length - 1];
  const isSigningIn = isInFront && SIGN_IN_PAGES.includes(top.name);
  const [bottom = { ...root }] = buildPublicPage(routes[0]);
  return [bottom, ...routes.slice(1).flatMap(buildPublicPage), ...(isSigningIn ? [top] : [])];
}

const REPLACED_BY: Partial<Record<RouteName, RouteName>> = {
  login: 'login',
};

export function isReplacedBy(from: RouteProps, to: RouteProps): boolean {
  return (
    (isRouteMainSibling(from.name) && isRouteMainSibling(to.name)) ||
    REPLACED_BY[from.name] === to.name
  );
}

const RETURN_WIZARD = ['returnItem', 'refundMethod', 'arrangeCollection', 'returnResult'];

/** The return wizard goes back to the order that it started from; links lead tablets to either. */
export function isPoppedBackTo(from: RouteProps, to: RouteProps, isTablet: boolean): boolean {
  const isOrder = to.name === 'orderDetail' || (isTablet && to.name === 'order');
  return RETURN_WIZARD.includes(from.name) && isOrder;
}

const FLOATING_UP = ['login', 'qrCode', 'returnItem', 'returnResult', 'sellBackRequestConfirm'];

export function chooseTransition(route: RouteProps, routes: RouteProps[]): TransitionName {
  if (FLOATING_UP.includes(route.name)) {
    return 'fromBottom';
  }
  const isProductFromBag =
    routes.length === 2 && routes[0].name === 'cart' && routes[1].name === 'productDetail';
  return isProductFromBag ? 'fromLeft' : 'fromRight';
}
