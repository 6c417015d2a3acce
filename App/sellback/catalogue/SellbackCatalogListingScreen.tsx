/*
 * Shows the catalogue of products to sell as a grid under an introduction, with a refine bar that
 * gets pinned once it scrolls away. The first focus builds the list, and each focus then loads the
 * header's content and checks the stored picks; the grid waits until both have answered once. The
 * list reports back through callbacks for completed fetches, errors, scrolling and picks. Scroll
 * offset and bar position stay in plain fields, and only crossing a threshold reaches the state.
 */
import { View } from 'react-native';
import { connect } from 'react-redux';
import { FloatingButton } from '../../catalogue/components/FloatingButton';
import { ListingNotFoundView } from '../../catalogue/components/ListingNotFoundView';
import { NoSellCatalogueResults } from '../../catalogue/search/components/NoResults';
import { SellBackCatalogueList } from '../../catalogue/sell/SellBackCatalogueList';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { SellBackTabView } from '../../core/common/AppConstants';
import { DeviceStore } from '../../core/platform/DeviceStore';
import type { RootState } from '../../core/store/types';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { SpokenImage } from '../../ui/pictures/SpokenImage';
import type { ScrollEvent } from '../../ui/scrolling/sceneScroll';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { SellStyleFactory } from '../components/SellStyleFactory';
import { SELL_CATALOGUE_PATH } from '../logic/sellRoutes';
import { loadFreshPicks, takeListingFlag } from '../logic/storedPicks';
import { loadSellLandingContent } from '../requests/loadSellLandingContent';
import { ListingHeader, ListingHeaderContext } from './components/ListingHeader';
import { SellCatalogueStyleFactory } from './components/SellCatalogueStyleFactory';

/**
 * Undefined until the landing content is in the store, which is what makes `loadContent` ask for
 * it.
 */
const select = ({ sellsLanding }: RootState) => ({
  content: sellsLanding.data?.sellCatalogLandingData,
});

type SellbackCatalogListingScreenProps = ScreenProps<'sellbackCatalogListing', typeof select>;

interface SellbackCatalogListingScreenState {
  /** The header's texts have come, or the grid goes on without them. */
  isContentSettled: boolean;
  /** Whether there are fresh picks; null until they have been read. */
  isShowSellNow: boolean | null;
  /**
   * Worked out anew after each completed fetch, so refining the list can set it or clear it.
   */
  isEmpty: boolean;
  error: boolean;
  refineBarShouldFixed: boolean;
  isShowScrollToTop: boolean;
}

/** So far beyond the refine bar the way back to it is offered. */
const SCROLL_TO_TOP_DISTANCE = 150;

/**
 * Shared by the reading of fresh picks, which takes it as a callback, and by `handlePick`.
 */
const tellHub = () => DeviceStore.saveSellToUsNeedRefreshOnProfile(false);

/** The products that the marketplace buys. */
class SellbackCatalogListing extends Screen<
  SellbackCatalogListingScreenProps,
  SellbackCatalogListingScreenState
