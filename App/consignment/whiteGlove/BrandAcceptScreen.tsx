/*
 * Shows the accepted brands by category, with a filter by name above them. The first focus starts
 * the load, and its answer is kept whole in the state; each render groups and filters it again by
 * the current text and language. Tablets get groups in a scroll view, phones a sectioned list with
 * its own way of scrolling to the top. While loading, an indicator shows; if no brands came, a
 * failure view offers the same load again.
 */
import { createRef } from 'react';
import { Keyboard, Platform, View } from 'react-native';
import { connect } from 'react-redux';
import { DesignerGroupView } from '../../catalogue/designers/components/DesignerGroupView';
import { DesignerStyleFactory } from '../../catalogue/designers/components/DesignerStyleFactory';
import { NameFilter } from '../../catalogue/designers/components/NameFilter';
import { SectionedList } from '../../catalogue/designers/components/SectionedList';
import { SellRequestService } from '../../core/api/SellRequestService';
import { GridLayout } from '../../core/common/GridLayout';
import { reportFault } from '../../core/common/reportFault';
import type { AcceptedBrands } from '../../core/common/types/SellRequest';
import type { RootState } from '../../core/store/RootReducer';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { CvnText } from '../../ui/text/CvnText';
import { buildBrandSections, filterBrands, readBrandCategories } from './logic/brandGroups';

const select = ({ profile }: RootState) => ({ language: profile.data?.CorvaneLanguage });

interface BrandAcceptState {
  /** None before the answer, and after a failure. */
  brands?: AcceptedBrands;
  /**
   * What the seller has typed so far; the empty text is the start.
   */
  filterString: string;
  isFetchingDesigners: boolean;
}

/**
 * Stands outside the class since it needs nothing of the screen, so the list gets the same
 * function at each render.
 */
function renderBrand(name: string) {
  const { row } = DesignerStyleFactory.getStyle();
  return (
    <View style={row.styles}>
      <CvnText style={row.text} numberOfLines={1}>
        {name}
      </CvnText>
    </View>
  );
}

/** The brands that we take on consignment, by category. They are only to be read. */
class BrandAccept extends Screen<ScreenProps<'brandAccept', typeof select>, BrandAcceptState>(
  'brandAccept',
) {
  /**
   * Starts as fetching although the load waits for the first focus. With false, the first render
   * would show the failure view before anything was asked.
   */
  override state: BrandAcceptState = { filterString: '', isFetchingDesigners: true };

  /**
   * Filled on phones only. On a tablet no SectionedList is rendered, so current stays null and the
   * calls on it do nothing.
   */
  private list = createRef<SectionedList<string>>();

  componentDidFirstFocus() {
    void this.load();
  }

  /**
   * The base class handles the tablet's scroll view; on a phone the list has to be scrolled
   * through its ref.
   */
  override _scrollToTopWhenTabReselected(): boolean {
    if (GridLayout.isTablet) {
      return super._scrollToTopWhenTabReselected();
    }
    this.list.current?.scrollToTop();
    return false;
  }

  private load = async () => {
    // Matters on a second try: with no brands in the state, this is what takes the failure view
    // away and shows the indicator.
    this.setState({ isFetchingDesigners: true });
    const answer = await SellRequestService.getBrandAccepted().catch((error: unknown) =>
      reportFault('Accepted brands', error),
    );
    // A reported failure and an answer without a list of categories both end as undefined, which
    // leads to the failure view. An empty list still counts as an answer and shows the filter with
    // nothing below it.
    const brands = Array.isArray(answer?.categories) ? answer : undefined;
    // Both go in one update. Clearing the flag before the brands are there would let the failure
    // view flash up.
    this.setState({ brands, isFetchingDesigners: false });
  };

  /**
   * showTop is setState's callback, so it scrolls after the shorter or longer list has been
   * rendered.
   */
  private applyFilter = (filterString: string) => this.setState({ filterString }, this.showTop);

  /**
   * Runs on focus of the filter as well as after each change of its text; on iOS the list stays
   * where it is.
   */
  private showTop = () => {
    if (Platform.OS === 'android') {
      this.list.current?.scrollToTop();
    }
  };

  private goBack = () => {
    // The filter may still have the focus, so the keyboard is closed before the screen goes.
    Keyboard.dismiss();
    this.props.navigator.back();
  };

  private renderBrands(brands: AcceptedBrands) {
    const { filterString } = this.state;
    const { groups } = DesignerStyleFactory.getStyle();
    // Worked out from the whole answer at every render, so brands that a longer text had hidden
    // can return when it is shortened.
    const categories = readBrandCategories(brands, this.props.language);
    return (
      <>
        <NameFilter text={filterString} onFocus={this.showTop} onChangeText={this.applyFilter} />
        {GridLayout.isTablet ? (
          <SceneScrollView
            contentContainerStyle={[groups, { paddingTop: 15 }]}
            keyboardShouldPersistTaps="handled"
            tabIndex={0}
          >
            {filterBrands(categories, filterString).map(({ title, brands: names }, index) => (
              <DesignerGroupView
                key={index}
                group={{ Name: title, Designers: names.map((Name) => ({ Name })) }}
              />
            ))}
          </SceneScrollView>
        ) : (
          <SectionedList
            ref={this.list}
            sections={buildBrandSections(categories, filterString)}
            renderRow={renderBrand}
          />
        )}
      </>
    );
  }

  override render() {
    const { brands, isFetchingDesigners } = this.state;
    // A title given by whoever opened the screen wins; an empty one falls back to the label.
    const title = this.props.customTitle || LabelStore.getLabelWithKey('designerScreen-brands');
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('brandAccept', { title, onBackPress: this.goBack })}
      >
        <LoadingIndicator visible={isFetchingDesigners} />
        {brands && this.renderBrands(brands)}
        {!brands && !isFetchingDesigners && <LoadFailureView onTryAgain={this.load} />}
      </NavScene>
    );
  }
}

/**
 * connect gives the class the language from select, and a change of it renders the categories
 * again.
 */
export const BrandAcceptScreen = connect(select)(BrandAccept);
