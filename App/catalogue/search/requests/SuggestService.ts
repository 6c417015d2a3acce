/*
 * Fetches suggestions and brings the answer into three lists of plain texts, whichever of them the
 * server left out.
 */
import { getPublic } from '../../../core/api/request';
import { queryValue } from '../../../core/api/urlParts';
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';

/**
 * Shared with the search screen, which uses it to decide when to ask and when to show the start
 * lists.
 */
export const SHORTEST_QUERY = 3;

export interface Suggestion {
  DisplayName: string;
  Url: string;
}

export type SearchSuggestions = Record<'Popular' | 'Designers' | 'Boutiques', Suggestion[]>;

const readList = (list?: Suggestion[]) =>
  getEntries(list).map(({ DisplayName, Url }) => ({
    DisplayName: getText(DisplayName),
    Url: getText(Url),
  }));

export const SuggestService = {
  /** Asks nothing for a text that is too short. */
  async suggest({ query = '', pageSize = 10 }): Promise<SearchSuggestions> {
    // For a short text null stands in for the answer, and each list below is then read from
    // undefined.
    const answer =
      query.length < SHORTEST_QUERY
        ? null
        : await getPublic<Partial<SearchSuggestions> | null>(
            `suggest?q=${queryValue(query)}&count=${pageSize}`,
          );
    return {
      Popular: readList(answer?.Popular),
      Designers: readList(answer?.Designers),
      Boutiques: readList(answer?.Boutiques),
    };
  },
};
