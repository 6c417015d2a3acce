import { connect } from 'react-redux';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import type { RootState } from '../../core/store/types';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { FloatingButton } from '../components/FloatingButton';
import { ListingNotFoundView } from '../components/ListingNotFoundView';
import { ProductListBuilder } from '../components/ProductListBuilder';
import { FloatingButtonRule } from '../logic/FloatingButtonRule';
import type { ListViewData } from '../logic/ListViewData';
import { SellBackCatalogueList } from '../sell/SellBackCatalogueList';
import { NoResults, NoSellCatalogueResults } from './components/NoResults';
import { decodeDisplayText, SELL_PATH } from './logic/searchTexts';

const select = ({ cart }: RootState) => ({ cart });

type SearchResultScreenProps = ScreenProps<'searchResult', typeof select>;

interface SearchResultScreenState {
  view?: 'list' | 'empty' | 'failed';
  showButton: boolean;
}

/** The products that match a search, of the shop or of the sell catalogue. */
class SearchResult extends Screen<SearchResultScreenProps, SearchResultScreenState>(
  'searchResult',
) {
  override state: SearchResultScreenState = { showButton: false };

  private list?: ProductListBuilder;
  private isSellCatalogue = this.props.fetchOptions.path === SELL_PATH;
  private displayText = decodeDisplayText(this.props.searchBoxDisplayText);
  private floatingButton = new FloatingButtonRule((showButton) => this.setState({ showButton }));
  private isReported = false;

  componentDidFocus() {
    if (!this.list) {
      this.list = this.buildList();
      this.setState({ view: 'list' });
    }
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    this.floatingButton.stop();
  }

  private buildList() {
    const { navigator, showTab, fetchOptions, cart } = this.props;
    const list = this.isSellCatalogue ? new SellBackCatalogueList() : new ProductListBuilder();
    const onEndReached = list.updateViewOnEndReached;
    if (this.isSellCatalogue) {
      list.setScrollable(false).setCallbacks({ onEndReached });
    } else {
      const { onScroll, decide } = this.floatingButton;
      list
        .setCallbacks({ onEndReached, onScroll, onViewProducts: decide })
        .setAnalyticsData({ title: 'Search - ' + this.displayText, cart });
    }
    return list
      .setNavigator(navigator)
      .setTabVisibility(showTab)
      .setFetchOptions(fetchOptions)
      .setFetchCompletedCallback(this.handleCompleted)
      .setFetchErrorCallback(this.handleError)
      .build();
  }

  /** A page without products brings no failure, and is completed next. */
  private handleError = (failure?: unknown) => {
    if (failure !== undefined) {
      this.setState({ view: 'failed' });
    }
  };

  private handleCompleted = ({ products }: ListViewData) => {
    const { tracking, searchBoxDisplayText } = this.props;
    if (tracking === ANALYTICS_EVENTS.SEARCH_DONE && !this.isReported) {
      this.isReported = true;
      AnalyticsManager.send(ANALYTICS_EVENTS.SEARCH_DONE, {
        searchKeyword: searchBoxDisplayText,
        product: { Products: products },
        ...(this.isSellCatalogue && { extraProps: { path: SELL_PATH } }),
      });
    }
    // The tile that invites sellers to ask is no match.
    const hasMatches = products.some(({ IsDummyLastItem }) => !IsDummyLastItem);
    this.setState({ view: hasMatches ? 'list' : 'empty' });
  };

  override render() {
    const { navigator, switchTab } = this.props;
    const { view, showButton } = this.state;
    const navBar = NavBarFactory.create('searchResult', {
      searchText: this.displayText,
      onBackPress: navigator.back,
    });
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={navBar}>
        {view === 'list' && this.list?.getPage()}
        {view === 'empty' && this.renderEmpty()}
        {view === 'failed' && (
          <ListingNotFoundView navigator={navigator} onGoHome={() => switchTab('home')} />
        )}
        {this.list?.getModals()}
        {view === 'list' && showButton && (
          <FloatingButton onPress={() => this.list?.scrollToTop(0)} />
        )}
      </NavScene>
    );
  }

  private renderEmpty() {
    return this.isSellCatalogue ? (
      <NoSellCatalogueResults />
    ) : (
      <NoResults onSearchAgain={this.props.navigator.back} />
    );
  }
}

export const SearchResultScreen = connect(select)(SearchResult);