>('sellbackCatalogListing') {
  override state: SellbackCatalogListingScreenState = {
    isContentSettled: false,
    isShowSellNow: null,
    isEmpty: false,
    error: false,
    refineBarShouldFixed: false,
    isShowScrollToTop: false,
  };

  /**
   * Its presence also tells a later focus from the first.
   */
  private productList?: SellBackCatalogueList;
  /**
   * True at the start, so that the first focus reads the picks even if no flag was left for the
   * listing.
   */
  private isNeedToRefresh = true;
  /**
   * Undefined until the header has reported where the bar lies.
   */
  private refineBarPos?: number;
  /**
   * Kept out of the state so that scroll events don't each cause a render.
   */
  private lastScrollOffset = 0;

  /**
   * The analytics event goes out once, with the building of the list. A return to the page keeps
   * the list and hands it the last offset instead. The two loads run side by side, and neither
   * waits for the other.
   */
  componentDidFocus() {
    if (this.productList) {
      this.productList.hackScroll(this.lastScrollOffset);
    } else {
      AnalyticsManager.send(ANALYTICS_EVENTS.SELL_CATALOG);
      this.productList = this.buildList();
    }
    void this.loadContent();
    void this.refreshPicks();
  }

  private buildList() {
    const { navigator, showTab, fetchOptions } = this.props;
    const list = new SellBackCatalogueList();
    // The route's `fetchOptions` are spread last, so a `path` among them replaces the catalogue's
    // own. The callbacks use `list` rather than `this.productList`, which is assigned only after
    // this method returns.
    return list
      .setScrollable(false)
      .setNavigator(navigator)
      .setTabVisibility(showTab)
      .setFetchOptions({ path: SELL_CATALOGUE_PATH, ...fetchOptions })
      .setCallbacks({ onEndReached: list.updateViewOnEndReached, onScroll: this.handleScroll })
      .setListHeaderComponent(this.renderHeader)
      .setFetchCompletedCallback(() => this.setState({ isEmpty: list.getTotalData() === 0 }))
      .setFetchErrorCallback(() => this.setState({ error: true }))
      .setSubmitProductCallback(this.handlePick)
      .build();
  }

  private async loadContent() {
    if (!this.props.content) {
      await this.props.dispatch(loadSellLandingContent());
    }
    // Set whether or not the request brought content, since the grid can do without the header's
    // texts.
    this.setState({ isContentSettled: true });
  }

  private async refreshPicks() {
    // Asked before the field is looked at, so the flag is taken at every focus and can't linger to
    // cause a second reading later.
    const isAsked = await takeListingFlag();
    if (isAsked || this.isNeedToRefresh) {
      // Cleared before the wait: a pick made while the reading runs sets it again, and the next
      // focus reads once more.
      this.isNeedToRefresh = false;
      const picks = await loadFreshPicks(tellHub);
      // An empty result gives false, not null, which ends the loading state. Later readings leave
      // the old value in place meanwhile, so the grid doesn't give way to the indicator.
      this.setState({ isShowSellNow: picks.length > 0 });
    }
  }

  /**
   * Only marks the picks as stale; the reading itself waits until this page has the focus again.
   */
  private handlePick = () => {
    this.isNeedToRefresh = true;
    void tellHub();
  };

  private handleScroll = ({ nativeEvent }: ScrollEvent) => {
    this.lastScrollOffset = nativeEvent.contentOffset.y;
    this.followScrolling();
  };

  private placeRefineBar = (offset: number) => {
    // A covered page has no size.
    if (offset > 0) {
      // Rounded down so that scrolling to the stored position counts as reaching the bar. The
      // position may arrive after a scroll event, hence the new comparison.
      this.refineBarPos = Math.floor(offset);
      this.followScrolling();
    }
  };

  private followScrolling() {
    // With the bar at 400, an offset of 399 gives -1 and pins nothing, 400 gives 0 and pins it,
    // 550 gives 150 and still no button, and 551 shows the button. An unknown position gives minus
    // infinity, so both stay off.
    const beyondBar = this.lastScrollOffset - (this.refineBarPos ?? Infinity);
    const refineBarShouldFixed = beyondBar >= 0;
    const isShowScrollToTop = beyondBar > SCROLL_TO_TOP_DISTANCE;
    // Scroll events come in quick succession; without this test each would render the page.
    if (
      refineBarShouldFixed !== this.state.refineBarShouldFixed ||
      isShowScrollToTop !== this.state.isShowScrollToTop
    ) {
      this.setState({ refineBarShouldFixed, isShowScrollToTop });
    }
  }

  /**
   * Goes back to the bar rather than the very top. The difference is then 0, so the bar stays
   * pinned and the button goes.
   */
  private scrollToRefineBar = () => this.productList?.scrollToTop(this.refineBarPos ?? 0);

  private search = () =>
    this.props.navigator.go({
      name: 'search',
      isNeedSuggestion: false,
      isShowCameraIcon: false,
      path: SELL_CATALOGUE_PATH,
    });

  private viewPicks = () =>
    this.props.navigator.go({
      name: 'sellBack',
      tabView: SellBackTabView.SellToCorvane,
      isShowSellToCorvane: true,
      isFromCatalog: true,
    });

  override render() {
    const { navigator, isInitialScreen } = this.props;
    // As the first screen of its stack the page has nothing to go back to, so it passes no
    // handler.
    const navBar = NavBarFactory.create('sellbackCatalogListing', {
      title: LabelStore.getLabelWithKey('sellbackCatalogListingScreen-pageTitle'),
      onBackPress: isInitialScreen ? undefined : navigator.back,
      onRightPress: this.search,
      rightComponent: (
        <SpokenImage
          source={require('../../res/images/icon-nav-search.png')}
          accessibilityLabel={getAccessibilityLabel('search')}
        />
      ),
    });
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={navBar}>
        {this.renderContent()}
      </NavScene>
    );
  }

  private renderContent() {
    const { navigator, switchTab, content } = this.props;
    const { isContentSettled, isShowSellNow, isEmpty, error } = this.state;
    // Comes first, so an empty or failed fetch that is reported early shows only after both loads
    // have answered. Emptiness is then tested before the error.
    if (!isContentSettled || isShowSellNow === null) {
      return <LoadingIndicator visible />;
    }
    if (isEmpty) {
      return <NoSellCatalogueResults />;
    }
    if (error) {
      return <ListingNotFoundView navigator={navigator} onGoHome={() => switchTab('home')} />;
    }
    // The header gets its content and picks through the context, because the list holds one fixed
    // `renderHeader` from the time it was built. New values thus reach the header without a new
    // list.
    return (
      <View style={SellStyleFactory.getStyle().fill}>
        <ListingHeaderContext value={{ content, hasPicks: isShowSellNow }}>
          {this.productList?.getListView()}
        </ListingHeaderContext>
        {this.state.refineBarShouldFixed && (
          <View style={SellCatalogueStyleFactory.getStyle().pinnedBar}>
            {this.productList?.getPinnedRefineBar()}
          </View>
        )}
        {this.state.isShowScrollToTop && <FloatingButton onPress={this.scrollToRefineBar} />}
      </View>
    );
  }

  /**
   * Looks up `productList` when it is called, not when it is handed over: at that moment the field
   * is still unset.
   */
  private renderHeader = () => (
    <ListingHeader
      refineBar={this.productList?.getRefineBar()}
      onRefineBarPosition={this.placeRefineBar}
      onViewPicks={this.viewPicks}
    />
  );
}

export const SellbackCatalogListingScreen = connect(select)(SellbackCatalogListing);
