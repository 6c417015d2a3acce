/*
 * Chooses a service's adapter in browsers, where only the crash reporter has one; a service
 * without its keys or without a loader here gives undefined.
 */
import { SdkConfig } from '../SdkConfig';
import { createBrowserCrashReporter } from './bugsnagInBrowser';
import { findServices } from './findServices';
import type { Vendors } from './loadVendor';

/** The other SDKs are made for phones. */
const LOADERS: { [Name in keyof Vendors]?: () => Vendors[Name] } = {
  bugsnag: () => ({ crashReporter: createBrowserCrashReporter() }),
};

export function loadVendor<Name extends keyof Vendors>(name: Name): Vendors[Name] | undefined {
  return findServices(SdkConfig).includes(name) ? LOADERS[name]?.() : undefined;
}
