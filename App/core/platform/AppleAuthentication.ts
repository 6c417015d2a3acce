/*
 * Asks iOS for an Apple sign-in and reshapes the answer into one credential, with the name both
 * joined and in parts.
 */
import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication';
import { Platform } from 'react-native';

/** Apple tells the name at the first sign-in only. */
export interface AppleCredential {
  fullName?: string;
  fullNameData?: { givenName?: string | null; familyName?: string | null } | null;
  identityToken?: string | null;
}

export const AppleAuthentication = {
  isFeatureActive: (): boolean => Platform.OS === 'ios' && parseInt(Platform.Version, 10) >= 13,

  /** Fails when the user cancels. */
  async requestAppleAuthentication(): Promise<AppleCredential> {
    const { fullName: name, identityToken } = await signInAsync({
      requestedScopes: [AppleAuthenticationScope.FULL_NAME, AppleAuthenticationScope.EMAIL],
    });
    // Absent parts are dropped before joining, so a given name alone gets no trailing blank, and
    // no name at all gives an empty text.
    const fullName = [name?.givenName, name?.familyName].filter(Boolean).join(' ');
    return { fullName, fullNameData: name, identityToken };
  },
};
