import type { Site } from '../site';
import { convertBalance } from './countries';
import type { Product } from './products';
import { DAY, writeDay } from './time';

/** What a product's page, its line in the bag and its order say alike. */
export function getDelivery({ isPreOrder, isPreOwned }: Product): { text: string; days: number } {
  if (isPreOrder) {
    return { text: '6 to 8 weeks', days: 56 };
  }
  return isPreOwned ? { text: '2 to 4 days', days: 4 } : { text: '5 to 8 days', days: 8 };
}

/** Pieces of the outlet cost as little as they can. */
export const takesCoupons = ({ isClearance }: Product) => !isClearance;

/** For so long we pay the first price, then a lower one. */
export const FULL_PRICE_DAYS = 90;

/** For what we would buy the piece back, now and later; for nothing where we don't buy back. */
export function buildBuyBackPromise({ sellBackPrice }: Product, { shop }: Site) {
  const price = shop.country.buysBack ? sellBackPrice : 0;
  return {
    SellbackPrice: convertBalance(price, shop),
    SellbackNextPrice: convertBalance(price * 0.9, shop),
    SellbackNextPriceDate: price > 0 ? writeDay(Date.now() + FULL_PRICE_DAYS * DAY) : '',
  };
}

/** Only a new piece's buy-back price can be secured for longer. */
export function canExtendPromise({ sellBackPrice, isPreOwned }: Product, { shop }: Site): boolean {
  return shop.country.buysBack === true && sellBackPrice > 0 && !isPreOwned;
}
