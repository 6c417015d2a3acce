import type { FetchOptions } from '../../core/common/types/Listing';
import type { BrowseResult } from '../../core/common/types/Product';
import { Store } from '../../core/store/Store';
import { ProductListActions } from '../requests/ProductListActions';
import { buildRefineTerms } from './buildRefineTerms';
import type { ListViewData } from './ListViewData';
import { PagedFetchHelper } from './PagedFetchHelper';
import { readListingPath } from './readListingPath';
import { readProduct } from '../../core/api/readProduct';

/** Loads the product lists of the catalogue, which can be sorted and filtered. */
export class ProductFetchHelper extends PagedFetchHelper<BrowseResult> {
  constructor(...inputs: ConstructorParameters<typeof PagedFetchHelper<BrowseResult>>) {
    super(...inputs);
    this.fetchOptions = readListingPath(this.fetchOptions);
  }

  fetchFunc(options: FetchOptions) {
    return Store.dispatch(ProductListActions.ActionCreator.fetch(options));
  }

  override mapToViewData(
    _options: FetchOptions,
    { products }: ListViewData,
    page: BrowseResult,
  ): ListViewData {
    return {
      // Read once: rows then know by the record alone that nothing has changed.
      products: [...products, ...this.readRows(page.Products).map(readProduct)],
      terms: buildRefineTerms(page),
      ...this.readTotals(page.Context?.Paging),
    };
  }
}
