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

/** Flows that end here start the tab over: nobody steps back into a finished payment or sign-up. */
const ENDED_FLOWS: Partial<Record<RouteName, RouteName[]>> = {
  paymentResult: ['order'],
  forgotPassword: ['login'],
  setPassword: ['login'],
  linkAccount: ['profile', 'login'],
  mobileRegCompletion: ['login'],
};

/** The whole new stack for a move, bottom first, or null when the move keeps the stack. */
export function buildResetStack(
  from: RouteProps,
  to: RouteProps,
  { initialRoute, routes, isSellCatalogShown }: ResetContext,
): RouteProps[] | null {
  if (to.name === 'paymentResult' || ENDED_FLOWS[from.name]?.includes(to.name)) {
    return [initialRoute, to];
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

/** Pages that show or hold what is a member's, and from which all other such pages are opened. */
// prettier-ignore
const MEMBER_PAGES: RouteName[] = [
  'login', 'profileDetail', 'changePassword', 'qrCode', 'credit', 'notificationList',
  'wishProductListing', 'addressBook', 'checkout', 'paymentResult', 'order', 'orderListing',
  'orderDetail', 'sellBack', 'sellBackRequest', 'sellBackDetail', 'whiteGloveForm', 'salesList',
  'salesDetail', 'loyalty', 'referralScreen', 'gameHome', 'game',
];

/** What a sign-out leaves of a stack: all below the member's first page, and the page in front. */
export function buildGuestStack(routes: RouteProps[], isInFront: boolean): RouteProps[] {
  const first = routes.findIndex(({ name }, index) => index > 0 && MEMBER_PAGES.includes(name));
  if (first < 0) {
    return routes;
  }
  // A saved profile leads to a second me page, for which the tab's own can stand in.
  const front = routes.slice(-1).filter(({ name }) => isInFront && name !== routes[first - 1].name);
  return [...routes.slice(0, first), ...front];
}

const REPLACED_BY: Partial<Record<RouteName, RouteName>> = {
  returnItem: 'returnResult',
  salesArrangeReturn: 'salesArrangeReturnResult',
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
