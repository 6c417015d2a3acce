/*
 * Invites the player to share the campaign and shows the rounds left, with a link to the history.
 * The campaign is taken from the store, and nothing is loaded here. The content waits both for the
 * first focus and for a campaign that can be read; until then the page has just its title and the
 * way back.
 */
import { connect } from 'react-redux';
import type { RootState } from '../core/store/types';
import { LabelStore } from '../localisation/LabelStore';
import type { ScreenProps } from '../shell/screen/SceneProps';
import { Screen } from '../shell/screen/Screen';
import { CvnText } from '../ui/text/CvnText';
import { GameLifeView } from './components/GameLifeView';
import { GameLink } from './components/GameLink';
import { GamePage } from './components/GamePage';
import { GameStyleFactory } from './components/GameStyleFactory';
import { ShareEventView } from './components/sharing/ShareEventView';
import { TimerFace } from './components/TimerFace';
import { buildShareTexts } from './logic/buildShareTexts';
import { getModalLabel } from './logic/describeRound';
import { readCampaign } from './logic/readCampaign';

const select = ({ campaign }: RootState) => ({ campaignInfo: campaign.data });
type GameShareProps = ScreenProps<'gameShare', typeof select>;

/** For a player who can't play on: the rounds are used up, or everything is won. */
class GameShare extends Screen<GameShareProps, { focused: boolean }>('gameShare') {
  /**
   * Turns true at the first focus and is never set back, so the content stays in place while
   * another screen covers this one.
   */
  override state = { focused: false };

  componentDidFocus() {
    this.setState({ focused: true });
  }

  private viewScore = () => {
    // A second tap on the link finds the history on top and does nothing.
    if (this._isOnTop()) {
      this.props.navigator.go({ name: 'gameHistory' });
    }
  };

  override render() {
    const campaign = readCampaign(this.props.campaignInfo);
    const table = GameStyleFactory.getStyle();
    // Both kinds of player get the same layout, and isAllWon only changes the heading. The rounds
    // are shown either way, so whoever has won everything may still see a number above 0.
    return (
      <GamePage titleKey="gameHomeScreen-pageTitle" onBack={this.props.navigator.back}>
        {this.state.focused && campaign && (
          <>
            <TimerFace>
              <CvnText style={table.faceTitle} role="heading">
                {getModalLabel(campaign.isAllWon ? 'headerTitleShare' : 'headerTitleShareAgain')}
              </CvnText>
            </TimerFace>
            <ShareEventView
              containerStyle={table.shareBlock}
              shareLink={campaign.shareLink}
              actCopyTextStyle={table.copyText}
              {...buildShareTexts(campaign.cap)}
            />
            <GameLifeView
              containerStyle={table.rounds}
              gameLifeTitle={LabelStore.getLabelWithKey('gameScreen-gameLifeTitle')}
              gameLife={campaign.roundsLeft}
            />
            <GameLink
              text={LabelStore.getLabelWithKey('gameHomeScreen-viewMyScore')}
              onPress={this.viewScore}
            />
          </>
        )}
      </GamePage>
    );
  }
}

export const GameShareScreen = connect(select)(GameShare);
