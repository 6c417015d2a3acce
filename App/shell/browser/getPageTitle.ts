import { getHost, getStorefrontHosts } from '../../core/utils/webAddresses';

/** A phone's bar shows about so many letters of a title and cuts off the rest. */
const SHOWN_LENGTH = 28;

/**
 * What the bar calls a web page. Anybody can send a link that opens a page of their own under our
 * bar, so a page that isn't the storefront's shows whose it is, whatever title the link brought.
 */
export function getPageTitle(address: string, title?: string): string | undefined {
  const host = getHost(address);
  if (!host || getStorefrontHosts().includes(host)) {
    return title;
  }
  // Whose a host is stands at its end: "corvane.example.evil.example" is nothing of ours.
  return host.length > SHOWN_LENGTH ? '…' + host.slice(1 - SHOWN_LENGTH) : host;
}
