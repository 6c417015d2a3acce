/*
 * Combines a product's sizes with the price in the shop's currency and the credits that the
 * account's tier earns.
 */
import type { Site } from '../site';
import type { Account } from '../state';
import { convertPrice } from './countries';
import { getTier } from './loyalty';
import { takesCoupons } from './productPromises';
import type { Product } from './products';

/** A product's sizes with their stock and price, as its page and its line in the bag show them. */
export function buildVariants(product: Product, account: Account, { shop }: Site) {
  // All sizes share one price, so it is converted once. Credits are worked out from the converted
  // price and rounded down: 250 at 1 per cent gives 2.
  const price = convertPrice(product.price, shop);
  return product.variants.map(({ id, size, quantity }) => ({
    VariantId: id,
    Description: size,
    Availability: [
      {
        InStock: quantity > 0,
        QuantityAvailable: quantity,
        AvailableOnMobile: true,
        Price: price,
        EventId: product.event?.id ?? null,
        StrikethroughPrice: product.percentOff > 0 ? convertPrice(product.retail, shop) : 0,
        Discount: product.percentOff,
        LoyaltyCreditsAwarded: Math.floor((price * getTier(account).credits) / 100),
        NoDiscounts: !takesCoupons(product),
      },
    ],
  }));
}
