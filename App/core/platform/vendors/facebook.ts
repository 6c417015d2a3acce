/*
 * Puts the app's Facebook login interface over the SDK, turning its callback-style Graph request
 * into a promise.
 */
import {
  AccessToken,
  GraphRequest,
  GraphRequestManager,
  LoginManager,
} from 'react-native-fbsdk-next';
import type { FacebookLoginModule } from '../facebookLogin';

export const facebookLogin: FacebookLoginModule = {
  logInWithPermissions: (permissions) => LoginManager.logInWithPermissions(permissions),

  getCurrentAccessToken: () => AccessToken.getCurrentAccessToken(),

  requestGraph: (path, values) =>
    new Promise((resolve, reject) => {
      // The SDK wants each value wrapped: `{ fields: 'email' }` becomes `{ fields: { string:
      // 'email' } }`.
      const parameters = Object.fromEntries(
        Object.entries(values).map(([name, value]) => [name, { string: value }]),
      );
      // The first callback settles the promise, so the batch's later `reject` changes nothing
      // after an answer.
      const request = new GraphRequest(path, { parameters }, (error, answer) =>
        error ? reject(error) : resolve(answer ?? {}),
      );
      // The batch ends after its request, and alone when that got no answer at all.
      new GraphRequestManager().addRequest(request).addBatchCallback(reject).start();
    }),

  logOut: () => LoginManager.logOut(),
};
