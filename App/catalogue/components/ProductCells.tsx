/*
 * Supplies the cells, their width and the scroll handling for lists of products; a subclass adds
 * the list itself, its column count and its direction. Each scroll event goes to the end reporter
 * and the parent, and restarts a timer; when the timer runs out, the impression reporter is told
 * that the list rests. The products that reporter has on screen also go along with a selection,
 * and give the index at which a grid can start again after a resize. Subclasses must feed it
 * through impressions.update, and must keep the base's mount and unmount steps if they override
 * them.
 */
import { PureComponent, type ReactElement } from 'react';
import { View, type ViewStyle } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import type { Identifier } from '../../core/common/types/Identifier';
import type { ProductListItem } from '../../core/common/types/Product';
import { getWindowSize, onWindowResize } from '../../core/common/windowSize';
import { LabelStore } from '../../localisation/LabelStore';
import { REST_MS, type ScrollEvent } from '../../ui/scrolling/sceneScroll';
import { EndReporter } from '../logic/EndReporter';
import { ImpressionReporter, type ViewedProduct } from '../logic/ImpressionReporter';
import { BottomModalType, type BottomModalKind } from './BottomModalType';
import { type ProductCellOptions, ProductItem, type SetProcessing } from './ProductItem';
import { ProductListStyleFactory } from './ProductListStyleFactory';
import { SellbackContactCell } from './SellbackContactCell';

export interface ProductCellsProps extends ProductCellOptions {
  /**
   * Compared by reference, as in any PureComponent: a list changed in place doesn't redraw, so
   * pass a new array.
   */
  products: ProductListItem[];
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
  /** Called when the list first shows, and when it comes to rest on other products. */
  onViewingProducts?: (productsOnScreen: ViewedProduct[]) => void;
  /** Drawn above the products; redrawn only when it is another element. */
  listHeaderComponent?: ReactElement | null;
  isVipProfile?: boolean;
  isEventProductListing?: boolean;
  isForSellbackCatalog?: boolean;
  /** Starts a strip scrolled, so that the middle products stand in the middle. */
  scrollToCenter?: {
    isScrollToCenter?: boolean;
    listingWidth?: number;
    itemCenterCount?: number;
  };
}

interface ProductCellsState {
  windowWidth: number;
  /** First product on screen when the window changed: a grid with other columns starts there. */
  firstIndex?: number;
}

const { paddingLeft, paddingRight } = ProductListStyleFactory.getStyle().styles;

/**
 * The index is part of the key, so a product that occurs twice, or blanks without an Id, still
 * have distinct keys.
 */
export const getKey = ({ Id }: ProductListItem, index: number) => `ProductItem-${index}-${Id}`;

/**
 * What a grid and a strip of products have in common: their cells, and the report of what is seen
 * when they come to rest.
 */
export abstract class ProductCells<
  Props extends ProductCellsProps = ProductCellsProps,
