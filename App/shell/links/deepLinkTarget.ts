import type { RouteProps } from '../routes/RouteProps';
import type { TabKey } from '../screen/SceneProps';

/** How a link's route comes on screen once its tab is selected. */
export interface DeepLinkTarget {
  tab: TabKey;
  /** `open`: on the tab's root; `root`: only the root; `replace`: in place of the top route. */
  action: 'none' | 'root' | 'open' | 'replace';
}

const SELL_PAGES = ['/sell/white-glove', '/sell/sellback', '/sell/catalog', '/sell/sell-catalog'];
const ACCOUNT_PAGES = [
  '/account/wishlist',
  '/account/orders',
  '/account/sellback',
  '/account/sell',
  '/account/profile',
  '/account/credits',
  '/account/notification',
];

/** The bag, the sell pages and the account live in their tabs; everything else opens at home. */
export function chooseDeepLinkTarget({ name, url }: RouteProps): DeepLinkTarget {
  const begins = (start: string) => url?.startsWith(start) ?? false;
  if (name === 'paymentResult') {
    return { tab: 'cart', action: 'open' };
  }
  if (begins('/cart')) {
    return { tab: 'cart', action: 'none' };
  }
  if (begins('/sell-services')) {
    return { tab: 'sell', action: 'root' };
  }
  if (begins('/sell')) {
    return { tab: 'sell', action: SELL_PAGES.some(begins) ? 'open' : 'none' };
  }
  if (begins('/account')) {
    return { tab: 'me', action: ACCOUNT_PAGES.some(begins) ? 'open' : 'none' };
  }
  return begins('/checkout') ? { tab: 'cart', action: 'replace' } : { tab: 'home', action: 'open' };
}
