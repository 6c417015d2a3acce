/*
 * Connects a photo search to the product grid: the fetch helper gets the search and the callbacks,
 * and the grid reads its products from the helper and asks for further pages at its end.
 */
import { ListHead } from '../../components/HeadedList';
import { ListBuilder } from '../../components/ListBuilder';
import { ConnectedProductListView } from '../../components/ProductListView';
import { type ImageSearch, ImageSearchFetchHelper } from '../logic/ImageSearchFetchHelper';

/** Builds the grid of a picture's matches, for a HeadedList: hearts, but no notices or reports. */
export class ImageSearchListBuilder extends ListBuilder<ImageSearchFetchHelper> {
  constructor(private imageSearch: ImageSearch) {
    super();
  }

  /**
   * Can be called only after build, which creates the fetch helper.
   */
  chooseProductType(name: string): void {
    void this.loadUnderTopSpinner(this.fetchHelper.fetchWithType(name));
  }

  override build(): this {
    // The completion callback refers to helper itself, so it can run only once the constructor has
    // returned.
    const helper = new ImageSearchFetchHelper(
      this.imageSearch,
      { pageNumber: 1 },
      this.drawList,
      () => this.onDataFetchCompleted?.(helper.getViewData(), helper.getFetchOptions()),
      this.tellError,
    );
    this.fetchHelper = helper;
    // The grid gets a function instead of the products, so it can read the helper's current data
    // whenever it draws, without being built again.
    this.listView = (
      <ConnectedProductListView
        refDelegate={this._onListViewRef}
        getProductViewData={() => helper.getViewData()}
        listHeaderComponent={() => <ListHead />}
        keepsHeader
        onProductClick={(productId) => this.navigator?.go({ name: 'productDetail', productId })}
        onEndReached={this.loadNextPageIfAny}
      />
    );
    return this;
  }
}
