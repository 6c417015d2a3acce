// Proves that the native projects can be generated and hold what the app needs: as in development,
// and as a release with every outside service. They are made in folders of their own, since
// generating them in place would also rewrite package.json.
import { cpSync, existsSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { join } from 'node:path';
import { writeMadeUpRelease } from './lib/madeUpRelease.mjs';
import { root, run } from './lib/run.mjs';

/**
 * Paths relative to the repository, copied to the same places in each generated project so that
 * their requires of one another still resolve: `react-native.config.js` needs
 * `scripts/lib/settings.js`, for one. Whatever the app's config comes to read from the repository
 * belongs here too, except packages, which are reached through a link.
 */
const SOURCES = [
  'package.json',
  'app.config.ts',
  'react-native.config.js',
  'settings.example.json',
  'index.js',
  'tsconfig.json',
  'App/res',
  'App/core/platform/vendors/findServices.js',
  'scripts/lib/settings.js',
  'scripts/plugins',
];

/**
 * These paths are relative to the generated project, not to the repository.
 */
const MANIFEST = 'android/app/src/main/AndroidManifest.xml';
const ACTIVITY = 'android/app/src/main/java/com/corvane/mobile/MainActivity.kt';
const GRADLE = 'android/app/build.gradle';
const INFO = 'ios/Corvane/Info.plist';
const ENTITLEMENTS = 'ios/Corvane/Corvane.entitlements';
const UPDATES = 'ios/Corvane/Supporting/Expo.plist';
const APP_DELEGATE = 'ios/Corvane/AppDelegate.swift';
const XCODE_PROJECT = 'ios/Corvane.xcodeproj/project.pbxproj';
const LAUNCH_PICTURE = 'ios/Corvane/Images.xcassets/SplashScreenLogo.imageset/Contents.json';
/** What the manifest's name for the rules stands for. */
const BACKUP_RULES =
  'node_modules/expo-secure-store/android/src/main/res/xml/secure_store_data_extraction_rules.xml';
/** No file of the projects: the packages that the native builds would link. */
const LINKED = 'linked.json';

/**
 * Pairs of a file and a pattern that must be found in both projects. Keep the `g` flag off: such a
 * pattern remembers where it last matched, and both runs test these same objects. Where `s` lets a
 * pattern cross lines, a lookahead such as `(?!</array>)` keeps the match within one element.
 */
const ALWAYS = [
  [GRADLE, /applicationId 'com.corvane.mobile'/],
  [MANIFEST, /android:scheme="vovedevara"/],
  ...['line', 'mailto', 'tel'].flatMap((scheme) => [
    [MANIFEST, new RegExp(`<queries>.*android:scheme="${scheme}".*</queries>`, 's')],
    [INFO, new RegExp(`LSApplicationQueriesSchemes</key>((?!</array>).)*>${scheme}<`, 's')],
  ]),
  ...['SYSTEM_ALERT_WINDOW', 'READ_MEDIA_IMAGES', 'READ_MEDIA_VISUAL_USER_SELECTED'].map((name) => [
    MANIFEST,
    new RegExp(name + '" tools:node="remove"'),
  ]),
  // No backup takes the saved profile, which lies in the app's database.
  [MANIFEST, /android:allowBackup="false"/],
  [MANIFEST, /android:dataExtractionRules="@xml\/secure_store_data_extraction_rules"/],
  [MANIFEST, /tools:replace="android:allowBackup,[\w:,]*android:dataExtractionRules"/],
  [BACKUP_RULES, /<device-transfer>\s*<include domain="sharedpref"/],
  [ACTIVITY, /onPostCreate\([^}]*savedInstanceState != null \|\|[^}]*fromHistory[^}]*data = null/],
  ['android/app/src/main/res/values/colors.xml', /"splashscreen_background">#141414</],
  ['ios/Corvane/SplashScreen.storyboard', / image="SplashScreenLogo"/],
  [LAUNCH_PICTURE, /"image@3x.png"/],
  [INFO, /UISceneDelegateClassName<\/key>\s*<string>EXExpoAppSceneDelegate</],
  [APP_DELEGATE, /class AppDelegate: ExpoAppDelegate, ExpoReactNativeFactoryProvider/],
  [INFO, /<string>Lato-Italic.ttf</],
  [INFO, /<string>vovedevara</],
  ...['Camera', 'PhotoLibrary', 'PhotoLibraryAdd', 'FaceID'].map((facility) => [
    INFO,
    new RegExp(`NS${facility}UsageDescription</key>\\s*<string>Corvane `),
  ]),
  [ENTITLEMENTS, /applesignin/],
  [LINKED, /"react-native-webview"/],
];

/**
 * A permission counts only when its tag closes right after the name: `READ_MEDIA_IMAGES"
 * tools:node="remove"` passes, as `ALWAYS` demands. In the Xcode pattern `\2` is the first version
 * found: 15.1 followed by 16.0 matches and is a fault, 15.1 twice is not.
 */
const NEVER = [
  [MANIFEST, /(RECORD_AUDIO|FOREGROUND_SERVICE\w*|READ_MEDIA_\w+)"\s*\/>/],
  [BACKUP_RULES, /<include domain="(?!sharedpref")/],
  // Two targets of one project that ask for different systems.
  [XCODE_PROJECT, /(IPHONEOS_DEPLOYMENT_TARGET = )([\d.]+);.*\1(?!\2;)/s],
  [INFO, /NSMicrophoneUsageDescription|<string>audio</],
];

/**
 * Wanted in development and unwanted in the release, so a pattern here must not fit anything that
 * both projects hold.
 */
