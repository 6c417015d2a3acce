import { Linking, Platform } from 'react-native';
import { CorvaneNative } from './CorvaneNative';

/** The address that started the app, if one did. */
export function fetchLaunchAddress(): Promise<string | null> {
  return Platform.OS === 'ios' ? CorvaneNative.getInitialURL() : Linking.getInitialURL();
}
