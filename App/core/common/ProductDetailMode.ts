/** What the product screen shows: an ordinary product, an e-gift voucher, or a buy-back offer. */
export const ProductDetailMode = {
  PD_MODE_PDP: 1,
  PD_MODE_VOUCHER: 2,
  PD_MODE_SB_CATALOG: 3,
} as const;

export type ProductDetailMode = (typeof ProductDetailMode)[keyof typeof ProductDetailMode];
