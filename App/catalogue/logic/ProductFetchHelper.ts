import type { FetchOptions } from '../../core/common/types/Listing';
import type { BrowseResult } from '../../core/common/types/Product';
import { Store } from '../../core/store/Store';
import { ProductListActions } from '../requests/ProductListActions';
import { buildRefineTerms } from './buildRefineTerms';
import { FetchHelper } from './FetchHelper';
import type { ListViewData } from './ListViewData';
import { readListingPath } from './readListingPath';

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
    const { TotalItems = 0, TotalPages = 0 } = page.Context?.Paging ?? {};
    return {
      // Copies, made once: rows then know by the record alone that nothing has changed.
      products: [...products, ...(page.Products ?? []).map((product) => ({ ...product }))],
      terms: buildRefineTerms(page),
      totalItems: TotalItems,
      totalPages: TotalPages,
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
