/*
 * Presents the loyalty programme: a header with a sign-in panel for visitors, the tiers with their
 * benefits, and the questions. Each focus runs load, which fetches tiers and questions and stores
 * them together, so the page is either loading, failed or complete. Pressing a tab changes the
 * selected tier, and pressing a benefit's info button stores it for the modal. Phones get a
 * navigation bar that fades in with scrolling, while tablets put the same page in a cover without
 * a bar.
 */
import { View } from 'react-native';
import { connect } from 'react-redux';
import type { FaqData } from '../../consignment/whiteGlove/components/FaqAccordion';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { GridLayout } from '../../core/common/GridLayout';
import { oneAtATime } from '../../core/common/oneAtATime';
import { reportFault } from '../../core/common/reportFault';
import { AuthStatus } from '../../core/store/AuthStatus';
import type { RootState } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import type { NavBarBuilder } from '../../shell/bars/NavBarBuilder';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { SceneCover } from '../../ui/boxes/sceneCover';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { SeparatorBand } from '../components/SeparatorBand';
import { LoyaltyBenefitModal } from './components/LoyaltyBenefitModal';
import { LoyaltyHeader } from './components/LoyaltyHeader';
import { LoyaltyQuestions } from './components/LoyaltyQuestions';
import { LoyaltySignInPanel } from './components/LoyaltySignInPanel';
import { LoyaltyStyleFactory } from './components/LoyaltyStyleFactory';
import { LoyaltyTierTabs } from './components/LoyaltyTierTabs';
import { buildFaqData } from './logic/buildFaqData';
import { LoyaltyTierName } from './logic/LoyaltyContent';
import type { Benefit, Tier } from './logic/readLoyaltyContent';
import { LoyaltyActions } from './requests/LoyaltyActions';

/**
 * Its return type also feeds the props below, so a field added here reaches the class typed.
 */
const select = ({ profile }: RootState) => ({ profile: profile.data });
type LoyaltyProps = ScreenProps<'loyalty', typeof select>;

interface LoyaltyState {
  /** The tiers are shown only together with the questions. */
  content?: { loyaltyData: Tier[]; faqData: FaqData };
  /**
   * Unset and false both mean that no attempt has failed since the last one began.
   */
  hasFailed?: boolean;
  selectedTab: string;
  /**
   * Kept apart from item: the modal renders nothing without a benefit, so closing only clears this
   * flag and leaves the texts in place.
   */
  isOpenInfoModal: boolean;
  item?: Benefit;
}

/** How far the page scrolls until its bar is opaque. */
const BAR_FADE_OFFSET = 300;

const { getLoyaltyContent, getLoyaltyFAQ } = LoyaltyActions.ActionCreator;

/** Presents the programme, the same to everybody: it doesn't know the member's own tier. */
class Loyalty extends Screen<LoyaltyProps, LoyaltyState>('loyalty') {
  override state: LoyaltyState = { selectedTab: LoyaltyTierName.Normal, isOpenInfoModal: false };

  /**
   * Kept between renders, so that each new builder can be given the one before it.
   */
  private navBarBuilder?: NavBarBuilder;

  override componentDidMount() {
    // This method replaces the one in Screen, whose own work on mounting must still run.
    super.componentDidMount();
    AnalyticsManager.send(ANALYTICS_EVENTS.LOYALTY);
  }

  componentDidFocus() {
    // The promise can be dropped, as load catches the failures of its requests itself.
    void this.load();
  }

