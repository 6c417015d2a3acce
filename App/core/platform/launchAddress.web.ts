import { hideSecrets } from '../common/hideSecrets';
import { ApiConfig } from './ApiConfig';

const HOME = '/';
const STORAGE_KEY = 'unfollowed-link';

let unfollowed = HOME;

const showInAddressBar = (path: string) =>
  window.history.replaceState(window.history.state, '', path);

/** What only this tab knows, also after a reload. A browser may refuse to keep it. */
function askTab<Answer>(work: (storage: Storage) => Answer): Answer | undefined {
  try {
    return work(window.sessionStorage);
  } catch {
    return undefined;
  }
}

/**
 * In a browser the page's address is the launch link, as if the storefront had been opened. It
 * leaves the address bar and the history at once, since a link counts once. Until it was followed
 * the tab remembers it for a reload, unless it holds a token, which is secret.
 */
export async function fetchLaunchAddress(): Promise<string | null> {
  const { pathname, search } = window.location;
  const path = pathname + search;
  unfollowed = path === HOME ? (askTab((tab) => tab.getItem(STORAGE_KEY)) ?? HOME) : path;
  const isSecret = hideSecrets(unfollowed) !== unfollowed;
  askTab((tab) => tab.setItem(STORAGE_KEY, isSecret ? HOME : unfollowed));
  showInAddressBar(HOME);
  return ApiConfig.websiteDomain + unfollowed;
}

export function forgetLaunchAddress(): void {
  unfollowed = HOME;
  askTab((tab) => tab.removeItem(STORAGE_KEY));
}

export async function prepareRestart(): Promise<void> {
  showInAddressBar(unfollowed);
}
