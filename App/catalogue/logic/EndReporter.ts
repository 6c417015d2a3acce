import type { NativeScrollEvent } from 'react-native';

/**
 * Tells when a list comes to its end: once for the product that it then ends with. After a page
 * that failed or came empty there is no other, so the end counts anew when the shopper has turned
 * back.
 */
export class EndReporter {
  private endedWith?: unknown;
  private offset = 0;
  private left = 0;

  constructor(
    private getProducts: () => readonly unknown[],
    private report: () => void,
  ) {}

  /** For lists that notice their end by themselves. */
  reach = () => {
    const last = this.getProducts().at(-1);
    if (last !== this.endedWith) {
      this.endedWith = last;
      this.report();
    }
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
      this.endedWith = undefined;
    } else if (left < shown / 2) {
      this.reach();
    }
    this.offset = offset;
    this.left = left;
  }
}
