/*
 * Puts the explanation and the reward history into two tabs of one pager. The sign-in and the
 * campaign's state decide which tab opens first and which are disabled, while the height measured
 * on the help is used to size an empty history.
 */
import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { RewardList } from '../../../Games/components/winnings/RewardList';
import type { Campaign } from '../../../Games/logic/readCampaign';
import type { NavigationDelegate } from '../../../shell/stack/NavigationDelegate';
import { TabPager } from '../../../ui/paging/TabPager';
import { EmptyView } from '../../../ui/states/EmptyView';
import { BAND_HEIGHT, SeparatorBand } from '../../components/SeparatorBand';
import { Common, getReferralLabel } from '../logic/giveawayLabels';
import { describeGiveawayReward } from '../logic/giveawayRules';
import { HowItWorks } from './HowItWorks';
import { ReferralStyleFactory } from './ReferralStyleFactory';

interface HelpAndHistoryProps {
  campaign: Campaign;
  isSignedIn: boolean;
  navigator: NavigationDelegate;
}

export function HelpAndHistory({ campaign, isSignedIn, navigator }: HelpAndHistoryProps) {
  const { initialReward, isAvailable, rewards, hasRewards } = campaign;
  const table = ReferralStyleFactory.getStyle();
  // An empty history is as high as the help, so that the page doesn't jump between the two.
  const [helpHeight, setHelpHeight] = useState(0);
  // Keeps the first height that isn't 0 and ignores later layouts.
  const measureHelp = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setHelpHeight((known) => known || layout.height);

  const openFaq = () =>
    navigator.go({ name: 'browseScreen', title: Common.faqs, shortUri: '/faq#faq_campaign' });

  // The band below the empty view counts towards the height: for a help of 500, the view takes 488
  // and the band 12. Until the help is measured, the style alone sizes it.
  const history = hasRewards ? (
    <RewardList lines={rewards.map(describeGiveawayReward)} theme="light" />
  ) : (
    <>
      <EmptyView
        title={getReferralLabel('noHistoryYet')}
        description={getReferralLabel('noHistoryContent')}
        style={[table.emptyHistory, helpHeight > 0 && { height: helpHeight - BAND_HEIGHT }]}
      />
      <SeparatorBand />
    </>
  );
  // The two conditions exclude each other, so one tab is open at any time: a guest has the help,
  // and a member of a closed campaign has the history.
  const routes = [
    {
      key: '0',
      title: getReferralLabel('howItWorks'),
      content: (
        <HowItWorks initialReward={initialReward} onOpenFaq={openFaq} onLayout={measureHelp} />
      ),
      isDisabled: isSignedIn && !isAvailable,
    },
    { key: '1', title: getReferralLabel('history'), content: history, isDisabled: !isSignedIn },
  ];
  // A guest starts on the help even if the campaign lists rewards.
  const index = isSignedIn && hasRewards ? 1 : 0;
  return (
    <TabPager
      // A pager takes only its first index, and a member's rewards come after the sign-in.
      key={index}
      navigation={{ index, routes }}
      parentIsScrollView
      adjustPageHeightMode={TabPager.AdjustPageHeightMode.FIT_CONTENT}
      swipeEnabled={isAvailable}
      pageStyle={table.pagerPage}
    />
  );
}
