/*
 * Passes breadcrumbs, errors, user details and log lines from the app to two services, a crash
 * reporter and a crash log. Each is picked once, while the module loads: the vendor's module if
 * `loadVendor` has one, otherwise functions that write to the development log or console. Calls to
 * the services run through `quietly`, so that a throwing service doesn't reach the caller.
 * `generateCrashlyticsAndBugsnagError` turns failures of different shapes into one `Error` for
 * both services, and loading the module also binds it as the reporter behind `reportFault`.
 */
import * as Application from 'expo-application';
import { Platform } from 'react-native';
import { bindFaultReporter } from '../common/reportFault';
import { CorvaneNative } from './CorvaneNative';
import { developmentLog } from './developmentLog';
import { foldAttributes } from './foldAttributes';
import { settings } from './settings';
import { loadVendor } from './vendors/loadVendor';

export type BreadcrumbType = 'request' | 'navigation' | 'error';
export type Severity = 'info' | 'warning';
type Attributes = Record<string, unknown>;

/** What the app asks of a crash reporter. */
export interface CrashReporter {
  leaveBreadcrumb: (name: string, metadata: Attributes, type: BreadcrumbType) => void;
  notify: (error: Error, event?: { context: string; severity: Severity | 'error' }) => void;
  setUser: (id?: string, email?: string, name?: string) => void;
}

/**
 * `attributes` stays out on Android, where `CorvaneCrashlytics.logMessage` has already folded them
 * into the text.
 */
export interface CrashLogModule {
  logMessage: (message: string, attributes?: Attributes) => void;
  logNonFatalError: (message: string, code: number, domain: string) => void;
  setUserId: (id: string) => void;
  setCustomValue: (value: Attributes) => void;
}

const crashReporter: CrashReporter = loadVendor('bugsnag')?.crashReporter ?? {
  leaveBreadcrumb: (...breadcrumb) => developmentLog('Crash reporter', 'breadcrumb', ...breadcrumb),
  // Whoever develops sees a fault without having asked for the log.
  notify: (...report) => {
    if (__DEV__) {
      console.debug('[Crash reporter] error', ...report);
    }
  },
  setUser: (...user) => developmentLog('Crash reporter', 'user', ...user),
};

const FirebaseCrashlyticsModule: CrashLogModule = loadVendor('firebase')?.crashLog ?? {
  logMessage: (...line) => developmentLog('Crash log', 'message', ...line),
  logNonFatalError: (...error) => developmentLog('Crash log', 'error', ...error),
  setUserId: (id) => developmentLog('Crash log', 'user', id),
  setCustomValue: (value) => developmentLog('Crash log', 'values', value),
};

/** Reporting may never be what fails. */
function quietly(report: () => void): void {
  try {
    report();
  } catch (error) {
    developmentLog('Reporting', 'failed', error);
  }
}

export function bugsnagBreadcrumb(
  name: string,
  type: BreadcrumbType,
  metadata: Attributes = {},
): void {
  // The service takes the metadata before the type, the other way round than this function.
  quietly(() => crashReporter.leaveBreadcrumb(name, metadata, type));
}

export function bugsnagError(error: Error, context?: string, severity?: Severity): void {
  // The event is sent only with both parts: a severity without a context, such as the default
  // `info` of an error reported without one, is dropped and `notify` gets `undefined`.
  quietly(() =>
    crashReporter.notify(error, context && severity ? { context, severity } : undefined),
  );
}

/** Called with nothing after a sign-out. */
export function setCrashReportUser(id?: string, email?: string, name?: string): void {
  quietly(() => crashReporter.setUser(id, email, name));
}

const ERROR_AREAS: Record<number, string> = {
  [-1000]: 'payment',
  [-999]: 'deeplink',
  [-998]: 'codepush',
  [-997]: 'api',
  [-996]: 'network',
  [-995]: 'share',
};

/**
 * Where the platform gives no application id, the Android package name from the settings is used.
 * Code -997 gives that name followed by `.api.ErrorDomain`; a code without an area, such as -900,
 * falls under `testing`.
 */
function getErrorDomain(code: number): string {
  const bundle = Application.applicationId ?? settings.stores.androidPackage;
  return `${bundle}.${ERROR_AREAS[code] ?? 'testing'}.ErrorDomain`;
}

export const CorvaneCrashlytics = {
  logMessage(message: string, attributes: Attributes = {}): void {
    quietly(() => {
      if (Platform.OS === 'android') {
        FirebaseCrashlyticsModule.logMessage(foldAttributes(message, attributes));
      } else {
        FirebaseCrashlyticsModule.logMessage(message, attributes);
      }
    });
  },

  logNonFatalError(error: Partial<Error> | undefined, code: number): void {
    quietly(() =>
      FirebaseCrashlyticsModule.logNonFatalError(
        error?.message || error?.name || '',
        code,
        getErrorDomain(code),
      ),
    );
  },

  setUserId: (id: string): void => quietly(() => FirebaseCrashlyticsModule.setUserId(id)),

  setCustomValue: (value: Attributes): void =>
    quietly(() => FirebaseCrashlyticsModule.setCustomValue(value)),
};

/**
 * The order of the checks counts: `{ error: 'Submit failed', status: 500 }` would lose its text if
 * the check for a status alone came first. Empty and zero values count as absent, so an `Error`
 * with an empty message and no status gets the default line, as do null and undefined.
 */
function describeFailure(title: string, failure: unknown): string {
  const { name, message, error, status } = (failure ?? {}) as Record<string, unknown>;
  if (name && message) {
    return `Title : ${title}, name : ${name}, and message : ${message}`;
  }
  if (error && status) {
    return `Error with message : ${error} and response code : ${status}`;
  }
  if (status) {
    return `Error with response code : ${status}`;
  }
  return `Error default with title : ${title}`;
}

/** Makes a readable error of any failure and tells both services. The code names the area. */
export function generateCrashlyticsAndBugsnagError(
  context?: string,
  severity: Severity = 'info',
  title = 'Anonymous',
  failure?: unknown,
  code = -900,
): void {
  const error = new Error(describeFailure(title, failure));
  if (failure instanceof Error) {
    // The new error would otherwise point to this function instead of the place where the failure
    // arose. A plain server answer isn't an `Error`, so its report keeps the stack made here.
    error.stack = failure.stack;
  }
  bugsnagError(error, context, severity);
  CorvaneCrashlytics.logNonFatalError(error, code);
}

// The context doubles as the title, so a `TypeError` in `Home` is described as `Title : Home, name
// : TypeError` and its message. No code is passed, which files it under -900 and thus `testing`.
bindFaultReporter((context, fault) =>
  generateCrashlyticsAndBugsnagError(context, 'warning', context, fault),
);

/** Writes a line of the app's logic, marked as such, to the device's log, which only iOS keeps. */
export function sendLog(text: string): void {
  if (Platform.OS === 'ios') {
    quietly(() => CorvaneNative.sendMessage?.('Corvane Log => RN ' + text));
  }
}
