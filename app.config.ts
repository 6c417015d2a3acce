import type { ExpoConfig } from 'expo/config';

const font = (file: string) => `./App/res/fonts/${file}.ttf`;
const family = (fontFamily: string, ...faces: [file: string, weight: number][]) => ({
  fontFamily,
  fontDefinitions: faces.map(([file, weight]) => ({ path: font(file), weight })),
});

const cameraPermission = 'Corvane uses the camera to search by photo and to read QR codes.';
const photosPermission = 'Corvane uses the photo that you choose to find similar pieces.';

const config: ExpoConfig = {
  name: 'Corvane',
  slug: 'corvane',
  version: '1.0.0',
  scheme: ['vovedevara', 'vedudodiruvudi'],
  orientation: 'default',
  icon: './App/res/images/app-icon.png',
  userInterfaceStyle: 'light',
  platforms: ['ios', 'android', 'web'],
  ios: { bundleIdentifier: 'com.corvane.mobile', supportsTablet: true, usesAppleSignIn: true },
  android: {
    package: 'com.corvane.mobile',
    adaptiveIcon: {
      foregroundImage: './App/res/images/app-icon-foreground.png',
      backgroundColor: '#141414',
    },
  },
  plugins: [
    ['expo-camera', { cameraPermission, microphonePermission: false, recordAudioAndroid: false }],
    ['expo-image-picker', { photosPermission, cameraPermission, microphonePermission: false }],
    [
      'expo-media-library',
      {
        photosPermission,
        savePhotosPermission: 'Corvane saves the photos that you take to your library.',
        granularPermissions: ['photo'],
      },
    ],
    [
      'expo-audio',
      { microphonePermission: false, recordAudioAndroid: false, enableBackgroundPlayback: false },
    ],
    'expo-apple-authentication',
    [
      'expo-local-authentication',
      { faceIDPermission: 'Corvane checks that it is you before signing you in.' },
    ],
    [
      'expo-font',
      {
        ios: { fonts: [font('Lato-Regular'), font('Lato-Black')] },
        android: {
          fonts: [
            family('Lato', ['Lato-Regular', 400], ['Lato-Black', 900]),
            family('Georgia', ['Gelasio-Regular', 400], ['Gelasio-Bold', 900]),
            family('SFNS Display', ['Inter-Medium', 500]),
            family('Quentin', ['Allura-Regular', 400]),
            family('DeVinne BT', ['OldStandard-Regular', 400]),
          ],
        },
      },
    ],
  ],
  web: { bundler: 'metro', output: 'single', favicon: './App/res/images/favicon.png' },
};

export default config;
