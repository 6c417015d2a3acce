import { getPublic } from '../../../core/api/request';
import { queryValue } from '../../../core/api/urlParts';
import { getEntries } from '../../../core/common/getEntries';
import type { SaleEvent } from '../../../core/common/types/Listing';
import { readEvent } from '../../../core/api/readEvent';

export const EventService = {
  /** An answer without a list gives none, which isn't the same as having no events. */
  async listEvents(platform = 'Mobile'): Promise<{ Events?: SaleEvent[] }> {
    const answer = await getPublic<{ Events?: SaleEvent[] } | null>(
      'events?platform=' + queryValue(platform),
    );
    return Array.isArray(answer?.Events)
      ? { Events: getEntries(answer.Events).map(readEvent) }
      : {};
  },
};
