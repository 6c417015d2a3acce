/*
 * Serves remote configuration values, through the SDK where loadVendor provides one and otherwise
 * from a JSON file fetched over HTTP. The file variant keeps its values in memory and in storage.
 * Its reads wait for the stored copy, but not for a running fetch, and the exported object turns
 * the callbacks into promises.
 */
import { keyValueStorage } from './keyValueStorage';
import { settings } from './settings';
import { loadVendor } from './vendors/loadVendor';

type Values = Record<string, unknown>;
type Defaults = Record<string, string | number | boolean>;

interface FetchedValues {
  fetchedAt: number;
  values: Values;
}

export interface RemoteConfigModule {
  fetchRemoteConfig: (expirySeconds: number) => void;
  setDefaults: (defaults: Defaults) => void;
  getString: (key: string, onAnswer: (value: string) => void) => void;
  getBoolean: (key: string, onAnswer: (value: boolean) => void) => void;
}

const STORAGE_KEY = 'remote-config';

let defaults: Defaults = {};
let fetched: FetchedValues | undefined;
let restoring: Promise<void> | undefined;

/** The values of an earlier start count until newer ones arrive. */
function restore(): Promise<void> {
  // The promise is kept, so storage is read once however many callers wait. Unreadable text counts
  // as nothing stored.
  restoring ??= keyValueStorage
    .getItem(STORAGE_KEY)
    .then((text) => {
      const stored = text ? (JSON.parse(text) as FetchedValues | null) : null;
      if (stored?.values && typeof stored.values === 'object') {
        fetched ??= stored;
      }
    })
    .catch(() => undefined);
  return restoring;
}

async function fetchValues(expirySeconds: number): Promise<void> {
  await restore();
  const now = Date.now();
  // Without values the age is Infinity, so a fetch follows. With 43200 seconds, values ten hours
  // old (36,000,000 ms) are under the limit of 43,200,000 and stay.
  const age = now - (fetched?.fetchedAt ?? -Infinity);
  // Less than nothing tells of a clock that was ahead: how old the values are isn't known.
  if (age >= 0 && age < expirySeconds * 1000) {
    return;
  }
  const response = await fetch(settings.remoteConfigUrl);
  // An error status or a body of null leaves the earlier values and their time untouched, so the
  // next call tries again.
  const values = response.ok && ((await response.json()) as Values | null);
  if (values) {
    fetched = { fetchedAt: now, values };
    await keyValueStorage.setItem(STORAGE_KEY, JSON.stringify(fetched));
  }
}

async function getValue(key: string): Promise<string> {
  await restore();
  // A fetched false, 0 or empty text counts as a value; only null or a missing key falls through
  // to the default.
  const value = fetched?.values[key] ?? defaults[key] ?? '';
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}

/** One JSON file with all values, for builds without the remote-configuration SDK. */
const valuesFromFile: RemoteConfigModule = {
  fetchRemoteConfig: (expirySeconds) => {
    // The values we have serve until the next start.
    fetchValues(expirySeconds).catch(() => undefined);
  },
  setDefaults: (values) => {
    defaults = values;
  },
  getString: (key, onAnswer) => void getValue(key).then(onAnswer),
  // Both the boolean true and the text 'true' pass; a 1 becomes '1' and gives false.
  getBoolean: (key, onAnswer) => void getValue(key).then((value) => onAnswer(value === 'true')),
};

const service = loadVendor('firebase')?.remoteConfig ?? valuesFromFile;

export const FirebaseRemoteConfigModule = {
  fetchRemoteConfig: (expirySeconds = 43200): void => service.fetchRemoteConfig(expirySeconds),

  setDefaults: (values: Defaults = {}): void => service.setDefaults(values),

  getStringAsync: (key: string): Promise<string> =>
    new Promise((resolve) => service.getString(key, resolve)),

  getBooleanAsync: (key: string): Promise<boolean> =>
    new Promise((resolve) => service.getBoolean(key, resolve)),
};
