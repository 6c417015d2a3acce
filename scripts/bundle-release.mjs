// Proves that a release with every outside service can be bundled and names the work of others in
// it, and that no way of making a release takes the example settings.
import assert from 'node:assert/strict';
import { readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { writeMadeUpRelease } from './lib/madeUpRelease.mjs';
import { root, run } from './lib/run.mjs';

const folder = join(root, 'dist', 'made-up-release');
const notices = join(folder, 'licences.txt');
const env = { ...writeMadeUpRelease(folder), NOTICES_FILE: notices };

const exported = await run('expo', ['export', '--output-dir', join(folder, 'bundles')], { env });
assert.equal(exported.code, 0, exported.output);

const readScripts = (platform, name = /\.(js|hbc)$/) => {
  const scripts = join(folder, 'bundles', '_expo', 'static', 'js', platform);
  return readdirSync(scripts)
    .filter((file) => name.test(file))
    .map((file) => readFileSync(join(scripts, file), 'latin1'))
    .join('');
};

/** Names that stand only in the SDKs' own code. */
const PHONE_SDKS = [
  'Bugsnag Expo',
  'RNFBTurboCrashlytics',
  'RNOneSignal',
  'RNAppsFlyer',
  'FBLoginManager',
];
const BROWSER_SDK = 'Bugsnag JavaScript';

for (const platform of ['android', 'ios', 'web']) {
  const code = readScripts(platform);
  const findIn = (names) => names.filter((name) => code.includes(name));
  assert.deepEqual(findIn(['ExpoFetchModule']), [], "Expo's fetch is back");
  assert.deepEqual(findIn(['made-up-client-token', 'localhost:4000']), ['made-up-client-token']);
  assert.deepEqual(
    findIn([...PHONE_SDKS, BROWSER_SDK]),
    platform === 'web' ? [BROWSER_SDK] : PHONE_SDKS,
  );
}
assert.ok(!readScripts('web', /^index-/).includes(BROWSER_SDK), 'The first page holds an SDK');

/** Of browsers, of phones, of both, without a text of its own, and one that only makes the app. */
const packages = ['react-dom', 'react-native-onesignal', 'redux', 'expo-updates', 'typescript'];
const text = readFileSync(notices, 'utf8');
assert.deepEqual(
  packages.filter((name) => new RegExp(`^${name} \\d[\\s\\S]*?\\bCopyright\\b`, 'm').test(text)),
  packages.slice(0, -1),
);
assert.match(text, /^zxing-wasm \d[^-]*MIT License/m);
assert.match(text, /ZXing authors[^]*Apache License[^]*Robin Stuart/);

// The second command is what Xcode and Gradle run for a release, of which nobody has told them.
const embed = ['export:embed', '--platform', 'ios', '--dev', 'false', '--bundle-output'];
for (const [command, args, more] of [
  ['node', ['scripts/release.mjs']],
  ['expo', [...embed, join(folder, 'main.jsbundle')]],
  ['expo', ['config'], { RELEASE: '1' }],
]) {
  const { code, output } = await run(command, args, {
    env: { SETTINGS_FILE: 'settings.example.json', ...more },
  });
  assert.notEqual(code, 0, `${args[0]} took the example settings`);
  assert.match(output, /A release can't be built with settings.example.json/);
}
rmSync(folder, { recursive: true, force: true });
