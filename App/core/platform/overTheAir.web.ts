import { prepareRestart } from './launchAddress';
import type { MismatchedUpdate, SyncOptions, SyncStatus, UpdateMetadata } from './overTheAir';

/** A page is as new as its last load, so there is never an update to install. */
export async function getUpdateMetadata(): Promise<UpdateMetadata | null> {
  return null;
}

export function restartApp(): void {
  void prepareRestart();
  window.location.reload();
}

/** Offline, a reload would put the browser's error page in the app's place. */
export async function restartIfOnline(): Promise<void> {
  const answer = await fetch('/', { method: 'HEAD', cache: 'no-store' }).catch(() => null);
  if (answer?.ok) {
    restartApp();
  }
}

export function disallowRestart(): void {}

export async function sync(
  _options: SyncOptions,
  onStatus: (status: SyncStatus) => void,
  _onMismatch: (update: MismatchedUpdate) => void,
): Promise<void> {
  onStatus('UP_TO_DATE');
}
