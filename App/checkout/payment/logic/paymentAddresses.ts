import type { PostCheckoutResponse } from '../../../core/common/types/Checkout';
import type { Identifier } from '../../../core/common/types/Identifier';
import { ApiConfig } from '../../../core/platform/ApiConfig';
import { settings } from '../../../core/platform/settings';
import { getHost, getStorefrontHosts, parseWebAddress } from '../../../core/utils/webAddresses';

function isOnOneOf(address: string, hosts: (string | undefined)[]): boolean {
  const host = getHost(address);
  return host !== undefined && hosts.includes(host);
}

export const isOnPaceWidgetHost = (address: string): boolean =>
  isOnOneOf(address, [settings.payment.paceWidgetHost]);

/** Providers carry the return address in their queries, so only host and path count. */
export function isThankYouAddress(address: string): boolean {
  return (
    isOnOneOf(address, getStorefrontHosts()) &&
    new URL(address).pathname.includes('/checkout/thankyou')
  );
}

/** The address of a link that has opened the app, of which the shell hands on the path alone. */
export const buildLinkedAddress = (path: string) => `https://${settings.storefront.host}${path}`;

/** Where an instalment provider sends the shopper back to, whatever became of the payment. */
export function isReturnAddress(address: string, orderId?: Identifier, isRely = false): boolean {
  return (
    isThankYouAddress(address) &&
    address.includes(String(orderId)) &&
    !(isRely && address.includes('cancel_url'))
  );
}

/** Whether a page has a part in this payment, so that its messages count. */
export function isPartOfPayment(address: string, order?: PostCheckoutResponse): boolean {
  return isOnOneOf(address, [
    getHost(order?.PaymentRedirectUrl),
    ...Object.values(order?.PaymentForm ?? {}).map(getHost),
    getHost(ApiConfig.consumerApiUrl),
    ...getStorefrontHosts(),
    settings.payment.paceWidgetHost,
  ]);
}

/** Queries hold the payment's tokens, which must not reach a crash report. */
export function getReportedAddress(address = ''): string {
  const url = parseWebAddress(address);
  return url ? url.origin + url.pathname : address.split(':')[0];
}

const PACE_DOCUMENTS = /terms-of-service|pace-buy-limit|privacy-policy|what-data-do-we-collect/;

/** What becomes of an address that the Pace page leads to; undefined where Pace has no rule. */
export function judgePaceAddress(address: string): 'allow' | 'refuse' | 'openOutside' | undefined {
  const { paceHosts, pacePopUpPage, identityHosts } = settings.payment;
  const { appStoreUrl, playStoreUrl } = settings.stores;
  const isBelow = (domain: string) => `.${getHost(address)}`.endsWith('.' + domain);
  if (address.includes(pacePopUpPage)) {
    return 'refuse';
  }
  if (paceHosts.some(isBelow)) {
    return PACE_DOCUMENTS.test(address) ? 'openOutside' : 'allow';
  }
  if (identityHosts.some(isBelow)) {
    return address.includes('termsofuse') ? 'openOutside' : 'allow';
  }
  return isOnOneOf(address, [appStoreUrl, playStoreUrl].map(getHost)) ? 'openOutside' : undefined;
}
