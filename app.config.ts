/*
 * Builds the Expo configuration from the project's settings, so that the environment, the chosen
 * services, the link hosts and the updates address decide what goes into the native apps. Flags
 * and lists are derived first and then spread into one object, where an optional part leaves no
 * key behind when its condition fails. Some values feed two places that must agree: the link hosts
 * serve both the iOS domains and the Android intent filters, and the queried schemes serve both
 * the iOS property list and a plugin.
 */
import type { ExpoConfig } from 'expo/config';
import { refuseExampleSettings, services, settings } from './scripts/lib/settings';

// Any text that isn't empty counts for `RELEASE`, so `RELEASE=0` turns the check on too. It stands
// before everything that is derived from the settings, so an error thrown here ends the evaluation
// before a configuration exists.
if (process.env.RELEASE || process.env.EAS_BUILD_PROFILE === 'production') {
  refuseExampleSettings(['prod']);
}

type Plugins = NonNullable<ExpoConfig['plugins']>;

const { sdk, shortLinks, storefront, stores, updates } = settings;
/**
 * Every environment but `prod` adds two hosts and a second URL scheme. With the storefront at
 * `shop.example`, links to `uat-shop.example` and `sit-shop.example` open the app as well, while a
 * host with a port, such as `localhost:8081`, is filtered out.
 */
const isProduction = sdk.environment === 'prod';
/**
 * Decides on the services files of both systems and on dynamic frameworks for iOS. The plugins
 * follow from `services` itself, so both must keep reading the same list.
 */
const hasFirebase = services.includes('firebase');
/**
 * One number serves both systems, as the text `'1'` for iOS and the number 1 for Android. The
 * fallback applies only to null or undefined.
 */
const buildNumber = stores.buildNumber ?? 1;

/** Whose links open the app. The systems verify this only for public hosts. */
const linkHosts = [
  storefront.host,
  ...(isProduction ? [] : ['uat-' + storefront.host, 'sit-' + storefront.host]),
  new URL(shortLinks.baseUrl).host,
].filter((host) => !/localhost|:/.test(host));

/** `canOpenURL` says no to every scheme that isn't declared. */
const queriedSchemes = ['http', 'line', 'mailto', 'sms', 'tel'];

/**
 * The type asks for an entry for each service name, so a new service doesn't compile until its
 * plugins are stated; an empty list says that it needs none here. Entries are built for services
 * that aren't chosen too, but only the chosen ones reach `plugins`.
 */
const servicePlugins: Record<(typeof services)[number], Plugins> = {
  bugsnag: [],
  firebase: ['@react-native-firebase/app', '@react-native-firebase/crashlytics'],
  oneSignal: [
    [
      'onesignal-expo-plugin',
      {
        mode: sdk.environment === 'dev' ? 'development' : 'production',
        disableLocation: true,
        // The app's own, which Expo sets: Xcode builds no extension for older systems.
        iPhoneDeploymentTarget: '16.4',
      },
    ],
  ],
  appsFlyer: ['react-native-appsflyer'],
  facebook: [
    [
      'react-native-fbsdk-next',
      {
        appID: sdk.facebookAppId,
        clientToken: sdk.facebookClientToken,
        displayName: 'Corvane',
        scheme: 'fb' + sdk.facebookAppId,
        isAutoInitEnabled: true,
      },
    ],
  ],
};

const font = (file: string) => `./App/res/fonts/${file}.ttf`;
/**
 * Joins several files under one family name for Android, where the weight then picks the file: for
 * `Lato`, 400 gives `Lato-Regular` and 900 gives `Lato-Black`. The family name need not match the
 * file, as with `Georgia`, which is drawn with Gelasio.
 */
const family = (fontFamily: string, ...faces: [file: string, weight: number][]) => ({
  fontFamily,
  fontDefinitions: faces.map(([file, weight]) => ({ path: font(file), weight })),
});

/**
 * Two plugins, for the camera and for the image picker, set the same iOS permission text. Sharing
 * the constant keeps one from replacing the other's words with different ones.
 */
const cameraPermission = 'Corvane uses the camera to search by photo and to read QR codes.';
const photosPermission = 'Corvane uses the photo that you choose to find similar pieces.';

