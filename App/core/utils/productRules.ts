import { isSameId } from '../common/isSameId';
import type { Identifier } from '../common/types/Identifier';

interface Classified {
  IsPreOwned?: boolean;
  StockClassification?: string | null;
  Classification?: string | null;
}

export function isPreOrderProduct(product: Classified | null | undefined): boolean {
  const classification = product?.StockClassification || product?.Classification;
  return !product?.IsPreOwned && classification === 'preorder';
}

/** An empty list counts as vouchers only: there is nothing to ship. */
export function isVoucherOnlyBoutique(items: readonly { IsVoucherItem?: boolean }[]): boolean {
  return items.every((item) => item.IsVoucherItem);
}

/** Bags above this amount meet further customs rules in the United States. */
const US_POLICY_AMOUNT = 2500;

export function isHasUSExtraPolicy(countryCode: string, amount: number): boolean {
  return countryCode === 'US' && amount > US_POLICY_AMOUNT;
}

export function isInWishlist(
  wishlist: readonly { Id?: Identifier }[] | null | undefined,
  id: Identifier | null | undefined,
): boolean {
  return wishlist?.some((item) => isSameId(item.Id, id)) ?? false;
}
