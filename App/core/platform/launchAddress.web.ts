import { ApiConfig } from './ApiConfig';

/** In a browser the page's address is the launch link, as if the storefront had been opened. */
export async function fetchLaunchAddress(): Promise<string | null> {
  const { pathname, search } = window.location;
  return ApiConfig.websiteDomain + pathname + search;
}

/** A reload must not follow the link again, and its token is nobody else's business. */
export function forgetLaunchAddress(): void {
  window.history.replaceState(window.history.state, '', '/');
}
