/*
 * Shows the landing page for selling through the catalogue, whose texts come from the store.
 * Gaining focus starts the load when no content is held, and its outcome comes back through the
 * props chosen by `select`. The page then draws the steps, a contact block and the example
 * products, and its button opens the catalogue.
 */
import { View } from 'react-native';
import { connect } from 'react-redux';
import { SellStepCard } from '../../consignment/whiteGlove/components/SellStepCard';
import { WhiteGloveContact } from '../../consignment/whiteGlove/components/WhiteGloveContact';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import type { SellCatalogLandingData } from '../../core/common/types/SellLanding';
import type { RootState } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { SellStyleFactory } from '../components/SellStyleFactory';
import { getRecords } from '../logic/readSellRecords';
import { buildCatalogueRoute } from '../logic/sellRoutes';
import { loadSellLandingContent } from '../requests/loadSellLandingContent';
import { ExampleSection } from './components/ExampleSection';
import { LandingButton, TitleRow } from './components/LandingParts';
import { SellLandingStyleFactory } from './components/SellLandingStyleFactory';
import { reportServiceChoice } from './logic/sellServices';

/**
 * Matched to the steps by position, as the loaded steps bring only texts. A fourth step would be
 * drawn with an undefined image. Each path is written out in full because the bundler resolves
 * `require` from literal strings.
 */
const STEP_IMAGES = [
  require('../../res/images/sell/ss-sell-catalog.png'),
  require('../../res/images/sell/ss-select-condition.png'),
  require('../../res/images/sell/ss-upfront-price.png'),
];

/**
 * `content` stays undefined until the landing data has come, and `load` and `render` both depend
 * on that.
 */
const select = ({ sellsLanding }: RootState) => ({
  content: sellsLanding.data?.sellCatalogLandingData,
  isFetching: Boolean(sellsLanding.isFetching),
  hasFailed: Boolean(sellsLanding.error),
});

/** Explains selling through the catalogue, and leads into it. */
class SellCatalogLanding extends Screen<ScreenProps<'sellCatalogLandingScreen', typeof select>>(
  'sellCatalogLandingScreen',
) {
  /**
   * The event goes out once for each mounted screen, not on every return to it.
   */
  override componentDidMount() {
    super.componentDidMount();
    AnalyticsManager.send(ANALYTICS_EVENTS.SELL_CATALOG_LANDING);
  }

  componentDidFocus() {
    // Checked at each focus, so coming back after a failed load tries again, while content already
    // in the store is not fetched a second time.
    if (!this.props.content) {
      this.load();
    }
  }

  /**
   * The promise is dropped on purpose: progress and failure are read from `isFetching` and
   * `hasFailed`. It is an arrow field because the failure view calls it by itself.
   */
  private load = () => void this.props.dispatch(loadSellLandingContent());

  /**
   * The choice is reported before the screen changes, with a link and destination written here,
   * since no service entry is at hand.
   */
  private openCatalogue = () => {
    reportServiceChoice({ mobileLink: '/sell/catalog', destination: 'SC-Listing' });
    this.props.navigator.go(buildCatalogueRoute());
  };

  /**
   * The failure view needs both an error and no content, so a failed reload leaves earlier texts
   * in place. The content is also kept under the loading indicator while a new load runs.
   */
  override render() {
    const { navigator, content, isFetching, hasFailed } = this.props;
    const navBar = NavBarFactory.create('sellCatalogLandingScreen', {
      title: LabelStore.getLabelWithKey('sellCatalogLandingScreen-navigationTitle'),
      onBackPress: navigator.back,
    });
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={navBar}>
        <SceneScrollView style={SellStyleFactory.getStyle().greyPage}>
          <LoadingIndicator visible={isFetching} />
          {!content && hasFailed && <LoadFailureView onTryAgain={this.load} />}
          {content && this.renderContent(content)}
        </SceneScrollView>
      </NavScene>
    );
  }

  /**
   * The order on the page is fixed here, and only the texts, steps and products come from the
   * content. The steps carry no id of their own, so their position serves as the key, as the
   * number given to the card and as the index of the picture.
   */
  private renderContent(content: SellCatalogLandingData) {
    const { strip, examples } = SellLandingStyleFactory.getStyle();
    return (
      <>
        <TitleRow title={content.title1} />
        {getRecords(content.steps).map(({ title, description, note }, index) => (
          <SellStepCard
            key={index}
            idx={index}
            title={title}
            description={description}
            note={note}
            image={STEP_IMAGES[index]}
          />
        ))}
        <View style={strip} />
        <WhiteGloveContact navigator={this.props.navigator} sellCatalogMode isCanSubmit={false} />
        <TitleRow title={content.title2} />
        <View style={examples.styles}>
          <ExampleSection content={content} />
          <LandingButton text={content.buttonText} onPress={this.openCatalogue} />
        </View>
        <View style={strip} />
      </>
    );
  }
}

export const SellCatalogLandingScreen = connect(select)(SellCatalogLanding);
