// Plain JavaScript, because the build reads it too: what it links and what the app loads must agree.

/** The names, below `sdk` in the settings, of the keys that switch each outside service on. */
const SERVICE_KEYS = {
  bugsnag: ['bugsnagApiKey'],
  firebase: ['googleServicesFileIos', 'googleServicesFileAndroid'],
  oneSignal: ['onesignalAppId'],
  appsFlyer: ['appsFlyerKey', 'appsFlyerKeyAndroid', 'appsFlyerAppId'],
  facebook: ['facebookAppId', 'facebookClientToken'],
};

/** Some keys of the example settings only show their form: "DevelopmentKey…", or all zeros. */
const PLACEHOLDER = /DevelopmentKey|^[0-]*$/i;

/** @param {unknown} value */
const isKey = (value) => typeof value === 'string' && !PLACEHOLDER.test(value);

/**
 * The services that have all of their keys.
 * @param {Record<string, unknown>} sdk
 */
const findServices = (sdk) =>
  /** @type {(keyof typeof SERVICE_KEYS)[]} */ (Object.keys(SERVICE_KEYS)).filter((service) =>
    SERVICE_KEYS[service].every((name) => isKey(sdk[name])),
  );

module.exports = { SERVICE_KEYS, isKey, findServices };
