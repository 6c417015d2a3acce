import { settings } from '../../core/platform/settings';
import { APP_SCHEME } from '../../core/utils/links';
import { findProductPath } from '../../core/utils/links';
import { regExpEscape } from '../../core/utils/texts';

/** Expo opens the app that it has just installed by this one, which names its own server. */
const EXPO_LINK = 'expo-development-client/';
const APP_LINK = new RegExp(
  `^${APP_SCHEME}(?!${EXPO_LINK})(?:[a-z]{2}(?:-[a-z]{2})?/)?([^?\\\\]*)(.*)`,
);
const WEB_LINK = new RegExp(
  buildWebPattern(`(?:uat-|sit-)?${regExpEscape(settings.storefront.host)}`),
);
const SHORT_HOST = new URL(settings.shortLinks.baseUrl).host;
const SHORT_LINK = new RegExp('^' + buildWebPattern(regExpEscape(SHORT_HOST)));

const BARE_LOCALE = /^[a-z]{2}(-[a-z]{2})?$/;
/** Where the e-mail for a forgotten password leads: the app has no such screen. */
const RESET_PAGE = /^resetpassword\/?$/i;

/** After the host comes the shop's locale, the path and the rest with the query. */
function buildWebPattern(host: string): string {
  return `https?://${host}/(?:[a-z]{0,2}/|[a-z]{2}-[a-z]{2}/)?([^?\\\\]*)(.*)`;
}

/**
 * The in-app path of an app link or a storefront address; null for every other address. A page that
 * only the storefront has keeps its whole address and opens as a web page: Android gives the app
 * every address of the storefront.
 */
export function formatAppUrl(address: string | null | undefined): string | null {
  const match = address ? (APP_LINK.exec(address) ?? WEB_LINK.exec(address)) : null;
  if (!match) {
    return null;
  }
  const [, path, rest] = match;
  if (RESET_PAGE.test(path)) {
    return match[0];
  }
  if (path && !BARE_LOCALE.test(path)) {
    const inAppPath = '/' + path.replace('/deeplink', '');
    return findProductPath(inAppPath) ?? inAppPath + rest;
  }
  return !path && rest.includes('?verifyEmailToken=') ? '/verifyEmail/' + rest : null;
}

/** The keyword of one of our own short links. */
export function findShortLinkKeyword(address: string): string | null {
  // In development both may be one machine's address, whose links are then the storefront's.
  if (SHORT_HOST === settings.storefront.host) {
    return null;
  }
  return SHORT_LINK.exec(address)?.[1] || null;
}

/** Every name and value after a "?" or "&", as they stand. */
export function readCampaignParameters(address: string): Record<string, string> {
  return Object.fromEntries(
    [...address.matchAll(/[?&]([^=?&#]+)=([^&#]*)/g)].map(([, name, value]) => [name, value]),
  );
}
