/*
 * Offers the gift card as one product with a variant for each amount. Ids follow the position in
 * DENOMINATIONS, so 200 at index 1 is product 990002; a new amount belongs at the end, or later
 * ids shift.
 */
import type { Site } from '../site';
import { convertPrice } from './countries';

/** The e-gift card: every amount is a product of its own. */
export const DENOMINATIONS = [100, 200, 500, 1000, 2000].map((amount, index) => ({
  productId: 990001 + index,
  variantId: 9900010 + index,
  amount,
}));

type Denomination = (typeof DENOMINATIONS)[number];

/**
 * The amount is converted, but the picture below is still chosen by the Singapore dollar amount.
 */
export function buildVoucherAmount({ amount }: Denomination, { shop }: Site) {
  return { Currency: shop.country.currency, Amount: convertPrice(amount, shop) };
}

export function buildVoucherImage({ amount }: Denomination, { origin }: Site) {
  return `${origin}/images/vouchers/${amount}.webp`;
}

const DESCRIPTION =
  'A gift that always fits. The card arrives by e-mail within minutes, is valid for one year and ' +
  'can be spent on everything in the shop, in one go or bit by bit.';

export function buildVoucherProduct(site: Site) {
  const variants = DENOMINATIONS.map((denomination) => ({
    VariantId: denomination.variantId,
    ProductId: denomination.productId,
    Amount: buildVoucherAmount(denomination, site),
    QuantityAvailable: 20,
    ImageUrl: buildVoucherImage(denomination, site),
    Description: '',
  }));
  // The card shows the picture of the 500 variant and the price of the 100 variant, which is the
  // lowest.
  return {
    Title: 'Corvane E-Gift Card',
    Url: '/giftcard',
    ImageUrl: variants[2]!.ImageUrl,
    Price: variants[0]!.Amount.Amount,
    Description: DESCRIPTION,
    Variants: variants,
  };
}
