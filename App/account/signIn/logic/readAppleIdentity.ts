import { getText } from '../../../core/common/getText';
import type { AppleCredential } from '../../../core/platform/AppleAuthentication';

/** The token's middle part is JSON, as UTF-8 in Base64url. Checking the token is the server's job. */
function readEmailClaim(token: string): string {
  try {
    const bytes = atob(token.split('.')[1].replace(/-/g, '+').replace(/_/g, '/'));
    const escaped = [...bytes].map(
      (byte) => '%' + byte.charCodeAt(0).toString(16).padStart(2, '0'),
    );
    return getText(JSON.parse(decodeURIComponent(escaped.join(''))).email);
  } catch {
    return '';
  }
}

export function readAppleIdentity({ fullName, fullNameData, identityToken }: AppleCredential) {
  const token = identityToken ?? '';
  return {
    username: fullName || readEmailClaim(token),
    token,
    givenName: fullNameData?.givenName,
    familyName: fullNameData?.familyName,
  };
}
