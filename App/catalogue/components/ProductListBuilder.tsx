/*
 * Puts together a product grid with its refine bar, sorting sheet, notices and floating button.
 * Setters collect the options, build() then creates the fetch helper and the elements, and the
 * getters hand these out for a screen to place. Fetched data stays in the helper, which calls back
 * here so that the list and the bar are redrawn through their refs. Taps go the other way: they
 * lead to the product, the filter screen or the sorting sheet, and a new order or filter goes back
 * to the helper. Options passed on as props must be set before build().
 */
import { cloneElement, createRef, type ReactElement, type ReactNode } from 'react';
import { View } from 'react-native';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS, type AnalyticsCart } from '../../core/analytics/analyticsEvents';
import { SORT } from '../../core/common/AppConstants';
import { isSameId } from '../../core/common/isSameId';
import type { Identifier } from '../../core/common/types/Identifier';
import type { FetchOptions } from '../../core/common/types/Listing';
import type { AlertModal } from '../../ui/boxes/AlertModal';
import type { ScrollEvent } from '../../ui/scrolling/sceneScroll';
import { DEFAULT_FETCH_OPTIONS } from '../logic/defaultFetchOptions';
import type { FetchHelper } from '../logic/FetchHelper';
import { FloatingButtonRule } from '../logic/FloatingButtonRule';
import type { ViewedProduct } from '../logic/ImpressionReporter';
import type { ListViewData, RefineTerm } from '../logic/ListViewData';
import { ProductFetchHelper } from '../logic/ProductFetchHelper';
import { AddedToBagModal } from './AddedToBagModal';
import { BottomModalType, type BottomModalKind } from './BottomModalType';
import { RuledFloatingButton } from './FloatingButton';
import { ListHead } from './HeadedList';
import { ListBuilder } from './ListBuilder';
import { ListNotice } from './ListNotice';
import { ConnectedProductListView, type ListOrientation } from './ProductListView';
import { RefineBar } from './RefineBar';
import { SortByModal, type SortChoice } from './SortByModal';

interface ListCallbacks {
  onEndReached?: () => void;
  onScroll?: (event: ScrollEvent) => void;
  onViewProducts?: (productsOnScreen: ViewedProduct[]) => void;
}

interface ListAnalyticsData {
  /** The list's name in reports. */
  title?: string;
  cart?: AnalyticsCart;
}

/** The parts are built once, but their texts must follow the language when the screen is drawn. */
const drawAgain = (part: ReactElement | null) => part && cloneElement(part);

/** Builds the product grids that can be sorted and filtered. */
export class ProductListBuilder extends ListBuilder<FetchHelper<ListViewData>> {
  static readonly Orientation = { VERTICAL: 'vertical', HORIZONTAL: 'horizontal' } as const;

  /**
   * A copy of its own, so that a change to one builder's options doesn't write into the shared
   * defaults.
   */
  override fetchOptions: FetchOptions = { ...DEFAULT_FETCH_OPTIONS };
  /**
   * Looked up when an event occurs, so callbacks set after build() are still heard.
   */
  callbacks: ListCallbacks = {};
  scrollableViewOrientation: ListOrientation = ProductListBuilder.Orientation.VERTICAL;
  isScrollable = true;
  /** Whether hearts are answered with a notice. */
  needShowWishlistModal = false;
  isFromCart = false;
  listHeaderComponent?: () => ReactNode;
  keepsHeader = false;
  isEventProductListing?: boolean;
  /** Without it the list reports neither impressions nor taps. */
  analyticsData?: ListAnalyticsData;

  /** Hears of the list's scrolling only after `setFloatingButton`. */
  readonly floatingButton = new FloatingButtonRule();
  /**
   * These elements are null until build() has run, and the getters return null just as well.
   */
  refineBar: ReactElement | null = null;
  sortByModal: ReactElement | null = null;
  addToWishModal: ReactElement | null = null;
  removeFromWishModal: ReactElement | null = null;
  addToBagModal: ReactElement | null = null;
  /**
   * The refs are filled only while the elements are mounted. Calls through them are optional for
   * that reason: on a screen that doesn't place the modals, nothing opens.
   */
  protected refineBarRef = createRef<RefineBar>();
  protected sortByModalRef = createRef<SortByModal>();
  protected addToWishModalRef = createRef<AlertModal>();
  protected removeFromWishModalRef = createRef<AlertModal>();
  protected addToBagModalRef = createRef<AlertModal>();

