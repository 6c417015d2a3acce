import {
  FlashList,
  type FlashListRef,
  type ListRenderItemInfo,
  type ViewToken,
} from '@shopify/flash-list';
import { createRef, PureComponent, type ReactElement } from 'react';
import {
  Dimensions,
  type EmitterSubscription,
  type NativeScrollEvent,
  View,
  type ViewStyle,
} from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import type { Identifier } from '../../core/common/types/Identifier';
import type { ProductListItem } from '../../core/common/types/Product';
import { LabelStore } from '../../localisation/LabelStore';
import type { ScrollEvent } from '../../ui/sceneScroll';
import { ImpressionReporter, type ViewedProduct } from '../logic/ImpressionReporter';
import { BottomModalType, type BottomModalKind } from './BottomModalType';
import { type ProductCellOptions, ProductItem, type SetProcessing } from './ProductItem';
import { ProductListStyleFactory } from './ProductListStyleFactory';
import { SellbackContactCell } from './SellbackContactCell';

export type ListOrientation = 'vertical' | 'horizontal';

export interface ProductGridProps extends ProductCellOptions {
  products: ProductListItem[];
  orientation?: ListOrientation;
  /** By default what the window has for each column. */
  productItemWidth?: number;
  /** Product ids as texts. */
  wishlistIds?: string[];
  onSelectItem?: (productId: Identifier, productsOnScreen: ViewedProduct[]) => void;
  onClickBottomActionButton?: (
    productId: Identifier,
    kind: BottomModalKind,
    setProcessing: SetProcessing,
    variantId?: Identifier | null,
  ) => void;
  onEndReached?: () => void;
  onScroll?: (event: ScrollEvent) => void;
  /** Called when the grid first shows, and when it comes to rest on other products. */
  onViewingProducts?: (productsOnScreen: ViewedProduct[]) => void;
  /** Drawn above the products; redrawn only when it is another element. */
  listHeaderComponent?: ReactElement | null;
  isVipProfile?: boolean;
  isEventProductListing?: boolean;
  isForSellbackCatalog?: boolean;
  isRemoveClipped?: boolean;
  /** Starts a strip scrolled, so that the middle products stand in the middle. */
  scrollToCenter?: {
    isScrollToCenter?: boolean;
    listingWidth?: number;
    itemCenterCount?: number;
  };
}

const { paddingLeft, paddingRight } = ProductListStyleFactory.getStyle().styles;

/** Mouse wheels and trackpads tell no end of scrolling: so long without an event counts as one. */
const REST_MS = 150;
const FRAME_MS = 16;
/** Jumps through a long list may need many cells at once. Kept for good they would slow it down. */
const SPARE_CELLS = 6;
/** Share of the grid's height before its end at which the next page is asked for. */
const END_THRESHOLD = 1;

const getKey = ({ Id }: ProductListItem, index: number) => `ProductItem-${index}-${Id}`;

/** Cells are reused for products of the same type only. */
const getType = ({ Id, IsDummyLastItem }: ProductListItem) => {
  if (IsDummyLastItem) {
    return 'contact';
  }
  return Id ? 'product' : 'blank';
};

/** Lays products out in columns, or in one row that scrolls sideways. */
export class ProductGrid extends PureComponent<ProductGridProps, { windowWidth: number }> {
  override state = { windowWidth: Dimensions.get('window').width };

  private list = createRef<FlashListRef<ProductListItem>>();
  private impressions = new ImpressionReporter((products) =>
    this.props.onViewingProducts?.(products),
  );
  private resizing?: EmitterSubscription;
  private restTimer?: ReturnType<typeof setTimeout>;
  private lastScroll?: NativeScrollEvent;
  private isCentred = false;

  override componentDidMount() {
    this.resizing = Dimensions.addEventListener('change', ({ window }) =>
      this.setState({ windowWidth: window.width }),
    );
    this.reportTop();
  }

  override componentWillUnmount() {
    this.resizing?.remove();
    clearTimeout(this.restTimer);
  }

  scrollTo = ({ offset, animated }: { offset: number; animated?: boolean }) => {
    this.list.current?.scrollToOffset({ offset, animated });
  };

  private isSideways = () => this.props.orientation === 'horizontal';

  private getColumnCount(): number {
    const rowWidth = this.state.windowWidth - paddingLeft - paddingRight;
    return this.isSideways() ? 1 : GridLayout.calculate(rowWidth).cols;
  }

  private getItemWidth(): number {
    const { productItemWidth, isForSellbackCatalog } = this.props;
    const { itemWidth } = GridLayout.calculate(this.state.windowWidth);
    const margins = (paddingLeft + paddingRight) / this.getColumnCount();
    return (productItemWidth ?? itemWidth - margins) - (isForSellbackCatalog ? 6 : 0);
  }

  /** A new grid stands at its top, wherever the one before it was scrolled to. */
  private reportTop() {
    const nothing = { width: 0, height: 0 };
    const nativeEvent = {
      contentOffset: { x: 0, y: 0 },
      contentSize: nothing,
      layoutMeasurement: nothing,
    };
    this.props.onScroll?.({ nativeEvent } as ScrollEvent);
  }

  private handleScroll = (event: ScrollEvent) => {
    this.lastScroll = event.nativeEvent;
    clearTimeout(this.restTimer);
    this.restTimer = setTimeout(this.handleRest, REST_MS);
    this.props.onScroll?.(event);
  };

  private handleRest = () => {
    this.impressions.comeToRest();
    if (this.isNearEnd()) {
      // The list tells its end once. After a failed page it must be told again.
      this.props.onEndReached?.();
    }
  };

