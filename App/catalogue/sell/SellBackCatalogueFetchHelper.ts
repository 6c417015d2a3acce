/*
 * Fetches pages of the sell catalogue through the general product helper and adds closing tiles to
 * the last one. The constructor reads the link's path into fetch options; mapToViewData lets the
 * parent map a page and then appends what buildClosingTiles returns.
 */
import { GridLayout } from '../../core/common/GridLayout';
import type { FetchOptions } from '../../core/common/types/Listing';
import type { BrowseResult, ProductListItem } from '../../core/common/types/Product';
import { getSellBackCatalogMessage } from '../../core/store/StoreAccessors';
import type { ListViewData } from '../logic/ListViewData';
import { ProductFetchHelper } from '../logic/ProductFetchHelper';
import { readListingPath } from '../logic/readListingPath';

const TABLET_COLUMNS = 3;

/** Loads the products that the marketplace buys. Their order is fixed; a contact tile ends them. */
export class SellBackCatalogueFetchHelper extends ProductFetchHelper {
  constructor(...[options, ...callbacks]: ConstructorParameters<typeof ProductFetchHelper>) {
    super(readListingPath(options, false), ...callbacks);
  }

  /**
   * The tiles go behind the parent's products, so they stand at the very end of the list.
   */
  override mapToViewData(options: FetchOptions, held: ListViewData, page: BrowseResult) {
    const viewData = super.mapToViewData(options, held, page);
    return { ...viewData, products: [...viewData.products, ...this.buildClosingTiles(page)] };
  }

  /** The grid draws the configuration's message in its place; the title only tells it from a blank. */
  createDummyLastProduct(): ProductListItem {
    return { IsDummyLastItem: true, Id: '', Title: 'CAN’T FIND THE BAG THAT YOU WANT TO SELL?' };
  }

  private buildClosingTiles(page: BrowseResult): ProductListItem[] {
    const { PageNumber, TotalPages, TotalItems } = page.Context?.Paging ?? {};
    // Without paging both sides are NaN, which never equals itself, so no tile is added.
    const isLastPage = Number(PageNumber) === Number(TotalPages);
    if (!isLastPage || !getSellBackCatalogMessage()?.ProductListing) {
      return [];
    }
    const tile = this.createDummyLastProduct();
    // A remainder of 1 leaves two free places, for contact and blank. With 48 items the contact
    // tile starts a row of its own and gets no blank.
    const leavesGap = GridLayout.isTablet && Number(TotalItems) % TABLET_COLUMNS === 1;
    return leavesGap ? [tile, { ...tile, Title: '' }] : [tile];
  }
}
