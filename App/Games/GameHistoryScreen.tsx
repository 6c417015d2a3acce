/*
 * Shows a player's standing in a campaign: a sentence about it, the ring of winnings, at most one
 * button and, once there are rewards, the list of them. It reads the campaign from the Redux store
 * and requests nothing itself, so without a readable campaign the page keeps just its title and
 * the way back. One model, made by readCampaign at each render, feeds all the parts.
 */
import { connect } from 'react-redux';
import type { RootState } from '../core/store/types';
import { LabelStore } from '../localisation/LabelStore';
import type { ScreenProps } from '../shell/screen/SceneProps';
import { Screen } from '../shell/screen/Screen';
import { TabPager } from '../ui/paging/TabPager';
import { CvnText } from '../ui/text/CvnText';
import { EmphasisedText } from './components/EmphasisedText';
import { GameButton } from './components/GameButton';
import { GamePage } from './components/GamePage';
import { GameStyleFactory } from './components/GameStyleFactory';
import { RewardList } from './components/winnings/RewardList';
import { WinningsRing } from './components/winnings/WinningsRing';
import { describeGameReward, describeStanding } from './logic/historyTexts';
import { type Campaign, readCampaign } from './logic/readCampaign';

const select = ({ campaign }: RootState) => ({ campaignInfo: campaign.data });
type GameHistoryProps = ScreenProps<'gameHistory', typeof select>;

/** Where the player stands in the campaign that the game's other screens have loaded. */
class GameHistory extends Screen<GameHistoryProps>('gameHistory') {
  /**
   * Without rewards the button leads to the game, whatever isAllSpent says, because hasRewards is
   * tested first. With rewards it leads to the shop tab until all of them are spent; then there is
   * no button.
   */
  private renderButton({ id, hasRewards, isAllSpent }: Campaign) {
    const { navigator, switchTab } = this.props;
    if (!hasRewards) {
      const play = () => navigator.go({ name: 'game', campaignId: id });
      return <GameButton labelKey="gameHomeScreen-playNow" onPress={play} />;
    }
    return isAllSpent ? null : (
      <GameButton labelKey="gameHomeScreen-startShopping" onPress={() => switchTab('shop')} />
    );
  }

  /**
   * The pager gets two routes, but the second has neither title nor content and is disabled. The
   * index is fixed at 0, so the list of rewards is the page on show.
   */
  private renderHistory({ rewards, isAvailable }: Campaign) {
    const routes = [
      {
        key: '0',
        title: LabelStore.getLabelWithKey('referralScreen-history'),
        content: <RewardList lines={rewards.map(describeGameReward)} theme="dark" />,
      },
      { key: '1', title: '', isDisabled: true },
    ];
    return (
      <TabPager
        navigation={{ index: 0, routes }}
        parentIsScrollView
        adjustPageHeightMode={TabPager.AdjustPageHeightMode.FIT_CONTENT}
        swipeEnabled={isAvailable}
        containerStyle={GameStyleFactory.getStyle().history}
      />
    );
  }

  override render() {
    // Stays empty until the store holds campaign data that can be read, which is why the whole
    // content below depends on it.
    const campaign = readCampaign(this.props.campaignInfo);
    const { historyTitle, paragraph, emphasis } = GameStyleFactory.getStyle();
    return (
      <GamePage titleKey="gameHistoryScreen-pageTitle" onBack={this.props.navigator.back}>
        {campaign && (
          <>
            {campaign.hasRewards && (
              <CvnText style={historyTitle} role="heading">
                {LabelStore.getLabelWithKey('gameHistoryScreen-endedCampaignTitle')}
              </CvnText>
            )}
            <EmphasisedText
              runs={describeStanding(campaign)}
              style={paragraph}
              emphasisStyle={emphasis}
            />
            <WinningsRing campaign={campaign} theme="dark" />
            {this.renderButton(campaign)}
            {campaign.hasRewards && this.renderHistory(campaign)}
          </>
        )}
      </GamePage>
    );
  }
}

export const GameHistoryScreen = connect(select)(GameHistory);
