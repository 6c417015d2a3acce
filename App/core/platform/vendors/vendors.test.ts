/*
 * Tests the vendor adapters through the modules that use them, with the settings and most SDKs
 * faked. Each test first sets up a fresh module registry with `startWith` and only then requires
 * the code, because adapters and settings are bound while modules load. A module required before
 * that call would keep the earlier keys and SDKs.
 */
import example from 'corvane-settings';

/**
 * Complete keys for all five services, in forms that the placeholder check accepts.
 */
const KEYS = {
  bugsnagApiKey: 'ab'.repeat(16),
  googleServicesFileIos: 'ios.plist',
  googleServicesFileAndroid: 'android.json',
  onesignalAppId: '11111111-2222-3333-4444-555555555555',
  appsFlyerKey: 'ios-key',
  appsFlyerKeyAndroid: 'android-key',
  appsFlyerAppId: '123456789',
  facebookAppId: '1234567890',
  facebookClientToken: 'client-token',
};

/** A new process of a build with these keys, on a phone whose SDKs are the given ones. */
function startWith(keys: object, packages: Record<string, object> = {}) {
  // Empties the module registry but not the mocks set by `doMock`, so those of an earlier test
  // last until they are replaced or undone.
  jest.resetModules();
  // The given keys win over the example's, and an explicit `undefined` removes a key, since the
  // spread copies it too.
  jest.doMock('corvane-settings', () => ({ ...example, sdk: { ...example.sdk, ...keys } }));
  // `doMock` isn't hoisted as `jest.mock` is, so its factory can return an object that the test
  // has just made.
  Object.entries(packages).forEach(([name, sdk]) => jest.doMock(name, () => sdk));
}

// Runs after a failed test too, so a silenced console or fake timers don't reach the next one.
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('an SDK is tried only with all of its keys, and its missing native part is survived', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const load = (name: string) => jest.requireActual('./loadVendor').loadVendor(name);

  // AppsFlyer gets one of its three keys and Facebook one of its two, which must not be enough.
  startWith({ appsFlyerKey: 'ios-key', facebookAppId: '1', bugsnagApiKey: undefined });
  const names = ['appsFlyer', 'bugsnag', 'facebook', 'firebase', 'oneSignal'];
  // `load` gives undefined for a refused service and `filter` drops it, so any adapter that was
  // loaded would show up here by name.
  expect(names.filter(load)).toEqual([]);
  // Silence shows that the keys decided: a loader that was tried and failed would have warned.
  expect(warn).not.toHaveBeenCalled();

  startWith(KEYS);
  // The factory throws when the adapter imports the SDK, inside the `try` of `loadVendor`, which
  // turns it into one warning and undefined.
  jest.doMock('react-native-onesignal', () => {
    throw new Error('no native module');
  });
  expect(load('oneSignal')).toBeUndefined();
  expect(warn).toHaveBeenCalledTimes(1);
});

test.each([
  ['dev', 'http://192.168.1.7:4000/api/'],
  ['stg', 'http://localhost:4000/api/'],
  ['prod', 'http://localhost:4000/api/'],
])('only development rewrites hosts: %s', (environment, address) => {
  startWith({ environment });
  jest.doMock('expo-constants', () => ({ expoConfig: { hostUri: '192.168.1.7:8081' } }));
  expect(jest.requireActual('../ApiConfig').ApiConfig.consumerApiUrl).toBe(address);
  // This mock would outlive `resetModules`, and the crash client's options read `expo-constants`
  // as well.
  jest.dontMock('expo-constants');
});

test("a phone's crash report leaves with its breadcrumb, user and context", async () => {
  // The client's timers never end, and it tells of every sending.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick'] });
  jest.spyOn(console, 'info').mockImplementation();
  startWith({ bugsnagApiKey: KEYS.bugsnagApiKey });
  // Expo puts its own `fetch` in place when it is loaded.
  jest.requireActual('expo');
  // Resolves with the body of the first crash report. The exact comparison leaves out sessions,
  // which go to the same address with `/sessions` added.
  const sent = new Promise<string>((resolve) => {
    globalThis.fetch = jest.fn().mockImplementation(async (url, options) => {
      if (url === example.sdk.bugsnagUrl) {
        resolve(options.body);
      }
      return { ok: true, text: async () => '' };
    });
  });
  // Required once the fake `fetch` stands, so what loads here finds that one.
  const reporting = jest.requireActual('../reporting');
  // The client takes the phone for offline until the system has answered.
  await new Promise(setImmediate);
  reporting.setCrashReportUser('member-1', '-', '-');
  reporting.bugsnagBreadcrumb('Go to cart', 'navigation');
  reporting.bugsnagError(new Error('At /x?token=SECRET'), 'Payment', 'info');

  // Waits for the report to be sent. The message's token must come out as `-`, and `toMatchObject`
  // ignores the many fields that aren't named.
  expect(JSON.parse(await sent).events[0]).toMatchObject({
    context: 'Payment',
    severity: 'info',
    user: { id: 'member-1' },
    breadcrumbs: [{ name: 'Go to cart', type: 'navigation' }],
    exceptions: [{ errorMessage: 'At /x?token=-' }],
  });
});

