import Constants from 'expo-constants';
import { type TurboModule, TurboModuleRegistry } from 'react-native';

interface SourceCode extends TurboModule {
  getConstants: () => { scriptURL?: string | null };
}

/** The computer whose development server the app's code came from; none where it is built in. */
export function getBundleHost(): string | undefined {
  const scriptUrl = TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL;
  const fromScript = scriptUrl?.match(/^https?:\/\/([\w.-]+)/)?.[1];
  // Expo Go may run a copy of the code, and names the server in the app's configuration.
  return fromScript ?? Constants.expoConfig?.hostUri?.split(':')[0];
}
