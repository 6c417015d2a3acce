/*
 * Turns a campaign and its rewards into the texts of the history. The standing comes as runs of
 * text, so that filled-in values can stand out, while a reward becomes a line whose fields depend
 * on its status. Both work on what readCampaign has already put in order, and neither changes it.
 */
import { formatDateCouponString, formatGameChartDescInfo } from '../../core/utils/dates';
import { decorateNumber } from '../../core/utils/money';
import { generateDynamicValue, padWithZero } from '../../core/utils/texts';
import { labelsOf } from '../../localisation/LabelStore';
import { emphasiseValues, type TextRun } from './emphasis';
import type { Campaign, Reward } from './readCampaign';

/** What a row of a history shows. */
export interface RewardLine {
  date: string;
  /** Rewards of an unknown status have an empty badge, without a tone. */
  badge?: string;
  tone?: 'earned' | 'spent';
  description?: string;
  /**
   * Set only for an available reward with an amount above 0.
   */
  expiry?: string;
  amount?: string;
}

const label = labelsOf('gameHistoryScreen-');

export function describeStanding(campaign: Campaign): TextRun[] {
  if (campaign.isCapReached) {
    return [{ text: label('endedCampaignInfoGetAll'), isEmphasised: false }];
  }
  if (!campaign.hasRewards) {
    return emphasiseValues(label('noHistoryInfo'), [decorateNumber(campaign.cap)]);
  }
  // Must come after the check for rewards: a campaign in which nothing was won has 0 awarded and 0
  // spent, and would count as all spent.
  if (campaign.isAllSpent) {
    return [{ text: label('endedCampaignSummary'), isEmphasised: false }];
  }
  // The order matters: the label's first placeholder takes the end of the campaign, the further
  // ones the expiry of the winnings.
  return emphasiseValues(label('endedCampaignInfo'), [
    formatGameChartDescInfo(campaign.endsAt, 'D MMM'),
    formatGameChartDescInfo(campaign.expiresAt),
  ]);
}

/** 9050 gives "09:050s". */
function formatStoppedTime(time: number): string {
  // The widths are minimums, so a watch stopped at 100001 gives "100:001s".
  return `${padWithZero(Math.floor(time / 1000), 2)}:${padWithZero(Math.floor(time % 1000), 3)}s`;
}

/** The server files a round that was played under "UserReferral". */
function describeWin({ type, amount, time }: Reward): string | undefined {
  if (type === 'InitialReward') {
    return generateDynamicValue(label('historyInitialReward'), [decorateNumber(amount)]);
  }
  return type === 'UserReferral'
    ? generateDynamicValue(label('historyReferralReward'), [formatStoppedTime(time)])
    : undefined;
}

export function describeGameReward(reward: Reward): RewardLine {
  const date = formatDateCouponString(reward.rewardedAt);
  const amount = decorateNumber(reward.amount);
  switch (reward.status) {
    case 'Available':
      // Spreading false adds no fields, so a round that won 0 shows neither amount nor expiry. The
      // no-break space keeps the date on the line of its label.
      return {
        date,
        badge: label('amountEarned'),
        tone: 'earned',
        description: describeWin(reward),
        ...(reward.amount > 0 && {
          amount,
          expiry: `${label('expires')}:\u00a0${formatDateCouponString(reward.expiresAt)}`,
        }),
      };
    case 'Spent':
      return {
        date,
        badge: label('amountSpent'),
        tone: 'spent',
        description: label('historySpent'),
        amount,
      };
    case 'NotApplicable':
      return {
        date,
        badge: label('roundEarned'),
        tone: 'earned',
        description:
          reward.type === 'Generic' ? `${reward.friend} ${label('historyGameReward')}` : undefined,
      };
    default:
      // A missing status arrives as an empty text and leaves the badge out; an unknown one such as
      // "Expired" gets the empty badge.
      return { date, badge: reward.status ? '' : undefined };
  }
}
