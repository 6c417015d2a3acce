import type { FetchOptions } from '../../core/common/types/Listing';

/** What a product list asks for unless its screen says otherwise. */
export const DEFAULT_FETCH_OPTIONS: FetchOptions = {
  fromPrice: -1,
  toPrice: -1,
  path: undefined,
  pageSize: 24,
  pageNumber: 1,
  query: null,
  rawQuery: null,
};
