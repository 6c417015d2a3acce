/*
 * Shows what a search found: a product grid, a page for no matches or a page for a failure, under
 * a bar with the searched text. On first focus the screen builds one list builder, for the shop or
 * for the sell catalogue, and from then on the builder's two callbacks choose the view. A
 * completed fetch can also send the SEARCH_DONE event, once per screen at the most.
 */
import { connect } from 'react-redux';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import type { RootState } from '../../core/store/types';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { ListingNotFoundView } from '../components/ListingNotFoundView';
import { ProductListBuilder } from '../components/ProductListBuilder';
import type { ListViewData } from '../logic/ListViewData';
import { SellBackCatalogueList } from '../sell/SellBackCatalogueList';
import { NoResults, NoSellCatalogueResults } from './components/NoResults';
import { decodeDisplayText, SELL_PATH } from './logic/searchTexts';

const select = ({ cart }: RootState) => ({ cart });

type SearchResultScreenProps = ScreenProps<'searchResult', typeof select>;

interface SearchResultScreenState {
  /**
   * Undefined until the first focus, so that nothing but the bar is drawn before it.
   */
  view?: 'list' | 'empty' | 'failed';
}

/** The products that match a search, of the shop or of the sell catalogue. */
class SearchResult extends Screen<SearchResultScreenProps, SearchResultScreenState>(
  'searchResult',
) {
  override state: SearchResultScreenState = {};

  private list?: ProductListBuilder;
  /**
   * Only exactly this path means the sell catalogue; the kind of list, the report and the empty
   * page all hang on it.
   */
  private isSellCatalogue = this.props.fetchOptions.path === SELL_PATH;
  private displayText = decodeDisplayText(this.props.searchBoxDisplayText);
  private isReported = false;

  componentDidFirstFocus() {
    // The builder has to stand before the state changes, because render draws the view 'list' from
    // it.
    this.list = this.buildList();
    this.setState({ view: 'list' });
  }

  private buildList() {
    const { navigator, showTab, fetchOptions, cart } = this.props;
    const list = this.isSellCatalogue ? new SellBackCatalogueList() : new ProductListBuilder();
    if (this.isSellCatalogue) {
      list.setScrollable(false).setCallbacks({ onEndReached: list.updateViewOnEndReached });
    } else {
      list.setFloatingButton().setAnalyticsData({ title: 'Search - ' + this.displayText, cart });
    }
    // Options and callbacks are set before build(), which in the sell list hands the fetch options
    // to a new fetch helper at once.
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
    // An undefined failure leaves the view alone; handleCompleted then turns it to 'empty'.
    if (failure !== undefined) {
      this.setState({ view: 'failed' });
    }
  };

  private handleCompleted = ({ products }: ListViewData) => {
    const { tracking, searchBoxDisplayText } = this.props;
    if (tracking === ANALYTICS_EVENTS.SEARCH_DONE && !this.isReported) {
      // Later pages complete through here too, and the flag keeps them from reporting the same
      // search again. A search without matches is reported as well.
      this.isReported = true;
      AnalyticsManager.send(ANALYTICS_EVENTS.SEARCH_DONE, {
        searchKeyword: searchBoxDisplayText,
        product: { Products: products },
        ...(this.isSellCatalogue && { extraProps: { path: SELL_PATH } }),
      });
    }
    // The tile that invites sellers to ask is no match.
    const hasMatches = products.some(({ IsDummyLastItem }) => !IsDummyLastItem);
    // Sell results that hold just the contact tile give 'empty', as [] does; one real product
    // among them is enough for 'list'.
    this.setState({ view: hasMatches ? 'list' : 'empty' });
  };

  override render() {
    const { navigator, switchTab } = this.props;
    const { view } = this.state;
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
