import { Alert } from 'react-native';
import type { AlertButton, AlertOptions } from './systemAlertQueue';

/** The system's own alert. Only its buttons close it, unless it is `cancelable`. */
export function showAlert(
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options: AlertOptions = {},
): void {
  Alert.alert(title, message, buttons, { cancelable: false, ...options });
}
