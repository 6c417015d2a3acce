/*
 * Holds the decisions of the giveaway apart from its components: what may still be won, when the
 * shop is offered, and which texts describe the winnings and each line of the history. The
 * functions work on a campaign or reward that has already been read and return plain data. Only
 * the shop rule depends on the time, which its caller passes in.
 */
import { ApiConfig } from '../../../core/platform/ApiConfig';
import {
  formatCreditDateString,
  formatWarehousesaleExpiredDateString,
} from '../../../core/utils/dates';
import { decorateNumber } from '../../../core/utils/money';
import { emphasiseValues, type TextRun } from '../../../Games/logic/emphasis';
import type { RewardLine } from '../../../Games/logic/historyTexts';
import type { Campaign, Reward } from '../../../Games/logic/readCampaign';
import { getGiftingLabel, getReferralLabel } from './giveawayLabels';

/** Winnings come off purchases from this amount on. */
export const MINIMUM_SPEND = 500;

/** In the device's time. Until the sale opens, winnings are to be kept for its cashiers. */
const SALE_OPENING = new Date(2019, 8, 20, 11).getTime();

/** There is something left to spend, or to win. */
export const canStillWin = ({ isAllSpent, isCapReached }: Campaign) => !isAllSpent || !isCapReached;

/**
 * Before the opening the shop stays hidden only while the giveaway is available and something is
 * unspent; from the opening on it is always offered.
 */
export const isShopOffered = ({ isAvailable, isAllSpent }: Campaign, now: number) =>
  now >= SALE_OPENING || !isAvailable || isAllSpent;

export function buildInvitationLink({ urlToken }: Campaign, locale = 'sg'): string {
  // An empty token adds no segment, while a token "ab1" gives /sg/game/mdg/ab1.
  const path = `/${locale}/game/mdg${urlToken && '/' + urlToken}`;
  return `${ApiConfig.websiteDomain}${path}?utm_source=int-whs2019&utm_medium=app`;
}

/**
 * The order of the cases matters: a spent balance is checked before the expiry, so a member who
 * used everything isn't told that winnings have lapsed.
 */
export function describeWinnings(campaign: Campaign): { title?: string; detail: TextRun[] } {
  const { isAvailable, isCapReached, isAllSpent, hasRewards, expiresAt } = campaign;
  const plain = (name: string) => [{ text: getGiftingLabel(name), isEmphasised: false }];
  if (isAllSpent && (isCapReached || !isAvailable)) {
    return {
      title: getGiftingLabel('chartTitleFullRedeem'),
      detail: plain(hasRewards ? 'chartDetailFullRedeem' : 'chartDetail'),
    };
  }
  // Here something is left unspent, because the case above has taken every spent balance of an
  // unavailable giveaway.
  if (!isAvailable) {
    return {
      title: getGiftingLabel('chartTitleNotRedeemAllAndExpired'),
      detail: emphasiseValues(getGiftingLabel('chartDetailNotRedeemAllAndExpired'), [
        formatWarehousesaleExpiredDateString(expiresAt),
      ]),
    };
  }
  return { detail: plain('chartDetail') };
}

/**
 * Only the first reward names its amount in the text; a type unknown here gives no description.
 */
function describeOrigin({ type, amount, friend }: Reward): string | undefined {
  if (type === 'InitialReward') {
    return getReferralLabel('historyInitialReward', amount);
  }
  return type === 'UserReferral'
    ? `${friend} ${getReferralLabel('historyReferralReward')}`
    : undefined;
}

export function describeGiveawayReward(reward: Reward): RewardLine {
  const line = {
    date: formatCreditDateString(reward.rewardedAt),
    description: describeOrigin(reward),
  };
  const amount = decorateNumber(reward.amount);
  switch (reward.status) {
    case 'Available':
      return {
        ...line,
        badge: getReferralLabel('amountEarned'),
        tone: 'earned',
        expiry: `${getReferralLabel('expires')}:\u00a0${formatCreditDateString(reward.expiresAt)}`,
        amount,
      };
    case 'Spent':
      return { ...line, badge: getReferralLabel('amountSpent'), tone: 'spent', amount };
    // Any other status gets neither tone nor amount: a named one has an empty badge, a missing one
    // has no badge at all.
    default:
      return { ...line, badge: reward.status ? '' : undefined };
  }
}
