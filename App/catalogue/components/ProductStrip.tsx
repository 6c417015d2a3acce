import { createRef } from 'react';
import { type LayoutChangeEvent, ScrollView, View } from 'react-native';
import { FRAME_MS, type ScrollEvent } from '../../ui/scrolling/sceneScroll';
import { getKey, ProductCells, type ProductCellsProps } from './ProductCells';

/**
 * One row of products that scrolls sideways. Cells are drawn when they may come into sight next,
 * and stay: such a row holds a few dozen at most, and needs none of a long list's machinery.
 */
export class ProductStrip extends ProductCells {
  protected readonly isSideways: boolean = true;
  private scrollView = createRef<ScrollView>();
  private width = this.state.windowWidth;
  private offset = 0;
  private drawnCount = Math.ceil(this.width / this.getItemWidth()) + 1;

  override componentDidUpdate(prevProps: ProductCellsProps) {
    if (prevProps.products !== this.props.products) {
      this.showCells();
    }
  }

  scrollTo = ({ offset, animated }: { offset: number; animated?: boolean }) => {
    this.scrollView.current?.scrollTo({ x: offset, animated });
  };

  protected getColumnCount() {
    return 1;
  }

  private handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    this.width = nativeEvent.layout.width;
    this.scrollToCentre();
    this.showCells();
  };

  private handleStripScroll = (event: ScrollEvent) => {
    this.offset = event.nativeEvent.contentOffset.x;
    this.showCells();
    this.handleScroll(event);
  };

  private showCells() {
    const itemWidth = this.getItemWidth();
    const first = Math.max(0, Math.floor(this.offset / itemWidth));
    const end = Math.ceil((this.offset + this.width) / itemWidth);
    this.impressions.update(
      this.props.products.slice(first, end).map((item, place) => ({ item, index: first + place })),
    );
    if (end + 1 > this.drawnCount) {
      this.drawnCount = end + 1;
      this.forceUpdate();
    }
  }

  override render() {
    const { products, listHeaderComponent } = this.props;
    // Cells that begin between two points would let a line shine through between their pictures.
    const width = Math.floor(this.getItemWidth());
    return (
      <ScrollView
        ref={this.scrollView}
        horizontal
        showsHorizontalScrollIndicator={false}
        onLayout={this.handleLayout}
        onScroll={this.handleStripScroll}
        scrollEventThrottle={FRAME_MS}
      >
        {listHeaderComponent}
        {products.map((item, index) => (
          <View key={getKey(item, index)} style={{ width }}>
            {index < this.drawnCount && this.renderItem({ item, index })}
          </View>
        ))}
      </ScrollView>
    );
  }
}
