/*
 * Derives a member's credit history from orders and sales, together with a few fixed gifts.
 * Nothing is stored: each call counts the ages back from the present.
 */
import type { CreditMove, Order, SellBackSale } from '../state';
import { getReturnEnd } from './orderTimes';
import { DAY } from './time';

/** A notification tells of them, too. */
// prettier-ignore
export const THANKS: CreditMove =
  { type: 'earned', points: 120, daysAgo: 1, description: 'With our thanks' };

/**
 * Whole days, rounded to the nearest; a time in the future gives a negative number.
 */
const getAge = (time: number) => Math.round((Date.now() - time) / DAY);

/** What the orders and the sales took and brought, and gifts of the house. */
export function buildKnownCredits(orders: Order[], sales: SellBackSale[]): CreditMove[] {
  const moves: CreditMove[] = [
    THANKS,
    { type: 'expired', points: 25, daysAgo: 90, description: 'Welcome credits' },
    { type: 'earned', points: 25, daysAgo: 455, description: 'Welcome credits' },
  ];
  for (const order of orders) {
    const { id, status, createdAt, creditsUsed, earnedCredits } = order;
    const description = `Order ${id}`;
    if (creditsUsed > 0) {
      moves.push({ type: 'used', points: creditsUsed, daysAgo: getAge(createdAt), description });
    }
    // An order's credits count from the end of its return period. While that lies ahead, or rounds
    // to today, nothing is listed.
    const daysAgo = getAge(getReturnEnd(order));
    if (status === 'Delivered' && daysAgo > 0) {
      moves.push({ type: 'earned', points: earnedCredits, daysAgo, description });
    }
  }
  for (const { id, statusCode, credit, createdAt } of sales) {
    if (statusCode === 'st_paid') {
      // Payment is dated ten days after the sale was made, so a sale of 345 days ago shows as 335.
      const daysAgo = getAge(createdAt + 10 * DAY);
      moves.push({ type: 'earned', points: credit, daysAgo, description: `Sale ${id}` });
    }
  }
  // Newest first, as the smallest age leads.
  return moves.sort((a, b) => a.daysAgo - b.daysAgo);
}
