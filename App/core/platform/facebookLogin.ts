import { developmentLog } from './developmentLog';
import { nativeModule } from './nativeModule';

export interface FacebookAccessToken {
  userID: string;
  accessToken: string;
}

interface FacebookLoginModule {
  /** Shows Facebook's dialog, and completes when it has closed, cancelled or not. */
  logInWithPermissions: (permissions: string[]) => Promise<unknown>;
  getCurrentAccessToken: () => Promise<FacebookAccessToken | null>;
  /** A GET request to the Graph API. */
  requestGraph: (path: string, parameters: Record<string, string>) => Promise<{ email?: string }>;
  logOut: () => void;
}

/** In builds without the SDK nobody is ever signed in to Facebook. */
const facebook = nativeModule<FacebookLoginModule>('FBLoginManager', {
  logInWithPermissions: async (permissions) => developmentLog('Facebook', 'log in', permissions),
  getCurrentAccessToken: async () => null,
  requestGraph: () => Promise.reject(new Error('Nobody is signed in to Facebook')),
  logOut: () => developmentLog('Facebook', 'log out'),
});

/** Null when the dialog ended without a token. */
export async function logIn(permissions: string[]): Promise<FacebookAccessToken | null> {
  await facebook.logInWithPermissions(permissions);
  return facebook.getCurrentAccessToken();
}

export async function fetchEmail(): Promise<string | undefined> {
  return (await facebook.requestGraph('/me', { fields: 'email,name' })).email;
}

export function logOut(): void {
  facebook.logOut();
}
