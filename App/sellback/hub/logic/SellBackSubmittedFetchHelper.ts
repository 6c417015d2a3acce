/*
 * Loads submitted sales through the store and gathers the pages into one growing `viewData`. Each
 * page is appended to the rows already held, and the totals that came with it decide whether
 * another can be asked for. Single rows can also be replaced in place when a sale's status
 * changes.
 */
import { FetchHelper } from '../../../catalogue/logic/FetchHelper';
import { getNumber } from '../../../core/common/getNumber';
import { isSameId } from '../../../core/common/isSameId';
import type { FetchOptions } from '../../../core/common/types/Listing';
import type { SellBackSale, SellBackSaleList } from '../../../core/common/types/SellBack';
import { SellBackActions } from '../../../core/store/SellBackActions';
import { Store } from '../../../core/store/Store';
import { getRecords, readSale } from '../../logic/readSellRecords';

export interface SubmittedViewData {
  items: SellBackSale[];
  totalItems: number;
  totalPages: number;
}

/** A page of sells has no products, so an empty one is no failure. */
type SalesPage = SellBackSaleList & { Products?: undefined };

/** Loads the seller's submitted sells, page by page. */
export class SellBackSubmittedFetchHelper extends FetchHelper<SubmittedViewData, SalesPage> {
  fetchFunc({ pageSize, pageNumber }: FetchOptions): Promise<{ data: SalesPage }> {
    return Store.dispatch(
      SellBackActions.ActionCreator.listSellBackSales({ pageSize, pageNumber }),
    );
  }

  override createEmptyViewData(): SubmittedViewData {
    return { items: [], totalItems: 0, totalPages: 0 };
  }

  override mapToViewData(_options: FetchOptions, held: SubmittedViewData, page: SalesPage) {
    // An answer without a list is thrown as an error; otherwise it would pass for a seller who has
    // no sales.
    if (!Array.isArray(page.Items)) {
      throw new TypeError('The answer holds no sells');
    }
    // Rows add up, but the totals are those of the newest page.
    return {
      items: [...held.items, ...getRecords(page.Items).map(readSale)],
      totalItems: getNumber(page.Paging?.TotalItems),
      totalPages: getNumber(page.Paging?.TotalPages),
    };
  }

  override getViewData(): SubmittedViewData {
    return this.viewData;
  }

  override getViewDataCount(): number {
    return this.viewData.items.length;
  }

  override hasNextPage(): boolean {
    const { totalItems, totalPages } = this.viewData;
    // Both limits must allow it: 25 rows of 60 on page 1 of 3 gives true, while page 3 of 3 gives
    // false even if fewer than 60 rows are held.
    return this.getViewDataCount() < totalItems && (this.fetchOptions.pageNumber ?? 1) < totalPages;
  }

  /** A sell that has moved on takes the place of its row; no page is loaded again for it. */
  updateSale(sale: SellBackSale): void {
    const { items } = this.viewData;
    // Only a different `StatusCode` counts, so a sale that comes back with the same status causes
    // no redraw.
    const isOutdated = ({ Id, StatusCode }: SellBackSale) =>
      isSameId(Id, sale.Id) && StatusCode !== sale.StatusCode;
    if (items.some(isOutdated)) {
      // The data and the array are replaced, not altered, and this happens before `onFetchUpdated`
      // so that whoever it tells reads the new rows.
      this.viewData = {
        ...this.viewData,
        items: items.map((item) => (isOutdated(item) ? sale : item)),
      };
      this.onFetchUpdated();
    }
  }
}