  /**
   * Has to come before build(), as the list's element takes the value over at that time.
   */
  setScrollable(isScrollable: boolean): this {
    this.isScrollable = isScrollable;
    return this;
  }

  setListHeaderComponent(listHeaderComponent?: () => ReactNode): this {
    this.listHeaderComponent = listHeaderComponent;
    return this;
  }

  /** For a list that stands in a HeadedList, which draws its header. */
  setHeaded(): this {
    // The flag stays set, so a header given later would replace the ListHead but still be kept.
    this.keepsHeader = true;
    return this.setListHeaderComponent(() => <ListHead />);
  }

  setIsFromCart(isFromCart: boolean): this {
    this.isFromCart = isFromCart;
    return this;
  }

  /**
   * Replaces the whole set and merges nothing. Calling setFloatingButton afterwards drops
   * callbacks given here, and the other way round.
   */
  setCallbacks(callbacks: ListCallbacks): this {
    this.callbacks = callbacks;
    return this;
  }

  /** The usual callbacks: the list pages by itself, and its scrolling decides on the button. */
  setFloatingButton(): this {
    return this.setCallbacks({
      onEndReached: this.updateViewOnEndReached,
      onScroll: this.floatingButton.onScroll,
      onViewProducts: this.floatingButton.decide,
    });
  }

  setIsEventProductListing(isEventProductListing: boolean): this {
    this.isEventProductListing = isEventProductListing;
    return this;
  }

  setAnalyticsData(analyticsData: ListAnalyticsData): this {
    this.analyticsData = analyticsData;
    return this;
  }

  getRefineBar() {
    return drawAgain(this.refineBar);
  }

  /**
   * The button shares the rule that the scrolling feeds, and a press takes the list back to offset
   * 0.
   */
  getFloatingButton() {
    return <RuledFloatingButton rule={this.floatingButton} onPress={() => this.scrollToTop(0)} />;
  }

  /** The refine bar with the list and its button below it, for screens with nothing in between. */
  getPage(): ReactNode {
    return (
      <View style={{ flex: 1 }}>
        {this.getRefineBar()}
        {this.getListView()}
        {this.getFloatingButton()}
      </View>
    );
  }

  /** To be placed after the list. */
  getModals(): ReactNode {
    return (
      <>
        {drawAgain(this.sortByModal)}
        {drawAgain(this.addToWishModal)}
        {drawAgain(this.removeFromWishModal)}
        {drawAgain(this.addToBagModal)}
      </>
    );
  }

  /**
   * The handlers are arrows or bound fields, because the list calls them without this builder as
   * their receiver. The element itself holds no data: it gets getViewData and asks for the current
   * state each time it draws.
   */
  override build(): this {
    this.buildProductList();
    this.listView = (
      <ConnectedProductListView
        refDelegate={this._onListViewRef}
        getProductViewData={this.getViewData}
        isScrollable={this.isScrollable}
        orientation={this.scrollableViewOrientation}
        listHeaderComponent={this.listHeaderComponent}
        keepsHeader={this.keepsHeader}
        isEventProductListing={this.isEventProductListing}
        onProductClick={(productId, productsOnScreen) =>
          this._goToProductDetailScreen(productId, productsOnScreen)
        }
        onBottomButtonClick={(kind, isSignedIn) =>
          this._onBottomItemClickActionUI(kind, isSignedIn)
        }
        onScroll={(event) => this.callbacks.onScroll?.(event)}
        onViewingProducts={(productsOnScreen) => this._onViewingProducts(productsOnScreen)}
        onEndReached={this.handleEndReached}
        onCurrencyChange={this.reload}
      />
    );
    return this;
  }

