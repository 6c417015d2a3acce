import { developmentLog } from './developmentLog';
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

/** In builds without the SDK nobody is ever signed in to Facebook. */
const withoutSdk: FacebookLoginModule = {
  async logInWithPermissions(permissions) {
    developmentLog('Facebook', 'log in', permissions);
    return { isCancelled: true };
  },
  getCurrentAccessToken: async () => null,
  requestGraph: () => Promise.reject(new Error('Nobody is signed in to Facebook')),
  logOut: () => developmentLog('Facebook', 'log out'),
};

const facebook = loadVendor('facebook')?.facebookLogin ?? withoutSdk;

/** Null when the dialog ended without a token. */
export async function logIn(permissions: string[]): Promise<FacebookAccessToken | null> {
  const { isCancelled } = await facebook.logInWithPermissions(permissions);
  // The SDK keeps the token of an earlier dialog, with which a refusal would sign in.
  return isCancelled ? null : facebook.getCurrentAccessToken();
}

export async function fetchEmail(): Promise<string | undefined> {
  return (await facebook.requestGraph('/me', { fields: 'email,name' })).email;
}

export function logOut(): void {
  facebook.logOut();
}
