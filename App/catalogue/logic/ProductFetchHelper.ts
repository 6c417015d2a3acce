import type { FetchOptions } from '../../core/common/types/Listing';
import type { BrowseResult } from '../../core/common/types/Product';
import { Store } from '../../core/store/Store';
import { ProductListActions } from '../requests/ProductListActions';
import { buildRefineTerms } from './buildRefineTerms';
import { FetchHelper } from './FetchHelper';
import type { ListViewData } from './ListViewData';
import { readListingPath } from './readListingPath';
import { readProduct } from './readProduct';

const readCount = (count: unknown) => Number(count) || 0;

/** Loads the product lists of the catalogue, which can be sorted and filtered. */
export class ProductFetchHelper extends FetchHelper<ListViewData, BrowseResult> {
  constructor(...inputs: ConstructorParameters<typeof FetchHelper<ListViewData, BrowseResult>>) {
    super(...inputs);
    this.fetchOptions = readListingPath(this.fetchOptions);
  }

  fetchFunc(options: FetchOptions) {
    return Store.dispatch(ProductListActions.ActionCreator.fetch(options));
  }

  override createEmptyViewData(): ListViewData {
    return { products: [], terms: [], totalItems: 0, totalPages: 0 };
  }

  override mapToViewData(
    _options: FetchOptions,
    { products }: ListViewData,
    page: BrowseResult,
  ): ListViewData {
    if (!Array.isArray(page.Products)) {
      throw new TypeError('The answer holds no products');
    }
    const { TotalItems, TotalPages } = page.Context?.Paging ?? {};
    return {
      // Read once: rows then know by the record alone that nothing has changed.
      products: [...products, ...page.Products.map(readProduct)],
      terms: buildRefineTerms(page),
      totalItems: readCount(TotalItems),
      totalPages: readCount(TotalPages),
    };
  }

  override getViewData(): ListViewData {
    return this.viewData;
  }

  override getViewDataCount(): number {
    return this.viewData.products.length;
  }

  override hasNextPage(): boolean {
    const { totalItems, totalPages } = this.viewData;
    return this.getViewDataCount() < totalItems && (this.fetchOptions.pageNumber ?? 1) < totalPages;
  }
}
