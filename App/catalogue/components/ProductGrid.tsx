import { FlashList, type FlashListRef, type ViewToken } from '@shopify/flash-list';
import { createRef } from 'react';
import { GridLayout } from '../../core/common/GridLayout';
import type { ProductListItem } from '../../core/common/types/Product';
import { FRAME_MS, GLIDE, type ScrollEvent } from '../../ui/scrolling/sceneScroll';
import { getKey, ProductCells, type ProductCellsProps } from './ProductCells';
import { ProductListStyleFactory } from './ProductListStyleFactory';

interface ProductGridProps extends ProductCellsProps {
  isRemoveClipped?: boolean;
}

const { paddingLeft, paddingRight } = ProductListStyleFactory.getStyle().styles;

/** Share of the grid's height before its end at which the next page is asked for. */
const END_THRESHOLD = 1;

/** Cells are reused for products of the same type only. */
const getType = ({ Id, IsDummyLastItem }: ProductListItem) => {
  if (IsDummyLastItem) {
    return 'contact';
  }
  return Id ? 'product' : 'blank';
};

/** Lays any number of products out in columns. Few in one row are a ProductStrip. */
export class ProductGrid extends ProductCells<ProductGridProps> {
  protected readonly isSideways: boolean = false;
  private list = createRef<FlashListRef<ProductListItem>>();

  /** From far down it jumps most of the way: browsers stop where cells on the way change their size. */
  scrollTo = ({ offset, animated }: { offset: number; animated?: boolean }) => {
    const list = this.list.current;
    if (animated && list && list.getAbsoluteLastScrollOffset() > offset + GLIDE) {
      list.scrollToOffset({ offset: offset + GLIDE, animated: false });
    }
    list?.scrollToOffset({ offset, animated });
  };

  protected getColumnCount(): number {
    return GridLayout.calculate(this.state.windowWidth - paddingLeft - paddingRight).cols;
  }

  private handleLoad = () => {
    this.scrollToCentre();
    // A new grid may stand elsewhere than the one before it, without having been scrolled.
    const position = { x: 0, y: this.list.current?.getAbsoluteLastScrollOffset() ?? 0 };
    const size = this.list.current?.getWindowSize() ?? { width: 0, height: 0 };
    this.props.onScroll?.({
      nativeEvent: { contentOffset: position, contentSize: size, layoutMeasurement: size },
    } as ScrollEvent);
  };

  private handleViewableItems = ({
    viewableItems,
  }: {
    viewableItems: ViewToken<ProductListItem>[];
  }) => {
    this.impressions.update(viewableItems.map(({ item, index }) => ({ item, index: index ?? 0 })));
  };

  override render() {
    const { products, listHeaderComponent, isForSellbackCatalog, isRemoveClipped } = this.props;
    const columns = this.getColumnCount();
    const { styles, catalogue } = ProductListStyleFactory.getStyle();
    return (
      <FlashList
        // The list can't change its columns.
        key={columns}
        initialScrollIndex={this.state.firstIndex || undefined}
        ref={this.list}
        data={products}
        // A new record for each drawing: it makes the cells on screen compare their inputs.
        extraData={{}}
        renderItem={this.renderItem}
        keyExtractor={getKey}
        getItemType={getType}
        numColumns={columns}
        contentContainerStyle={[styles, isForSellbackCatalog && catalogue.styles]}
        removeClippedSubviews={isRemoveClipped}
        // A jump may need many cells at once: what is more than a spare row goes again.
        maxItemsInRecyclePool={columns}
        ListHeaderComponent={listHeaderComponent}
        onLoad={this.handleLoad}
        onScroll={this.handleScroll}
        scrollEventThrottle={FRAME_MS}
        onEndReached={this.end.reach}
        onEndReachedThreshold={END_THRESHOLD}
        onViewableItemsChanged={this.handleViewableItems}
      />
    );
  }
}
