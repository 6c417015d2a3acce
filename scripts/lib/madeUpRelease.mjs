/*
 * Turns settings.example.json into settings that look like a finished release, so that one can be
 * built without real accounts. The example is read as text, its local addresses are swapped for
 * made-up https ones, and the parsed object then gets made-up keys. The result goes into the
 * caller's folder, and the returned variables point a build at it.
 */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './run.mjs';

const FIREBASE_ANDROID = {
  project_info: { project_number: '1', project_id: 'made-up' },
  client: [{ client_info: { android_client_info: { package_name: 'com.corvane.mobile' } } }],
};
const FIREBASE_IOS = `<?xml version="1.0" encoding="UTF-8"?>
<plist version="1.0"><dict><key>GOOGLE_APP_ID</key><string>1:1:ios:1</string></dict></plist>`;

/**
 * Writes the settings of a release with every outside service into the folder, and gives the
 * environment that builds it. No address and no key in them belongs to anybody.
 */
export function writeMadeUpRelease(folder) {
  // Gives back the path, so that the settings name the very file that was written.
  const write = (name, text) => {
    writeFileSync(join(folder, name), text);
    return join(folder, name);
  };
  mkdirSync(folder, { recursive: true });

  const settings = JSON.parse(
    readFileSync(join(root, 'settings.example.json'), 'utf8')
      .replaceAll('localhost:4000', 'corvane.example')
      .replaceAll('http://', 'https://'),
  );
  Object.assign(settings.sdk, {
    environment: 'prod',
    adyenPublicKey: '10001|' + 'A'.repeat(512),
    stripePublishKey: 'pk_made_up',
    appsFlyerKey: 'MadeUpKeyForIos0000000',
    appsFlyerKeyAndroid: 'MadeUpKeyForAndroid000',
    appsFlyerAppId: '123456789',
    onesignalAppId: '11111111-2222-3333-4444-555555555555',
    bugsnagApiKey: 'ab'.repeat(16),
    googleServicesFileIos: write('GoogleService-Info.plist', FIREBASE_IOS),
    googleServicesFileAndroid: write('google-services.json', JSON.stringify(FIREBASE_ANDROID)),
    facebookAppId: '1234567890',
    facebookClientToken: 'made-up-client-token',
  });
  // Like the Adyen and Stripe keys above, this and the signature token must differ from the
  // example's, or refuseExampleSettings turns them down.
  settings.api.affirmPublicKey = 'MADEUPKEY0000001';
  settings.shortLinks.signatureToken = 'made-up-00';
  settings.stores.buildNumber = 42;
  settings.updates.url = 'https://updates.corvane.example/manifest';

  // Written last, since the settings hold the paths of both Firebase files.
  return { RELEASE: '1', SETTINGS_FILE: write('settings.json', JSON.stringify(settings)) };
}
