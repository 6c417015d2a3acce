const { existsSync } = require('node:fs');
const { resolve } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const loadSharedPartsLater = require('./scripts/metro-serializer');

const config = getDefaultConfig(__dirname);
config.transformerPath = require.resolve('./scripts/metro-transformer');
// The browser's QR decoder is a file of the build.
config.resolver.assetExts.push('wasm');
config.serializer.customSerializer = loadSharedPartsLater(config.serializer.customSerializer);

/**
 * The import 'corvane-settings' is the build's settings file: the one SETTINGS_FILE names, else
 * settings.json, else the example's values, which run the local marketplace.
 */
const settingsFile = [process.env.SETTINGS_FILE, 'settings.json', 'settings.example.json']
  .filter(Boolean)
  .map((name) => resolve(__dirname, name))
  .find(existsSync);

config.resolver.resolveRequest = (context, moduleName, platform) =>
  moduleName === 'corvane-settings'
    ? { type: 'sourceFile', filePath: settingsFile }
    : context.resolveRequest(context, moduleName, platform);

module.exports = config;
