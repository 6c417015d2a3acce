import { loadVendor } from './vendors/loadVendor';

export interface FacebookAccessToken {
  userID: string;
  accessToken: string;
}

export interface FacebookLoginModule {
  /** Shows Facebook's dialog, and completes when it has closed, cancelled or not. */
  logInWithPermissions: (permissions: string[]) => Promise<{ isCancelled: boolean }>;
  getCurrentAccessToken: () => Promise<FacebookAccessToken | null>;
  /** A GET request to the Graph API. */
  requestGraph: (path: string, parameters: Record<string, string>) => Promise<{ email?: string }>;
  logOut: () => void;
}

const facebook = loadVendor('facebook')?.facebookLogin;

/** Browsers and builds without its keys have no SDK: the way in is left out there. */
export const hasFacebookLogin = facebook !== undefined;

/** Null when the user has cancelled the dialog. */
export async function logIn(permissions: string[]): Promise<FacebookAccessToken | null> {
  const result = await facebook?.logInWithPermissions(permissions);
  // The SDK keeps the token of an earlier dialog, with which a refusal would sign in.
  if (!result || result.isCancelled) {
    return null;
  }
  const token = await facebook?.getCurrentAccessToken();
  if (!token) {
    // iPhones whose user forbids tracking get a limited sign-in, which has no access token.
    throw new Error('Facebook gave no access token');
  }
  return token;
}

export async function fetchEmail(): Promise<string | undefined> {
  return (await facebook?.requestGraph('/me', { fields: 'email,name' }))?.email;
}

export function logOut(): void {
  facebook?.logOut();
}
