/*
 * Lets the player play timed rounds and reports how they end. GameView runs the watch and calls
 * handleGameEvent when a round starts, stops or runs out; the screen steers it through isPaused
 * and isReset. A report that succeeds brings up the result, while one that fails drops the round
 * and clears the field. gameStatus remembers the last event and so tells whether a round is
 * running; forfeit keeps a round that was given up from being resumed or sent again.
 */
import { AppState, type AppStateStatus, type NativeEventSubscription, View } from 'react-native';
import { connect } from 'react-redux';
import { ANALYTICS_EVENTS } from '../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../core/analytics/AnalyticsManager';
import { inBackground } from '../core/common/inBackground';
import { reportFault } from '../core/common/reportFault';
import { AppStateType } from '../core/platform/AppStateType';
import { DeviceStore } from '../core/platform/DeviceStore';
import { CampaignActions } from '../core/store/CampaignActions';
import { getProfileLocale } from '../core/store/StoreAccessors';
import type { RootState } from '../core/store/types';
import { LabelStore } from '../localisation/LabelStore';
import { NavScene } from '../shell/screen/NavScene';
import type { ScreenProps } from '../shell/screen/SceneProps';
import { Screen } from '../shell/screen/Screen';
import { explainFailure, needsOwnBox } from '../ui/boxes/failureMessages';
import { LoadFailureView } from '../ui/states/LoadFailureView';
import { LoadingIndicator } from '../ui/states/LoadingIndicator';
import { CvnText } from '../ui/text/CvnText';
import { createNavBar } from './components/createNavBar';
import { GameShareModal } from './components/GameShareModal';
import { GameStyleFactory } from './components/GameStyleFactory';
import { describeRound, getModalLabel } from './logic/describeRound';
import { type Campaign, readCampaign } from './logic/readCampaign';
import { GAME_EVENTS, type GameEventType, SECONDS_DURATION } from './playField/engine/gameCodes';
import { GameView } from './playField/GameView';

const select = ({ campaign }: RootState) => ({
  campaignInfo: campaign.data,
  isFetching: campaign.isFetching,
});
type GameProps = ScreenProps<'game', typeof select>;

interface GameState {
  muted: boolean;
  /** The player's choice of sound is still being read. */
  isLoading: boolean;
  /**
   * Holds the watch: under the exit question, in the background and once the round is given up.
   */
  isPaused: boolean;
  /**
   * A pulse for GameView rather than a lasting state: reset turns it on and, right after that
   * update, off again.
   */
  isReset: boolean;
  /**
   * Undefined while nothing covers the field. The two results are set only after the server has
   * accepted the report.
   */
  modalType?: 'EXIT_CONFIRMATION' | 'WIN_INFO' | 'LOSE_INFO';
  /** Why the last round didn't count. It stands over the field until the next one starts. */
  notice?: string;
}

/** The time by which the server knows a round that was given up: 100001. */
const FORFEIT_TIME = 10000 * SECONDS_DURATION + 1;

const { campaignUserAction, getCampaignInfo } = CampaignActions.ActionCreator;

/** Plays the rounds and reports their times. Prizes and rounds left are the server's to decide. */
class Game extends Screen<GameProps, GameState>('game') {
  /**
   * Muted until the stored choice is known, so that nothing is heard against the player's wish.
   */
  override state: GameState = { muted: true, isLoading: true, isPaused: false, isReset: false };

  /**
   * The last event from GameView, undefined before the first round. Rendering doesn't depend on
   * it, so it stays out of the state.
   */
  private gameStatus?: GameEventType;
  /** Once a round is given up, it never goes on: it would be reported a second time. */
  private forfeit?: 'sending' | 'sent';
  private appStateSubscription?: NativeEventSubscription;

