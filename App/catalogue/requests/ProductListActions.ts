/*
 * Builds the actions that load a page of products or the facets of a filter screen. Both give
 * requestAction a call to run and the types for its outcome. For facets, loadFacets sends one or
 * two requests and merges them before the action carries the result. Only the loading of products
 * also sends an analytics event, once its answer is there.
 */
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { BrowseService } from '../../core/api/BrowseService';
import { getEntries } from '../../core/common/getEntries';
import type { FetchOptions } from '../../core/common/types/Listing';
import type { BrowseResult } from '../../core/common/types/Product';
import { requestAction } from '../../core/store/requestAction';

const ActionType = {
  FETCH_PRODUCTS_SUCCESS: 'FETCH_PRODUCTS_SUCCESS',
  FETCH_PRODUCTS_FAIL: 'FETCH_PRODUCTS_FAIL',
  FETCH_FACETS_SUCCESS: 'FETCH_FACETS_SUCCESS',
  FETCH_FACETS_FAIL: 'FETCH_FACETS_FAIL',
} as const;

/** One page of products. No slice keeps it: the caller gets the action that carries it. */
function fetch(options: FetchOptions) {
  return requestAction<BrowseResult>({
    success: ActionType.FETCH_PRODUCTS_SUCCESS,
    failure: ActionType.FETCH_PRODUCTS_FAIL,
    call: () => BrowseService.listProducts(options),
    onAnswer: ({ ActiveFilters }) => {
      // Later pages carry the same filters, so scrolling on doesn't send the event again.
      if (options.pageNumber === 1) {
        // Only a path that is null or undefined is replaced; an empty one stays empty.
        const path = options.path ?? (options.query ? '/search' : '');
        AnalyticsManager.send(ANALYTICS_EVENTS.PRODUCT_FILTER, {
          extraProps: { activeFilters: ActiveFilters, path },
        });
      }
    },
  });
}

type FacetOptions = Pick<FetchOptions, 'path' | 'query' | 'rawQuery'>;

/**
 * Drops whole parts between the "&" signs: "&parentcategory=3&f:Categories=7;8&f:Color=2" becomes
 * "&f:Color=2". The empty part before the first "&" is kept, which preserves the leading sign.
 */
function removeCategories(rawQuery: string): string {
  return rawQuery
    .split('&')
    .filter((part) => !part.includes('parentcategory') && !part.includes('f:Categories'))
    .join('&');
}

/**
 * The answer for a chosen category names that category alone. To let the shopper change over to
 * its siblings, the categories come from a second answer, without the choice.
 */
async function loadFacets({ path, query, rawQuery }: FacetOptions): Promise<BrowseResult> {
  const load = (filters?: string | null) =>
    BrowseService.listProducts({ path, query, rawQuery: filters, pageSize: 0, pageNumber: 0 });
  // Without filters no category is chosen, so a single request is enough.
  if (!rawQuery) {
    return load();
  }
  // The second request waits for the first, and a failure of either one fails the whole call.
  const unfiltered = await load(removeCategories(rawQuery));
  const filtered = await load(rawQuery);
  const chosen = getEntries(filtered.CategoryFacet?.Categories);
  // The answer without the choice decides which categories are listed and in what order. One that
  // is also in the other answer, matched by name, is taken from there, which brings its selection
  // and its hits along.
  const Categories = getEntries(unfiltered.CategoryFacet?.Categories).map(
    (category) => chosen.find(({ Name }) => Name === category.Name) ?? category,
  );
  // Everything but the category list, such as the other facets, comes from the filtered answer.
  return { ...filtered, CategoryFacet: { ...filtered.CategoryFacet, Categories } };
}

function fetchFacets(options: FacetOptions) {
  return requestAction<BrowseResult>({
    success: ActionType.FETCH_FACETS_SUCCESS,
    failure: ActionType.FETCH_FACETS_FAIL,
    call: () => loadFacets(options),
  });
}

export const ProductListActions = { ActionType, ActionCreator: { fetch, fetchFacets } };
