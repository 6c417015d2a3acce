import * as LocalAuthentication from 'expo-local-authentication';

export type BiometryType = 'Fingerprint' | 'FaceID';

/** The sensor that can tell the device's owner; null without one, or with nobody enrolled. */
export async function fetchBiometryType(): Promise<BiometryType | null> {
  try {
    if (!(await LocalAuthentication.isEnrolledAsync())) {
      return null;
    }
    const types = await LocalAuthentication.supportedAuthenticationTypesAsync();
    if (types.includes(LocalAuthentication.AuthenticationType.FINGERPRINT)) {
      return 'Fingerprint';
    }
    return types.length > 0 ? 'FaceID' : null;
  } catch {
    return null;
  }
}

/** Whether the owner has passed the check. The device's passcode is no substitute for it. */
export async function authenticate(promptMessage: string, cancelLabel: string): Promise<boolean> {
  try {
    const options = { promptMessage, cancelLabel, disableDeviceFallback: true };
    return (await LocalAuthentication.authenticateAsync(options)).success;
  } catch {
    return false;
  }
}
