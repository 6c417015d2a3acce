import { AppVersion } from '../platform/AppVersion';

/** A storage key of its own per suffix and, for marks of a first run, per version of the app. */
export function generateDeviceStoreWith(
  key: string,
  suffix?: string | null,
  withAppVersion = false,
): string {
  const version = withAppVersion ? AppVersion.getAppVersion() : undefined;
  return [key, suffix, version].filter(Boolean).join('-');
}