/**
 * `runtimeVersion` follows `version`, so an update reaches only apps built with the same version:
 * once this is 1.0.1, updates published for it pass by installed 1.0.0 apps. A change to native
 * code therefore needs a new `version`, since a higher build number alone doesn't separate the
 * two.
 */
const config: ExpoConfig = {
  name: 'Corvane',
  slug: 'corvane',
  version: '1.0.0',
  scheme: isProduction ? ['vovedevara'] : ['vovedevara', 'vedudodiruvudi'],
  orientation: 'default',
  icon: './App/res/images/app-icon.png',
  userInterfaceStyle: 'light',
  platforms: ['ios', 'android', 'web'],
  runtimeVersion: { policy: 'appVersion' },
  updates: updates?.url
    ? {
        url: updates.url,
        // The shell checks, at its start and at each return to the front.
        checkAutomatically: 'NEVER',
        requestHeaders: { 'expo-channel-name': sdk.environment },
        ...(updates.certificateFile && {
          codeSigningCertificate: updates.certificateFile,
          codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
        }),
      }
    : { enabled: false },
  ios: {
    bundleIdentifier: 'com.corvane.mobile',
    buildNumber: String(buildNumber),
    supportsTablet: true,
    usesAppleSignIn: true,
    associatedDomains: linkHosts.map((host) => 'applinks:' + host),
    infoPlist: { LSApplicationQueriesSchemes: queriedSchemes },
    ...(hasFirebase && { googleServicesFile: sdk.googleServicesFileIos }),
  },
  android: {
    package: 'com.corvane.mobile',
    versionCode: buildNumber,
    adaptiveIcon: {
      foregroundImage: './App/res/images/app-icon-foreground.png',
      backgroundColor: '#141414',
    },
    intentFilters: linkHosts.map((host) => ({
      action: 'VIEW',
      autoVerify: true,
      category: ['BROWSABLE', 'DEFAULT'],
      data: [{ scheme: 'https', host }],
    })),
    // What the app keeps is one member's: the rules of expo-secure-store say the same to Android 12.
    allowBackup: false,
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      // The store grants these only to apps that need all photos; picking one asks for nothing.
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
    ],
    ...(hasFirebase && { googleServicesFile: sdk.googleServicesFileAndroid }),
  },
  plugins: [
    ...services.flatMap((service) => servicePlugins[service]),
    ...(services.includes('facebook') ? [] : ['./scripts/plugins/withoutFacebook']),
    ['./scripts/plugins/withQueriedSchemes', queriedSchemes],
    './scripts/plugins/withOwnBackupRules',
    './scripts/plugins/withLaunchLinkOnce',
    [
      'expo-build-properties',
      {
        ios: {
          // iOS 27 stops every app at launch that doesn't live in scenes.
          enableSceneSupport: true,
          // Firebase comes as Swift packages, which collide when they are linked statically.
          ...(hasFirebase && { useFrameworks: 'dynamic' }),
        },
      },
    ],
    [
      'expo-splash-screen',
      { image: './App/res/images/splash.png', imageWidth: 288, backgroundColor: '#141414' },
    ],
    [
      'expo-audio',
      { microphonePermission: false, recordAudioAndroid: false, enableBackgroundPlayback: false },
    ],
    ['expo-camera', { cameraPermission, microphonePermission: false, recordAudioAndroid: false }],
    ['expo-image-picker', { photosPermission, cameraPermission, microphonePermission: false }],
    [
      'expo-media-library',
      {
        photosPermission,
        savePhotosPermission: 'Corvane saves the photos that you take to your library.',
        granularPermissions: [],
      },
    ],
    'expo-apple-authentication',
    [
      'expo-local-authentication',
      { faceIDPermission: 'Corvane checks that it is you before signing you in.' },
    ],
    'expo-secure-store',
    [
      'expo-font',
      {
        // Unlike Android, iOS slants no upright face.
        ios: {
          fonts: ['Lato-Regular', 'Lato-Italic', 'Lato-Black', 'Lato-BlackItalic'].map(font),
        },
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
