/*
 * Keeps the view data of product lists whose answers carry totals, and tells from them whether a
 * page remains. Subclasses supply the request and the mapping, for which `readRows` and
 * `readTotals` read the answer.
 */
import { getNumber } from '../../core/common/getNumber';
import type { Paging } from '../../core/common/types/Listing';
import { FetchHelper } from './FetchHelper';
import type { ListViewData } from './ListViewData';

/** For lists of products whose answers tell how many items and pages there are. */
export abstract class PagedFetchHelper<Page extends { Products?: unknown[] }> extends FetchHelper<
  ListViewData,
  Page
> {
  override createEmptyViewData(): ListViewData {
    return { products: [], terms: [], totalItems: 0, totalPages: 0 };
  }

  override getViewData(): ListViewData {
    return this.viewData;
  }

  override getViewDataCount(): number {
    return this.viewData.products.length;
  }

  override hasNextPage(): boolean {
    const { totalItems, totalPages } = this.viewData;
    // Both must hold: 24 of 30 items on page 1 of 1 give false.
    return this.getViewDataCount() < totalItems && (this.fetchOptions.pageNumber ?? 1) < totalPages;
  }

  /** Fails for an answer that is no page. */
  protected readRows<Row>(rows?: Row[]): Row[] {
    // Thrown while a next page is mapped, this leaves the page number as it was, so that page is
    // asked for again.
    if (!Array.isArray(rows)) {
      throw new TypeError('The answer holds no products');
    }
    return rows;
  }

  protected readTotals(paging?: Paging | null) {
    return { totalItems: getNumber(paging?.TotalItems), totalPages: getNumber(paging?.TotalPages) };
  }
}
