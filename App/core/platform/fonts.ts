import { loadAsync } from 'expo-font';
import { Platform } from 'react-native';

/**
 * Makes the type families of the style tokens available. Lato, and on Android every family, is
 * built into the app (see app.config.ts), so that its weights are right from the first text on.
 * iOS has Georgia and its system face; only the two ornamental faces are registered here, since
 * there a built-in font answers to no other name than its own.
 */
export async function loadFonts(): Promise<void> {
  if (Platform.OS !== 'ios') {
    return;
  }
  await loadAsync({
    Quentin: require('../../res/fonts/Allura-Regular.ttf'),
    'DeVinne BT': require('../../res/fonts/OldStandard-Regular.ttf'),
  });
}