  override componentDidMount() {
    super.componentDidMount();
    // GameView isn't mounted before this settles, so it starts with the player's own choice of
    // sound.
    void DeviceStore.isGameMuted().then((muted) => this.setState({ muted, isLoading: false }));
    this.appStateSubscription = AppState.addEventListener('change', this.followAppState);
    // A campaign that is already in the store is used as it stands.
    if (!this.props.campaignInfo) {
      this.load();
    }
  }

  componentDidFocus() {
    this.leaveAfterForfeit();
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    this.appStateSubscription?.remove();
  }

  private load = () =>
    inBackground(this.props.dispatch(getCampaignInfo(this.props.campaignId, getProfileLocale())));

  /**
   * Only a forfeit keeps the return to the foreground from resuming the watch. Other states, such
   * as inactive on iOS, change nothing.
   */
  private followAppState = (appState: AppStateStatus) => {
    if (appState === AppStateType.background) {
      this.setState({ isPaused: true });
    } else if (appState === AppStateType.active && !this.forfeit) {
      this.setState({ isPaused: false });
    }
  };

  private toggleSound = async () => {
    const muted = !this.state.muted;
    // The choice is stored first; if that doesn't succeed, the sound and its button stay as they
    // were.
    if (await DeviceStore.setGameMuted(muted)) {
      this.setState({ muted });
    }
  };

  /**
   * The status is noted before anything else, since goBack and giveUp go by it. When everything is
   * won, or the field reports TIMER_DISABLE, the player is sent to sharing and nothing is
   * reported. Of the other events, all but TIMER_START end a round: TIMER_STOP as a win, the rest
   * as a loss.
   */
  private handleGameEvent = (type: GameEventType, time = 0) => {
    this.gameStatus = type;
    if (readCampaign(this.props.campaignInfo)?.isAllWon || type === GAME_EVENTS.TIMER_DISABLE) {
      this.open('gameShare');
    } else if (type === GAME_EVENTS.TIMER_START) {
      this.setState({ notice: undefined });
      AnalyticsManager.send(ANALYTICS_EVENTS.CTA_GAME_START, {});
    } else {
      const modalType = type === GAME_EVENTS.TIMER_STOP ? 'WIN_INFO' : 'LOSE_INFO';
      // The result waits for the answer, so that it is described from the campaign as the server
      // left it. A failed report goes to dropRound instead.
      this.report(time).then(() => this.setState({ modalType }), this.dropRound);
    }
  };

  /**
   * Failures are left to the caller: handleGameEvent drops the round, giveUp records the fault and
   * leaves anyway.
   */
  private report(time: number) {
    const { campaignId, dispatch } = this.props;
    return dispatch(campaignUserAction(campaignId, { time }, getProfileLocale()));
  }

  /**
   * Not each failure gets a notice, but the field is reset in either case, so the player can start
   * again.
   */
  private dropRound = (error: unknown) => {
    if (needsOwnBox(error)) {
      this.setState({ notice: explainFailure(error)[0] });
    }
    this.reset();
  };

  private reset = () => {
    // The callback runs once the first update is rendered, so GameView sees isReset true and then
    // false. Set together, the two would merge and the pulse would be lost.
    this.setState({ modalType: undefined, isReset: true }, () => this.setState({ isReset: false }));
  };

  /** A second tap finds the screen covered. */
  private open(name: 'gameShare' | 'gameHistory') {
    if (this._isOnTop()) {
      this.props.navigator.go({ name });
    }
  }

  private viewScore = () => {
    // Resetting first takes the result away, so the player returns from the history to a fresh
    // field.
    this.reset();
    this.open('gameHistory');
  };

  /**
   * Only a running round is worth a question. Before the first start or after an end, the screen
   * closes at once.
   */
  private goBack = () => {
    if (this.gameStatus === GAME_EVENTS.TIMER_START) {
      this.setState({ isPaused: true, modalType: 'EXIT_CONFIRMATION' });
    } else {
      this.props.navigator.back();
    }
  };

  private keepPlaying = () => {
    if (!this.forfeit) {
      this.setState({ isPaused: false, modalType: undefined });
    }
  };

