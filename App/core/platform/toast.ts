import { ToastAndroid } from 'react-native';

/** A short notice that goes by itself. Only Android's back button asks for one. */
export function showToast(text: string): void {
  ToastAndroid.show(text, ToastAndroid.SHORT);
}
