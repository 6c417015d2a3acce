import type { NativeScrollEvent } from 'react-native';

/**
 * Tells when a list comes to its end: once for the products it then has. After a page that failed
 * there are no others, so the end counts anew when the shopper has turned back.
 */
export class EndReporter {
  private endedProducts?: unknown;
  private offset = 0;
  private left = 0;

  constructor(
    private getProducts: () => unknown,
    private report: () => void,
  ) {}

  /** For lists that notice their end by themselves. */
  reach = () => {
    this.endedProducts = this.getProducts();
    this.report();
  };

  follow(
    { contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent,
    isSideways: boolean,
  ): void {
    const [offset, shown, length] = isSideways
      ? [contentOffset.x, layoutMeasurement.width, contentSize.width]
      : [contentOffset.y, layoutMeasurement.height, contentSize.height];
    const left = length - offset - shown;
    // Cells that turn out lower than expected move the offset too, but not away from the end.
    if (offset < this.offset && left > this.left) {
      this.endedProducts = undefined;
    } else if (left < shown / 2 && this.endedProducts !== this.getProducts()) {
      this.reach();
    }
    this.offset = offset;
    this.left = left;
  }
}
