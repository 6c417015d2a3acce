/*
 * Loads a campaign when the screen first gets the focus and shows the page that fits: a sign-in
 * offer for guests, the rules for members, or a closing page if the campaign isn't on show.
 * loadFirst moves firstLoad from awaited to done, failed or refused, and render chooses the page,
 * the retry view or the problem box by it. The campaign itself arrives through the store, not as
 * the result of the awaited call. A sign-in while the screen is mounted loads again, as the
 * invitation token is sent for members only.
 */
import { connect } from 'react-redux';
import { ANALYTICS_EVENTS } from '../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../core/analytics/AnalyticsManager';
import { inBackground } from '../core/common/inBackground';
import { oneAtATime } from '../core/common/oneAtATime';
import { AuthStatus } from '../core/store/AuthStatus';
import { CampaignActions } from '../core/store/CampaignActions';
import { getProfileLocale } from '../core/store/StoreAccessors';
import type { RootState } from '../core/store/types';
import type { ScreenProps } from '../shell/screen/SceneProps';
import { Screen } from '../shell/screen/Screen';
import { getServerMessages, needsOwnBox } from '../ui/boxes/failureMessages';
import { ProblemModal } from '../ui/boxes/ProblemModal';
import { LoadFailureView } from '../ui/states/LoadFailureView';
import { LoadingIndicator } from '../ui/states/LoadingIndicator';
import { GamePage } from './components/GamePage';
import { CampaignOverPage } from './components/home/CampaignOverPage';
import { GuestPage } from './components/home/GuestPage';
import { RulesPage } from './components/home/RulesPage';
import { type Campaign, isOnShow, readCampaign } from './logic/readCampaign';

const select = ({ campaign, profile }: RootState) => ({
  campaignInfo: campaign.data,
  isSignedIn: AuthStatus.isAuthenticated(profile.data),
});
type GameHomeProps = ScreenProps<'gameHome', typeof select>;

interface GameHomeState {
  /** A refusal leads back; after any other failure the campaign can be asked for again. */
  firstLoad: 'awaited' | 'done' | 'failed' | 'refused';
  /** What the server said against it, if anything. */
  errorApi: string;
}

const { clickCampaignLink, getCampaignInfo } = CampaignActions.ActionCreator;

/** Where the game's links lead: an invitation for guests, the rules for members. */
class GameHome extends Screen<GameHomeProps, GameHomeState>('gameHome') {
  override state: GameHomeState = { firstLoad: 'awaited', errorApi: '' };

  /**
   * The focus also returns when a screen on top closes, so a load that is done isn't repeated.
   * After a refusal nothing is asked again either: the box leads back.
   */
  componentDidFocus() {
    const { firstLoad } = this.state;
    if (firstLoad === 'awaited' || firstLoad === 'failed') {
      void this.loadFirst();
    }
  }

  /**
   * Only the step from guest to member counts. After a failure the load goes through loadFirst, so
   * that firstLoad changes and the retry view goes away; otherwise load runs directly and leaves
   * firstLoad as it is.
   */
  override componentDidChangeProps(prevProps: GameHomeProps) {
    if (this.props.isSignedIn && !prevProps.isSignedIn) {
      inBackground(this.state.firstLoad === 'failed' ? this.loadFirst() : this.load());
    }
  }

  /** A friend's invitation counts only for a member, so a guest's token waits for the sign-in. */
  private load() {
    // A member without a token gets the plain campaign info, just like a guest. The promise is
    // returned so that loadFirst can wait for it and catch its failure.
    const { info, isSignedIn, dispatch } = this.props;
    return dispatch(
      isSignedIn && info.token
        ? clickCampaignLink(info.id, info.token, getProfileLocale())
        : getCampaignInfo(info.id, getProfileLocale()),
    );
  }

  private loadFirst = oneAtATime(async () => {
    // On a retry this replaces the failure view with the loading indicator.
    this.setState({ firstLoad: 'awaited' });
    try {
      await this.load();
      this.setState({ firstLoad: 'done' });
      AnalyticsManager.send(ANALYTICS_EVENTS.CAMPAIGN, { extraProps: this.props.info.id });
    } catch (error) {
      // Without a server message errorApi is empty, and the outcome is then failed, never refused:
      // the box for a refusal has nothing but this text to show.
      const [errorApi = ''] = getServerMessages(error);
      const isRefused = errorApi !== '' && needsOwnBox(error);
      this.setState({ firstLoad: isRefused ? 'refused' : 'failed', errorApi });
    }
  });

  private signIn = () => {
    AnalyticsManager.send(ANALYTICS_EVENTS.CTA_CAMPAIGN_SIGNIN, {});
    this.props.navigator.go({ name: 'login', loginView: true });
  };

  private register = () => {
    AnalyticsManager.send(ANALYTICS_EVENTS.CTA_CAMPAIGN_SIGNUP, {});
    this.props.navigator.go({ name: 'login', loginView: false });
  };

  /**
   * Having rounds left isn't enough: with roundsLeft 2 and everything won, the button still leads
   * to sharing.
   */
  private play({ id, roundsLeft, isAllWon }: Campaign) {
    AnalyticsManager.send(ANALYTICS_EVENTS.CTA_GAME_PLAY, {});
    this.props.navigator.go(
      roundsLeft === 0 || isAllWon ? { name: 'gameShare' } : { name: 'game', campaignId: id },
    );
  }

  private viewScore = () => {
    // A second tap while the history is opening would otherwise open it twice.
    if (this._isOnTop()) {
      this.props.navigator.go({ name: 'gameHistory' });
    }
  };

  private renderPage() {
    const { campaignInfo, isSignedIn, switchTab } = this.props;
    const campaign = readCampaign(campaignInfo);
    // Comes before the question of sign-in, so guests and members see the same closing page. It
    // also rules out a missing campaign, whose fields are read below.
    if (!isOnShow(campaign)) {
      return <CampaignOverPage onShop={() => switchTab('shop')} />;
    }
    return isSignedIn ? (
      <RulesPage
        campaign={campaign}
        onPlay={() => this.play(campaign)}
        onViewScore={this.viewScore}
      />
    ) : (
      <GuestPage cap={campaign.cap} onSignIn={this.signIn} onRegister={this.register} />
    );
  }

  override render() {
    const { back } = this.props.navigator;
    const { firstLoad, errorApi } = this.state;
    // The retry view, the box and the page exclude one another through firstLoad. An empty
    // errorApi goes to the retry view as undefined, so that it counts as no message instead of a
    // blank one.
    return (
      <GamePage
        titleKey="gameHomeScreen-pageTitle"
        onBack={back}
        failure={
          firstLoad === 'failed' && (
            <LoadFailureView message={errorApi || undefined} onTryAgain={this.loadFirst} />
          )
        }
        bottomComponents={
          <ProblemModal message={firstLoad === 'refused' ? errorApi : ''} onClose={back} />
        }
      >
        {firstLoad === 'done' ? (
          this.renderPage()
        ) : (
          <LoadingIndicator visible={firstLoad === 'awaited'} />
        )}
      </GamePage>
    );
  }
}

export const GameHomeScreen = connect(select)(GameHome);
