/*
 * Shows the directory of boutiques and lengthens it page by page as the user reaches the bottom.
 * Focus, scrolling and both retry paths go through loadNextPage, which alone moves the page
 * counter and runs one request at a time. Its outcome lands in the state: new boutiques are added
 * to the end, or a failure is kept with a way to try again. Where that failure shows depends on
 * whether there are boutiques already.
 */
import { View } from 'react-native';
import { connect } from 'react-redux';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { oneAtATime } from '../../core/common/oneAtATime';
import type { BoutiqueSummary } from '../../core/common/types/Listing';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import type { ScrollEvent } from '../../ui/scrolling/sceneScroll';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { FloatingFailureNote, type ListFailure } from '../../ui/states/FloatingFailureNote';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { DirectoryScene } from '../components/DirectoryScene';
import { BoutiqueItem } from './components/BoutiqueItem';
import { BoutiqueItemStyleFactory } from './components/BoutiqueItemStyleFactory';
import { buildBoutiqueRoute, buildBrandRoute } from './logic/boutiqueRoutes';
import { getBoutiqueLabel } from './logic/boutiqueTexts';
import { BoutiqueListActions } from './requests/BoutiqueListActions';
import { BOUTIQUE_LIST_PAGESIZE } from './requests/BoutiqueService';

type BoutiqueListScreenProps = ScreenProps<'boutiqueListing', () => object>;

interface BoutiqueListScreenState {
  boutiques: BoutiqueSummary[];
  /**
   * Starts as true, so the spinner is there before the first request goes out.
   */
  isFetchingBoutiqueList: boolean;
  failure?: ListFailure;
}

/** All boutiques. The server names no last page, so every arrival at the bottom asks for another. */
class BoutiqueList extends Screen<BoutiqueListScreenProps, BoutiqueListScreenState>(
  'boutiqueListing',
) {
  override state: BoutiqueListScreenState = { boutiques: [], isFetchingBoutiqueList: true };

  /**
   * Counts only pages that arrived. If page 2 fails it stays at 1, and the next call asks for 1 +
   * 1 = 2 again.
   */
  private loadedPages = 0;

  componentDidFirstFocus() {
    AnalyticsManager.send(ANALYTICS_EVENTS.BOUTIQUE_LISTING);
    void this.loadNextPage();
  }

  /**
   * One flick can fire many scroll events at the bottom. Without the wrapper each would ask for
   * the same page, since the counter moves only after the answer, and its boutiques would be added
   * several times.
   */
  private loadNextPage = oneAtATime(async () => {
    // Clears the old failure first, so its note disappears while the retry runs.
    this.setState({ isFetchingBoutiqueList: true, failure: undefined });
    try {
      const { data } = await this.props.dispatch(
        BoutiqueListActions.ActionCreator.listBoutiques(
          BOUTIQUE_LIST_PAGESIZE,
          this.loadedPages + 1,
        ),
      );
      this.loadedPages += 1;
      // Builds on the state at the time of the update, so the boutiques already shown are kept.
      this.setState(({ boutiques }) => ({ boutiques: [...boutiques, ...data.Boutiques] }));
    } catch (error) {
      // The next arrival at the bottom asks for the same page.
      this.setState({ failure: { error, tryAgain: () => void this.loadNextPage() } });
    }
    // Reached after success and failure alike, because the catch above doesn't rethrow.
    this.setState({ isFetchingBoutiqueList: false });
  });

  private handleScroll = ({ nativeEvent }: ScrollEvent) => {
    const { contentSize, contentOffset, layoutMeasurement } = nativeEvent;
    // Allows for fractional offsets: 2000 - 1199.5 - 800 leaves 0.5, which counts as the bottom.
    // Content shorter than the view gives a negative number and counts too.
    if (contentSize.height - contentOffset.y - layoutMeasurement.height < 1) {
      void this.loadNextPage();
    }
  };

  /**
   * The card's second argument is true only from the chip for further designers; the boutique's
   * page then opens with its description expanded.
   */
  private openBoutique = (boutique: BoutiqueSummary, isSpreadAllDescription = false) =>
    this.props.navigator.go({ ...buildBoutiqueRoute(boutique), isSpreadAllDescription });

  private openBrand = (name: string, link: string) =>
    this.props.navigator.go(buildBrandRoute(name, link));

  override render() {
    const { customTitle, url, navigator } = this.props;
    const { boutiques, isFetchingBoutiqueList, failure } = this.state;
    const { directory } = BoutiqueItemStyleFactory.getStyle();
    // Decides how a failure looks: with nothing to show it takes the whole view, otherwise it
    // floats over the boutiques and can be closed.
    const hasBoutiques = boutiques.length > 0;
    return (
      <DirectoryScene
        name="boutiqueListing"
        title={customTitle || getBoutiqueLabel('title')}
        url={url}
        navigator={navigator}
        hasSearch
        sceneRef={this.setNavScene}
      >
        {hasBoutiques && (
          <SceneScrollView style={directory.styles} onScroll={this.handleScroll}>
            {boutiques.map(this.renderBoutique)}
            <View style={directory.end} />
          </SceneScrollView>
        )}
        {failure && !hasBoutiques && <LoadFailureView onTryAgain={this.loadNextPage} />}
        {hasBoutiques && (
          <FloatingFailureNote
            failure={failure}
            onClose={() => this.setState({ failure: undefined })}
          />
        )}
        <LoadingIndicator
          visible={isFetchingBoutiqueList}
          extraStyle={hasBoutiques && directory.spinner}
        />
      </DirectoryScene>
    );
  }

  /**
   * The index is a stable key because boutiques are only ever added at the end, and it stays
   * unique if the server repeats one. In the card, shouldShowMessageButton also governs the phone
   * row's view button, so false hides that as well.
   */
  private renderBoutique = (boutique: BoutiqueSummary, index: number) => (
    <BoutiqueItem
      key={index}
      type={BoutiqueItem.type.BoutiqueListing}
      item={boutique}
      numberOfDescriptionLines={2}
      shouldShowSeeMoreButton={false}
      shouldShowMessageButton={false}
      onClickBoutique={this.openBoutique}
      onClickBrand={this.openBrand}
      labels={this.props.labels}
    />
  );
}

export const BoutiqueListScreen = connect()(BoutiqueList);
