import dayjs from 'dayjs';
import { padWithZero } from '../../../core/utils/texts';
import type { Campaign } from '../../../Games/logic/readCampaign';
import { getReferralLabel } from './giveawayLabels';

const DAY_SECONDS = 24 * 60 * 60;
const AVERAGE_MONTH_DAYS = 365.2425 / 12;

/**
 * What a running giveaway counts down to: the expiry of the winnings while there are some to spend,
 * else its own end. Nothing once that moment has passed.
 */
export function findDeadline(campaign: Campaign, now: number): number | undefined {
  const { isAvailable, endsAt, available, expiresAt } = campaign;
  if (!isAvailable || !endsAt) {
    return undefined;
  }
  const deadline = dayjs(available > 0 && expiresAt ? expiresAt : endsAt).valueOf();
  return deadline > now ? deadline : undefined;
}

const count = (amount: number, unit: string) =>
  `${amount} ${getReferralLabel(amount > 1 ? unit + 's' : unit)}`;

/** "2 years", "1 month" or "0 day 00:00:09". */
export function describeTimeLeft(milliseconds: number): string {
  const seconds = Math.max(0, Math.floor(milliseconds / 1000));
  const days = Math.floor(seconds / DAY_SECONDS);
  const months = Math.floor(days / AVERAGE_MONTH_DAYS);
  if (months >= 1) {
    return months >= 12 ? count(Math.floor(months / 12), 'year') : count(months, 'month');
  }
  const clock = [(seconds / 3600) % 24, (seconds / 60) % 60, seconds % 60];
  return `${count(days, 'day')} ${clock.map((part) => padWithZero(Math.floor(part), 2)).join(':')}`;
}
