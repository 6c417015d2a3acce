import buildSettings from 'corvane-settings';
import { getBundleHost } from './bundleHost';

/**
 * On a phone "localhost" is the phone. The marketplace runs beside the development server, so
 * in development local addresses take the host from which the app itself was loaded.
 */
function withReachableHost<Settings>(values: Settings): Settings {
  const host = getBundleHost() || 'localhost';
  return host === 'localhost'
    ? values
    : JSON.parse(JSON.stringify(values).replace(/\b(?:[a-z]+\.)?localhost\b/g, host));
}

/** Addresses, keys and names that belong to the build, never to the code. */
export const settings =
  buildSettings.sdk.environment === 'dev' ? withReachableHost(buildSettings) : buildSettings;
