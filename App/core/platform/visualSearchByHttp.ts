import { DeviceEventEmitter } from 'react-native';
import { createLatestOnly } from '../common/latestOnly';
import { developmentLog } from './developmentLog';
import { settings } from './settings';
import type { VisualSearchFilter, VisualSearchResult } from './visualSearch';

const FAILURE_EVENT = 'VisualSearchFailure';

const latestOnly = createLatestOnly();

async function search(
  picture: string,
  type: string,
  page: number,
  { country = '' }: VisualSearchFilter,
): Promise<VisualSearchResult> {
  const body = await (await fetch(picture)).blob();
  const query = new URLSearchParams({ type, page: String(page), country });
  const answer = await fetch(`${settings.visualSearchUrl}?${query}`, { method: 'POST', body });
  if (!answer.ok) {
    throw new Error('Visual search answered ' + answer.status);
  }
  return answer.json();
}

/**
 * Asks a server for products that look like the picture, in builds without the search service's
 * SDK. An answer doesn't name its search, so one that was overtaken is dropped.
 */
export function searchByPicture(
  picture: string,
  type: string,
  page = 1,
  filter: VisualSearchFilter = {},
): void {
  latestOnly(search(picture, type, page, filter)).then(
    (result) => DeviceEventEmitter.emit('VisenzeResultEvent', result),
    (error) => {
      developmentLog('Visual search', 'failed', error);
      DeviceEventEmitter.emit(FAILURE_EVENT, error);
    },
  );
}

/** Hears when the latest search has failed, which the SDK's own searches never tell. */
export function onSearchFailure(listener: (error: unknown) => void) {
  return DeviceEventEmitter.addListener(FAILURE_EVENT, listener);
}
