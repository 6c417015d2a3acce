import { Platform } from 'react-native';
import { inBackground } from '../../core/common/inBackground';
import { keepTrying } from '../../core/common/keepTrying';
import { loadAllScenes } from '../stack/sceneRegistry';

/** Long enough for the home page to stand before anything else wants the connection. */
const DELAY_MS = 3000;

/** Some browsers tell that their user wants nothing fetched on a guess. */
function isSavingData(): boolean {
  return (
    (globalThis.navigator as { connection?: { saveData?: boolean } } | undefined)?.connection
      ?.saveData === true
  );
}

/**
 * What the first page can do without comes after it: usage reports, and the code of the other
 * screens, so that they open at once.
 */
export function loadLaterParts(): void {
  // Phones have the reports' code already: there a short visit counts, and a crash has its user.
  setTimeout(
    () => inBackground(keepTrying(() => import('../../core/analytics/startAnalytics'))),
    Platform.OS === 'web' ? DELAY_MS : 0,
  );
  // In development every screen is a bundle that has yet to be built.
  if (!__DEV__ && !isSavingData()) {
    setTimeout(() => inBackground(loadAllScenes()), DELAY_MS);
  }
}
