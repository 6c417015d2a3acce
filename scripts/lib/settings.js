// The build's settings, for the bundler, the app's configuration and the linking of native code.
const { existsSync, readFileSync } = require('node:fs');
const { relative, resolve } = require('node:path');
const {
  findServices,
  isKey,
  SERVICE_KEYS,
} = require('../../App/core/platform/vendors/findServices');

const root = resolve(__dirname, '..', '..');
const read = (file) => JSON.parse(readFileSync(resolve(root, file), 'utf8'));

/** The one that SETTINGS_FILE names, else settings.json, else the example. */
const settingsFile = [process.env.SETTINGS_FILE, 'settings.json', 'settings.example.json']
  .filter(Boolean)
  .map((name) => resolve(root, name))
  .find(existsSync);

/** @type {typeof import('../../settings.example.json')} */
const settings = read(settingsFile);
const services = findServices(settings.sdk);

const LOCAL_ADDRESS = /\blocalhost\b|\b127\.0\.0\.1\b/;

/** With the example's values of these, cards and links would go to nobody's account. */
const OWN_KEYS = [
  'api.affirmPublicKey',
  'sdk.adyenPublicKey',
  'sdk.stripePublishKey',
  'shortLinks.signatureToken',
];

/** Every value with its whole name: ["api.pace.minAmount", "250"]. */
function listValues(values, owner = '') {
  return Object.entries(values).flatMap(([name, value]) =>
    value && typeof value === 'object'
      ? listValues(value, `${owner}${name}.`)
      : [[owner + name, value]],
  );
}

function findProblems(environments) {
  const { sdk, updates } = settings;
  const named = process.env.SETTINGS_FILE;
  const example = new Map(listValues(read('settings.example.json')));
  const findNames = (isWrong) =>
    listValues(settings).flatMap(([name, value]) => (isWrong(value, name) ? [name] : []));
  const tell = (problem, names) => names.length > 0 && `${problem}: ${names.join(', ')}`;
  const missingKeys = Object.values(SERVICE_KEYS)
    .filter((names) => names.some((name) => isKey(sdk[name])))
    .flatMap((names) => names.filter((name) => !isKey(sdk[name])));

  return [
    named && !existsSync(resolve(root, named)) && `SETTINGS_FILE names no file: ${named}`,
    !environments.includes(sdk.environment) &&
      `sdk.environment is "${sdk.environment}", not "${environments.join('" or "')}"`,
    tell(
      'addresses of this computer',
      findNames((value) => LOCAL_ADDRESS.test(value)),
    ),
    tell(
      'keys of the example',
      findNames((value, name) => OWN_KEYS.includes(name) && value === example.get(name)),
    ),
    tell('services with only some of their keys lack', missingKeys),
    updates?.url && !updates.url.startsWith('https://') && 'updates.url is no https address',
  ].filter(Boolean);
}

/** Ends a build for shoppers or testers whose settings are still those of development. */
function refuseExampleSettings(environments) {
  const problems = findProblems(environments);
  if (problems.length > 0) {
    throw new Error(
      [
        `A release can't be built with ${relative(root, settingsFile)}:`,
        ...problems.map((problem) => '  - ' + problem),
        'Put the real addresses and keys into settings.json; see "Make a release" in the README.',
      ].join('\n'),
    );
  }
}

module.exports = { refuseExampleSettings, services, settings, settingsFile };
