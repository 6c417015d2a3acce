import { createRef, type ReactNode, type RefObject } from 'react';
import type { Identifier } from '../../core/common/types/Identifier';
import { DeviceStore } from '../../core/platform/DeviceStore';
import { ProductListBuilder } from '../components/ProductListBuilder';
import { ConnectedProductListView } from '../components/ProductListView';
import { RefineBar } from '../components/RefineBar';
import { SellBackCatalogueFetchHelper } from './SellBackCatalogueFetchHelper';

/** A pick from a search's results: the catalogue beneath them and the hub have to hear of it. */
function announcePick() {
  void DeviceStore.saveSellToUsNeedRefreshOnListing();
  void DeviceStore.saveSellToUsNeedRefreshOnProfile(false);
}

/** Builds the grid of the products that the marketplace buys: filters, but no order and no hearts. */
export class SellBackCatalogueList extends ProductListBuilder {
  onSubmitProductCallback: (() => void) | null = null;

  private pinnedBarRef = createRef<RefineBar>();

  /** The callback runs when the seller has picked a product of the list for selling. */
  setSubmitProductCallback(callback: () => void): this {
    this.onSubmitProductCallback = callback;
    return this;
  }

  getHeader() {
    return this.listHeaderComponent;
  }

  /** Contact tiles count as well. */
  getTotalData(): number {
    return this.listView ? this.fetchHelper.getViewDataCount() : 0;
  }

  /** A second bar with the same terms, for a page whose first one scrolls away. */
  getPinnedRefineBar() {
    return this.buildRefineBar(this.pinnedBarRef);
  }

  override getModals(): ReactNode {
    return null;
  }

  override build(): this {
    this.fetchHelper = new SellBackCatalogueFetchHelper(
      this.fetchOptions,
      this.drawData,
      () => this.onDataFetchCompleted?.(this.getViewData(), this.fetchHelper.getFetchOptions()),
      this.tellError,
    );
    this.refineBar = this.buildRefineBar(this.refineBarRef);
    this.listView = (
      <ConnectedProductListView
        isForSellbackCatalog
        refDelegate={this._onListViewRef}
        getProductViewData={this.getViewData}
        isScrollable={this.isScrollable}
        listHeaderComponent={this.listHeaderComponent}
        onProductClick={(productId) => this._goToProductDetailScreen(productId)}
        onScroll={(event) => this.callbacks.onScroll?.(event)}
        onEndReached={this.handleEndReached}
        onCurrencyChange={() => void this.loadUnderTopSpinner(this.fetchHelper.reload())}
      />
    );
    return this;
  }

  override _goToProductDetailScreen(productId: Identifier): void {
    this.navigator?.go({
      name: 'productDetail',
      productId,
      variantId: null,
      isHasSizeSelection: false,
      isFromCart: false,
      isSellBackCatalog: true,
      onSubmitProductCallback: this.onSubmitProductCallback ?? announcePick,
    });
  }

  protected override drawTerms = () => {
    const { terms } = this.getViewData();
    for (const bar of [this.refineBarRef, this.pinnedBarRef]) {
      bar.current?._setTerms(terms, this.fetchHelper.getFetchOptions());
    }
  };

  private buildRefineBar(ref: RefObject<RefineBar | null>) {
    return (
      <RefineBar
        ref={ref}
        isSortHidden
        onMount={this.drawTerms}
        onTermsClick={(term) => this._onRefineBarClicked(term)}
      />
    );
  }
}
