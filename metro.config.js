const { getDefaultConfig } = require('expo/metro-config');
const { writeNotices } = require('./scripts/lib/notices');
const { refuseExampleSettings, settingsFile } = require('./scripts/lib/settings');
const loadSharedPartsLater = require('./scripts/metro-serializer');

/**
 * Android's side of Expo's `fetch` hands an answer that breaks off over as if it were whole: a list
 * would seem empty. Told so while its modules are bundled, Expo leaves React Native's own in place.
 */
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

const config = getDefaultConfig(__dirname);
// What was transformed without that must not come back from the cache, which knows no variables.
config.cacheVersion = 'react-native-fetch';
config.transformerPath = require.resolve('./scripts/metro-transformer');
// The browser's QR decoder is a file of the build.
config.resolver.assetExts.push('wasm');
config.serializer.customSerializer = loadSharedPartsLater(config.serializer.customSerializer);
if (process.env.NOTICES_FILE) {
  config.serializer.customSerializer = writeNotices(
    process.env.NOTICES_FILE,
    config.serializer.customSerializer,
  );
}

/** Xcode and Gradle bundle with one of these commands. */
const isForBinary = process.argv.some((word) => /^(export:embed|run:ios|run:android)$/.test(word));

/**
 * The browser's `Animated` imports two animated lists that the app doesn't use, and with them all
 * of the list machinery, before the first page. Lint keeps the app from using them.
 */
const ANIMATED_LISTS = /^\.\/components\/Animated(Flat|Section)List$/;

config.resolver.resolveRequest = (context, moduleName, platform) => {
  if (platform === 'web' && ANIMATED_LISTS.test(moduleName)) {
    return { type: 'empty' };
  }
  if (moduleName !== 'corvane-settings') {
    return context.resolveRequest(context, moduleName, platform);
  }
  // Such a binary could go to a store, whether or not anybody called it a release.
  if (isForBinary && !context.dev) {
    refuseExampleSettings(['prod', 'stg']);
  }
  return { type: 'sourceFile', filePath: settingsFile };
};

module.exports = config;
