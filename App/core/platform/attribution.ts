import { Platform } from 'react-native';
import { developmentLog } from './developmentLog';
import { SdkConfig } from './SdkConfig';
import { loadVendor } from './vendors/loadVendor';

/** Fields of an install's or an opening link's origin; the service adds others. */
export interface AttributionData {
  is_first_launch?: boolean | string;
  af_dp?: string;
  scheme?: string;
  host?: string;
  path?: string;
}

/** What the app asks of the service that tells which advertisement led somebody here. */
export interface AttributionService {
  start: (options: { devKey: string; appId?: string; isDebug: boolean }) => void;
  trackEvent: (name: string, values: Record<string, unknown>) => void;
  setCustomerUserId: (id: string) => void;
  /** Tells the service that the app came back to the front. */
  trackAppLaunch: () => void;
  /** Both give the function that cancels the subscription. */
  onInstallConversionData: (listener: (data: AttributionData) => void) => () => void;
  onAppOpenAttribution: (listener: (data: AttributionData) => void) => () => void;
}

/** Builds without the service's SDK: no installation is ever attributed. */
const withoutSdk: AttributionService = {
  start: () => developmentLog('Attribution', 'start'),
  trackEvent: (name, values) => developmentLog('Attribution', name, values),
  setCustomerUserId: (id) => developmentLog('Attribution', 'user', id),
  trackAppLaunch: () => developmentLog('Attribution', 'app launch'),
  onInstallConversionData: () => () => undefined,
  onAppOpenAttribution: () => () => undefined,
};

export const Attribution = loadVendor('appsFlyer')?.attribution ?? withoutSdk;

/** Each store has a key of its own; only the iOS store wants the app's id besides. */
export function startAttribution(): void {
  const isIos = Platform.OS === 'ios';
  Attribution.start({
    devKey: isIos ? SdkConfig.appsFlyerKey : SdkConfig.appsFlyerKeyAndroid,
    ...(isIos && { appId: SdkConfig.appsFlyerAppId }),
    isDebug: false,
  });
}