  /** After a failure, the next focus asks again. */
  private load = oneAtATime(async () => {
    const { profile, dispatch } = this.props;
    // Without a profile there is no language or country to ask for. Content that has arrived is
    // kept for the life of the screen, so coming back from the login doesn't fetch it again.
    if (!profile || this.state.content) {
      return;
    }
    const query = { languageCode: profile.CorvaneLanguage, countryCode: profile.CountryIsoCode };
    // With neither content nor failure set, the loading indicator shows again during a retry.
    this.setState({ hasFailed: false });
    try {
      // The requests run one after the other, so a failure here spares the second.
      const loyaltyData = (await dispatch(getLoyaltyContent(query))).data;
      // If the questions fail, the tiers just received are dropped too: nothing has been stored
      // yet, and the next attempt asks for both.
      const faqData = buildFaqData((await dispatch(getLoyaltyFAQ(query))).data);
      // Both parts go into the state in one step, so the page never has tiers without questions.
      this.setState({ content: { loyaltyData, faqData } });
    } catch (error) {
      reportFault('Loyalty', error);
      this.setState({ hasFailed: true });
    }
  });

  /**
   * Opens the same route as signIn; loginView: false is what sets signing up apart.
   */
  private signUp = () => this.props.navigator.go({ name: 'login', loginView: false });
  private signIn = () => this.props.navigator.go({ name: 'login' });
  private openFaq = () => this.props.navigator.go({ name: 'loyaltyFAQ' });
  private selectTab = (selectedTab: string) => this.setState({ selectedTab });
  private openInfo = (item: Benefit) => this.setState({ item, isOpenInfoModal: true });
  private closeInfo = () => this.setState({ isOpenInfoModal: false });

  /**
   * Shared by both layouts. The header stays in all three states, so a visitor can sign up even
   * while the tiers are loading or have failed.
   */
  private renderPage() {
    const { navigator, switchTab, profile } = this.props;
    const { content, hasFailed, selectedTab } = this.state;
    const table = LoyaltyStyleFactory.getStyle();
    // Read at each render, so the panel disappears once the profile changes to a signed-in one.
    const isAuthenticated = AuthStatus.isAuthenticated(profile);
    return (
      <SceneScrollView contentContainerStyle={table.content}>
        <LoyaltyHeader
          onBack={navigator.back}
          signInPanel={
            !isAuthenticated && <LoyaltySignInPanel onSignUp={this.signUp} onSignIn={this.signIn} />
          }
        />
        <LoadingIndicator visible={!content && !hasFailed} />
        {hasFailed && (
          <View style={table.failure}>
            <LoadFailureView onTryAgain={this.load} />
          </View>
        )}
        {content && (
          <>
            <SeparatorBand />
            <LoyaltyTierTabs
              data={content.loyaltyData}
              navigator={navigator}
              switchTab={switchTab}
              isAuthenticated={isAuthenticated}
              selectedTab={selectedTab}
              onTabPress={this.selectTab}
              onInfoButtonPress={this.openInfo}
            />
            <SeparatorBand />
            <LoyaltyQuestions faqData={content.faqData} onOpenFaq={this.openFaq} />
            <SeparatorBand />
          </>
        )}
      </SceneScrollView>
    );
  }

  override render() {
    const { item, isOpenInfoModal } = this.state;
    // Built once for either layout and placed beside the scrolling page, not in it, so it doesn't
    // move with the content.
    const modal = (
      <LoyaltyBenefitModal
        item={item}
        isOpen={isOpenInfoModal}
        onCloseButtonPress={this.closeInfo}
      />
    );
    // No bar is built here, so the way back is the button in the header.
    if (GridLayout.isTablet) {
      return (
        <SceneCover>
          <View style={LoyaltyStyleFactory.getStyle().page}>
            {this.renderPage()}
            {modal}
          </View>
        </SceneCover>
      );
    }
    // Render makes a new builder each time; prevBuilder links it to the one it follows.
    this.navBarBuilder = NavBarFactory.create('loyalty', {
      title: LabelStore.getLabelWithKey('LoyaltyScreen-title'),
      onBackPress: this.props.navigator.back,
      autoHide: BAR_FADE_OFFSET,
      prevBuilder: this.navBarBuilder,
    });
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={this.navBarBuilder} bottomComponents={modal}>
        {this.renderPage()}
      </NavScene>
    );
  }
}

/**
 * With no second argument connect supplies dispatch, which load needs.
 */
export const LoyaltyScreen = connect(select)(Loyalty);
