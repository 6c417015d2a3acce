import type { ProductListItem } from '../../core/common/types/Product';

/** A product on screen and its place in the list. */
export interface ViewedProduct {
  item: ProductListItem;
  index: number;
}

/**
 * Decides when the products on screen count as seen: when the list first shows, and then each time
 * it comes to rest on others. What flies past counts for nothing.
 */
export class ImpressionReporter {
  private onScreen: ViewedProduct[] = [];
  private reported: ViewedProduct[] | null = null;

  constructor(private report: (products: ViewedProduct[]) => void) {}

  getProductsOnScreen = () => this.onScreen;

  update(products: ViewedProduct[]): void {
    this.onScreen = products;
    if (!this.reported && products.length > 0) {
      this.send();
    }
  }

  comeToRest(): void {
    const { onScreen, reported } = this;
    const isOther =
      onScreen.length !== reported?.length || onScreen[0]?.index !== reported[0]?.index;
    if (onScreen.length > 0 && isOther) {
      this.send();
    }
  }

  private send(): void {
    this.reported = this.onScreen;
    this.report(this.onScreen);
  }
}
