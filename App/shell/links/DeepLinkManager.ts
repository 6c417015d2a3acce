import { Linking } from 'react-native';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { hideSecrets } from '../../core/common/hideSecrets';
import { inBackground } from '../../core/common/inBackground';
import { reportFault } from '../../core/common/reportFault';
import { fetchLaunchAddress } from '../../core/platform/launchAddress';
import {
  bugsnagBreadcrumb,
  CorvaneCrashlytics,
  generateCrashlyticsAndBugsnagError,
  sendLog,
} from '../../core/platform/reporting';
import { showToast } from '../../core/platform/toast';
import { LabelStore } from '../../localisation/LabelStore';
import { findShortLinkKeyword, formatAppUrl, readCampaignParameters } from './appLinks';

type PathCallback = (path: string | null) => void;

const DEEP_LINK_ERROR_CODE = -999;

let launchAddress: string | null = null;
let onLink: PathCallback = () => undefined;
let subscription: { remove: () => void } | null = null;

/** Turns the addresses that open the app, at launch and later, into in-app paths. */
export const DeepLinkManager = {
  register() {
    subscription = Linking.addEventListener('url', ({ url }) => {
      inBackground(handleIncomingAddress(url));
    });
  },

  unregister() {
    subscription?.remove();
    subscription = null;
  },

  /** The launch callback hears the launch path or null, once; the other one every later path. */
  async getLaunchUrl(onLaunch: PathCallback, onLaterLink: PathCallback) {
    onLink = onLaterLink;
    const path = await readLaunchPath().catch((error: unknown) => {
      // Nothing is drawn before the callback: a link may fail, and the app opens all the same.
      reportFault('Launch link', error);
      return null;
    });
    onLaunch(path);
    reportOpening(path);
  },

  /** By the form of the address alone: for the links that the attribution service hands on. */
  handleIncomingLink: (address: string | null | undefined) => formatAppUrl(address),
};

async function readLaunchPath(): Promise<string | null> {
  const address = await fetchLaunchAddress();
  addBreadcrumb(address, 'Init');
  launchAddress = address;
  return address ? preprocess(address) : null;
}

async function handleIncomingAddress(address: string | null) {
  addBreadcrumb(address, 'Incoming');
  // Some systems report the launch address a second time, as if it had just been opened.
  const isRepeated = address !== null && address === launchAddress;
  launchAddress = null;
  if (address && !isRepeated) {
    const path = await preprocess(address);
    onLink(path);
    reportOpening(path);
  }
}

async function preprocess(address: string): Promise<string | null> {
  const keyword = findShortLinkKeyword(address);
  const target = keyword ? await expandShortLink(keyword) : address;
  if (!target) {
    return null;
  }
  const parameters = readCampaignParameters(target);
  if (parameters.utm_campaign && parameters.utm_medium && parameters.utm_source) {
    AnalyticsManager.send(ANALYTICS_EVENTS.UTM_CAMPAIGN_DETAILS, { extraProps: parameters });
  }
  return formatAppUrl(target);
}

async function expandShortLink(keyword: string): Promise<string | null> {
  let failure: unknown;
  try {
    const { ShortUrlService } = await import('../../core/api/ShortUrlService');
    const { longurl } = await ShortUrlService.retrieveUrl({ shortUrlOrId: keyword });
    if (longurl) {
      return longurl;
    }
  } catch (error) {
    failure = error;
  }
  generateCrashlyticsAndBugsnagError(
    'Deeplink Proccessor',
    'info',
    'Process deeplink or universal link',
    failure,
    DEEP_LINK_ERROR_CODE,
  );
  showToast(LabelStore.getLabelWithKey('common-error500'));
  return null;
}

function addBreadcrumb(address: string | null, type: 'Init' | 'Incoming') {
  const details = { url: hideSecrets(address ?? ''), type };
  sendLog(`${type} link: ${details.url}`);
  bugsnagBreadcrumb('Deeplink', 'request', details);
  CorvaneCrashlytics.logMessage('Request Deeplink', details);
}

function reportOpening(path: string | null) {
  AnalyticsManager.send(ANALYTICS_EVENTS.OPEN_DEEPLINK, { shortUri: hideSecrets(path ?? '') });
}
