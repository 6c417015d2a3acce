import { inBackground } from '../../core/common/inBackground';
import { restartApp } from '../../core/platform/overTheAir';
import { showAlert } from '../../core/platform/systemAlert';
import { LabelStore } from '../../localisation/LabelStore';

/**
 * After a change of shop or tier. The restart waits for `saving`, which it would cut short, and is
 * left out when that fails: it would change nothing, and wipe away the words about the failure.
 */
export function askForRestart(saving?: Promise<unknown>): void {
  showAlert(
    LabelStore.getLabelWithKey('profileScreen-ProfileChange'),
    LabelStore.getLabelWithKey('common-profileChange'),
    [
      {
        text: LabelStore.getLabelWithKey('profileScreen-ok'),
        onPress: () => inBackground(Promise.resolve(saving).then(() => restartApp())),
      },
    ],
    { cancelable: false },
  );
}
