import { ApiConfig } from './ApiConfig';

/** In a browser the page's address is the launch link, as if the storefront had been opened. */
export async function fetchLaunchAddress(): Promise<string | null> {
  const { pathname, search } = window.location;
  return ApiConfig.websiteDomain + pathname + search;
}
