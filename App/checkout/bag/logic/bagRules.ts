import { getEntries } from '../../../core/common/getEntries';
import type { Basket, BasketItem } from '../../../core/common/types/Basket';

/** A basket without its list of boutiques says nothing about the bag, not even that it is empty. */
export function isLoaded(basket: Basket | null | undefined): basket is Basket {
  return Array.isArray(basket?.Boutiques);
}

export function isFilled(basket: Basket | null | undefined): basket is Basket {
  return getEntries(basket?.Boutiques).length > 0;
}

export function getLines(basket: Basket | null | undefined): BasketItem[] {
  return getEntries(basket?.Boutiques).flatMap(({ Items }) => getEntries(Items));
}

export function getDiscounts({ Discounts, RebateDiscounts }: Basket) {
  return [...getEntries(Discounts), ...getEntries(RebateDiscounts)];
}

/** The coupon in use. */
export function getCodedDiscount(basket: Basket) {
  return getDiscounts(basket).find(({ Code }) => Code);
}

/** The tick is the server's: it shows that credits are applied, not that they were asked for. */
export function isCreditsChecked({ Totals, VoucherOnlyBasket }: Basket): boolean {
  return Number(Totals?.CreditsApplied) > 0 && !VoucherOnlyBasket;
}

/** Credits don't buy gift cards, and the server may rule them out for other bags too. */
export function isCreditsLocked({ VoucherOnlyBasket, MaxCreditsApplicable }: Basket): boolean {
  return Boolean(VoucherOnlyBasket) || parseFloat(String(MaxCreditsApplicable)) === 0;
}
