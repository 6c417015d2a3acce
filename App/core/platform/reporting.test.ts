/*
 * Checks the reporting module against fake vendor services and a fake native module. The fakes are
 * put in place first and the module is loaded after them, because it picks its services once,
 * while it loads. The tests then call its functions, or `reportFault`, which loading the module
 * has connected to it, and read from the shared fakes what arrived.
 */
import { NativeModules, Platform } from 'react-native';
import { reportFault } from '../common/reportFault';
import type * as Reporting from './reporting';

const crashLog = { logMessage: jest.fn(), logNonFatalError: jest.fn() };
const crashReporter = { notify: jest.fn() };
const sendMessage = jest.fn();

function loadReporting(): typeof Reporting {
  // `doMock` isn't hoisted, so the factory can use the fakes declared above it. A static import of
  // the module would run before this and miss them.
  jest.doMock('./vendors/loadVendor', () => ({ loadVendor: () => ({ crashLog, crashReporter }) }));
  NativeModules.CorvaneNative = { sendMessage };
  return jest.requireActual('./reporting');
}

const { CorvaneCrashlytics, generateCrashlyticsAndBugsnagError, sendLog } = loadReporting();
const attributes = {
  url: 'sg/basket',
  tries: 3,
  empty: '',
  isRetry: false,
  network: { type: 'wifi', isReachable: true, details: { strength: 'good' } },
};

afterEach(() => {
  // Puts `Platform.OS` back; clearing the calls then lets the next test count from zero.
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

test('Android gets one line of text, iOS the attributes as they are', () => {
  CorvaneCrashlytics.logMessage('Request API', attributes);
  expect(crashLog.logMessage).toHaveBeenLastCalledWith('Request API', attributes);
  sendLog('line');
  expect(sendMessage).toHaveBeenCalledTimes(1);

  jest.replaceProperty(Platform, 'OS', 'android');
  CorvaneCrashlytics.logMessage('Request API', attributes);
  // `tries`, `empty` and `isRetry` are left out, and a nested value carries only the name of its
  // nearest parent: `details_strength`, not `network_details_strength`.
  expect(crashLog.logMessage).toHaveBeenLastCalledWith(
    'Request API | url=sg/basket&network_type=wifi&network_isReachable=true&details_strength=good',
  );
  CorvaneCrashlytics.logMessage('a|b', { url: 'x' });
  expect(crashLog.logMessage).toHaveBeenLastCalledWith('a|b&url=x');
  sendLog('line');
  expect(sendMessage).toHaveBeenCalledTimes(1);
});

test.each<[unknown, number | undefined, string, string]>([
  [undefined, undefined, 'Error default with title : Anonymous', 'testing'],
  [{ status: 404 }, -997, 'Error with response code : 404', 'api'],
  [
    { error: 'Submit failed', status: 500 },
    -1000,
    'Error with message : Submit failed and response code : 500',
    'payment',
  ],
  [
    new TypeError('broken'),
    -42,
    'Title : Anonymous, name : TypeError, and message : broken',
    'testing',
  ],
])('the report of %j with code %s', (failure, code, message, area) => {
  // Without a code the default -900 applies, which like -42 has no area of its own and ends in
  // `testing`.
  generateCrashlyticsAndBugsnagError(undefined, undefined, undefined, failure, code);
  expect(crashLog.logNonFatalError).toHaveBeenLastCalledWith(
    message,
    code ?? -900,
    expect.stringMatching(new RegExp(`^[\\w.]+\\.${area}\\.ErrorDomain$`)),
  );
});

test('a broken service never fails its caller', () => {
  crashLog.logMessage.mockImplementationOnce(() => {
    throw new Error('no native side');
  });
  expect(() => CorvaneCrashlytics.logMessage('line')).not.toThrow();
});

test('a fault of our own is reported once, with its own stack; a refusal is none', () => {
  const fault = new TypeError('broken');
  const lostFile = Object.assign(new Error('Loading module'), { name: 'AsyncRequireError' });
  const lostConnection = new TypeError('Network request failed');
  const others = [{ status: 404 }, { status: 'abandoned' }, undefined, lostFile, lostConnection];
  // The same fault comes first and last, so a single call to `notify` shows that the repeat is
  // dropped along with the five others.
  [fault, ...others, fault].forEach((failure) => reportFault('Home', failure));
  expect(crashReporter.notify.mock.calls).toEqual([
    [expect.objectContaining({ stack: fault.stack }), { context: 'Home', severity: 'warning' }],
  ]);
});
