/*
 * Shows a product list as a grid or a sideways strip and joins it to the page around it. The
 * products are not kept here: each render reads them through getProductViewData, and the owner
 * steers spinners, failure notes and scrolling through the instance it gets from refDelegate.
 * Scroll events go to the page's frame first and then to the owner. Taps on hearts run through one
 * method that calls the store, reports additions and shows failures. The connected export supplies
 * wishlist, profile and labels from Redux.
 */
import { Component, createRef, type ReactElement, type ReactNode } from 'react';
import { type NativeScrollEvent, StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { isVip } from '../../core/common/memberType';
import { Colors } from '../../core/common/styleTokens';
import type { Identifier } from '../../core/common/types/Identifier';
import type { WishlistChangeResult } from '../../core/common/types/Wishlist';
import { AuthStatus } from '../../core/store/AuthStatus';
import type { AppDispatch, RootState } from '../../core/store/types';
import { WishlistActions } from '../../core/store/WishlistActions';
import { numberWithCommas } from '../../core/utils/money';
import { LabelStore } from '../../localisation/LabelStore';
import { CoverableView } from '../../ui/boxes/sceneCover';
import { CvnText } from '../../ui/text/CvnText';
import {
  type SceneScroll,
  SceneScrollContext,
  type ScrollContainer,
  type ScrollEvent,
} from '../../ui/scrolling/sceneScroll';
import { FloatingFailureNote, type ListFailure } from '../../ui/states/FloatingFailureNote';
import type { ViewedProduct } from '../logic/ImpressionReporter';
import type { ListViewData } from '../logic/ListViewData';
import { BottomModalType, type BottomModalKind } from './BottomModalType';
import type { ListViewInstance } from './ListBuilder';
import { ProductGrid } from './ProductGrid';
import type { ProductCellOptions, SetProcessing } from './ProductItem';
import { ProductListStyleFactory } from './ProductListStyleFactory';
import { ProductStrip } from './ProductStrip';
import { ToggleSpinner } from './ToggleSpinner';

export type ListOrientation = 'vertical' | 'horizontal';

interface ProductListViewInputs {
  /**
   * Called during render, so new data shows up only when something makes this component render
   * again.
   */
  getProductViewData: () => ListViewData;
  /** Gets the instance once it stands on the page. */
  refDelegate?: (instance: ListViewInstance) => void;
  isScrollable?: boolean;
  orientation?: ListOrientation;
  /** Draws the screen's own header above the count of items. */
  listHeaderComponent?: () => ReactNode;
  /** The header is the page's head: it stands also while there are no products. */
  keepsHeader?: boolean;
  isCountHidden?: boolean;
  cellOptions?: ProductCellOptions;
  isEventProductListing?: boolean;
  isForSellbackCatalog?: boolean;
  onProductClick?: (productId: Identifier, productsOnScreen: ViewedProduct[]) => void;
  onBottomButtonClick?: (kind: BottomModalKind, isSignedIn: boolean) => void;
  onScroll?: (event: ScrollEvent) => void;
  onEndReached?: () => void;
  onViewingProducts?: (productsOnScreen: ViewedProduct[]) => void;
  /** The shopper signed in from another country: the amounts on screen are in the old currency. */
  onCurrencyChange?: () => void;
}

interface ProductListViewProps extends ProductListViewInputs {
  wishlistIds: string[];
  profile: RootState['profile'];
  /** Redraws the texts with the language. */
  labels: RootState['label']['data'];
  addToWishList: (productId: Identifier) => Promise<WishlistChangeResult>;
  removeFromWishList: (productId: Identifier) => Promise<unknown>;
}

interface ProductListViewState {
  failure?: ListFailure;
}

/** The products of a list with their count, its spinners and the hearts' work. */
export class ProductListView
  extends Component<ProductListViewProps, ProductListViewState>
  implements ListViewInstance
{
  static override contextType = SceneScrollContext;
  override state: ProductListViewState = {};

  /**
   * Holds whichever of the two list components is drawn, and is null while there are no products.
   * Both offer scrollTo, which is all that is used of it.
   */
  private grid = createRef<ProductGrid & ProductStrip>();
  private topSpinner = createRef<ToggleSpinner>();
  private bottomSpinner = createRef<ToggleSpinner>();
  /**
   * The last header built, with the two values it was built from. See getHeader.
   */
  private header: { total: number; labels: unknown; element: ReactElement } | null = null;
  /**
   * The latest scroll event, kept so that it can be replayed with a zero offset when the list
   * empties.
   */
  private lastScroll?: NativeScrollEvent;
  /** The page's frame scrolls its main content by these. */
  private container: ScrollContainer = {
    // The frame speaks of y, the lists of offset. The arrow function looks up scrollTo at call
    // time, so it may stand above that field.
    scrollTo: ({ y, animated }) => this.scrollTo({ offset: y, animated }),
  };

  /**
   * Child refs are already set at this point, so the owner can use the spinners as soon as
   * refDelegate hands it the instance.
   */
  override componentDidMount() {
    this.getScene()?.attach(this.container);
    this.props.refDelegate?.(this);
  }

  override componentDidUpdate({ profile }: ProductListViewProps) {
    // The grid ref is null once the products are gone. If the shopper had scrolled to 600, the
    // frame and the owner now hear of offset 0, as the removed list sends no event itself.
    if (this.lastScroll && !this.grid.current) {
      // A list that starts anew stands at its top, before its first products have come.
      const nativeEvent = { ...this.lastScroll, contentOffset: { x: 0, y: 0 } };
      this.handleScroll({ nativeEvent } as ScrollEvent);
      // Has to come after handleScroll, which stores the event it is given. Left in place, it
      // would be sent again on every update while the list is empty.
      this.lastScroll = undefined;
    }
    const before = profile.data?.CurrencyIsoCode;
    // The first currency to arrive is no change, because nothing was known before. From HKD to SGD
    // calls the owner, and so does a currency that disappears.
    if (before && before !== this.props.profile.data?.CurrencyIsoCode) {
      this.props.onCurrencyChange?.();
    }
  }

  override componentWillUnmount() {
    // Takes the same container object that was attached, which is why it is a field and not made
    // on the spot.
    this.getScene()?.detach(this.container);
  }

  scrollTo = (position: { offset: number; animated?: boolean }) =>
    this.grid.current?.scrollTo(position);

  /**
   * Goes straight to the spinner's ref, so this component's state stays untouched. Before mount or
   * after unmount the call does nothing.
   */
  _showTopSpinner = (isShown: boolean) => this.topSpinner.current?.show(isShown);

  _showBottomSpinner = (isShown: boolean) => this.bottomSpinner.current?.show(isShown);

  /**
   * Called without an argument it clears the note. Returning null from the updater skips the
   * render when nothing changes. Failures are compared by identity, so a new object counts as a
   * new failure even if it wraps the same error.
   */
  _showFailure = (failure?: ListFailure) =>
    this.setState((state) => (state.failure === failure ? null : { failure }));

  /** The frame of the page, for lists that are its main content. */
  private getScene = () => (this.isSideways() ? null : (this.context as SceneScroll | null));

  /**
   * Sideways lists get no scene from getScene, so attaching, detaching and scroll events all pass
   * the frame by. Such a row must not move the page's header or take over its scrolling.
   */
  private isSideways = () => this.props.orientation === 'horizontal';

  private handleScroll = (event: ScrollEvent) => {
    this.lastScroll = event.nativeEvent;
    this.getScene()?.onScroll(event);
    this.props.onScroll?.(event);
  };

  private isSignedIn = () => AuthStatus.isAuthenticated(this.props.profile.data);

  /**
   * Handles a tap on a heart: ADDED_TO_FAVOURITES adds the product, and every other kind removes
   * it. The cell counts as processing from before the request until it has succeeded or failed,
   * and the promise returned here does not reject on a failed request.
   */
  private changeWishlist = async (
    productId: Identifier,
    kind: BottomModalKind,
    setProcessing: SetProcessing,
  ) => {
    const { addToWishList, removeFromWishList, profile, onBottomButtonClick } = this.props;
    // Read before the request, together with the props above, so the owner and the report get the
    // shopper's state at the tap even if the profile changes meanwhile.
    const isSignedIn = this.isSignedIn();
    setProcessing(true);
    // Removes the note of an earlier failure before the new attempt.
    this._showFailure();
    try {
      if (kind === BottomModalType.ADDED_TO_FAVOURITES) {
        const { Resource } = await addToWishList(productId);
        AnalyticsManager.send(ANALYTICS_EVENTS.ADD_WISHLIST, { wishlist: Resource, profile });
      } else {
        await removeFromWishList(productId);
      }
      // Reached only after the request succeeded. An error thrown by this callback would also end
      // up as a failure note.
      onBottomButtonClick?.(kind, isSignedIn);
    } catch (error) {
      this._showFailure({ error });
    } finally {
      // Runs on both paths, so a failed request doesn't leave the cell processing.
      setProcessing(false);
    }
  };

  /** The same element while pages are added, or a screen's header would be made anew each time. */
  private getHeader(total: number): ReactElement {
    const { labels, listHeaderComponent } = this.props;
    // On the first call header is null, so its total reads as undefined and differs from any
    // number, and labels is not touched. With a total of 48, loading the second page returns the
    // stored element; a total of 47 or a new labels object builds another. listHeaderComponent is
    // therefore not called again for other changes.
    if (this.header?.total !== total || this.header.labels !== labels) {
      const element = (
        <>
          {listHeaderComponent?.()}
          {this.renderCount(total)}
        </>
      );
      this.header = { total, labels, element };
    }
    return this.header.element;
  }

  private renderCount(total: number) {
    const { count, catalogue } = ProductListStyleFactory.getStyle();
    // Checked first, so a hidden count or a total of zero also leaves out the sellback gap below.
    if (!total || this.props.isCountHidden) {
      return null;
    }
    if (this.props.isForSellbackCatalog) {
      return <View style={catalogue.gap} />;
    }
    // The singular label is for exactly one item, as zero has already returned above.
    const key = total > 1 ? 'productListScreen-Items' : 'productListScreen-Item';
    return (
      <CvnText style={count.styles}>
        {numberWithCommas(total)} {LabelStore.getLabelWithKey(key)}
      </CvnText>
    );
  }

  /**
   * The header has two places. With products it is part of the list and scrolls along; without
   * them it stands alone, and only if keepsHeader is set. Spinners and the failure note lie
   * outside the list, so they work while it is empty.
   */
  override render() {
    const { props } = this;
    const { products, totalItems } = props.getProductViewData();
    // A list that isn't bounded would grow with its products and never come to its end.
    const fill = this.isSideways() && !props.isScrollable ? null : styles.fill;
    // Both components take the same props. A change of orientation swaps the component type, so
    // React mounts a new list that starts with fresh state.
    const List = this.isSideways() ? ProductStrip : ProductGrid;
    return (
      <CoverableView style={[fill, props.isForSellbackCatalog ? Colors._bgGrey : Colors._white]}>
        {props.keepsHeader && products.length === 0 && (
          <View style={ProductListStyleFactory.getStyle().styles}>
            {props.listHeaderComponent?.()}
          </View>
        )}
        <ToggleSpinner ref={this.topSpinner} />
        {products.length > 0 && (
          <List
            {...props.cellOptions}
            ref={this.grid}
            products={products}
            wishlistIds={props.wishlistIds}
            onSelectItem={props.onProductClick}
            onClickBottomActionButton={this.changeWishlist}
            listHeaderComponent={this.getHeader(totalItems)}
            onScroll={this.handleScroll}
            onEndReached={props.onEndReached}
            isVipProfile={isVip(props.profile.data?.MemberType)}
            isEventProductListing={props.isEventProductListing}
            onViewingProducts={props.onViewingProducts}
            isForSellbackCatalog={props.isForSellbackCatalog}
          />
        )}
        <ToggleSpinner ref={this.bottomSpinner} extraStyle={styles.bottomSpinner} />
        <FloatingFailureNote failure={this.state.failure} onClose={() => this._showFailure()} />
      </CoverableView>
    );
  }
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bottomSpinner: { position: 'absolute', right: 0, bottom: 0, left: 0 },
});

/**
 * forwardRef makes a ref on the connected component reach the ProductListView instance and its
 * methods instead of the wrapper.
 */
export const ConnectedProductListView = connect(
  ({ wishlist, profile, label }: RootState) => ({
    wishlistIds: wishlist.viewData.ids,
    profile,
    labels: label.data,
  }),
  (dispatch: AppDispatch) => ({
    // The dispatched promise is returned, since changeWishlist awaits it and reads Resource from
    // its result.
    addToWishList: (productId: Identifier) =>
      dispatch(WishlistActions.ActionCreator.addToWishList(productId)),
    removeFromWishList: (productId: Identifier) =>
      dispatch(WishlistActions.ActionCreator.removeFromWishList(productId)),
  }),
  null,
  { forwardRef: true },
)(ProductListView);
