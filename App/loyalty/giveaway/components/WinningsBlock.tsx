/*
 * Shows where a member stands in a running or finished giveaway. The campaign goes through the
 * rules, which supply the texts and decide which buttons appear, and through findDeadline, which
 * decides whether a countdown runs inside the ring. The block keeps no state: redeeming, shopping
 * and the end of the countdown are all passed to the owner's callbacks.
 */
import { View } from 'react-native';
import { EmphasisedText } from '../../../Games/components/EmphasisedText';
import { WinningsRing } from '../../../Games/components/winnings/WinningsRing';
import type { Campaign } from '../../../Games/logic/readCampaign';
import { CvnText } from '../../../ui/text/CvnText';
import { findDeadline } from '../logic/countdown';
import { getGiftingLabel, getReferralLabel } from '../logic/giveawayLabels';
import {
  canStillWin,
  describeWinnings,
  isShopOffered,
  MINIMUM_SPEND,
} from '../logic/giveawayRules';
import { ButtonRow } from './ButtonRow';
import { Countdown } from './Countdown';
import { ReferralStyleFactory } from './ReferralStyleFactory';

interface WinningsBlockProps {
  campaign: Campaign;
  /**
   * Called by the countdown when it ends, so it can only come while there is a deadline to show.
   */
  onDeadline: () => void;
  onRedeem: () => void;
  onShop: () => void;
}

export function WinningsBlock({ campaign, onDeadline, onRedeem, onShop }: WinningsBlockProps) {
  const table = ReferralStyleFactory.getStyle();
  // One reading of the clock serves the deadline and the shop button, so both judge the same
  // moment.
  const now = Date.now();
  const { title, detail } = describeWinnings(campaign);
  const deadline = findDeadline(campaign, now);
  const canWin = canStillWin(campaign);
  // A giveaway that is over can't be redeemed in store, even if winnings were left.
  const canRedeem = campaign.isAvailable && canWin;
  const redeemText = getGiftingLabel('chartActionRedeemInStore');
  const shopText = canWin
    ? getGiftingLabel('chartActionShopOnline')
    : getReferralLabel('startShopping');
  return (
    <View style={table.block}>
      {title ? <CvnText style={table.title}>{title}</CvnText> : null}
      <EmphasisedText runs={detail} style={table.text} emphasisStyle={table.bold} />
      <WinningsRing campaign={campaign} theme="light">
        {deadline !== undefined && <Countdown deadline={deadline} onEnd={onDeadline} />}
        {campaign.isCapReached && !campaign.isAllSpent && (
          <CvnText style={table.maximum}>{getReferralLabel('youHaveReachedTheMaximum')}</CvnText>
        )}
      </WinningsRing>
      <ButtonRow
        buttons={[
          canRedeem && { type: 'white', text: redeemText, onPress: onRedeem },
          isShopOffered(campaign, now) && { type: 'gold', text: shopText, onPress: onShop },
        ]}
      />
      {canWin && (
        <CvnText style={table.note}>{getGiftingLabel('chartNote', MINIMUM_SPEND)}</CvnText>
      )}
    </View>
  );
}
