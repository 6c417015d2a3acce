/*
 * Fetches boutiques from the API, either as a page of the list or one by one through the product
 * listing.
 */
import { BrowseService } from '../../../core/api/BrowseService';
import { getPublic, readList } from '../../../core/api/request';
import type { BoutiqueSummary, FetchOptions } from '../../../core/common/types/Listing';

export const BOUTIQUE_LIST_PAGESIZE = 10;

export const BoutiqueService = {
  async listBoutiques({ pageSize = BOUTIQUE_LIST_PAGESIZE, pageNumber = 1 } = {}) {
    const answer = await getPublic<{ Boutiques?: BoutiqueSummary[] }>(
      `boutiques?pageSize=${pageSize}&pageNumber=${pageNumber}`,
    );
    // The answer is reduced to this one list, which readList takes out of it.
    return { Boutiques: readList(answer, 'Boutiques') };
  },

  /** A boutique comes as the context of a page of its products. */
  loadBoutique({ boutiqueUrl = '', ...options }: FetchOptions & { boutiqueUrl?: string }) {
    // The order of the spread matters: options may replace the sorting and paging above it, but
    // path comes last and is always boutiqueUrl.
    return BrowseService.listProducts({
      sortBy: 'SortOrder',
      pageSize: 10,
      pageNumber: 1,
      ...options,
      path: boutiqueUrl,
    });
  },
};
