import { Alert, Platform, ToastAndroid } from 'react-native';

/** A short notice that goes by itself. iOS has no such thing, and waits for a tap. */
export function showToast(text: string): void {
  if (Platform.OS === 'android') {
    ToastAndroid.show(text, ToastAndroid.SHORT);
  } else {
    Alert.alert(text);
  }
}
