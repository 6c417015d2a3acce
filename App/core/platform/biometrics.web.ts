import type { BiometryType } from './biometrics';

/** A page has no access to the device's sensors. */
export async function fetchBiometryType(): Promise<BiometryType | null> {
  return null;
}

export async function authenticate(): Promise<boolean> {
  return false;
}