  /** Mode 1 is the favourites screen's: its added-to-bag notice stays and leads to the bag. */
  buildProductList(mode = 0): void {
    // Must exist before the sheet below, which takes its options from it at once. The completion
    // callback is looked up only when a fetch ends, so it can be set after build().
    this.fetchHelper = new ProductFetchHelper(
      this.fetchOptions,
      this.drawData,
      () => this.onDataFetchCompleted?.(this.getViewData(), this.fetchHelper.getFetchOptions()),
      (error) => {
        this._onBuildError(true);
        this.onDataFetchError?.(error);
      },
    );
    // The bar asks for its terms when it mounts. Data that arrived earlier found an empty ref and
    // could not be drawn then.
    this.refineBar = (
      <RefineBar
        ref={this.refineBarRef}
        onMount={this.drawTerms}
        onTermsClick={(term) => this._onRefineBarClicked(term)}
      />
    );
    // Opening the sheet hides the tab bar and closing it brings the tab bar back, hence the
    // negation.
    this.sortByModal = (
      <SortByModal
        ref={this.sortByModalRef}
        fetchOptions={this.fetchHelper.getFetchOptions()}
        sortProductsFunc={this.sort}
        onOpenClose={(isOpen) => this.showTab(!isOpen)}
      />
    );
    this.buildNotices(mode);
  }

  private buildNotices(mode: number) {
    this.addToWishModal = (
      <ListNotice
        modalRef={this.addToWishModalRef}
        icon={require('../../res/images/ic_favorite_48pt.png')}
        label="AddedToWishlist"
      />
    );
    this.removeFromWishModal = (
      <ListNotice
        modalRef={this.removeFromWishModalRef}
        icon={require('../../res/images/ic_favorite_border_48pt.png')}
        label="RemovedFromWishlist"
      />
    );
    this.addToBagModal =
      mode === 1 ? (
        <AddedToBagModal modalRef={this.addToBagModalRef} onViewBag={this.openBag} />
      ) : (
        <ListNotice
          modalRef={this.addToBagModalRef}
          icon={require('../../res/images/icon-added-to-bag.png')}
          label="AddedToBag"
        />
      );
  }

  /**
   * Does nothing as long as no list is mounted.
   */
  scrollToTop = (offset: number) => this.listRef?.scrollTo({ offset, animated: true });

  /** Makes the list draw what it had detached while its screen was covered. */
  hackScroll = (offset: number) => {
    // Moves one unit away and back again, for instance to 301 and then to 300, since a jump to the
    // present offset would not move anything. Without animation the detour is hardly seen.
    this.listRef?.scrollTo({ offset: offset + 1, animated: false });
    this.listRef?.scrollTo({ offset, animated: false });
  };

  /**
   * The report comes before the navigation, while the products on screen are still those among
   * which the tap was made.
   */
  _goToProductDetailScreen(
    productId: Identifier,
    productsOnScreen?: ViewedProduct[],
    variantId: Identifier | null = null,
    isHasSizeSelection = false,
  ): void {
    this.reportSelection(productId, productsOnScreen);
    this.navigator?.go({
      name: 'productDetail',
      productId,
      variantId,
      isHasSizeSelection,
      isFromCart: this.isFromCart,
    });
  }

  private reportSelection(productId: Identifier, productsOnScreen: ViewedProduct[] = []) {
    // Gives -1 for a product that isn't among those on screen, and then nothing is reported.
    const place = productsOnScreen.findIndex(({ item }) => isSameId(item.Id, productId));
    if (this.analyticsData && place >= 0) {
      const { title, cart } = this.analyticsData;
      const viewed = productsOnScreen[place];
      // Copies both levels, so that the list's own entry doesn't get the index. Positions in
      // reports start at 1: the first product on screen, at place 0, is sent with 1.
      const selected = { ...viewed, item: { ...viewed.item, Index: place + 1 } };
      AnalyticsManager.send(ANALYTICS_EVENTS.PRODUCT_SELECTION, {
        product: { productList: [selected] },
        extraProps: { title },
        cart,
      });
    }
  }

