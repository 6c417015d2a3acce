/*
 * In a browser the sign-in counts as inactive, and requesting it rejects.
 */
import type { AppleCredential } from './AppleAuthentication';

export const AppleAuthentication = {
  isFeatureActive: (): boolean => false,

  requestAppleAuthentication: (): Promise<AppleCredential> =>
    Promise.reject(new Error('Sign in with Apple needs iOS')),
};
