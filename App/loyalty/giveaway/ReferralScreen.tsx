/*
 * Loads a sharing campaign on first focus, offers a guest the ways to sign in and a member the
 * link, winnings and history, and sends the redemption. An answer, whether to a load or a
 * redemption, passes through readCampaign into the screen's state, and render chooses from it
 * between the campaign's blocks and the too-late page. When isSignedIn turns true the campaign is
 * loaded again, now as the member's. A redemption has to pass the steps 'request' and
 * 'confirmation' first. The boxes are drawn apart from the scrolled page, so they don't depend on
 * what it shows.
 */
import { connect } from 'react-redux';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { CampaignService } from '../../core/api/CampaignService';
import { getText } from '../../core/common/getText';
import { oneAtATime } from '../../core/common/oneAtATime';
import { AuthStatus } from '../../core/store/AuthStatus';
import { getCountry } from '../../core/store/StoreAccessors';
import { change } from '../../core/store/change';
import type { RootState } from '../../core/store/types';
import { createGoToLinkFunc } from '../../core/utils/links';
import { CampaignBanner } from '../../Games/components/CampaignBanner';
import { type Campaign, isOnShow, readCampaign } from '../../Games/logic/readCampaign';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { CtaModal } from '../../ui/boxes/CtaModal';
import {
  explainFailure,
  failInWords,
  getFailureMessages,
  getUntoldFailure,
} from '../../ui/boxes/failureMessages';
import { ProblemModal } from '../../ui/boxes/ProblemModal';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { SeparatorBand } from '../components/SeparatorBand';
import { GuestBlock } from './components/GuestBlock';
import { HelpAndHistory } from './components/HelpAndHistory';
import { InvitationBlock } from './components/InvitationBlock';
import { RedeemModal, type RedeemStep } from './components/RedeemModal';
import { TooLateBlock } from './components/TooLateBlock';
import { WinningsBlock } from './components/WinningsBlock';
import { getGiftingLabel } from './logic/giveawayLabels';

/**
 * isSignedIn decides which request a load makes and which blocks are drawn; the locale goes into
 * the member's link.
 */
const select = ({ profile }: RootState) => ({
  isSignedIn: AuthStatus.isAuthenticated(profile.data),
  locale: profile.data?.Locale,
});
type ReferralProps = ScreenProps<'referralScreen', typeof select>;

interface ReferralState {
  /** Until the first load has ended. */
  isFetching: boolean;
  /** The screen's own: the store's campaign is the speed game's. */
  campaign?: Campaign;
  /** Why a load failed. It takes the page's place. */
  errorApi?: string;
  /** A success has its title; a failure stands under the box's own. */
  message?: { text: string; successTitle?: string };
  /**
   * Undefined keeps the redeem box closed.
   */
  redeemStep?: RedeemStep;
  /** A redemption is under way. */
  isLoading: boolean;
  /**
   * Nothing here sets it back, so the link stays marked as copied for as long as the screen is
   * mounted.
   */
  clipboardCopied: boolean;
}

const SUCCESS_ICON = require('../../res/images/offer-submitted.png');
const SHOP_PATH = '/designer-bags/not/newarrivals/indemand/clearance';

/** The share-and-win giveaway of a warehouse sale, whose winnings are redeemed at the cashier. */
class Referral extends Screen<ReferralProps, ReferralState>('referralScreen') {
  override state: ReferralState = { isFetching: true, isLoading: false, clipboardCopied: false };

  /**
   * isFetching turns false when the first load ends, even in failure, so coming back to the screen
   * later doesn't load again.
   */
  componentDidFocus() {
    if (this.state.isFetching) {
      void this.loadFirst();
    }
  }

  /**
   * Calls load itself and not loadFirst, whose guard could drop this call while a guest's load is
   * still running.
   */
  override componentDidChangeProps(prevProps: ReferralProps) {
    if (this.props.isSignedIn && !prevProps.isSignedIn) {
      void this.load();
    }
  }

  /** A friend's invitation counts only for a member, so a guest's token waits for the sign-in. */
  private async load() {
    const { info, isSignedIn } = this.props;
    if (!info) {
      return;
    }
    const { id = '', token } = info;
    try {
      // A member without a token gets the plain info as well. Both answers are read in the same
      // way below.
      const answer = await (isSignedIn && token
        ? CampaignService.clickCampaignLink(id, token)
        : CampaignService.getCampaignInfo(id));
      const text = getText(answer.SuccessMessage);
      const successTitle = getGiftingLabel('messageModalSuccessTitle');
      // Also clears an earlier failure, so that a load after the sign-in can bring the page back.
      // Without a text from the server no success box opens.
      this.setState({
        isFetching: false,
        campaign: readCampaign(answer),
        errorApi: undefined,
        message: text ? { text, successTitle } : undefined,
      });
      // Comes after the answer has been read, so a failed load isn't counted.
      AnalyticsManager.send(ANALYTICS_EVENTS.CAMPAIGN, { extraProps: info.id });
    } catch (error) {
      const [errorApi] = explainFailure(error);
      // An earlier campaign stays in the state, but render puts errorApi first and hides the page.
      // Closing the problem box then leads back.
      this.setState({ isFetching: false, errorApi, message: undefined });
    }
  }

  /**
   * Focus can return while the first load is still running; the guard keeps that from sending a
   * second request.
   */
  private loadFirst = oneAtATime(() => this.load());

