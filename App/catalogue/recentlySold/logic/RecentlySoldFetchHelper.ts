/*
 * Loads pages of recently sold products and turns their rows into product tiles. fetchFunc
 * dispatches the request for a page; mapToViewData takes the tiles gathered so far and the new
 * answer, and gives back fresh view data with both. The refine terms stay empty, and the totals
 * come from the answer's paging.
 */
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type { FetchOptions } from '../../../core/common/types/Listing';
import type { RecentlySoldResult } from '../../../core/common/types/Product';
import { Store } from '../../../core/store/Store';
import type { ListViewData } from '../../logic/ListViewData';
import { PagedFetchHelper } from '../../logic/PagedFetchHelper';
import { readProduct } from '../../../core/api/readProduct';
import { RecentlySoldActions } from '../requests/RecentlySoldActions';

/** Loads what was sold lately. A tile's `Id` is its place in the list, counted from 1. */
export class RecentlySoldFetchHelper extends PagedFetchHelper<RecentlySoldResult> {
  fetchFunc(options: FetchOptions) {
    return Store.dispatch(RecentlySoldActions.ActionCreator.loadProductRecentlySold(options));
  }

  override mapToViewData(
    _options: FetchOptions,
    { products }: ListViewData,
    page: RecentlySoldResult,
  ): ListViewData {
    // Numbering goes on from the tiles already there: after 24 products the next page starts with
    // 25. The list builder finds a tile by this place minus one, so the order of the tiles and
    // their numbers must stay in step.
    const tiles = getEntries(this.readRows(page.Products)).map((row, index) =>
      readProduct({
        Id: products.length + index + 1,
        ImageUrl: row.ImageUrl,
        InStock: true,
        Price: row.Price,
        Title: row.Title,
        Url: getText(row.ProductUrl),
        Designer: { Name: row.DesignerName },
      }),
    );
    return {
      products: [...products, ...tiles],
      terms: [],
      ...this.readTotals(page.Context?.Paging),
    };
  }
}
