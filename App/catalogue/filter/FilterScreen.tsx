/*
 * Shows a list's facets in a left column and the chosen facet's terms in a right one, and hands
 * the final query to onFacetApplied. A tap on a term goes to the FacetManager, which changes its
 * row in place and returns a query; load sends that query, and the answer rebuilds the facets. The
 * latest query is held in appliedQuery, so the apply button needs no answer before it works.
 * Leaving goes through close or the navigator's back, and hasLeft keeps late answers from acting
 * on a screen that is gone.
 */
import { createRef } from 'react';
import { FlatList, ScrollView, View } from 'react-native';
import { connect } from 'react-redux';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import { createLatestOnly } from '../../core/common/latestOnly';
import type { BrowseResult } from '../../core/common/types/Product';
import { labelsOf } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { SearchBox } from '../../shell/bars/SearchBox';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { CvnText } from '../../ui/text/CvnText';
import { ProductListActions } from '../requests/ProductListActions';
import { FacetItem } from './components/FacetItem';
import { FacetTermItem } from './components/FacetTermItem';
import { FilterStyleFactory, ROW_HEIGHT } from './components/FilterStyleFactory';
import { type FacetEntry, FacetManager, type TermRow } from './logic/FacetManager';
import { normaliseQuery } from './logic/normaliseQuery';

type FilterScreenProps = ScreenProps<'filter', () => object>;

interface FilterScreenState {
  /** None until the first answer. */
  selectedFacet?: FacetEntry;
  /**
   * Covers the left column alone: the terms stay tappable while a request runs. It is lowered by
   * an answer, not by a failure, since a failed filter closes.
   */
  showSpinner: boolean;
  /** How often everything was cleared: the search box starts anew each time. */
  clearings: number;
}

const getLabel = labelsOf('filterScreen-');

/**
 * Spares the list from measuring its rows: row 3 lies at 3 * 49 = 147. This holds only while the
 * term rows are drawn exactly ROW_HEIGHT high.
 */
const getRowLayout = (_rows: unknown, index: number) => ({
  length: ROW_HEIGHT,
  offset: ROW_HEIGHT * index,
  index,
});

/** Narrows a list by its facets. Every tap asks the server what is left to choose from. */
class Filter extends Screen<FilterScreenProps, FilterScreenState>('filter') {
  override state: FilterScreenState = { showSpinner: false, clearings: 0 };

  /**
   * Owns the facets and their rows and mutates them without telling React, so a change made here
   * has to be followed by a render.
   */
  private manager = new FacetManager();
  private terms = createRef<FlatList<TermRow>>();
  /**
   * One guard for the whole screen, because a second tap can send a request before the first is
   * answered.
   */
  private latestOnly = createLatestOnly();
  /** The query of the latest request, answered or not. */
  private appliedQuery = this.props.fetchOptions.rawQuery;
  /**
   * Remembers a failure that came while another screen lay on top, for componentDidFocus to act
   * on.
   */
  private hasFailed = false;
  /**
   * Set on closing and on unmounting. From then on, apply and close do nothing and failures go
   * unreported.
   */
  private hasLeft = false;

  /**
   * Coming back to a filter that already shows a facet sends nothing, so ticks and search text
   * stay. Without a facet the first request is sent, again if need be.
   */
  componentDidFocus() {
    if (this.hasFailed) {
      this.close();
    } else if (!this.state.selectedFacet) {
      void this.load(this.appliedQuery);
    }
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    this.hasLeft = true;
  }

  /**
   * Sends a query and shows what comes back. Without an argument, or with null, it asks for the
   * list without filters. Failures end here, which is why the callers can drop the promise.
   */
  private async load(newQuery?: string | null) {
    const { dispatch, fetchOptions } = this.props;
    const { path, query } = fetchOptions;
    // Noted before the request goes out, so that applying during the wait hands over the newest
    // selection rather than the last answered one.
    this.appliedQuery = newQuery;
    // The manager changes its rows in place, which the state doesn't show.
    this.setState({ showSpinner: true }, () => this.forceUpdate());
    try {
      const rawQuery = normaliseQuery(newQuery);
      const { data } = await this.latestOnly(
        dispatch(ProductListActions.ActionCreator.fetchFacets({ path, query, rawQuery })),
      );
      // Read after the wait, so search text typed meanwhile is carried over. The name is what
      // links the old entry to the new one, as an answer replaces all entries.
      const shown = this.state.selectedFacet ?? this.findFirstFacet(data);
      const selectedFacet = this.manager.onFetchSuccess(data, shown);
      this.setState({ selectedFacet, showSpinner: false });
    } catch (error) {
      // An answer may fail after the user has gone; the opener then hears nothing of it.
      if (!this.hasLeft) {
        this.props.onFailure?.(error);
      }
      // Has to be set even when close does nothing, as it does under another screen: the next
      // focus then closes the filter.
      this.hasFailed = true;
      this.close();
    }
  }

  /**
   * Picks the facet for the first answer: the one called termName, categories included, else the
   * first of Facets. With neither it throws, which load treats as a failed request. A hidden,
   * unused facet may be picked here, in which case the manager falls back to the categories.
   */
  private findFirstFacet({ CategoryFacet, Facets }: BrowseResult) {
    const facets = getEntries(Facets);
    const facet =
      [CategoryFacet, ...facets].find((each) => each?.Name === this.props.termName) ?? facets[0];
    if (!facet) {
      throw new TypeError('The answer holds no facet');
    }
    return { Name: getText(facet.Name), filterString: '' };
  }

