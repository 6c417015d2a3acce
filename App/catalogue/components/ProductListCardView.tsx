/*
 * Prepares a card's products for ProductStrip and turns what the strip tells back into analytics
 * and navigation. Items out of stock are dropped before drawing. Impressions and selections go
 * through one private method, which adds the present cart to both. The strip's list of products on
 * screen is what places a tapped product in its report.
 */
import { PureComponent } from 'react';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS, type AnalyticsCart } from '../../core/analytics/analyticsEvents';
import { GridLayout } from '../../core/common/GridLayout';
import { isSameId } from '../../core/common/isSameId';
import type { Identifier } from '../../core/common/types/Identifier';
import type { ProductListItem } from '../../core/common/types/Product';
import { getWindowSize } from '../../core/common/windowSize';
import type { SceneProps } from '../../shell/screen/SceneProps';
import type { ViewedProduct } from '../logic/ImpressionReporter';
import { ProductStrip } from './ProductStrip';

interface ProductListCardViewProps extends Pick<SceneProps, 'navigator'> {
  products: ProductListItem[];
  /** The list's name in reports. */
  title: string;
  cart: AnalyticsCart;
}

/**
 * On a tablet window 900 points wide a cell gets 900 / 4.5 = 200, so four cells fit and half of a
 * fifth shows.
 */
const TABLET_COLUMNS = 4.5;
/**
 * One shared array keeps this prop identical from render to render.
 */
const NO_IDS: string[] = [];

/** The card's row of products. It reports what is seen and tapped, and offers no hearts. */
export class ProductListCardView extends PureComponent<ProductListCardViewProps> {
  private openProduct = (productId: Identifier, productsOnScreen: ViewedProduct[]) => {
    const place = productsOnScreen.findIndex(({ item }) => isSameId(item.Id, productId));
    // findIndex gives -1 for a product that is not among those on screen. The selection then goes
    // unreported, but the page still opens.
    if (place >= 0) {
      const viewed = productsOnScreen[place];
      // Index counts from 1 among the products on screen, not in the whole list: the second
      // visible cell is reported as 2.
      this.report(ANALYTICS_EVENTS.PRODUCT_SELECTION, { title: this.props.title }, [
        { ...viewed, item: { ...viewed.item, Index: place + 1 } },
      ]);
    }
    this.props.navigator.go({ name: 'productDetail', productId });
  };

  private reportSeen = (productsOnScreen: ViewedProduct[]) =>
    this.report(ANALYTICS_EVENTS.PRODUCT_IMPRESSION, this.props.title, productsOnScreen);

  private report(
    event: 'PRODUCT_SELECTION' | 'PRODUCT_IMPRESSION',
    extraProps: unknown,
    productList: ViewedProduct[],
  ) {
    AnalyticsManager.send(event, {
      product: { productList },
      extraProps,
      cart: this.props.cart,
    });
  }

  /**
   * Products are copied, so the parent's objects keep their own IsPreOwned. The array is new on
   * each render, which ProductStrip takes as a change of products and answers by checking its
   * visible cells again.
   */
  override render() {
    const { isTablet } = GridLayout;
    const { width } = getWindowSize();
    // New and recommended pieces stand side by side here, so none is marked as pre-owned.
    const products = this.props.products
      .filter(({ InStock }) => InStock)
      .map((product) => ({ ...product, IsPreOwned: false }));
    return (
      <ProductStrip
        products={products}
        productItemWidth={isTablet ? width / TABLET_COLUMNS : undefined}
        scrollToCenter={{
          isScrollToCenter: true,
          listingWidth: width,
          itemCenterCount: isTablet ? 4 : 1,
        }}
        shouldHideCtaButton
        shouldShowAddToBagCtaButton={false}
        wishlistIds={NO_IDS}
        onSelectItem={this.openProduct}
        onViewingProducts={this.reportSeen}
      />
    );
  }
}
