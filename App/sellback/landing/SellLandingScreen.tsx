/*
 * Shows the entry page of selling: a fixed header, then the services listed in the loaded content,
 * then an optional link to sell back. The first focus with a profile starts the load, and the
 * result returns through the props. Pressing a service looks up its `method` in `SELL_SERVICES`,
 * reports the choice and opens the route that the entry builds. The sell back link is reported in
 * the same way but is opened as a link.
 */
import { View } from 'react-native';
import { connect } from 'react-redux';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { getText } from '../../core/common/getText';
import type { MainLandingData } from '../../core/common/types/SellLanding';
import { getCountry } from '../../core/store/StoreAccessors';
import type { RootState } from '../../core/store/types';
import { createGoToLinkFunc } from '../../core/utils/links';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { CvnText } from '../../ui/text/CvnText';
import { Banner } from '../components/Banner';
import { SellStyleFactory } from '../components/SellStyleFactory';
import { getRecords } from '../logic/readSellRecords';
import { loadSellLandingContent } from '../requests/loadSellLandingContent';
import { TitleRow } from './components/LandingParts';
import { SellLandingStyleFactory } from './components/SellLandingStyleFactory';
import { ServiceSection } from './components/ServiceSection';
import { reportServiceChoice, SELL_BACK_LINK, SELL_SERVICES } from './logic/sellServices';

/**
 * `hasProfile` only tells that profile data is there, which is what the first load waits for; it
 * says nothing of a login.
 */
const select = ({ profile, sellsLanding }: RootState) => ({
  hasProfile: Boolean(profile.data),
  content: sellsLanding.data?.mainLandingData,
  isFetching: Boolean(sellsLanding.isFetching),
  hasFailed: Boolean(sellsLanding.error),
});

/** The root of the sell tab: the ways of selling in the user's country. */
class SellLanding extends Screen<ScreenProps<'sellLanding', typeof select>>('sellLanding') {
  /**
   * Turns true at the first focus that finds a profile, and is not reset after that.
   */
  private focused = false;

  componentDidFocus() {
    // A first focus without a profile sends only `SELL_DID_FOCUS`. The next one with a profile
    // sends `SELL`, loads, and then sends `SELL_DID_FOCUS`; those after it send just the latter
    // again.
    if (!this.focused && this.props.hasProfile) {
      this.focused = true;
      AnalyticsManager.send(ANALYTICS_EVENTS.SELL);
      this.load();
    }
    AnalyticsManager.send(ANALYTICS_EVENTS.SELL_DID_FOCUS);
  }

  /**
   * Also the retry of the failure view, which goes past the `focused` check and so can run more
   * than once.
   */
  private load = () => void this.props.dispatch(loadSellLandingContent());

  private async openService(method?: string) {
    // The methods come with the content, so one may have no entry in the map, or be missing
    // altogether. Pressing such a section does nothing, and nothing is reported.
    const service = SELL_SERVICES.get(method);
    if (service) {
      reportServiceChoice(service);
      // The route may take time to build, so the report above is already sent when the screen
      // changes.
      this.props.navigator.go(await service.buildRoute());
    }
  }

  private openSellBack = () => {
    reportServiceChoice(SELL_BACK_LINK);
    // The country is read at the press, not when the page is drawn, so a change made in between is
    // respected.
    const options = { displayName: 'SELL BACK', countryIsoCode: getCountry() };
    // The helper returns a function, which is called at once.
    createGoToLinkFunc(this, SELL_BACK_LINK.mobileLink, options)();
  };

  override render() {
    const { navigator, needShowBack, content, isFetching, hasFailed } = this.props;
    // Without `needShowBack` the bar gets no back handler, as the screen is then the root of its
    // tab.
    const navBar = NavBarFactory.create('sellLanding', {
      title: LabelStore.getLabelWithKey('sellLandingScreen-screenTitle'),
      onBackPress: needShowBack ? navigator.back : undefined,
    });
    // The header stands outside the conditions and is there during loading and after a failure.
    // The services are hidden while a load runs, and they return after a failed one if older
    // content is still held.
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={navBar}>
        <SceneScrollView style={SellStyleFactory.getStyle().greyPage}>
          {this.renderHeader()}
          <LoadingIndicator visible={isFetching} />
          {!content && hasFailed && <LoadFailureView onTryAgain={this.load} />}
          {content && !isFetching && this.renderServices(content)}
        </SceneScrollView>
      </NavScene>
    );
  }

  private renderHeader() {
    const { header } = SellLandingStyleFactory.getStyle();
    const { text } = SellStyleFactory.getStyle();
    return (
      <View style={header.styles}>
        <Banner source={require('../../res/images/sell-landing-banner.jpg')} size={header.banner} />
        <View style={header.texts}>
          <CvnText style={[text.heading, text.centred]}>
            {LabelStore.getLabelWithKey('sellLandingScreen-Title')}
          </CvnText>
          <CvnText style={[text.normal, text.centred]}>
            {LabelStore.getLabelWithKey('sellLandingScreen-sellYourPreowned')}
          </CvnText>
        </View>
      </View>
    );
  }

  private renderServices(content: MainLandingData) {
    const { services, strip } = SellLandingStyleFactory.getStyle();
    const { text } = SellStyleFactory.getStyle();
    // Both texts are needed for the sell back row: an invitation without a link, or a link without
    // an invitation, gives the plain strip instead.
    const invitation = getText(content.sellbackText);
    const link = getText(content.sellbackLinkText);
    // Each section passes its own `method` to `openService`, so the order and number of sections
    // may change in the content without a change here.
    return (
      <View style={services.styles}>
        <TitleRow title={content.sectionTitle} />
        {getRecords(content.sections).map((section, index) => (
          <ServiceSection
            key={index}
            section={section}
            onPress={() => void this.openService(section.method)}
          />
        ))}
        {invitation && link ? (
          <View style={services.sellBackRow}>
            <CvnText style={[text.normal, text.centred]}>
              {invitation}{' '}
              <CvnText style={[text.bold, services.link]} onPress={this.openSellBack} role="link">
                {link}
              </CvnText>
            </CvnText>
          </View>
        ) : (
          <View style={strip} />
        )}
      </View>
    );
  }
}

export const SellLandingScreen = connect(select)(SellLanding);
