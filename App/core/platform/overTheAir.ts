import { reloadAppAsync } from 'expo';
import * as Updates from 'expo-updates';
import { AppState } from 'react-native';
import { prepareRestart } from './launchAddress';

export type SyncStatus =
  | 'CHECKING_FOR_UPDATE'
  | 'DOWNLOADING_PACKAGE'
  | 'INSTALLING_UPDATE'
  | 'UPDATE_INSTALLED'
  | 'UP_TO_DATE'
  | 'SYNC_IN_PROGRESS'
  | 'UNKNOWN_ERROR';

export interface SyncOptions {
  /** When a new package takes over: at the app's next return to the front, or at once. */
  installMode: 'onNextResume' | 'immediate';
}

/** A release that this build can't run. */
export interface MismatchedUpdate {
  appVersion?: string;
  label?: string;
  failedInstall: boolean;
}

export interface UpdateMetadata {
  /** Name of the update that is running. */
  label?: string;
}

let isRestartAllowed = true;
let isSyncing = false;

/** Null when the app runs the code it was installed with. */
export async function getUpdateMetadata(): Promise<UpdateMetadata | null> {
  return Updates.updateId && !Updates.isEmbeddedLaunch ? { label: Updates.updateId } : null;
}

/** At once, whether or not an update waits. */
export function restartApp(): void {
  // Builds without the update service start the code again that they have.
  const restart = () => Updates.reloadAsync().catch(() => reloadAppAsync());
  void prepareRestart().then(restart, restart);
}

/** A phone has all of the app's code, so none of it can have gone missing with a release. */
export async function restartIfOnline(): Promise<void> {}

function restartForUpdate(): void {
  if (isRestartAllowed) {
    restartApp();
  }
}

/** Held-back updates take over when the app starts the next time. */
export function disallowRestart(): void {
  isRestartAllowed = false;
}

function scheduleRestart({ installMode }: SyncOptions): void {
  if (installMode === 'immediate') {
    restartForUpdate();
    return;
  }
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') {
      subscription.remove();
      restartForUpdate();
    }
  });
}

async function checkAndInstall(
  options: SyncOptions,
  onStatus: (status: SyncStatus) => void,
  onMismatch: (update: MismatchedUpdate) => void,
): Promise<void> {
  onStatus('CHECKING_FOR_UPDATE');
  const check = await Updates.checkForUpdateAsync();
  // A withdrawn update is fetched like a new one: it leads back to the installed code.
  if (!check.isAvailable && !check.isRollBackToEmbedded) {
    if (check.reason === Updates.UpdateCheckResultNotAvailableReason.UPDATE_PREVIOUSLY_FAILED) {
      onMismatch({ appVersion: Updates.runtimeVersion ?? undefined, failedInstall: true });
    }
    onStatus('UP_TO_DATE');
    return;
  }
  onStatus('DOWNLOADING_PACKAGE');
  await Updates.fetchUpdateAsync();
  onStatus('INSTALLING_UPDATE');
  onStatus('UPDATE_INSTALLED');
  scheduleRestart(options);
}

/** Checks, downloads and installs. Fails when a step fails, after the status that says so. */
export async function sync(
  options: SyncOptions,
  onStatus: (status: SyncStatus) => void,
  onMismatch: (update: MismatchedUpdate) => void,
): Promise<void> {
  if (isSyncing) {
    onStatus('SYNC_IN_PROGRESS');
    return;
  }
  if (__DEV__ || !Updates.isEnabled) {
    onStatus('UP_TO_DATE');
    return;
  }
  isSyncing = true;
  try {
    await checkAndInstall(options, onStatus, onMismatch);
  } catch (error) {
    onStatus('UNKNOWN_ERROR');
    throw error;
  } finally {
    isSyncing = false;
  }
}