> extends PureComponent<Props, ProductCellsState> {
  override state: ProductCellsState = { windowWidth: getWindowSize().width };

  /**
   * The props are read inside the callbacks of both reporters, so that a report uses the handlers
   * and products of that moment, not those of construction.
   */
  protected impressions = new ImpressionReporter((products) =>
    this.props.onViewingProducts?.(products),
  );
  protected end = new EndReporter(
    () => this.props.products,
    () => this.props.onEndReached?.(),
  );
  private endResizing?: () => void;
  private restTimer?: ReturnType<typeof setTimeout>;
  /**
   * Never reset, so a list is centred once in its life and a later load doesn't pull the user
   * back.
   */
  private isCentred = false;

  override componentDidMount() {
    // Width and first index are set in one step, so the first drawing with new columns already
    // knows where to start. With nothing on screen the index is undefined.
    this.endResizing = onWindowResize(() =>
      this.setState({
        windowWidth: getWindowSize().width,
        firstIndex: this.impressions.getProductsOnScreen()[0]?.index,
      }),
    );
  }

  override componentWillUnmount() {
    this.endResizing?.();
    // A timer still running would report a rest after the list has gone.
    clearTimeout(this.restTimer);
  }

  /**
   * A field of the subclass, set only after the base's own fields; neither the constructor nor an
   * initialiser here may call it.
   */
  abstract scrollTo: (position: { offset: number; animated?: boolean }) => void;

  protected abstract getColumnCount(): number;

  protected abstract readonly isSideways: boolean;

  /**
   * A grid cell gets an equal share of the window less its share of the side paddings: with 400
   * wide, 2 columns and paddings of 10 each, 200 - 10 = 190. A strip starts from the width
   * GridLayout works out instead.
   */
  protected getItemWidth(): number {
    const { productItemWidth, isForSellbackCatalog } = this.props;
    const { windowWidth } = this.state;
    const columns = this.getColumnCount();
    const itemWidth = this.isSideways
      ? GridLayout.calculate(windowWidth).itemWidth
      : windowWidth / columns;
    const margins = (paddingLeft + paddingRight) / columns;
    // The subtraction binds tighter than ??, so a given productItemWidth is taken without the
    // margins. The catalogue's 6 come off in both cases.
    return (productItemWidth ?? itemWidth - margins) - (isForSellbackCatalog ? 6 : 0);
  }

  protected handleScroll = (event: ScrollEvent) => {
    this.end.follow(event.nativeEvent, this.isSideways);
    // Each event puts the rest off again, so it is reported only after REST_MS without scrolling.
    clearTimeout(this.restTimer);
    this.restTimer = setTimeout(this.handleRest, REST_MS);
    this.props.onScroll?.(event);
  };

  private handleRest = () => this.impressions.comeToRest();

  /** The items around the middle one stand centred; the first one is cut at the edge. */
  protected scrollToCentre = () => {
    const { isScrollToCenter, listingWidth, itemCenterCount = 1 } = this.props.scrollToCenter ?? {};
    if (isScrollToCenter && !this.isCentred) {
      this.isCentred = true;
      const itemWidth = this.getItemWidth();
      const width = listingWidth ?? this.state.windowWidth;
      // With cells of 150 in a width of 400 and one middle item, 150 - (400 - 150) / 2 = 25. The
      // second cell then spans 125 to 275, with 125 free on either side.
      const offset = itemWidth - (width - itemWidth * itemCenterCount) / 2;
      this.scrollTo({ offset, animated: false });
    }
  };

  /**
   * A field keeps the same function for every drawing, so that a cell comparing its inputs doesn't
   * see a new handler each time.
   */
  private selectProduct = (productId: Identifier) => {
    this.props.onSelectItem?.(productId, this.impressions.getProductsOnScreen());
  };

  private handleCellAction = (
    productId: Identifier,
    isInWishlist: boolean,
    setProcessing: SetProcessing,
    variantId?: Identifier | null,
  ) => {
    // The kind names the outcome, hence the opposite of the flag: a product in the wishlist yields
    // REMOVED_FROM_FAVOURITES.
    const kind = isInWishlist
      ? BottomModalType.REMOVED_FROM_FAVOURITES
      : BottomModalType.ADDED_TO_FAVOURITES;
    this.props.onClickBottomActionButton?.(productId, kind, setProcessing, variantId);
  };

  protected renderItem = ({ item, index }: { item: ProductListItem; index: number }) => {
    const { catalogue } = ProductListStyleFactory.getStyle();
    const cell = item.IsDummyLastItem
      ? this.renderContactCell(item)
      : this.renderProduct(item, index);
    return this.props.isForSellbackCatalog ? (
      <View style={[catalogue.cell, { alignItems: this.getCatalogueAlignment(index) }]}>
        {cell}
      </View>
    ) : (
      cell
    );
  };

  /** The catalogue's cells are narrower than their columns: rows reach from edge to edge. */
  private getCatalogueAlignment(index: number): ViewStyle['alignItems'] {
    // With 3 columns, index 3 is in column 0 and stands left, 4 is centred, and 5 in column 2
    // stands right. A single column counts as the first and stands left.
    const columns = this.getColumnCount();
    const column = index % columns;
    if (column === 0) {
      return 'flex-start';
    }
    return column === columns - 1 ? 'flex-end' : 'center';
  }

  private renderContactCell(item: ProductListItem) {
    // The count includes the contact item itself: 3 items in 3 columns still make one row, a
    // fourth starts the next.
    const count = this.props.products.length;
    const columns = this.getColumnCount();
    return (
      <SellbackContactCell
        item={item}
        itemWidth={this.getItemWidth()}
        isOnFirstRow={count <= columns}
      />
    );
  }

  /**
   * An item without an Id is passed on as undefined. Wishlist ids are texts, so the Id is turned
   * into one before the search; without that a numeric Id would never match.
   */
  private renderProduct(item: ProductListItem, index: number) {
    const { props } = this;
    const { products, wishlistIds, isForSellbackCatalog } = props;
    // Rows matter in the catalogue only. The last one starts at the last index rounded down to a
    // full row: 7 products in 3 columns give 6, so index 6 stands alone, while 6 products give 3,
    // so 3 to 5 are last.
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
        isLastRow={
          isForSellbackCatalog && index >= Math.floor((products.length - 1) / columns) * columns
        }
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
}
