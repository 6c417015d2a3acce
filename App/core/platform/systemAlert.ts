import { Alert } from 'react-native';
import type { AlertButton, AlertOptions, ShownAlert } from './systemAlertQueue';

/** The system's own alert. Only its buttons close it, unless it is `cancelable`. */
export function showAlert(
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options: AlertOptions = {},
): ShownAlert | undefined {
  Alert.alert(title, message, buttons, { cancelable: false, ...options });
  // Phones don't let an app take its alert back.
  return undefined;
}
