import { showAlert } from '../../core/platform/systemAlert';
import { LabelStore } from '../../localisation/LabelStore';
import { announceErrorBox } from './errorBoxes';
import { getUntoldText, noteTold } from './failureMessages';

/** For a failure whose own screen has gone, or is about to. */
export function tellOverAnyScreen(failure: unknown): void {
  const message = getUntoldText(failure);
  if (message) {
    noteTold(failure);
    announceErrorBox();
    showAlert(LabelStore.getLabelWithKey('common-noTitle'), message, [
      { text: LabelStore.getLabelWithKey('common-ok') },
    ]);
  }
}
