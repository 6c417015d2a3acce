/*
 * Keeps a member's share-and-win rewards in the account's own `giveaway` array and presents them
 * as a campaign. Joining and inviting change that array in place, while buildGiveaway only reads
 * it. Amounts stay in Singapore dollars until buildGiveaway converts them for the shop.
 */
import type { CampaignResource } from '../../App/core/common/types/Campaign';
import type { Account, Friend, GiveawayReward } from '../state';
import { convertBalance, type Shop } from './countries';
import { DAY } from './time';

export const GIVEAWAY_ID = 'mdg';

/** Singapore dollars. */
const FIRST_REWARD = 50;
const MOST_REWARDS = 300;
const MYSTERY_AMOUNTS = [35, 60, 20, 45];
/**
 * Fixed when the module loads, so every member sees the same end until the next start.
 */
const ENDS_AT = Date.now() + 12 * DAY;

const sum = (rewards: GiveawayReward[]) => rewards.reduce((total, { amount }) => total + amount, 0);

/** A member's first visit brings the first reward: true when this was it. */
export function joinGiveaway({ isMember, giveaway }: Account): boolean {
  // Any entry rules out the first reward, a referral included.
  const isNew = isMember && giveaway.length === 0;
  if (isNew) {
    giveaway.push({ amount: FIRST_REWARD, at: Date.now() });
  }
  return isNew;
}

export function rewardInviter({ giveaway }: Account, friend: Friend) {
  // The number of rewards so far picks the amount, so after the first reward the turns are 60, 20,
  // 45, 35 and then 60 again.
  const mystery = MYSTERY_AMOUNTS[giveaway.length % MYSTERY_AMOUNTS.length]!;
  // The last reward is cut to what is left. 50, 60, 20, 45, 35, 60 and 20 make 290, so the next
  // turn of 45 shrinks to 10; after that the amount is 0 and nothing is added.
  const amount = Math.min(mystery, MOST_REWARDS - sum(giveaway));
  // Each friend counts once. The first reward has no friend, hence the optional access.
  if (amount > 0 && !giveaway.some((reward) => reward.friend?.id === friend.id)) {
    giveaway.unshift({ amount, at: friend.at, friend });
  }
}

/** The warehouse sale's share-and-win giveaway as it stands for a member. */
export function buildGiveaway({ giveaway }: Account, shop: Shop): CampaignResource {
  const convert = (amount: number) => convertBalance(amount, shop);
  return {
    Name: 'Million Dollar Giveaway',
    CampaignEndsAt: new Date(ENDS_AT).toISOString(),
    CampaignHardCap: convert(MOST_REWARDS),
    InitialReward: convert(FIRST_REWARD),
    TotalAwarded: convert(sum(giveaway)),
    TotalSpent: convert(sum(giveaway.filter(({ isSpent }) => isSpent))),
    TotalAvailable: convert(sum(giveaway.filter(({ isSpent }) => !isSpent))),
    Rewards: giveaway.map(({ amount, at, friend, isSpent }) => ({
      Status: isSpent ? 'Spent' : 'Available',
      Type: friend ? 'UserReferral' : 'InitialReward',
      Amount: convert(amount),
      RewardedAt: new Date(at).toISOString(),
      ExpiresAt: new Date(ENDS_AT + 2 * DAY).toISOString(),
      RewardEarnedBy: friend?.name,
    })),
  };
}
