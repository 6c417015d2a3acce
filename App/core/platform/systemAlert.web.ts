import {
  systemAlertQueue,
  type AlertButton,
  type AlertOptions,
  type ShownAlert,
} from './systemAlertQueue';

/** Browsers have no alert with buttons of one's own, so the app draws it itself. */
export function showAlert(
  title: string,
  message?: string,
  buttons: AlertButton[] = [],
  options: AlertOptions = {},
): ShownAlert | undefined {
  return systemAlertQueue.add({ title, message, buttons, ...options });
}