test('Firebase gets texts and named events, and answers with the values of earlier starts', async () => {
  const crashlytics = { log: jest.fn(), recordError: jest.fn(), setAttributes: jest.fn() };
  const logEvent = jest.fn();
  // A plain object, so that the settings the adapter assigns can be read back below.
  const config = { settings: {} };
  let values: Record<string, string> = {};
  startWith(
    { googleServicesFileIos: 'ios.plist', googleServicesFileAndroid: 'android.json' },
    {
      '@react-native-firebase/analytics': { getAnalytics: () => 'analytics', logEvent },
      '@react-native-firebase/crashlytics': { getCrashlytics: () => 'log', ...crashlytics },
      '@react-native-firebase/remote-config': {
        getRemoteConfig: () => config,
        // The values appear only after a turn of the event loop. A getter that didn't wait for
        // `activate` would read the empty text instead of '2'.
        activate: () => new Promise(setImmediate).then(() => (values = { latestAppVersion: '2' })),
        // The fetch never ends, so the version below can only come from the activated values.
        fetchAndActivate: () => new Promise(() => undefined),
        getString: (_config: object, key: string) => values[key] ?? '',
      },
    },
  );
  const { CorvaneCrashlytics } = jest.requireActual('../reporting');
  CorvaneCrashlytics.logMessage('Request API', { url: 'sg/basket' });
  CorvaneCrashlytics.logNonFatalError(new Error('Declined'), -1000);
  CorvaneCrashlytics.setCustomValue({ timezone: 8, codepush: undefined });
  expect(crashlytics.log).toHaveBeenCalledWith('log', 'Request API | url=sg/basket');
  expect(crashlytics.recordError).toHaveBeenCalledWith(
    'log',
    new Error('Declined'),
    expect.stringMatching(/\.payment\.ErrorDomain \(-1000\)$/),
  );
  // The number 8 became '8', and the undefined value an empty text rather than "undefined".
  expect(crashlytics.setAttributes).toHaveBeenCalledWith('log', { timezone: '8', codepush: '' });

  const { Gtm } = jest.requireActual('../../analytics/Gtm');
  Gtm.push({ page: 'nameless' });
  Gtm.push({ event: 'signIn' });
  // The push without an event name was dropped, and the other passes its whole object on as
  // parameters, `event` included.
  expect(logEvent.mock.calls).toEqual([['analytics', 'signIn', { event: 'signIn' }]]);

  const { RemoteConfigManager } = jest.requireActual('../RemoteConfigManager');
  RemoteConfigManager.init();
  expect(await RemoteConfigManager.getLatestAppVersionAsync()).toBe('2');
  // The expiry arrives in seconds and is stored in milliseconds: 14,400 s, or four hours, gives
  // 14,400,000.
  expect(config.settings).toEqual({ minimumFetchIntervalMillis: 4 * 3600 * 1000 });
});

test("an install's origin is unwrapped, and the SDK's own errors are no origin", () => {
  const onInstallConversionData = jest.fn();
  startWith(KEYS, { 'react-native-appsflyer': { onInstallConversionData } });
  const listener = jest.fn();
  jest.requireActual('../attribution').Attribution.onInstallConversionData(listener);

  // Takes the first argument of the first call: the wrapped callback that the adapter gave the
  // SDK, not `listener` itself.
  const [[report]] = onInstallConversionData.mock.calls;
  // Has data but no `status`, so it must not reach the listener.
  report({ message: 'Invalid data structure', data: '{' });
  report({ status: 'success', data: { af_dp: 'vovedevara://sg/women' } });
  expect(listener.mock.calls).toEqual([[{ af_dp: 'vovedevara://sg/women' }]]);
});

test("Facebook's token counts only after a dialog that wasn't cancelled", async () => {
  const token = { userID: '7', accessToken: 'kept' };
  // Holds for the first login only; the answer set later serves all the others.
  const logInWithPermissions = jest.fn().mockResolvedValueOnce({ isCancelled: true });
  const getCurrentAccessToken = jest.fn().mockResolvedValue(token);
  const start = jest.fn();
  startWith(KEYS);
  // The package's real request classes run over this fake native part, so the order of their
  // callbacks is tested as it is; only login and token are faked.
  jest.requireActual('react-native').NativeModules.FBGraphRequest = { start };
  const getReal = (name: string) =>
    jest.requireActual('react-native-fbsdk-next/src/' + name).default;
  jest.doMock('react-native-fbsdk-next', () => ({
    LoginManager: { logInWithPermissions },
    AccessToken: { getCurrentAccessToken },
    GraphRequest: getReal('FBGraphRequest'),
    GraphRequestManager: getReal('FBGraphRequestManager'),
  }));
  const { logIn, fetchEmail } = jest.requireActual('../facebookLogin');

  expect(await logIn(['email'])).toBeNull();
  logInWithPermissions.mockResolvedValue({ isCancelled: false });
  expect(await logIn(['email'])).toBe(token);
  // The dialog succeeds but no token is there, which must be an error and not look like a
  // cancelled login.
  getCurrentAccessToken.mockResolvedValueOnce(null);
  await expect(logIn(['email'])).rejects.toThrow('no access token');

  // The native callback gets an error, a result and one `[error, answer]` pair for each request.
  start.mockImplementationOnce((_batch, _timeout, end) =>
    end(null, {}, [[null, { email: 'a@b' }]]),
  );
  expect(await fetchEmail()).toBe('a@b');
  // The batch itself fails and brings no pairs, so the request's own callback stays silent and
  // only the batch callback can reject.
  start.mockImplementationOnce((_batch, _timeout, end) => end({ code: 'offline' }));
  await expect(fetchEmail()).rejects.toEqual({ code: 'offline' });
});
