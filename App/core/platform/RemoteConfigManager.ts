import { FirebaseRemoteConfigModule } from './remoteConfigModule';

const CACHE_SECONDS = 14400;

const { getBooleanAsync, getStringAsync } = FirebaseRemoteConfigModule;

/**
 * Values that the business changes without a release. A getter gives what is known at that moment:
 * the fetched value, else the default, else an empty text.
 */
export const RemoteConfigManager = {
  init(): void {
    RemoteConfigManager.setDefaultConfig();
    RemoteConfigManager.fetchRemoteConfig();
  },

  setDefaultConfig(): void {
    FirebaseRemoteConfigModule.setDefaults({
      isShowFeedback: false,
      isForceUpdateApp: false,
      latestAppVersion: 0,
      isShowWAShare: false,
      isShowPDPSCInfo: false,
      codepush: JSON.stringify({ mode: 'hidden' }),
    });
  },

  /** Returns at once; nobody waits for the values. */
  fetchRemoteConfig: (): void => FirebaseRemoteConfigModule.fetchRemoteConfig(CACHE_SECONDS),

  isShowFeedback: () => getBooleanAsync('isShowFeedback'),
  isForceUpdateApp: () => getBooleanAsync('isForceUpdateApp'),
  getLatestAppVersionAsync: () => getStringAsync('latestAppVersion'),
  getLatestAppChanges: () => getStringAsync('latestAppChanges'),
  getCtaLink: () => getStringAsync('latestAppCtaLink'),
  getCtaText: () => getStringAsync('latestAppCtaText'),
  getTitle: () => getStringAsync('latestAppTitle'),
  getSubtitle: () => getStringAsync('latestAppSubtitle'),
  getWAShareSetting: () => getBooleanAsync('isShowWAShare'),
  getSellCatalogSetting: () => getBooleanAsync('isShowPDPSCInfo'),
  /** JSON text of {dates}: the days on which no pick-up or return may be booked. */
  getBlockedPickUpReturnDate: () => getStringAsync('pickupReturnBlockingDate'),
  /** JSON text of {mode, title, description} of the over-the-air update. */
  getCodepushConfig: () => getStringAsync('codepush'),
  /** JSON text of the notice that some countries' stores are closed. */
  getClosedStoresInfo: () => getStringAsync('closed_stores'),
};
