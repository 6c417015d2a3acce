import type { CampaignResource, CampaignReward } from '../../App/core/common/types/Campaign';
import { type Account, getWinnings, MOST_WINNINGS } from '../state';
import { convertBalance, type Shop } from './countries';
import { DAY } from './time';

const TARGET = 10_000;

/** Singapore dollars for stopping the watch so many milliseconds before ten seconds. */
const PRIZES = [
  { within: 0, amount: MOST_WINNINGS },
  { within: 50, amount: 80 },
  { within: 200, amount: 40 },
  { within: 700, amount: 15 },
  { within: TARGET, amount: 5 },
];

const getAwarded = (account: Account) => getWinnings(account) + account.campaign.spent;
const toDate = (time: number) => new Date(time).toISOString();

export function playRound(member: Account, time: number) {
  const prize = time > TARGET ? undefined : PRIZES.find(({ within }) => TARGET - time <= within);
  const amount = Math.min(prize?.amount ?? 0, MOST_WINNINGS - getAwarded(member));
  member.campaign.attempts -= 1;
  member.campaign.winnings.unshift({ amount, time, wonAt: Date.now() });
}

/** The timer game as it stands for a player: stop the watch as near to ten seconds as you can. */
export function buildSpeedGame(account: Account, shop: Shop): CampaignResource {
  const { attempts, spent, winnings, friends = [] } = account.campaign;
  const convert = (amount: number) => convertBalance(amount, shop);
  const rounds = winnings.map(({ amount, time, wonAt }) => ({
    Status: 'Available',
    Type: 'UserReferral',
    Amount: convert(amount),
    RewardedAt: toDate(wonAt),
    ExpiresAt: toDate(wonAt + 30 * DAY),
    Info: time,
  }));
  const earnedRounds = friends.map(({ name, at }) => ({
    Status: 'NotApplicable',
    Type: 'Generic',
    RewardedAt: toDate(at),
    ExpiresAt: toDate(at + 30 * DAY),
    RewardEarnedBy: name,
  }));
  const spending: CampaignReward = {
    Status: 'Spent',
    Amount: convert(spent),
    RewardedAt: toDate(account.orders[0]?.createdAt ?? Date.now()),
  };
  return {
    Name: 'Speed Deals',
    CampaignEndsAt: toDate(Date.now() + 20 * DAY),
    CampaignHardCap: convert(MOST_WINNINGS),
    InitialReward: 0,
    TotalAwarded: convert(getAwarded(account)),
    TotalSpent: convert(spent),
    TotalAvailable: convert(getWinnings(account)),
    AttemptsRemaining: attempts,
    // The latest round comes first: the app takes its amount for the prize just won.
    Rewards: [...rounds, ...earnedRounds, ...(spent > 0 ? [spending] : [])],
  };
}
