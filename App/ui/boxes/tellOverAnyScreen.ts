import { showAlert } from '../../core/platform/systemAlert';
import { LabelStore } from '../../localisation/LabelStore';

const show = (titleKey: string, message?: string) =>
  void showAlert(LabelStore.getLabelWithKey(titleKey), message, [
    { text: LabelStore.getLabelWithKey('common-ok') },
  ]);

/**
 * For what went wrong with something whose own screen has gone, or is about to. An empty message
 * needs no telling.
 */
export function tellOverAnyScreen(message: string): void {
  if (message) {
    show('common-noTitle', message);
  }
}

/** For what went well, by the label of its headline. */
export const announceOverAnyScreen = (titleKey: string): void => show(titleKey);
