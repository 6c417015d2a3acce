/*
 * Shows a product listing with a title that, on phones, opens the main menu. The base class drives
 * the list, and configureList gives it the route's fetch options and a callback for finished
 * fetches. That callback loads the wish list when it is missing and reports the listing once. Each
 * render builds a new navigation bar and keeps it in a field, through which the menu finds the
 * title it belongs to.
 */
import { createRef } from 'react';
import { Platform } from 'react-native';
import { connect } from 'react-redux';
import { AnalyticsManager } from '../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../core/analytics/analyticsEvents';
import { GridLayout } from '../core/common/GridLayout';
import type { FetchOptions } from '../core/common/types/Listing';
import { inBackground } from '../core/common/inBackground';
import { AuthStatus } from '../core/store/AuthStatus';
import type { RootState } from '../core/store/types';
import { WishlistActions } from '../core/store/WishlistActions';
import { LabelStore } from '../localisation/LabelStore';
import { MainMenuModal } from '../shell/menu/MainMenuModal';
import { NavBarFactory, type ScreenNavBar } from '../shell/bars/NavBarFactory';
import { NavScene } from '../shell/screen/NavScene';
import type { ScreenProps } from '../shell/screen/SceneProps';
import type { ProductListBuilder } from './components/ProductListBuilder';
import { ListingBase } from './components/ListingBase';
import type { ListViewData } from './logic/ListViewData';

const select = ({ cart, profile, wishlist, mainMenuList }: RootState) => ({
  cart,
  profile,
  wishlist,
  mainMenuList,
});

type ProductListingScreenProps = ScreenProps<'productListing', typeof select>;

/** The main parts of the catalogue: all products, the sale, new arrivals and so on. */
class ProductListing extends ListingBase<ProductListingScreenProps>('productListing') {
  /**
   * The bar of the latest render, kept for the menu's title lookup.
   */
  private navBar?: ScreenNavBar;
  private mainMenu = createRef<MainMenuModal>();
  /**
   * Never reset, so one mounted screen reports its listing once, however many pages follow.
   */
  private isReported = false;

  override componentDidFocus() {
    // Read before super runs, so the event and the scroll fix below belong to a focus that finds
    // the list already shown, not to the first one.
    if (this.state.focused) {
      AnalyticsManager.send(ANALYTICS_EVENTS.PRODUCT_LISTING_DID_FOCUS, {
        fetchOptions: this.props.fetchOptions,
      });
      if (Platform.OS === 'ios') {
        // Hands the list the offset held by its floating button, on iOS only.
        this.list.hackScroll(this.list.floatingButton.offset);
      }
    }
    super.componentDidFocus();
  }

  /** The list goes to its top at once, and so the tab can go back to its root as well. */
  override _scrollToTopWhenTabReselected(): boolean {
    // The base class's own result is dropped: both branches end in the same false.
    if (GridLayout.isTablet) {
      super._scrollToTopWhenTabReselected();
    } else {
      this.list.listRef?.scrollTo({ offset: 0, animated: false });
    }
    return false;
  }

  configureList(list: ProductListBuilder) {
    const { fetchOptions, cart } = this.props;
    return list
      .setScrollable(false)
      .setFetchOptions(fetchOptions)
      .setFetchCompletedCallback(this.handleCompleted)
      .setAnalyticsData({ title: this.getTitle(), cart });
  }

  private handleCompleted = ({ products }: ListViewData, { pageNumber }: FetchOptions) => {
    const { profile, wishlist, fetchOptions, dispatch } = this.props;
    // Asks for the wish list only with the first page, only for a signed-in user and only while
    // none is stored. It runs in the background, so the products don't wait for it.
    if (pageNumber === 1 && !wishlist.data && AuthStatus.isAuthenticated(profile.data)) {
      inBackground(dispatch(WishlistActions.ActionCreator.loadWishList()));
    }
    if (!this.isReported) {
      this.isReported = true;
      AnalyticsManager.send(ANALYTICS_EVENTS.PRODUCT_LISTING, {
        fetchOptions,
        product: { Products: products },
      });
    }
  };

  private getTitle(): string {
    const { customTitle = '' } = this.props;
    // The match is exact: 'SHOP ALL' gets the translated label, while 'Shop all' would be shown as
    // it came. A missing title becomes an empty string.
    return customTitle === 'SHOP ALL'
      ? LabelStore.getLabelWithKey('productListScreen-shopAll')
      : customTitle;
  }

  private buildNavBar() {
    const { navigator } = this.props;
    return NavBarFactory.create('productListing', {
      title: this.getTitle(),
      navigator,
      // Tablets render no menu, so the ref stays null there and a tap on the title does nothing.
      onTitlePress: () => this.mainMenu.current?.toggle(),
      onLeftPress: navigator.back,
      onRightPress: () => navigator.go({ name: 'search' }),
      autoHide: 200,
    });
  }

  override render() {
    const { focused, error } = this.state;
    // Stored before the menu is rendered, and read by the menu's callback only when that is
    // called, so it gets the current bar and not an earlier one.
    this.navBar = this.buildNavBar();
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={this.navBar}>
        {focused && (error ? this.renderNotFound() : this.list.getPage())}
        {!GridLayout.isTablet && this.renderMainMenu()}
        {this.list.getModals()}
      </NavScene>
    );
  }

  private renderMainMenu() {
    const { navigator, url, mainMenuList } = this.props;
    return (
      <MainMenuModal
        ref={this.mainMenu}
        navigator={navigator}
        fromScreen="productListing"
        titleMobileUrl={url}
        mainMenuList={mainMenuList}
        getTitleComponentRef={() => this.navBar?.getTitleRef?.()}
      />
    );
  }
}

export const ProductListingScreen = connect(select)(ProductListing);
