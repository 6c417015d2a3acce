/*
 * Takes the shopper's text and opens the result screen for it, offering lists to tap while the
 * text is being typed. Each key goes to updateSearchText, which keeps the text outside the state
 * and asks for suggestions once it is long enough; the answer changes the state, and only then
 * does renderContent choose anew between start lists, suggestions and the page for no results. The
 * done key and taps on brands or suggestions lead through buildResultRoute to the result screen.
 * Without suggestions, as in the sell catalogue, the page is a fixed invitation and nothing is
 * fetched.
 */
import type { ReactNode } from 'react';
import { Image, Keyboard, View } from 'react-native';
import { connect } from 'react-redux';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS, type AnalyticsEvent } from '../../core/analytics/analyticsEvents';
import { getText } from '../../core/common/getText';
import type { BoutiqueSummary, FetchOptions } from '../../core/common/types/Listing';
import { getWindowSize } from '../../core/common/windowSize';
import { labelsOf } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import type { RouteProps } from '../../shell/routes/RouteProps';
import type { ModalFrame } from '../../shell/screen/calculateModalHeightWhenKeyboardUp';
import { FitViewHeightWithKeyboardUp } from '../../shell/screen/FitViewHeightWithKeyboardUp';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { getUntoldText } from '../../ui/boxes/failureMessages';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { FailureLine } from '../../ui/states/FailureLine';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { CvnText } from '../../ui/text/CvnText';
import { buildBoutiqueRoute } from '../boutiques/logic/boutiqueRoutes';
import { BoutiqueListActions } from '../boutiques/requests/BoutiqueListActions';
import { BOUTIQUE_LIST_PAGESIZE } from '../boutiques/requests/BoutiqueService';
import { DesignerActions } from '../designers/requests/DesignerActions';
import type { TopDesigner } from '../designers/requests/DesignerService';
import { NoResults } from './components/NoResults';
import { SearchResultCard } from './components/SearchResultCard';
import { SearchStyleFactory } from './components/SearchStyleFactory';
import { SELL_PATH } from './logic/searchTexts';
import { SuggestActions } from './requests/SuggestActions';
import { type SearchSuggestions, SHORTEST_QUERY } from './requests/SuggestService';

type SearchScreenProps = ScreenProps<'search', () => object>;

interface SearchScreenState {
  /**
   * A loading indicator stands in for the page until the first focus.
   */
  focused: boolean;
  /** The answer that came last, whichever text it was asked for. */
  suggest?: SearchSuggestions;
  /** The start lists; null while they are being fetched. */
  topDesigners: TopDesigner[] | null;
  /**
   * A failed fetch leaves an empty list here, not null, or the loading indicator would never stop.
   */
  topBoutiques: BoutiqueSummary[] | null;
  /** What is left to say of a start list, and of the latest suggestions, that didn't come. */
  startFailure?: string;
  /**
   * Undefined means no failure. An empty text still counts as one, because renderContent compares
   * with undefined before it says that nothing matches.
   */
  suggestFailure?: string;
  /**
   * Raised to have the bar clear its box, and lowered by the bar through finishReset.
   */
  isResetSearch: boolean;
  /** The height above the keyboard, while that is up. */
  freeHeight?: number;
}

/**
 * The service asks for up to ten entries per request; a card shows the first three of its list.
 */
const MOST_SUGGESTIONS = 3;

/**
 * The cards in their order on the page. The title is a key for getLabel, not the words shown, and
 * the event is sent when a row of the card is tapped.
 */
const SUGGESTION_CARDS: [list: keyof SearchSuggestions, title: string, tap: AnalyticsEvent][] = [
  ['Popular', 'PopularSeaches', ANALYTICS_EVENTS.CTA_POPULAR_SUGGEST],
  ['Designers', 'Brands', ANALYTICS_EVENTS.CTA_DESIGNER_SUGGEST],
  ['Boutiques', 'Boutiques', ANALYTICS_EVENTS.CTA_BOUTIQUE_SUGGEST],
];

const getLabel = labelsOf('searchScreen-');

/**
 * The text is only for display and for the report; the fetch options alone decide what is found.
 * Without the tracking value the result screen would send no SEARCH_DONE.
 */
function buildResultRoute(text: string, fetchOptions: FetchOptions): RouteProps<'searchResult'> {
  return {
    name: 'searchResult',
    searchBoxDisplayText: text,
    fetchOptions,
    tracking: ANALYTICS_EVENTS.SEARCH_DONE,
  };
}

