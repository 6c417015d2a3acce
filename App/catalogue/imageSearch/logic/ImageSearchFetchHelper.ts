/*
 * Turns a search by picture into a list that grows page by page. `search` wraps the bridge's
 * callback in a promise that can also end by timeout or a reported failure, `fetchFunc` reads the
 * answer into a page, and `mapToViewData` adds the products not yet shown. The base class drives
 * these calls and drops outdated answers. Another page is due only if the latest one brought
 * something new.
 */
import { getEntries } from '../../../core/common/getEntries';
import { getNumber } from '../../../core/common/getNumber';
import { getText } from '../../../core/common/getText';
import type { FetchOptions } from '../../../core/common/types/Listing';
import type { ProductListItem } from '../../../core/common/types/Product';
import {
  VisenzeBridge,
  type VisualSearchFilter,
  type VisualSearchProduct,
  type VisualSearchResult,
} from '../../../core/platform/visualSearch';
import { onSearchFailure } from '../../../core/platform/visualSearchByHttp';
import { FetchHelper } from '../../logic/FetchHelper';
import type { ListViewData } from '../../logic/ListViewData';

export interface ImageSearch {
  image: string;
  filter: VisualSearchFilter;
  /** "all", or the name of the chosen type. */
  productType: string;
}

export interface ImageSearchViewData extends ListViewData {
  /** The kinds of product that the latest answer saw in the picture. */
  productTypes: string[];
  hasNewMatches: boolean;
}

interface MatchPage {
  Products: ProductListItem[];
  productTypes: string[];
  totalItems: number;
}

/** The service's SDK tells of no failure: a search that takes this long counts as one. */
const PATIENCE_MS = 30000;

/**
 * The Id is what follows the last hyphen of the address: "bags/tote-123" gives "123". Without a
 * hyphen `lastIndexOf` gives -1, so the slice starts at 0 and the whole address is the Id.
 */
function readMatch(match: VisualSearchProduct): ProductListItem {
  const Url = getText(match.product_url);
  // A former price of 200 and a price of 150 give a `StrikethroughPrice` of 200; with two equal
  // prices it is 0.
  const [formerPrice, Price] = [Number(match.price), Number(match.discounted_price)];
  return {
    Id: Url.slice(Url.lastIndexOf('-') + 1),
    ImageUrl: getText(match.im_url),
    InStock: true,
    Price,
    StrikethroughPrice: Price < formerPrice ? formerPrice : 0,
    RetailPrice: Price,
    Title: getText(match.title),
    Url,
    Designer: { Name: '' },
  };
}

function search({ image, productType, filter }: ImageSearch, pageNumber?: number) {
  let timer: ReturnType<typeof setTimeout>;
  let failures: { remove: () => void };
  return new Promise<VisualSearchResult>((resolve, reject) => {
    // Answer, timeout and failure race here: the first settles the promise, and later calls of
    // `resolve` or `reject` do nothing.
    timer = setTimeout(() => reject(new Error('Visual search gave no answer')), PATIENCE_MS);
    failures = onSearchFailure(reject);
    VisenzeBridge.searchByUri(image, resolve, productType, pageNumber, filter);
  }).finally(() => {
    // Runs after success and failure alike, so that neither the timer nor the listener outlives
    // its search.
    clearTimeout(timer);
    failures.remove();
  });
}

/** Loads the products that look like a picture, until a page brings nothing new. */
export class ImageSearchFetchHelper extends FetchHelper<ImageSearchViewData, MatchPage> {
  constructor(
    private imageSearch: ImageSearch,
    ...inputs: ConstructorParameters<typeof FetchHelper<ImageSearchViewData, MatchPage>>
  ) {
    // The base constructor calls `createEmptyViewData` before `imageSearch` is assigned, so that
    // method must not read it.
    super(...inputs);
  }

  fetchWithType(productType: string): Promise<void> {
    // A new record, so the caller's own object keeps its type. It must be set before `reload`,
    // which starts the search at once.
    this.imageSearch = { ...this.imageSearch, productType };
    return this.reload();
  }

  async fetchFunc({ pageNumber }: FetchOptions) {
    const [matches, types, total] = await search(this.imageSearch, pageNumber);
    const data = {
      Products: getEntries(matches).map(readMatch),
      productTypes: getEntries(types).map(getText),
      totalItems: getNumber(total),
    };
    return { data };
  }

  override createEmptyViewData(): ImageSearchViewData {
    return {
      products: [],
      terms: [],
      totalItems: 0,
      totalPages: 0,
      productTypes: [],
      hasNewMatches: false,
    };
  }

  override mapToViewData(
    _options: FetchOptions,
    viewData: ImageSearchViewData,
    { Products, productTypes, totalItems }: MatchPage,
  ): ImageSearchViewData {
    // A service that knows no pages answers with the same matches again.
    const known = new Set(viewData.products.map(({ Id }) => Id));
    // With Ids 1, 2 and 3 on the list, a page of 3 and 4 adds only 4. A page of 1, 2 and 3 adds
    // nothing, which ends the paging.
    const added = Products.filter(({ Id }) => !known.has(Id));
    const products = [...viewData.products, ...added];
    return { ...viewData, products, productTypes, totalItems, hasNewMatches: added.length > 0 };
  }

  override getViewData(): ImageSearchViewData {
    return this.viewData;
  }

  override getViewDataCount(): number {
    return this.viewData.products.length;
  }

  override hasNextPage(): boolean {
    return this.viewData.hasNewMatches;
  }
}
