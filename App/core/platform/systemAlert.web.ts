import { systemAlertQueue, type AlertButton, type AlertOptions } from './systemAlertQueue';

/** Browsers have no alert with buttons of one's own, so the app draws it itself. */
export function showAlert(
  title: string,
  message?: string,
  buttons: AlertButton[] = [],
  options: AlertOptions = {},
): void {
  systemAlertQueue.add({ title, message, buttons, ...options });
}