/** Where the shopper types what to look for, in the shop or in the sell catalogue. */
class Search extends Screen<SearchScreenProps, SearchScreenState>(
  'search',
  FitViewHeightWithKeyboardUp<SearchScreenProps, SearchScreenState>(getWindowSize().height, 0),
) {
  override state: SearchScreenState = {
    focused: false,
    topDesigners: null,
    topBoutiques: null,
    isResetSearch: false,
  };

  /** Not in the state: a key redraws the box, and the page waits for the answer. */
  private queryString = '';

  componentDidFirstFocus() {
    AnalyticsManager.send(ANALYTICS_EVENTS.SEARCH);
    if (this.isSuggesting()) {
      this.loadStartLists();
    }
    this.setState({ focused: true });
  }

  /**
   * The height becomes the page's maxHeight, so that the lists can be scrolled to their end above
   * the keyboard.
   */
  keyboardDidShow({ height }: ModalFrame) {
    this.setState({ freeHeight: height });
  }

  keyboardDidHide() {
    this.setState({ freeHeight: undefined });
  }

  /**
   * A missing value counts as yes; a route has to pass false to turn the suggestions off.
   */
  private isSuggesting = () => this.props.isNeedSuggestion ?? true;

  /**
   * Two independent requests: either list appears as soon as it is there, even if the other fails.
   * When both fail, the failure that comes later is the one that is told.
   */
  private loadStartLists() {
    const { dispatch } = this.props;
    dispatch(BoutiqueListActions.ActionCreator.listBoutiques(BOUTIQUE_LIST_PAGESIZE, 1)).then(
      ({ data }) => this.setState({ topBoutiques: data.Boutiques }),
      (error) => this.setState({ topBoutiques: [], startFailure: getUntoldText(error) }),
    );
    dispatch(DesignerActions.ActionCreator.fetchTopDesigners()).then(
      ({ data }) => this.setState({ topDesigners: data }),
      (error) => this.setState({ topDesigners: [], startFailure: getUntoldText(error) }),
    );
  }

  /**
   * One or two letters change no state. Going from "tot" back to "to" leaves the suggestions
   * standing until something else redraws the page, which then shows the start lists.
   */
  private updateSearchText = (text: string) => {
    this.queryString = text;
    if (text === '') {
      // An empty text has to touch the state, since queryString alone redraws nothing. The old
      // suggestions may stay: renderContent passes them over while the text is short.
      this.setState({ isResetSearch: true, suggestFailure: undefined });
    } else if (text.length >= SHORTEST_QUERY && this.isSuggesting()) {
      // Needs no handler, as loadSuggestions catches its own failures.
      void this.loadSuggestions(text);
    }
  };

  private async loadSuggestions(text: string) {
    try {
      const { data } = await this.props.dispatch(SuggestActions.ActionCreator.fetchSuggest(text));
      // Taken without a look at the text, so that suggestions appear while the shopper types on.
      // The next answer replaces them.
      this.setState({ suggest: data, suggestFailure: undefined });
    } catch (error) {
      // A failure counts only for the text now in the box: if "tot" fails after "tote" was typed,
      // nothing is said, since the answer for "tote" is still to come.
      if (text === this.queryString) {
        this.setState({ suggestFailure: getUntoldText(error) });
      }
    }
  }

  /**
   * Works with the text that the bar hands over and has no shortest length except one letter: "ab"
   * gets no suggestions but can be searched.
   */
  private submit = (query: string) => {
    if (query === '') {
      return;
    }
    // The result screen compares the path with the same constant to choose the sell catalogue, so
    // it has to be passed on unchanged.
    this.open(
      this.props.path === SELL_PATH
        ? { ...buildResultRoute(query, { query, path: SELL_PATH }), asSearchResult: true }
        : buildResultRoute(query, { query }),
    );
  };

  /**
   * The way out for each route from here; going to the navigator directly would leave freeHeight
   * set.
   */
  private open(route: RouteProps) {
    this.dismissKeyboard();
    this.props.navigator.go(route);
  }

  private cancel = () => {
    this.dismissKeyboard();
    this.props.navigator.back();
  };

  /** The keyboard tells that it has gone only after the screen has stopped listening. */
  private dismissKeyboard() {
    Keyboard.dismiss();
    // Lifts the limit by hand, or the page would still be cut short when the shopper comes back to
    // it. With no keyboard up there is nothing to redraw.
    if (this.state.freeHeight !== undefined) {
      this.keyboardDidHide();
    }
  }

  override render() {
    const navBar = NavBarFactory.create('search', {
      searchText: this.queryString,
      placeholder: getLabel(this.isSuggesting() ? 'searchAll' : 'searchYourProductInSellCatalog'),
      isResetSearch: this.state.isResetSearch,
      finishReset: () => this.setState({ isResetSearch: false }),
      updateSearchText: this.updateSearchText,
      onKeyboardDonePressed: this.submit,
      onBackPress: this.cancel,
    });
    const { focused, freeHeight } = this.state;
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={navBar}>
        {focused ? (
          <View style={[SearchStyleFactory.getStyle().page, { maxHeight: freeHeight }]}>
            {this.renderContent()}
          </View>
        ) : (
          <LoadingIndicator visible />
        )}
      </NavScene>
    );
  }

  private renderContent() {
    const { suggest, startFailure, suggestFailure } = this.state;
    if (!this.isSuggesting()) {
      return this.renderInvitation();
    }
    // Start lists also stay for a long enough text until the first answer is in. The || lets an
    // empty suggestion failure give way to that of the start lists.
    if (this.queryString.length < SHORTEST_QUERY || !suggest) {
      return this.renderCards(this.renderStartLists(), suggestFailure || startFailure);
    }
    // Only the server can say that nothing matches.
    const hasData = SUGGESTION_CARDS.some(([list]) => suggest[list].length > 0);
    // With three empty lists for "totx" the page says that nothing matches. If "tote" then fails,
    // the same empty lists are drawn as cards, which leaves just the failure line.
    return hasData || suggestFailure !== undefined ? (
      this.renderCards(this.renderSuggestions(suggest), suggestFailure)
    ) : (
      <NoResults onSearchAgain={() => this.updateSearchText('')} />
    );
  }

  /**
   * The loading indicator follows the start lists even when suggestions are shown. Taps persist so
   * that a row reacts at once while the keyboard is up, instead of the first tap only closing it.
   */
  private renderCards(cards: ReactNode, failure?: string) {
    const { topDesigners, topBoutiques } = this.state;
    return (
      <>
        <LoadingIndicator visible={!topDesigners || !topBoutiques} />
        <FailureLine text={failure} style={SearchStyleFactory.getStyle().failure} />
        <SceneScrollView keyboardShouldPersistTaps="always">{cards}</SceneScrollView>
      </>
    );
  }

  /**
   * A list that is still null is passed as empty, and its card then draws nothing. Brands open a
   * search result by their link, boutiques a route of their own.
   */
  private renderStartLists() {
    const { topDesigners, topBoutiques } = this.state;
    return (
      <>
        <SearchResultCard
          title={getLabel('TopBrands')}
          data={topDesigners ?? []}
          getName={({ Title }) => Title}
          onItemClicked={({ Title, MobileLink }) =>
            this.open(buildResultRoute(Title, { path: MobileLink }))
          }
        />
        <SearchResultCard
          title={getLabel('TopBoutiques')}
          data={topBoutiques ?? []}
          getName={({ Name }) => getText(Name)}
          onItemClicked={(boutique) => this.open(buildBoutiqueRoute(boutique))}
        />
      </>
    );
  }

  /**
   * The bold part follows the text now in the box, though the entries may answer an earlier one; a
   * name that doesn't hold it is drawn plain.
   */
  private renderSuggestions(suggest: SearchSuggestions) {
    return SUGGESTION_CARDS.map(([list, title, tap]) => (
      <SearchResultCard
        key={list}
        title={getLabel(title)}
        data={suggest[list]}
        maxNum={MOST_SUGGESTIONS}
        searchText={this.queryString}
        getName={({ DisplayName }) => DisplayName}
        onItemClicked={({ DisplayName, Url }) => {
          AnalyticsManager.send(tap);
          // A string pattern replaces the first "?" only: "/search?q=a?b" becomes "/search&q=a?b".
          const path = list === 'Popular' ? Url.replace('?', '&') : Url;
          this.open(buildResultRoute(DisplayName, { path }));
        }}
      />
    ));
  }

  private renderInvitation() {
    const { invitation } = SearchStyleFactory.getStyle();
    return (
      <View style={invitation.styles}>
        <Image
          source={require('../../res/images/icon-added-to-bag.png')}
          style={invitation.image}
          resizeMode="contain"
        />
        <CvnText style={invitation.text}>{getLabel('lookingFor')}</CvnText>
      </View>
    );
  }
}

export const SearchScreen = connect()(Search);