  /** Never closes another screen: a covered filter goes when it is uncovered. */
  private close = () => {
    const { navigator } = this.props;
    // The top route is checked because back would otherwise remove whatever screen covers this
    // one. Setting hasLeft first keeps a second call from going back twice.
    if (!this.hasLeft && navigator.getCurrentRoutes().at(-1)?.name === 'filter') {
      this.hasLeft = true;
      navigator.back();
    }
  };

  private apply = () => {
    if (!this.hasLeft) {
      // Only the filter part is handed over: '/women?page=2&f:Color=2' becomes '&f:Color=2', and a
      // cleared or null query becomes an empty string. It runs before close, which would set
      // hasLeft.
      this.props.onFacetApplied(normaliseQuery(this.appliedQuery));
      this.close();
    }
  };

  /**
   * The reset comes first so that the rows are unticked at once and a tap made before the answer
   * builds on an empty selection. The new clearings value remounts the search box, which drops its
   * typed text.
   */
  private clearAll = () => {
    this.manager.reset();
    this.setState(({ clearings }) => ({ clearings: clearings + 1 }));
    void this.load('');
  };

  /**
   * Needs no request, since the latest answer already holds the terms of each listed facet.
   */
  private selectFacet = (selectedFacet: FacetEntry) => {
    AnalyticsManager.send(ANALYTICS_EVENTS.CTA_FILTER_CATEGORY, {
      extraProps: { category: selectedFacet.Name },
    });
    this.setState({ selectedFacet });
  };

  /**
   * The manager ticks the row before it returns the query, so the render that load forces shows
   * the tick ahead of the answer.
   */
  private toggleTerm(facet: FacetEntry, row: TermRow) {
    AnalyticsManager.send(ANALYTICS_EVENTS.CTA_FILTER_FACET, { extraProps: { facet: row.Name } });
    void this.load(this.manager.toggleTerm(facet, row));
  }

  /**
   * Starts the matches at the top, whatever the scroll position was. The text is stored on the
   * facet itself, not in the state, hence the forced render.
   */
  private searchTerms(facet: FacetEntry, text: string) {
    this.terms.current?.scrollToOffset({ offset: 0, animated: false });
    this.manager.setTermFilter(facet, text);
    this.forceUpdate();
  }

  /**
   * Until the first answer there is neither column nor button, just an indicator. The bar's back
   * button skips onFacetApplied, so leaving that way drops the selection.
   */
  override render() {
    const { selectedFacet } = this.state;
    const navBar = NavBarFactory.create('filter', {
      title: getLabel('title'),
      onBackPress: this.props.navigator.back,
    });
    return (
      <NavScene navBarBuilder={navBar}>
        {selectedFacet ? (
          <>
            <View style={FilterStyleFactory.getStyle().columns}>
              {this.renderFacets(selectedFacet)}
              {this.renderTerms(selectedFacet)}
            </View>
            {this.renderButtons()}
          </>
        ) : (
          <LoadingIndicator visible />
        )}
      </NavScene>
    );
  }

  private renderFacets(selectedFacet: FacetEntry) {
    return (
      <View style={FilterStyleFactory.getStyle().left}>
        {this.state.showSpinner ? (
          <LoadingIndicator visible />
        ) : (
          <ScrollView role="tablist" keyboardShouldPersistTaps="handled">
            {this.manager.facets.map((facet, index) => (
              <FacetItem
                key={index}
                facet={facet}
                selectedTerms={this.manager.getSelectedTermsCount(facet)}
                selectedFacet={selectedFacet}
                onFacetPress={this.selectFacet}
              />
            ))}
          </ScrollView>
        )}
      </View>
    );
  }

  /**
   * Categories get no search box. filterTerms returns a new array for each render, which lets the
   * FlatList notice rows that were changed in place.
   */
  private renderTerms(facet: FacetEntry) {
    const { right, search } = FilterStyleFactory.getStyle();
    return (
      // Another facet starts at its top, with its own search text.
      <View key={facet.Name} style={right}>
        {!facet.isCategories && (
          <View style={search.styles}>
            <SearchBox
              key={this.state.clearings}
              searchText={facet.filterString}
              updateSearchText={(text) => this.searchTerms(facet, text)}
              emptyTitle={getLabel('search')}
              placeholder={getLabel('search')}
              extraStyle={search.field}
            />
          </View>
        )}
        <FlatList
          ref={this.terms}
          data={this.manager.filterTerms(facet)}
          keyExtractor={(_row, index) => String(index)}
          getItemLayout={getRowLayout}
          initialNumToRender={20}
          keyboardShouldPersistTaps="handled"
          renderItem={({ item }) => (
            <FacetTermItem term={item} onFacetTermPress={(row) => this.toggleTerm(facet, row)} />
          )}
        />
      </View>
    );
  }

  private renderButtons() {
    const { bar } = FilterStyleFactory.getStyle();
    return (
      <View style={bar.styles}>
        <TouchSurface style={bar.clear} onPress={this.clearAll} role="button">
          <CvnText style={bar.clearText} accessibilityLabel="filter-resetall-text">
            {getLabel('clearAll')}
          </CvnText>
        </TouchSurface>
        <TouchSurface style={bar.apply} onPress={this.apply} role="button">
          <CvnText style={bar.applyText}>{getLabel('apply')}</CvnText>
        </TouchSurface>
      </View>
    );
  }
}

/**
 * Without a selector, connect adds only dispatch, which load needs, and doesn't subscribe to the
 * store.
 */
export const FilterScreen = connect()(Filter);
