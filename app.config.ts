import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';

/** `settings.json` is the build's own; without it the example's values run the local marketplace. */
function readSettings(): unknown {
  const own = join(__dirname, 'settings.json');
  const example = join(__dirname, 'settings.example.json');
  return JSON.parse(readFileSync(existsSync(own) ? own : example, 'utf8'));
}

const config: ExpoConfig = {
  name: 'Corvane',
  slug: 'corvane',
  version: '1.0.0',
  scheme: ['vovedevara', 'vedudodiruvudi'],
  orientation: 'default',
  icon: './App/res/images/app-icon.png',
  userInterfaceStyle: 'light',
  platforms: ['ios', 'android', 'web'],
  ios: { bundleIdentifier: 'com.corvane.mobile', supportsTablet: true },
  android: {
    package: 'com.corvane.mobile',
    adaptiveIcon: {
      foregroundImage: './App/res/images/app-icon-foreground.png',
      backgroundColor: '#ffffff',
    },
  },
  web: { bundler: 'metro', output: 'single', favicon: './App/res/images/favicon.png' },
  extra: { settings: readSettings() },
};

export default config;
