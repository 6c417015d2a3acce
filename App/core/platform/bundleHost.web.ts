/**
 * Takes the host name, without any port, from the page's own address.
 */
export function getBundleHost(): string | undefined {
  return window.location.hostname;
}
