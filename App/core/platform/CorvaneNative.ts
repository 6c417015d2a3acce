import { Linking } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { developmentLog } from './developmentLog';
import { nativeModule } from './nativeModule';

interface CorvaneNativeModule {
  /** Writes a line to the device's log. */
  sendMessage: (line: string) => void;
  /** Height of the top safe area in points, answered at once. */
  getSafeAreaTop: () => number;
  /** The address that launched the app. */
  getInitialURL: () => Promise<string | null>;
}

export const CorvaneNative = nativeModule<CorvaneNativeModule>('CorvaneNative', {
  sendMessage: (line) => developmentLog('Log', line),
  getSafeAreaTop: () => initialWindowMetrics?.insets.top ?? 44,
  getInitialURL: () => Linking.getInitialURL(),
});
