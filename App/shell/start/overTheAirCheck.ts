/*
 * Runs one sync for new app code, passes its progress on to the caller and turns its outcome into
 * a restart offer or an error report. Each status also refreshes a network snapshot, so a failure
 * is reported with the connection as it stood at the last status. Restarts are disallowed once the
 * download starts, and an offer follows installation in two modes only.
 */
import { NetworkState } from '../../core/platform/NetworkState';
import {
  disallowRestart,
  type MismatchedUpdate,
  restartApp,
  sync,
  type SyncStatus,
} from '../../core/platform/overTheAir';
import {
  bugsnagBreadcrumb,
  CorvaneCrashlytics,
  generateCrashlyticsAndBugsnagError,
} from '../../core/platform/reporting';
import { showAlert } from '../../core/platform/systemAlert';
import type { AppState } from '../../core/store/AppActions';
import { labelsOf } from '../../localisation/LabelStore';

type UpdateConfig = AppState['codepushConfig'];
type Network = ReturnType<typeof NetworkState.getNetworkState>;

const UPDATE_ERROR_CODE = -998;
const NEXT_LOOK_MS = 1000;

/**
 * One check for a new version of the app's code, with its download and installation. How it is
 * installed and whether a restart is offered is decided by the configuration at the start. The offer
 * waits while a page is at work, such as a payment's, that a restart would cut off.
 */
export async function checkForUpdate(
  config: UpdateConfig,
  onStatus: (status: SyncStatus) => void,
  isAtWork: () => boolean,
): Promise<void> {
  // Unset until the first status arrives; a failure before that is reported without network
  // details.
  let network: Network;

  // Looks again every second while work goes on. Nothing awaits these timers, so the check's
  // promise may resolve before the offer appears.
  const offerWhenFree = () => {
    if (isAtWork()) {
      setTimeout(offerWhenFree, NEXT_LOOK_MS);
    } else {
      offerRestart(config);
    }
  };

  const onStatusChange = (status: SyncStatus) => {
    network = NetworkState.getNetworkState();
    onStatus(status);
    if (status === 'DOWNLOADING_PACKAGE') {
      disallowRestart();
    } else if (status === 'UPDATE_INSTALLED' && isRestartOffered(config)) {
      offerWhenFree();
    }
  };

  const onMismatch = ({ appVersion, label, failedInstall }: MismatchedUpdate) => {
    if (failedInstall) {
      // Needs both parts: '5.2.0' and 'v3' add " with version : 5.2.0 and label : v3", while a
      // missing one adds nothing.
      const release = appVersion && label && ` with version : ${appVersion} and label : ${label}`;
      report(
        'Failed to install codepush update',
        new Error('Trying to install codepush update' + (release || '')),
        network,
      );
    }
  };

  try {
    const installMode = config.mode === 'hidden' ? 'onNextResume' : 'immediate';
    await sync({ installMode }, onStatusChange, onMismatch);
  } catch (error) {
    // A rejected sync ends here, so the caller's promise still resolves.
    report('Something when wrong when try to download codepush package', error, network);
  }
}

function isRestartOffered({ mode }: UpdateConfig): boolean {
  return mode === 'force' || mode === 'cancelable';
}

function offerRestart({ mode, title, description }: UpdateConfig) {
  const label = labelsOf('codepushUpdate-');
  const restart = { text: label('alertButtonText'), onPress: restartApp };
  // An empty title or description falls back to its label too. In 'force' mode restarting is the
  // only button.
  showAlert(
    title || label('alertTitle'),
    description || label('alertDescription'),
    mode === 'cancelable' ? [{ text: label('alertButtonNegativeText') }, restart] : [restart],
    { cancelable: false },
  );
}

function report(title: string, error: unknown, network: Network) {
  if (network) {
    bugsnagBreadcrumb('CodePush', 'error', { ...network });
    CorvaneCrashlytics.logMessage('Error CodePush', { ...network });
  }
  generateCrashlyticsAndBugsnagError('CodePush', 'info', title, error, UPDATE_ERROR_CODE);
}