const IN_DEVELOPMENT_ONLY = [
  [MANIFEST, /android:scheme="vedudodiruvudi"/],
  [MANIFEST, /updates.ENABLED" android:value="false"/],
  [INFO, /<string>vedudodiruvudi</],
  ['ios/Podfile', /use_expo_modules!\(exclude: \['react-native-fbsdk-next'\]\)/],
];

/**
 * The reverse of the list above. The literal values have to agree with the settings that
 * `writeMadeUpRelease` provides. `\b` keeps 42 from matching 420, and `@?` covers both scoped and
 * unscoped package names.
 */
const IN_RELEASE_ONLY = [
  ...['corvane.example', 'short.corvane.example'].flatMap((host) => [
    [MANIFEST, new RegExp(`autoVerify="true"((?!</intent-filter>).)*host="${host}"`, 's')],
    [ENTITLEMENTS, new RegExp(`>applinks:${host}<`)],
  ]),
  [GRADLE, /versionCode 42\b/],
  [INFO, /CFBundleVersion<\/key>\s*<string>42</],
  [MANIFEST, /EXPO_UPDATE_URL" android:value="https:\/\/updates.corvane.example/],
  [MANIFEST, /CHECK_ON_LAUNCH" android:value="NEVER"/],
  [UPDATES, /EXUpdatesURL<\/key>\s*<string>https:\/\/updates.corvane.example/],
  [UPDATES, /EXUpdatesCheckOnLaunch<\/key>\s*<string>NEVER</],
  [GRADLE, /com.google.gms.google-services/],
  [GRADLE, /com.google.firebase.crashlytics/],
  ['android/app/google-services.json', /made-up/],
  ['ios/Corvane/GoogleService-Info.plist', /GOOGLE_APP_ID/],
  ['ios/Podfile.properties.json', /"ios.useFrameworks": "dynamic"/],
  [APP_DELEGATE, /FirebaseApp.configure\(\)/],
  [APP_DELEGATE, /AppsFlyerAttribution.shared\(\).handleOpen/],
  [APP_DELEGATE, /AppsFlyerAttribution.shared\(\).continue/],
  [ENTITLEMENTS, /aps-environment<\/key>\s*<string>production</],
  ['ios/Podfile', /OneSignalNotificationServiceExtension/],
  [MANIFEST, /com.facebook.sdk.ClientToken/],
  [INFO, /<string>fb1234567890</],
  ...[
    'firebase/app',
    'firebase/analytics',
    'firebase/crashlytics',
    'firebase/remote-config',
    'onesignal',
    'appsflyer',
    'fbsdk-next',
  ].map((name) => [LINKED, new RegExp(`"@?react-native-${name}"`)]),
];

/** Generates the projects and gives what is wrong with them. */
async function findFaults(name, prepare, wanted, unwanted) {
  // A folder for each name lets the two runs go on side by side. What an interrupted run left
  // behind goes first.
  const cwd = join(root, 'dist', 'native-projects', name);
  rmSync(cwd, { recursive: true, force: true });
  SOURCES.forEach((file) => cpSync(join(root, file), join(cwd, file), { recursive: true }));
  // Has to follow the copying, which creates the folder. Through the link the tools find their
  // packages without an install, and `BACKUP_RULES` can be read like a project's file.
  symlinkSync(join(root, 'node_modules'), join(cwd, 'node_modules'), 'dir');
  // `prepare` gets the filled folder and returns the variables that both commands run with.
  const options = { cwd, env: prepare(cwd) };

  const prebuild = await run('expo', ['prebuild', '--no-install', '--platform', 'all'], options);
  // Asking for iOS is enough: `react-native.config.js` leaves a package out of both platforms or
  // of neither.
  const linking = await run(
    'expo-modules-autolinking',
    ['react-native-config', '--platform', 'ios', '--json'],
    options,
  );
  // A missing file reads as empty, so a wanted entry is reported as lacking instead of throwing,
  // and an unwanted one counts as absent.
  const read = (file) => (existsSync(join(cwd, file)) ? readFileSync(join(cwd, file), 'utf8') : '');
  const isThere = ([file, pattern]) => pattern.test(file === LINKED ? linking.output : read(file));

  const failure = [prebuild, linking].find(({ code }) => code !== 0);
  // After a failed command its output alone is reported, since every missing file would only add
  // noise. Otherwise an entry becomes a line such as `android/app/build.gradle lacks /versionCode
  // 42\b/`.
  const faults = failure
    ? [failure.output]
    : [
        ...wanted.filter((entry) => !isThere(entry)).map((entry) => entry.join(' lacks ')),
        ...unwanted.filter(isThere).map((entry) => entry.join(' holds ')),
      ];
  // Only now, as the checks above read the files on demand. Of `node_modules` just the link is
  // removed.
  rmSync(cwd, { recursive: true, force: true });
  return faults.map((fault) => `${name}: ${fault}`);
}

/**
 * Faults come back as lists and not as exceptions, so one run's faults don't hide the other's.
 */
const faults = await Promise.all([
  findFaults(
    'development',
    () => ({ SETTINGS_FILE: 'settings.example.json' }),
    [...ALWAYS, ...IN_DEVELOPMENT_ONLY],
    [...NEVER, ...IN_RELEASE_ONLY],
  ),
  findFaults(
    'release',
    writeMadeUpRelease,
    [...ALWAYS, ...IN_RELEASE_ONLY],
    [...NEVER, ...IN_DEVELOPMENT_ONLY],
  ),
]);
if (faults.flat().length > 0) {
  console.error(faults.flat().join('\n'));
  process.exit(1);
}