  /**
   * Sorting opens a sheet on this screen, while any other term leads to the filter screen. That
   * screen gets the current options and two callbacks, one to apply a filter here and one to
   * report a failure on this list.
   */
  _onRefineBarClicked(term: RefineTerm): void {
    if (term.name === SORT.SORTBY) {
      this.sortByModalRef.current?.open();
      // The sheet lies above the screen, so the navigator is given a way to close it when the user
      // leaves.
      this.navigator?.whenLeft(() => this.sortByModalRef.current?.dismiss());
      return;
    }
    AnalyticsManager.send(ANALYTICS_EVENTS.CTA_FILTER_CATEGORY, {
      extraProps: { category: term.name },
    });
    // Called without a failure here, in contrast to onFailure below, which passes the error and a
    // way to try again.
    this.listRef?._showFailure();
    this.navigator?.go({
      name: 'filter',
      termName: term.name,
      fetchOptions: this.fetchHelper.getFetchOptions(),
      onFacetApplied: this.applyFilter,
      // Trying again repeats the whole click, and so reads the fetch options afresh and opens the
      // filter screen once more.
      onFailure: (error) =>
        this.listRef?._showFailure({ error, tryAgain: () => this._onRefineBarClicked(term) }),
    });
  }

  /**
   * The callback is served whether or not the list has analytics data; with setFloatingButton it
   * is what decides on the button.
   */
  _onViewingProducts(productsOnScreen: ViewedProduct[]): void {
    this.callbacks.onViewProducts?.(productsOnScreen);
    if (this.analyticsData) {
      const { title, cart } = this.analyticsData;
      AnalyticsManager.send(ANALYTICS_EVENTS.PRODUCT_IMPRESSION, {
        product: { productList: productsOnScreen },
        extraProps: String(title),
        cart,
      });
    }
  }

  /**
   * Shows the notice that fits the finished action. Despite its name, needShowWishlistModal
   * governs the added-to-bag notice too, and signed-out users get none.
   */
  _onBottomItemClickActionUI(kind: BottomModalKind, isSignedIn: boolean): void {
    if (!isSignedIn || !this.needShowWishlistModal) {
      return;
    }
    const modals = {
      [BottomModalType.ADDED_TO_FAVOURITES]: this.addToWishModalRef,
      [BottomModalType.REMOVED_FROM_FAVOURITES]: this.removeFromWishModalRef,
      [BottomModalType.ADDED_TO_BAG]: this.addToBagModalRef,
    };
    modals[kind].current?.open();
  }

  /**
   * Reads from the helper at each call, so neither the list nor the bar can hold on to an older
   * state.
   */
  protected getViewData = (): ListViewData => this.fetchHelper.getViewData();

  protected drawTerms = () => {
    const { terms } = this.getViewData();
    this.refineBarRef.current?._setTerms(terms, this.fetchHelper.getFetchOptions());
  };

  /**
   * The list's props stay the same when data arrives, so it must be told to draw again. The bar is
   * handed its terms separately, because it keeps them itself.
   */
  protected drawData = () => {
    this.listRef?.forceUpdate();
    this.drawTerms();
  };

  /**
   * Passes the event on only while the helper knows of another page. With two pages in total the
   * callback is no longer called once the second has been loaded.
   */
  protected handleEndReached = () => {
    if (this.fetchHelper.hasNextPage()) {
      this.callbacks.onEndReached?.();
    }
  };

  /**
   * Fetches anew through the same helper, so the refs and elements stay in place and only the data
   * changes.
   */
  private reload = () => {
    void this.loadUnderTopSpinner(this.fetchHelper.reload());
  };

  /**
   * Hands the chosen order to the helper and shows the same top spinner as a reload does.
   */
  private sort = (order: SortChoice) => {
    void this.loadUnderTopSpinner(this.fetchHelper.fetchWithSortOptions(order));
  };

  /**
   * The notice is closed first, so that it doesn't stay open while the bag's tab comes up. Without
   * a switchTab function only the closing happens.
   */
  private openBag = () => {
    this.addToBagModalRef.current?.close();
    this.switchTab?.('cart');
  };
}
