const { withPodfile } = require('expo/config-plugins');

/** Facebook's SDK is an Expo module too, and as such would start with the app on iOS, keys or not. */
module.exports = (config) =>
  withPodfile(config, (ios) => {
    ios.modResults.contents = ios.modResults.contents.replace(
      /use_expo_modules!$/m,
      "use_expo_modules!(exclude: ['react-native-fbsdk-next'])",
    );
    return ios;
  });
