import { BrowseService } from '../../../core/api/BrowseService';
import { getPublic } from '../../../core/api/request';
import { getEntries } from '../../../core/common/getEntries';
import type { ApiError } from '../../../core/common/types/ApiError';
import type { BoutiqueSummary, FetchOptions } from '../../../core/common/types/Listing';

export const BOUTIQUE_LIST_PAGESIZE = 10;

export const BoutiqueService = {
  async listBoutiques({ pageSize = BOUTIQUE_LIST_PAGESIZE, pageNumber = 1 } = {}) {
    const answer = await getPublic<{ Boutiques?: BoutiqueSummary[] } | null>(
      `boutiques?pageSize=${pageSize}&pageNumber=${pageNumber}`,
    );
    // A page beyond the last may come without a list; the first may not.
    if (pageNumber === 1 && !Array.isArray(answer?.Boutiques)) {
      throw { status: 200 } satisfies ApiError;
    }
    return { Boutiques: getEntries(answer?.Boutiques) };
  },

  /** A boutique comes as the context of a page of its products. */
  loadBoutique({ boutiqueUrl = '', ...options }: FetchOptions & { boutiqueUrl?: string }) {
    return BrowseService.listProducts({
      sortBy: 'SortOrder',
      pageSize: 10,
      pageNumber: 1,
      ...options,
      path: boutiqueUrl,
    });
  },
};
