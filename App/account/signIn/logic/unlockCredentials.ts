import { authenticate, fetchBiometryType } from '../../../core/platform/biometrics';
import { DeviceStore, type LoginCredentials } from '../../../core/platform/DeviceStore';
import { LabelStore } from '../../../localisation/LabelStore';
import { SignInMethod, type SignInMethodCode } from '../../logic/SignInMethod';

/**
 * The quick sign-in: gives the stored credentials to the finger that may have them. Nobody is asked
 * for a finger unless it is switched on, and what is stored fits the method.
 */
export async function unlockCredentials(
  method: SignInMethodCode,
): Promise<LoginCredentials | null> {
  if (!(await fetchBiometryType()) || !(await DeviceStore.isFingerprintLoginActive())) {
    return null;
  }
  const stored = await DeviceStore.getLoginCredentials();
  if (!stored || !stored.username) {
    return null;
  }
  if (stored.username.includes('@') !== (method === SignInMethod.email)) {
    return null;
  }
  const isOwner = await authenticate(
    LabelStore.getLabelWithKey('loginScreen-fingerprintMessage'),
    LabelStore.getLabelWithKey('common-cancel'),
  );
  return isOwner ? stored : null;
}
