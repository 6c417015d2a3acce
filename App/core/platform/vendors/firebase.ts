import { getAnalytics, logEvent, setUserProperty } from '@react-native-firebase/analytics';
import {
  getCrashlytics,
  log,
  recordError,
  setAttributes,
  setUserId,
} from '@react-native-firebase/crashlytics';
import {
  activate,
  fetchAndActivate,
  getBoolean,
  getRemoteConfig,
  getString,
} from '@react-native-firebase/remote-config';
import { inBackground } from '../../common/inBackground';
import { foldAttributes } from '../foldAttributes';
import type { RemoteConfigModule } from '../remoteConfigModule';
import type { CrashLogModule } from '../reporting';
import type { TagManagerModule } from '../tagManager';
import { toTexts } from './toTexts';

const analytics = getAnalytics();
const crashlytics = getCrashlytics();
const config = getRemoteConfig();

export const crashLog: CrashLogModule = {
  logMessage: (message, attributes = {}) => log(crashlytics, foldAttributes(message, attributes)),
  // An error has neither code nor domain here, but a name by which reports are grouped.
  logNonFatalError: (message, code, domain) =>
    recordError(crashlytics, new Error(message), `${domain} (${code})`),
  setUserId: (id) => inBackground(setUserId(crashlytics, id)),
  setCustomValue: (values) => inBackground(setAttributes(crashlytics, toTexts(values))),
};

/** The SDK has no tag manager: a push is an analytics event, and those need a name. */
export const tagManager: TagManagerModule = {
  push(event, parameters) {
    if (event) {
      logEvent(analytics, event, parameters);
    }
  },
  setUserProperty: (name, value) => inBackground(setUserProperty(analytics, name, value)),
};

/** The getters know the values of earlier starts only once the native part has answered a call. */
let restoring: Promise<unknown> = Promise.resolve();

export const remoteConfig: RemoteConfigModule = {
  fetchRemoteConfig(expirySeconds) {
    config.settings = { ...config.settings, minimumFetchIntervalMillis: expirySeconds * 1000 };
    inBackground(restoring.then(() => fetchAndActivate(config)));
  },
  setDefaults(defaults) {
    config.defaultConfig = defaults;
    restoring = activate(config).catch(() => undefined);
  },
  getString: (key, onAnswer) => void restoring.then(() => onAnswer(getString(config, key))),
  getBoolean: (key, onAnswer) => void restoring.then(() => onAnswer(getBoolean(config, key))),
};
