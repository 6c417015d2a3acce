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
  setTimeout(() => {
    inBackground(keepTrying(() => import('../../core/analytics/startAnalytics')));
    if (!isSavingData()) {
      inBackground(loadAllScenes());
    }
  }, DELAY_MS);
}
