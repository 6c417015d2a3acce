/**
 * Expo's transformer, but browsers get the double density of a picture that has one: Expo gives
 * them the single density alone, which looks blurred on every phone and newer screen. Remove
 * this when Expo chooses by the screen's density itself.
 */
const { existsSync } = require('node:fs');
const path = require('node:path');
const expo = require('@expo/metro-config/build/transform-worker/transform-worker');

const ENDING = /(\.(?:png|jpe?g))"/;

async function transform(config, projectRoot, filename, data, options) {
  const result = await expo.transform(config, projectRoot, filename, data, options);
  const { dir, name, ext } = path.parse(path.resolve(projectRoot, filename));
  const isPicture = options.type === 'asset' && options.platform === 'web';
  if (isPicture && existsSync(path.join(dir, `${name}@2x${ext}`))) {
    for (const { data: output } of result.output) {
      output.code = output.code.replace(ENDING, '@2x$1"');
    }
  }
  return result;
}

module.exports = { ...expo, transform };
