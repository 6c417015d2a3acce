/*
 * Shows the matches for a photo under a header and a bar of product types. On first focus the list
 * builder is given its callbacks and builds the grid; its answers and failures come back through
 * those callbacks into the state, which picks the navigation bar and the body. The grid's products
 * stay in the builder, so the state holds only what surrounds them.
 */
import { connect } from 'react-redux';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import type { RootState } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory, type ScreenNavBar } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { HeadedList } from '../components/HeadedList';
import { ListingNotFoundView } from '../components/ListingNotFoundView';
import { ImageSearchHeader } from './components/ImageSearchHeader';
import { ImageSearchListBuilder } from './components/ImageSearchListBuilder';
import { ProductTypeBar } from './components/ProductTypeBar';
import type { ImageSearchViewData } from './logic/ImageSearchFetchHelper';

/**
 * Undefined as long as the profile has no data.
 */
const select = ({ profile }: RootState) => ({ country: profile.data?.CountryIsoCode });

type ImageSearchResultProps = ScreenProps<'imageSearchResult', typeof select>;

interface ImageSearchResultState {
  focused: boolean;
  /**
   * Goes true with the first completed answer and stays so, which keeps the photo and the titled
   * bar in place while another type is searched.
   */
  isViewDataLoaded: boolean;
  /** Of the first answer that named any: the answer for one type may know no other. */
  productTypes: string[];
  /**
   * Unset until a type is tapped, as the first search runs over 'all'.
   */
  selectedIndex?: number;
  /**
   * Follows the builder's error callback, where undefined means no failure and so brings the list
   * back.
   */
  error: boolean;
}

/** The products that look like a photo. */
class ImageSearchResult extends Screen<ImageSearchResultProps, ImageSearchResultState>(
  'imageSearchResult',
) {
  override state: ImageSearchResultState = {
    focused: false,
    isViewDataLoaded: false,
    productTypes: [],
    error: false,
  };

  /**
   * The bar of the previous render, handed to the next one as prevBuilder.
   */
  private navBar?: ScreenNavBar;
  /**
   * Reads the photo and the country once, when the screen is created; a later change of these
   * props doesn't reach the search.
   */
  private list = new ImageSearchListBuilder({
    image: this.props.image,
    productType: 'all',
    filter: { country: this.props.country },
  });

  /**
   * The builder is an ordinary object, so React doesn't see the grid that build creates. The
   * setState at the end causes the render that picks it up, and therefore has to come after build.
   */
  componentDidFirstFocus() {
    AnalyticsManager.send(ANALYTICS_EVENTS.IMAGE_SEARCH);
    this.list
      .setNavigator(this.props.navigator)
      .setFetchCompletedCallback(this.handleCompleted)
      .setFetchErrorCallback((failure) => this.setState({ error: failure !== undefined }))
      .build();
    this.setState({ focused: true });
  }

  /**
   * Works on the previous state, so the first types that were named win: after Bags and Shoes, an
   * answer naming only Pumps changes nothing. An empty first answer leaves the choice to the next.
   */
  private handleCompleted = (answer: ImageSearchViewData) =>
    this.setState(({ productTypes }) => ({
      isViewDataLoaded: true,
      productTypes: productTypes.length > 0 ? productTypes : answer.productTypes,
    }));

  /**
   * Marks the type at once, before its matches arrive. The index refers to the kept productTypes,
   * whereas the list is asked by name.
   */
  private chooseProductType = (selectedIndex: number) => {
    this.setState({ selectedIndex });
    this.list.chooseProductType(this.state.productTypes[selectedIndex]);
  };

  /**
   * The titled, hiding bar needs a loaded list. While loading, and after a failure, a plain bar
   * with the boutique's name is used.
   */
  private buildNavBar() {
    const { isViewDataLoaded, error } = this.state;
    const { boutiqueName, navigator } = this.props;
    return isViewDataLoaded && !error
      ? NavBarFactory.create('imageSearchResult', {
          title: LabelStore.getLabelWithKey('cameraScreen-searchResultTitle'),
          autoHide: 300,
          prevBuilder: this.navBar,
          onBackPress: navigator.back,
        })
      : NavBarFactory.create(null, { title: boutiqueName, onBackPress: navigator.back });
  }

  override render() {
    const { image, navigator, switchTab } = this.props;
    const { focused, isViewDataLoaded, error } = this.state;
    // Assigned after buildNavBar has read the old value, and before the scene below takes the new
    // one.
    this.navBar = this.buildNavBar();
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={this.navBar}>
        <LoadingIndicator visible={!focused} />
        {error ? (
          <ListingNotFoundView navigator={navigator} onGoHome={() => switchTab('home')} />
        ) : (
          <HeadedList
            head={isViewDataLoaded && <ImageSearchHeader image={image} />}
            bar={this.renderTypeBar()}
          >
            {this.list.getListView()}
          </HeadedList>
        )}
      </NavScene>
    );
  }

  /**
   * Depends on the types alone, so the bar also stays over a list without matches and offers a way
   * to another type. The comparison yields false rather than a bare 0 when there are none.
   */
  private renderTypeBar() {
    const { productTypes, selectedIndex } = this.state;
    return (
      productTypes.length > 0 && (
        <ProductTypeBar
          productTypes={productTypes}
          selectedIndex={selectedIndex}
          onProductTypeClick={this.chooseProductType}
        />
      )
    );
  }
}

/**
 * Passes country to the screen from the profile through select.
 */
export const ImageSearchResultScreen = connect(select)(ImageSearchResult);
