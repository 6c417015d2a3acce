import appsFlyer from 'react-native-appsflyer';
import { inBackground } from '../../common/inBackground';
import type { AttributionData, AttributionService } from '../attribution';

/** The SDK wraps the data in a report, and gives its own errors to the same callback. */
const unwrapFor =
  (listener: (data: AttributionData) => void) =>
  ({ status, data }: { status?: string; data?: AttributionData }) => {
    if (status === 'success' && data) {
      listener(data);
    }
  };

export const attribution: AttributionService = {
  start: (options) =>
    inBackground(appsFlyer.initSdk({ ...options, onInstallConversionDataListener: true })),
  trackEvent: (name, values) => inBackground(appsFlyer.logEvent(name, values)),
  setCustomerUserId: (id) => appsFlyer.setCustomerUserId(id, () => undefined),
  // The SDK notices by itself that the app has come back.
  trackAppLaunch: () => undefined,
  onInstallConversionData: (listener) => appsFlyer.onInstallConversionData(unwrapFor(listener)),
  onAppOpenAttribution: (listener) => appsFlyer.onAppOpenAttribution(unwrapFor(listener)),
};
