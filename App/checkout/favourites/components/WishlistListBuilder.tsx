import { ProductListBuilder } from '../../../catalogue/components/ProductListBuilder';
import { WishProductListView } from './WishProductListView';

/**
 * Builds the favourites as rows or, with `setIsForCart`, as a strip. It fetches nothing. Hosts place
 * `getListView()` and `getModals()`.
 */
export class WishlistListBuilder extends ProductListBuilder {
  private showItemCount = true;
  private isForCart = false;
  private isActiveScene = () => true;

  /** Whether a move to the bag is answered with a notice. */
  setWishlistActionModalDisplay(needShowWishlistModal: boolean): this {
    this.needShowWishlistModal = needShowWishlistModal;
    return this;
  }

  setShowItemCount(showItemCount: boolean): this {
    this.showItemCount = showItemCount;
    return this;
  }

  setIsForCart(isForCart: boolean): this {
    this.isForCart = isForCart;
    return this;
  }

  setIsActiveScene(isActiveScene: () => boolean): this {
    this.isActiveScene = isActiveScene;
    return this;
  }

  /** In mode 0 the added-to-bag notice closes itself; in mode 1 it stays and leads to the bag. */
  override build(mode = 0): this {
    this.buildProductList(mode);
    this.listView = (
      <WishProductListView
        showItemCount={this.showItemCount}
        isForCart={this.isForCart}
        navigator={this.navigator}
        isActiveScene={this.isActiveScene}
        onProductClick={(productId, variantId, isHasSizeSelection) =>
          this._goToProductDetailScreen(productId, [], variantId, isHasSizeSelection)
        }
        onBottomButtonClick={(kind, isSignedIn) =>
          this._onBottomItemClickActionUI(kind, isSignedIn)
        }
      />
    );
    return this;
  }
}
