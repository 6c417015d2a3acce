/*
 * Parses addresses without throwing and gathers the storefront's hosts. Only http and https pass;
 * getHost gives undefined for the rest.
 */
import { getText } from '../common/getText';
import { settings } from '../platform/settings';
import { getBaseUrl } from '../store/StoreAccessors';

/** Null for whatever is not the address of a web page. */
export function parseWebAddress(address: unknown): URL | null {
  try {
    const url = new URL(getText(address));
    return /^https?:$/.test(url.protocol) ? url : null;
  } catch {
    return null;
  }
}

export const getHost = (address: unknown) => parseWebAddress(address)?.host;

export function getStorefrontHosts() {
  const { host, uatHost, developmentHost } = settings.storefront;
  // The last entry follows the current base address and is undefined if that is no web address.
  return [host, uatHost, developmentHost, getHost(getBaseUrl())];
}
