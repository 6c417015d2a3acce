const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

/** The comparison apps are projects of their own, but take the app's packages where it has them. */
module.exports = (folder) => {
  const config = getDefaultConfig(folder);
  config.watchFolders = [join(__dirname, '..', 'node_modules')];
  return config;
};