  /**
   * Guarded because a second press on YES can arrive before the spinner is drawn. A success
   * replaces the campaign, so the amounts shown are the server's; a failure leaves it as it was,
   * and the member can try again.
   */
  private redeem = oneAtATime(async () => {
    const { dispatch, info } = this.props;
    this.setState({ isLoading: true });
    try {
      const answer = await dispatch(
        change(() => CampaignService.redeem(info?.id ?? '').catch(failInWords)),
      );
      const text = getGiftingLabel('messageModalSuccessRedeemDetail');
      const successTitle = getGiftingLabel('messageModalSuccessRedeemTitle');
      this.setState({ campaign: readCampaign(answer), message: { text, successTitle } });
    } catch (error) {
      // When no text comes out of the failure, no box opens for it.
      const [text] = getFailureMessages(getUntoldFailure(error));
      this.setState({ message: text ? { text } : undefined });
    }
    // Stands after the try so that both outcomes take down the spinner and close the redeem box.
    this.setState({ isLoading: false, redeemStep: undefined });
  });

  /**
   * With 80 available the first step opens; with 0, or before a campaign is loaded, the press does
   * nothing.
   */
  private askToRedeem = () => {
    if ((this.state.campaign?.available ?? 0) > 0) {
      this.setState({ redeemStep: 'request' });
    }
  };

  /**
   * Runs only once the link has been copied: a refused copy neither marks the link nor sends the
   * event.
   */
  private noteCopy = () => {
    this.setState({ clipboardCopied: true });
    AnalyticsManager.send(ANALYTICS_EVENTS.CAMPAIGN_SHARE, { extraProps: 'clipboard' });
  };

  /**
   * Closes the campaign on the screen only, without asking the server. As a field it stays the
   * same function between renders, which matters because Countdown restarts its timer whenever its
   * onEnd changes.
   */
  private closeCampaign = () =>
    this.setState(({ campaign }) => ({
      campaign: campaign && { ...campaign, isAvailable: false },
    }));

  private shopOnline = () => {
    const options = { displayName: this.state.campaign?.name, countryIsoCode: getCountry() };
    createGoToLinkFunc(this, SHOP_PATH, options)();
  };

  /**
   * The key on HelpAndHistory mounts it afresh at the sign-in, which drops the guest's measured
   * height and tab. Both guest buttons lead to the login screen, where loginView tells signing in
   * from registering.
   */
  private renderCampaign(campaign: Campaign) {
    const { isSignedIn, locale, navigator } = this.props;
    return (
      <>
        {isSignedIn ? (
          <>
            <InvitationBlock
              campaign={campaign}
              locale={locale}
              isCopied={this.state.clipboardCopied}
              onCopy={this.noteCopy}
            />
            <WinningsBlock
              campaign={campaign}
              onDeadline={this.closeCampaign}
              onRedeem={this.askToRedeem}
              onShop={this.shopOnline}
            />
          </>
        ) : (
          <GuestBlock
            campaign={campaign}
            onSignIn={() => navigator.go({ name: 'login', loginView: true })}
            onRegister={() => navigator.go({ name: 'login', loginView: false })}
          />
        )}
        <SeparatorBand />
        <HelpAndHistory
          key={String(isSignedIn)}
          campaign={campaign}
          isSignedIn={isSignedIn}
          navigator={navigator}
        />
      </>
    );
  }

  /**
   * One box serves both outcomes of a message: a success brings its own title and icon, a failure
   * passes neither. Closing the message changes nothing else, whereas closing the load's problem
   * leaves the screen.
   */
  private renderBoxes() {
    const { errorApi, message, redeemStep, isLoading } = this.state;
    return (
      <>
        <RedeemModal
          step={redeemStep}
          onConfirm={() => this.setState({ redeemStep: 'confirmation' })}
          onRedeem={this.redeem}
          onCancel={() => this.setState({ redeemStep: undefined })}
        />
        <CtaModal
          isOpen={message !== undefined}
          img={message?.successTitle ? SUCCESS_ICON : undefined}
          title={message?.successTitle}
          messages={message?.text}
          showCtaButton={false}
          onClosePress={() => this.setState({ message: undefined })}
        />
        <ProblemModal message={errorApi ?? ''} onClose={this.props.navigator.back} />
        <FullScreenSpinner visible={isLoading} />
      </>
    );
  }

  /**
   * After a failed load the indicator is rendered but not visible, leaving the page blank behind
   * the problem box. An empty campaign name falls back to the general title, just as a missing one
   * does.
   */
  override render() {
    const { navigator, switchTab } = this.props;
    const { isFetching, errorApi, campaign } = this.state;
    const navBarBuilder = NavBarFactory.create('referralScreen', {
      title: campaign?.name || getGiftingLabel('pageTitle'),
      onBackPress: navigator.back,
    });
    return (
      <NavScene navBarBuilder={navBarBuilder} bottomComponents={this.renderBoxes()}>
        {isFetching || errorApi ? (
          <LoadingIndicator visible={isFetching} />
        ) : (
          <SceneScrollView>
            <CampaignBanner />
            {isOnShow(campaign) ? (
              this.renderCampaign(campaign)
            ) : (
              <TooLateBlock onShop={() => switchTab('shop')} />
            )}
          </SceneScrollView>
        )}
      </NavScene>
    );
  }
}

export const ReferralScreen = connect(select)(Referral);