  private giveUp = async () => {
    if (this.forfeit) {
      return;
    }
    // Set before the first wait, so that another press, keepPlaying and a return to the foreground
    // all find the round given up.
    this.forfeit = 'sending';
    this.setState({ isPaused: true });
    // Back from the background, the round runs on under the question and may have ended by now.
    if (this.gameStatus === GAME_EVENTS.TIMER_START) {
      // A failed report is only recorded, because the player has chosen to leave and must not be
      // held here.
      await this.report(FORFEIT_TIME).catch((error: unknown) => reportFault('Forfeit', error));
    }
    this.forfeit = 'sent';
    this.leaveAfterForfeit();
  };

  /** Another screen may be on top by the time of the answer, and isn't the one to be left. */
  private leaveAfterForfeit() {
    if (this.forfeit === 'sent' && this._isOnTop()) {
      this.props.navigator.back();
    }
  }

  private renderModal(campaign: Campaign) {
    const { modalType } = this.state;
    if (!modalType) {
      return null;
    }
    // This box has no close button, so the player has to choose between going on and giving up.
    if (modalType === 'EXIT_CONFIRMATION') {
      return (
        <GameShareModal
          isOpen
          isShowCloseButton={false}
          title={getModalLabel('exitConfirmMessage')}
          ctaTopText={getModalLabel('exitConfirmCancel')}
          onCtaTopPress={this.keepPlaying}
          ctaBotText={getModalLabel('exitConfirmOK')}
          onCtaBotPress={this.giveUp}
        />
      );
    }
    // A missing totalRetry counts as 0, and with 0 the button to play again is left out; with 2 it
    // is there. Closing the box and playing again both do the same reset.
    const result = describeRound(modalType === 'WIN_INFO', campaign);
    return (
      <GameShareModal
        isOpen
        {...result}
        shareLink={campaign.shareLink}
        campaignHardCap={campaign.cap}
        onClosePress={this.reset}
        ctaTopText={(result.totalRetry ?? 0) > 0 ? getModalLabel('playAgain') : undefined}
        onCtaTopPress={this.reset}
        ctaBotText={getModalLabel('viewMyScore')}
        onCtaBotPress={this.viewScore}
      />
    );
  }

  private renderField(campaign?: Campaign) {
    const { muted, isLoading, isPaused, isReset, notice } = this.state;
    // Fetching matters only while there is no campaign. Otherwise a request during play would
    // replace GameView with the indicator and lose the round.
    if (isLoading || (!campaign && this.props.isFetching)) {
      return <LoadingIndicator visible />;
    }
    if (!campaign) {
      return <LoadFailureView onTryAgain={this.load} />;
    }
    return (
      <View style={GameStyleFactory.getStyle().field}>
        <GameView
          footerText={LabelStore.getLabelWithKey('gameScreen-footer')}
          gameLifeTitle={LabelStore.getLabelWithKey('gameScreen-gameLifeTitle')}
          gameLife={campaign.roundsLeft}
          isHasGetAll={campaign.isAllWon}
          isMuted={muted}
          isPaused={isPaused}
          isReset={isReset}
          onGameStatusChange={this.handleGameEvent}
        />
        {notice ? (
          <CvnText style={GameStyleFactory.getStyle().notice} role="alert">
            {notice}
          </CvnText>
        ) : null}
      </View>
    );
  }

  override render() {
    const campaign = readCampaign(this.props.campaignInfo);
    const title = LabelStore.getLabelWithKey('gameScreen-pageTitle');
    // The bar's back button goes through goBack instead of the navigator, so that a running round
    // gets its question.
    return (
      <NavScene
        navBarBuilder={createNavBar(title, this.goBack, this.toggleSound, this.state.muted)}
        extraStyle={GameStyleFactory.getStyle().ground}
        bottomComponents={campaign && this.renderModal(campaign)}
      >
        {this.renderField(campaign)}
      </NavScene>
    );
  }
}

export const GameScreen = connect(select)(Game);
