// An installed SDK is linked into the native projects and starts with the app, unless it is named
// here: those of the services without keys stay out.
const { services } = require('./scripts/lib/settings');

const NATIVE_PACKAGES = {
  firebase: ['app', 'analytics', 'crashlytics', 'remote-config'].map(
    (name) => '@react-native-firebase/' + name,
  ),
  oneSignal: ['react-native-onesignal'],
  appsFlyer: ['react-native-appsflyer'],
  facebook: ['react-native-fbsdk-next'],
};

module.exports = {
  dependencies: Object.fromEntries(
    Object.entries(NATIVE_PACKAGES)
      .flatMap(([service, names]) => (services.includes(service) ? [] : names))
      .map((name) => [name, { platforms: { ios: null, android: null } }]),
  ),
};
