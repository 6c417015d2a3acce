import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import { readTexts } from '../../core/common/readTexts';
import type { Product, VoucherProduct } from '../../core/common/types/Product';
import { getProductLabel } from './getProductLabel';
import { ProductDetailBehavior, type Variant } from './ProductDetailBehavior';

/** The plans of the banks, or of an instalment provider. */
export interface IppContent {
  option?: { bankdisplay?: string; terms?: string[] }[];
}

/** A product or the e-gift card, with what its page works out once. */
export interface ProductViewData extends Product {
  imageUrls: string[];
  priceColor?: 'red' | 'black';
  totalQuantity: number;
  /** One line for each attribute. */
  specification: string;
  /** The product has sizes. */
  isEnableVariantsSelector: boolean;
  variantsDescription: string[];
  variants: Variant[];
  contactModalImage: string;
  returnable?: string;
  isAvailable: boolean;
  /** Comes after the page. */
  ippContent?: IppContent | null;
  totalVoucherAtRow?: number;
}

const TEXTS = ['Title', 'Url', 'ImageUrl', 'Description'] as const;

function buildCommonData(product: VoucherProduct, variants: Variant[], isVoucher: boolean) {
  return {
    imageUrls: ProductDetailBehavior.getImageUrls(product, isVoucher),
    totalQuantity: ProductDetailBehavior.getTotalAvailalableQuantity(variants, isVoucher),
    variantsDescription: variants.map(({ Description }) => getText(Description)),
    variants,
    contactModalImage: getText(product.ImageUrl),
  };
}

/** Null for an answer that lacks what every product has. */
export function buildProductViewData(product?: Product | null): ProductViewData | null {
  const variants = getEntries(product?.Variants);
  const lists = [product?.Attributes, product?.SecondaryImageUrls, product?.Variants];
  if (!product || ![...lists, ...variants.map((each) => each.Availability)].every(Array.isArray)) {
    return null;
  }
  const common = buildCommonData(product, variants, false);
  return {
    ...readTexts(product, TEXTS),
    ...common,
    priceColor: product.StockClassification === 'Clearance' ? 'red' : 'black',
    specification: getEntries(product.Attributes)
      .map(({ AttributeType, Name }) => `${getText(AttributeType)}: ${getText(Name)}\n`)
      .join(''),
    isEnableVariantsSelector: Boolean(common.variantsDescription[0]),
    returnable: getProductLabel(product.Returnable ? 'Returnable' : 'NonReturnable'),
    isAvailable: common.totalQuantity > 0 && Boolean(product.InStock),
  };
}

export function buildVoucherViewData(
  voucher: VoucherProduct | null | undefined,
  countryIsoCode?: string,
): ProductViewData | null {
  if (!voucher || typeof voucher !== 'object' || Array.isArray(voucher)) {
    return null;
  }
  const common = buildCommonData(voucher, getEntries(voucher.Variants), true);
  return {
    ...readTexts(voucher, TEXTS),
    ...common,
    specification: '',
    // Its values may carry a description, but they are no sizes.
    isEnableVariantsSelector: false,
    isAvailable: common.totalQuantity > 0,
    // Amounts in rupiah are long.
    totalVoucherAtRow: countryIsoCode?.toLowerCase() === 'id' ? 2 : 3,
  };
}
