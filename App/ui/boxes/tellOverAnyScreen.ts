import { showAlert } from '../../core/platform/systemAlert';
import { LabelStore } from '../../localisation/LabelStore';

/** For an outcome whose own screen has gone, or is about to. An empty message needs no telling. */
export function tellOverAnyScreen(message: string): void {
  if (message) {
    showAlert(LabelStore.getLabelWithKey('common-noTitle'), message, [
      { text: LabelStore.getLabelWithKey('common-ok') },
    ]);
  }
}
