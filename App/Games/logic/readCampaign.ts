import { getEntries } from '../../core/common/getEntries';
import { findNumber, getNumber } from '../../core/common/getNumber';
import { getText } from '../../core/common/getText';
import type { CampaignInfo, CampaignReward } from '../../core/common/types/Campaign';

export type Reward = ReturnType<typeof readReward>;
export type Campaign = NonNullable<ReturnType<typeof readCampaign>>;

const readReward = (reward: CampaignReward) => ({
  status: getText(reward.Status),
  type: getText(reward.Type),
  amount: getNumber(reward.Amount),
  rewardedAt: getText(reward.RewardedAt),
  expiresAt: getText(reward.ExpiresAt),
  /** Where the watch was stopped, in milliseconds. */
  time: getNumber(reward.Info),
  friend: getText(reward.RewardEarnedBy),
});

/** A campaign as the pages read it, whatever the server sent; nothing when there is none. */
export function readCampaign(answer: CampaignInfo | undefined) {
  const resource = answer?.Resource;
  if (!resource || typeof resource !== 'object') {
    return undefined;
  }
  const cap = getNumber(resource.CampaignHardCap);
  const awarded = getNumber(resource.TotalAwarded);
  const spent = getNumber(resource.TotalSpent);
  const rewards = getEntries(resource.Rewards).map(readReward);
  return {
    id: getText(resource.CampaignId),
    name: getText(resource.Name),
    isAvailable: Boolean(resource.IsAvailable),
    endsAt: getText(resource.CampaignEndsAt),
    urlToken: getText(resource.UrlToken),
    shareLink: getText(resource.shareLink),
    /** Only a count of 0 keeps a player from playing: without one the server decides. */
    roundsLeft: findNumber(resource.AttemptsRemaining),
    initialReward: getNumber(resource.InitialReward),
    cap,
    awarded,
    spent,
    available: getNumber(resource.TotalAvailable),
    rewards,
    hasRewards: rewards.length > 0,
    /** The first reward's expiry stands for that of all winnings. */
    expiresAt: rewards.at(0)?.expiresAt ?? '',
    isAllSpent: awarded === spent,
    /** Ends the playing. */
    isAllWon: cap > 0 && awarded === cap,
    /** For the texts about winnings, which also take a campaign without a cap as exhausted. */
    isCapReached: awarded >= cap,
  };
}

/** A campaign that is over stays open to those who won something in it. */
export const isOnShow = (campaign?: Campaign): campaign is Campaign =>
  campaign !== undefined && (campaign.isAvailable || campaign.hasRewards);
