/*
 * Puts together the grid of sold products from a fetch helper, which loads the pages, and a list
 * view, which reads its rows from that helper. build() has to run before a tile can be opened,
 * because it sets the helper that openTile reads. A tap comes back as the tile's place, is looked
 * up in the loaded products and leaves as a deep link.
 */
import type { Identifier } from '../../../core/common/types/Identifier';
import type { Shell } from '../../../shell/screen/SceneProps';
import { ListBuilder } from '../../components/ListBuilder';
import { ConnectedProductListView } from '../../components/ProductListView';
import { getSoldProductPath } from '../logic/getSoldProductPath';
import { RecentlySoldFetchHelper } from '../logic/RecentlySoldFetchHelper';

const SOLD_CELLS = { recentlySoldItem: true, recentlySoldPage: true, shouldHideCtaButton: true };

/** Builds the grid of sold products: no order, no filters, no hearts. */
export class RecentlySoldListBuilder extends ListBuilder<RecentlySoldFetchHelper> {
  constructor(private routing: Shell) {
    super();
  }

  override build(): this {
    // The completion callback uses `helper` itself, so it must not run before the constructor has
    // returned.
    const helper = new RecentlySoldFetchHelper(
      { pageNumber: 1 },
      this.drawList,
      () => this.onDataFetchCompleted?.(helper.getViewData(), helper.getFetchOptions()),
      this.tellError,
    );
    this.fetchHelper = helper;
    this.listView = (
      <ConnectedProductListView
        refDelegate={this._onListViewRef}
        getProductViewData={() => helper.getViewData()}
        isCountHidden
        cellOptions={SOLD_CELLS}
        onProductClick={this.openTile}
        onEndReached={this.loadNextPageIfAny}
      />
    );
    return this;
  }

  private openTile = (place: Identifier) => {
    // Places count from 1, so place 3 reads index 2. A place outside the list or a product without
    // an address opens nothing.
    const url = this.fetchHelper.getViewData().products[Number(place) - 1]?.Url;
    if (url) {
      this.routing.handleDeepLink(getSoldProductPath(url));
    }
  };
}
