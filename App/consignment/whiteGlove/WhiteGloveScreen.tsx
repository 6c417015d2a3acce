/*
 * Presents the consignment service as one scrolling page of sections fed by a landing document in
 * the Redux store. Mounting reports the visit, and gaining focus dispatches the load if the
 * document is neither there nor on its way. The answer comes back through select as props, and
 * render then chooses between the failure view and the scrolling content. Ways to start a request
 * appear only if both the document and the local content allow them for the current country.
 * Pressing one is reported to analytics through a shared helper.
 */
import { View } from 'react-native';
import { connect } from 'react-redux';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { inBackground } from '../../core/common/inBackground';
import type { WhiteGloveLandingData } from '../../core/common/types/SellLanding';
import { ApiConfig } from '../../core/platform/ApiConfig';
import type { RootState } from '../../core/store/RootReducer';
import { SellLandingActions } from '../../core/store/SellLandingActions';
import { getCountry } from '../../core/store/StoreAccessors';
import { createGoToLinkFunc } from '../../core/utils/links';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { FaqRow } from './components/FaqRow';
import {
  BrandsWeAccept,
  CommissionSneakPeek,
  LandingHeader,
  PopularItem,
  RecentlySold,
  SellFlow,
} from './components/landing/LandingSections';
import { WhiteGloveScreenStyleFactory } from './components/landing/WhiteGloveScreenStyleFactory';
import { WhiteGloveContact } from './components/WhiteGloveContact';
import { WhiteGloveLineOrWaCompact } from './components/WhiteGloveLineOrWaCompact';
import { openRequestForm } from './logic/openRequestForm';
import { getWhiteGloveContent } from './logic/whiteGloveContent';

/**
 * landing stays undefined until the document has arrived, and the screen takes that as "nothing to
 * show yet". Any error value other than undefined counts as a failure, null included.
 */
const select = ({ profile, sellsLanding }: RootState) => ({
  profile: profile.data,
  isFetching: Boolean(sellsLanding.isFetching),
  hasFailed: sellsLanding.error !== undefined,
  landing: sellsLanding.data?.whitegloveLandingData,
});

/**
 * Kept outside the class because it needs no props: startRequest calls it before opening the form,
 * and the full contact block gets it directly as its handler.
 */
function reportStart() {
  AnalyticsManager.send(ANALYTICS_EVENTS.CTA_SELL_SERVICES, {
    extraProps: { mobileLink: 'white-glove-brands', destination: 'WG-Brands' },
  });
}

/** Presents the consignment service and leads to its request form. */
class WhiteGlove extends Screen<ScreenProps<'whiteGlove', typeof select>>('whiteGlove') {
  override componentDidMount() {
    super.componentDidMount();
    AnalyticsManager.send(ANALYTICS_EVENTS.SELL_WHITEGLOVE);
  }

  /** The sell pages share one document: whichever comes first loads it. */
  componentDidFocus() {
    // hasFailed is not looked at here, so coming back to the screen after a failed load asks
    // again, provided fetching has ended.
    if (!this.props.landing && !this.props.isFetching) {
      this.load();
    }
  }

  /**
   * An arrow property keeps "this" bound when the method is handed to LoadFailureView as its retry
   * action. Without a profile, the language and country codes go out as empty strings and
   * isMacauUser as undefined.
   */
  private load = () => {
    const { profile, dispatch } = this.props;
    inBackground(
      dispatch(
        SellLandingActions.ActionCreator.getSellLandingContent({
          languageCode: profile?.CorvaneLanguage ?? '',
          countryCode: profile?.CountryIsoCode ?? '',
          isMacauUser: profile?.IsMacauUser,
        }),
      ),
    );
  };

  /**
   * Reports first and then opens the form, so the event is sent before navigation begins.
   */
  private startRequest = () => {
    reportStart();
    openRequestForm(this.props.navigator);
  };

  private openBrands = () => this.props.navigator.go({ name: 'brandAccept' });

  private openFaq = () => {
    const { navigator, profile } = this.props;
    // The locale becomes the first part of the path: a profile with Locale "en-hk" leads to
    // "/en-hk/mkt-app/app-whiteglove-faq", and a missing one falls back to "sg".
    const address = `${ApiConfig.websiteDomain}/${profile?.Locale ?? 'sg'}/mkt-app/app-whiteglove-faq`;
    // createGoToLinkFunc returns a function, which is called at once by the trailing parentheses.
    // It takes an object with props.navigator, hence the small wrapper instead of the screen
    // itself.
    createGoToLinkFunc({ props: { navigator } }, address, {
      displayName: LabelStore.getLabelWithKey('common-faqs'),
      countryIsoCode: getCountry(),
    })();
  };

  private renderSections(landing: WhiteGloveLandingData) {
    const { navigator, recentlySoldItems } = this.props;
    const { contactwa6, buttonText6 } = landing;
    // The content may invite sellers of countries whose requests nobody receives.
    const isCanSubmit = landing.isCanSubmit && getWhiteGloveContent().form[getCountry()];
    const table = WhiteGloveScreenStyleFactory.getStyle();
    // The double negation turns the form entry into a boolean, so a missing entry yields false,
    // which React draws as nothing. The same element is handed to both the header and the popular
    // items, so the two places show the same texts and share startRequest.
    const contact = !!isCanSubmit && (
      <WhiteGloveLineOrWaCompact
        contactWaText={contactwa6}
        buttonText={buttonText6}
        isCanSubmit
        onButtonSubmit={this.startRequest}
      />
    );
    // The compact contact gets startRequest, which reports and opens the form, whereas
    // WhiteGloveContact gets the navigator and a handler that merely reports. Swapping the two
    // handlers would change what a press does. The order of the children is the order of the
    // sections on the page.
    return (
      <View style={table.sections}>
        <LandingHeader contact={contact} />
        <SellFlow landing={landing} />
        <PopularItem landing={landing} contact={contact} />
        <CommissionSneakPeek landing={landing} />
        {!!isCanSubmit && (
          <WhiteGloveContact
            navigator={navigator}
            titleText={landing.title6}
            contactWaText={contactwa6}
            encouragementText={landing.encouragement6}
            buttonText={buttonText6}
            onButtonSubmit={reportStart}
          />
        )}
        {recentlySoldItems && <RecentlySold items={recentlySoldItems} />}
        <BrandsWeAccept landing={landing} onSeeAll={this.openBrands} />
        <View style={table.faq}>
          <FaqRow onPress={this.openFaq} />
        </View>
      </View>
    );
  }

  override render() {
    const { navigator, isFetching, hasFailed, landing } = this.props;
    // The failure view needs both a failure and no document, so a later load that fails leaves
    // sections already loaded on screen. During a first load the scroll view holds just the
    // indicator.
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('whiteGlove', {
          title: LabelStore.getLabelWithKey('sellLandingScreen-screenTitle'),
          onBackPress: navigator.back,
        })}
        extraStyle={WhiteGloveScreenStyleFactory.getStyle().page}
      >
        {hasFailed && !landing ? (
          <LoadFailureView onTryAgain={this.load} />
        ) : (
          <SceneScrollView>
            <LoadingIndicator visible={isFetching} />
            {landing && this.renderSections(landing)}
          </SceneScrollView>
        )}
      </NavScene>
    );
  }
}

/**
 * connect gets no second argument, so react-redux passes dispatch itself as a prop, and load
 * depends on that.
 */
export const WhiteGloveScreen = connect(select)(WhiteGlove);
