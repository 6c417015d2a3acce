import { restartApp } from '../../core/platform/overTheAir';
import { showAlert } from '../../core/platform/systemAlert';
import { LabelStore } from '../../localisation/LabelStore';

/** After a change of shop or tier. The restart waits for `saving`, which it would cut short. */
export function askForRestart(saving?: Promise<unknown>): void {
  const restart = () => restartApp();
  showAlert(
    LabelStore.getLabelWithKey('profileScreen-ProfileChange'),
    LabelStore.getLabelWithKey('common-profileChange'),
    [
      {
        text: LabelStore.getLabelWithKey('profileScreen-ok'),
        onPress: () => void Promise.resolve(saving).then(restart, restart),
      },
    ],
    { cancelable: false },
  );
}