  private isNearEnd(): boolean {
    if (!this.lastScroll) {
      return false;
    }
    const { contentOffset, contentSize, layoutMeasurement } = this.lastScroll;
    return this.isSideways()
      ? contentSize.width - contentOffset.x - layoutMeasurement.width < layoutMeasurement.width / 2
      : contentSize.height - contentOffset.y - layoutMeasurement.height <
          layoutMeasurement.height / 2;
  }

  private handleViewableItems = ({
    viewableItems,
  }: {
    viewableItems: ViewToken<ProductListItem>[];
  }) => {
    this.impressions.update(viewableItems.map(({ item, index }) => ({ item, index: index ?? 0 })));
  };

  /** The items around the middle one stand centred; the first one is cut at the edge. */
  private scrollToCentre = () => {
    const { isScrollToCenter, listingWidth, itemCenterCount = 1 } = this.props.scrollToCenter ?? {};
    if (isScrollToCenter && !this.isCentred) {
      this.isCentred = true;
      const itemWidth = this.getItemWidth();
      const width = listingWidth ?? GridLayout.screenWidth;
      const offset = itemWidth - (width - itemWidth * itemCenterCount) / 2;
      this.scrollTo({ offset, animated: false });
    }
  };

  private selectProduct = (productId: Identifier) => {
    this.props.onSelectItem?.(productId, this.impressions.getProductsOnScreen());
  };

  private handleCellAction = (
    productId: Identifier,
    isInWishlist: boolean,
    setProcessing: SetProcessing,
    variantId?: Identifier | null,
  ) => {
    const kind = isInWishlist
      ? BottomModalType.REMOVED_FROM_FAVOURITES
      : BottomModalType.ADDED_TO_FAVOURITES;
    this.props.onClickBottomActionButton?.(productId, kind, setProcessing, variantId);
  };

  private renderItem = ({ item, index }: ListRenderItemInfo<ProductListItem>) => {
    const cell = item.IsDummyLastItem
      ? this.renderContactCell(item)
      : this.renderProduct(item, index);
    return this.props.isForSellbackCatalog ? (
      <View style={{ alignItems: this.getCatalogueAlignment(index) }}>{cell}</View>
    ) : (
      cell
    );
  };

  /** The catalogue's cells are narrower than their columns: rows reach from edge to edge. */
  private getCatalogueAlignment(index: number): ViewStyle['alignItems'] {
    const columns = this.getColumnCount();
    const column = index % columns;
    if (column === 0) {
      return 'flex-start';
    }
    return column === columns - 1 ? 'flex-end' : 'center';
  }

  private renderContactCell(item: ProductListItem) {
    const count = this.props.products.length;
    const columns = this.getColumnCount();
    return (
      <SellbackContactCell
        item={item}
        itemWidth={this.getItemWidth()}
        isOnFirstRow={count <= columns}
        isTotalProductEven={count % columns === 0}
      />
    );
  }

  private renderProduct(item: ProductListItem, index: number) {
    const { props } = this;
    const { products, wishlistIds, isForSellbackCatalog } = props;
    const columns = this.getColumnCount();
    return (
      <ProductItem
        item={item.Id ? item : undefined}
        itemWidth={this.getItemWidth()}
        isInWishlist={wishlistIds?.includes(String(item.Id)) ?? false}
        onItemClick={this.selectProduct}
        onClickBottomActionButton={this.handleCellAction}
        language={LabelStore.getLanguage()}
        isVipProfile={props.isVipProfile}
        isEventProductListing={props.isEventProductListing}
        isForSellbackCatalog={isForSellbackCatalog}
        isFirstRow={isForSellbackCatalog && index < columns}
        isLastRow={isForSellbackCatalog && index >= products.length - columns}
        shouldShowAddToBagCtaButton={props.shouldShowAddToBagCtaButton}
        shouldHideCtaButton={props.shouldHideCtaButton}
        extraStyles={props.extraStyles}
        recentlySoldItem={props.recentlySoldItem}
        recentlySoldPage={props.recentlySoldPage}
        isFromCart={props.isFromCart}
        isHasPriceWithTwoLine={props.isHasPriceWithTwoLine}
        titleHeightList={props.titleHeightList}
        maxTitleHeight={props.maxTitleHeight}
        isFinishRender={props.isFinishRender}
        isMustRerender={props.isMustRerender}
        onRenderRow={props.onRenderRow}
        onFinishRenderRow={props.onFinishRenderRow}
      />
    );
  }

  override render() {
    const { products, listHeaderComponent, isForSellbackCatalog, isRemoveClipped } = this.props;
    const columns = this.getColumnCount();
    const isSideways = this.isSideways();
    const { styles, catalogue } = ProductListStyleFactory.getStyle();
    return (
      <FlashList
        // The list can't change its columns.
        key={columns}
        ref={this.list}
        data={products}
        // A new record for each drawing: it makes the cells on screen compare their inputs.
        extraData={{}}
        renderItem={this.renderItem}
        keyExtractor={getKey}
        getItemType={getType}
        numColumns={columns}
        horizontal={isSideways}
        contentContainerStyle={
          isSideways ? undefined : [styles, isForSellbackCatalog && catalogue.styles]
        }
        removeClippedSubviews={isRemoveClipped}
        maxItemsInRecyclePool={SPARE_CELLS}
        showsHorizontalScrollIndicator={false}
        ListHeaderComponent={listHeaderComponent}
        onLoad={this.scrollToCentre}
        onScroll={this.handleScroll}
        scrollEventThrottle={FRAME_MS}
        onEndReached={this.props.onEndReached}
        onEndReachedThreshold={END_THRESHOLD}
        onViewableItemsChanged={this.handleViewableItems}
      />
    );
  }
}
