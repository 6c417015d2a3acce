import { inBackground } from '../../core/common/inBackground';
import { loadAllScenes } from '../stack/sceneRegistry';

/** Long enough for the home page to stand before anything else wants the connection. */
const DELAY_MS = 3000;

/**
 * What the first page can do without comes after it: usage reports, then the code of the other
 * screens, so that they open at once.
 */
export function loadLaterParts(): void {
  setTimeout(() => {
    inBackground(import('../../core/analytics/startAnalytics').then(loadAllScenes));
  }, DELAY_MS);
}
