import type { ExpoConfig } from 'expo/config';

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
};

export default config;
