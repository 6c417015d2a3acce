import { inBackground } from '../../core/common/inBackground';
import { keepTrying } from '../../core/common/keepTrying';
import { loadAllScenes } from '../stack/sceneRegistry';

/** Long enough for the home page to stand before anything else wants the connection. */
const DELAY_MS = 3000;

/**
 * What the first page can do without comes after it: usage reports, and the code of the other
 * screens, so that they open at once.
 */
export function loadLaterParts(): void {
  setTimeout(() => {
    inBackground(keepTrying(() => import('../../core/analytics/startAnalytics')));
    inBackground(loadAllScenes());
  }, DELAY_MS);
}
