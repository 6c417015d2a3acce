const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const ATTRIBUTES = ['allowBackup', 'fullBackupContent', 'dataExtractionRules'];

/** An SDK may bring backup rules too, and then the build stops unless it is told whose count. */
module.exports = (config) =>
  withAndroidManifest(config, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    application.$['tools:replace'] = ATTRIBUTES.map((name) => 'android:' + name).join();
    return android;
  });
