/*
 * Restores the member's token and turns remote settings into store state when the app starts. Two
 * chains run side by side without being awaited: one reads the device's stored user, the other
 * finds the running version, then stores a notice, then the configuration. Results reach the rest
 * of the app through store dispatches, and the version also goes to analytics. A failure in the
 * second chain is reported and ends that chain.
 */
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { inBackground } from '../../core/common/inBackground';
import { parseJson } from '../../core/common/parseJson';
import { reportFault } from '../../core/common/reportFault';
import { AppVersion } from '../../core/platform/AppVersion';
import { DeviceStore } from '../../core/platform/DeviceStore';
import { RemoteConfigManager } from '../../core/platform/RemoteConfigManager';
import { AppActions } from '../../core/store/AppActions';
import { Store } from '../../core/store/Store';
import { UserActions } from '../../core/store/UserActions';
import { isOlderVersion } from './isOlderVersion';

/**
 * The shape expected of the remote JSON. The cast checks nothing, so parseClosedStores tests the
 * four required fields; the link fields may be absent and then become empty strings in the notice.
 */
interface ClosedStoresNotice {
  title: string;
  subtitle: string;
  changes: string;
  list: string[];
  linkValue?: string;
  linkText?: string;
}

export const AppBootstrap = {
  /** Runs once, before anything is drawn. Nothing waits for it. */
  onIndexLoaded() {
    inBackground(restoreToken());
    // Comes before loadAppConfiguration, whose later steps read their values from this manager.
    RemoteConfigManager.init();
    inBackground(loadAppConfiguration());
  },
};

/**
 * A stored user without a token, or no user at all, leaves the store as it is.
 */
async function restoreToken() {
  const user = await DeviceStore.loadUser();
  if (user?.ApiToken) {
    Store.dispatch(UserActions.ActionCreator.setApiToken({ token: user.ApiToken }));
  }
}

/**
 * The steps are awaited in turn, so the configuration is dispatched only after the notice. An
 * error in one step skips those after it.
 */
async function loadAppConfiguration() {
  try {
    const { appVersion, label } = await AppVersion.loadAppVersionFromCodePush();
    reportVersion(label ?? 'base');
    await storeNotice(appVersion);
    await storeConfiguration();
  } catch (error) {
    reportFault('Start', error);
    reportVersion('unknown');
  }
}

function reportVersion(version: string) {
  AnalyticsManager.send(ANALYTICS_EVENTS.APP_VERSION_CODE_PUSH_LOADED, { extraProps: { version } });
}

/** One notice: a forced update, closed stores, or the latest version's plain notice. */
async function storeNotice(appVersion: string | undefined) {
  const closedStores = parseClosedStores(await RemoteConfigManager.getClosedStoresInfo());
  const isForced = await RemoteConfigManager.isForceUpdateApp();
  const latestVersion = await RemoteConfigManager.getLatestAppVersionAsync();
  const notice = {
    latestAppChanges: await RemoteConfigManager.getLatestAppChanges(),
    ctaLink: await RemoteConfigManager.getCtaLink(),
    ctaText: await RemoteConfigManager.getCtaText(),
    title: await RemoteConfigManager.getTitle(),
    subtitle: await RemoteConfigManager.getSubtitle(),
  };
  const { forceAppUpdate } = AppActions.ActionCreator;

  // Both conditions must hold. With '1.4' running and '1.4.2' as the latest, the parts 1, 4, 0 and
  // 1, 4, 2 differ at the third, so the update is forced. An unreadable version is not older, and
  // the choice falls through to closed stores or the plain notice.
  if (isForced && isOlderVersion(appVersion, latestVersion)) {
    Store.dispatch(forceAppUpdate({ ...notice, forceAppUpdate: true }));
  } else if (closedStores) {
    Store.dispatch(
      forceAppUpdate({
        latestAppChanges: closedStores.changes,
        ctaLink: closedStores.linkValue ?? '',
        ctaText: closedStores.linkText ?? '',
        title: closedStores.title,
        subtitle: closedStores.subtitle,
        closedStores: closedStores.list,
      }),
    );
  } else {
    Store.dispatch(forceAppUpdate(notice));
  }
}

function parseClosedStores(text: string): ClosedStoresNotice | null {
  const notice = parseJson<ClosedStoresNotice>(text);
  // An empty title, subtitle or changes text counts as no notice, but an empty list passes.
  return notice?.title && notice.subtitle && notice.changes && Array.isArray(notice.list)
    ? notice
    : null;
}

async function storeConfiguration() {
  const codepushConfig = await RemoteConfigManager.getCodepushConfig();
  const isWAShare = await RemoteConfigManager.getWAShareSetting();
  const showPDPSellCatalogInfo = await RemoteConfigManager.getSellCatalogSetting();
  const blockedPickUpReturnDate = await RemoteConfigManager.getBlockedPickUpReturnDate();
  Store.dispatch(
    AppActions.ActionCreator.setAppConfiguration({
      isWAShare,
      showPDPSellCatalogInfo,
      blockedPickUpReturnDate,
      codepushConfig,
    }),
  );
}
