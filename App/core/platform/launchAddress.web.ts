import { ApiConfig } from './ApiConfig';

const HOME = '/';

let unfollowed = HOME;

const showInAddressBar = (path: string) =>
  window.history.replaceState(window.history.state, '', path);

/**
 * In a browser the page's address is the launch link, as if the storefront had been opened. It
 * leaves the address bar and the history at once: a link counts once, and its token is secret.
 */
export async function fetchLaunchAddress(): Promise<string | null> {
  const { pathname, search } = window.location;
  unfollowed = pathname + search;
  showInAddressBar(HOME);
  return ApiConfig.websiteDomain + unfollowed;
}

export function forgetLaunchAddress(): void {
  unfollowed = HOME;
}

export async function prepareRestart(): Promise<void> {
  showInAddressBar(unfollowed);
}
