import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import { isSameId } from '../../../core/common/isSameId';
import type { BasketItem } from '../../../core/common/types/Basket';
import type { VoucherProduct, VoucherVariant } from '../../../core/common/types/Product';
import type { RouteProps } from '../../../shell/routes/RouteProps';

type ProductRoute = RouteProps<'productDetail'>;

/** The product's page with its sheet open, which then updates the line instead of adding one. */
export function buildEditRoute(line: BasketItem): ProductRoute {
  return {
    name: 'productDetail',
    productId: line.ProductId ?? '',
    baseId: line.Id,
    isOpenCart: true,
    variantId: line.VariantId,
    quantity: line.QuantityInBasket,
    isVoucher: line.IsVoucherItem,
  };
}

export interface Denomination extends VoucherVariant {
  /** "SGD 100" */
  text: string;
}

export function getDenominations(product: VoucherProduct | undefined): Denomination[] {
  return getEntries(product?.Variants).map((variant) => ({
    ...variant,
    text: `${getText(variant.Amount?.Currency)} ${getText(variant.Amount?.Amount)}`,
  }));
}

/** More of a value that has one line in the bag is an update of that line. */
export function buildGiftCardRoute(
  { ProductId = '', VariantId }: VoucherVariant,
  variantIndex: number,
  lines: BasketItem[],
): ProductRoute {
  const same = lines.filter((line) => line.IsVoucherItem && isSameId(line.VariantId, VariantId));
  return same.length === 1
    ? buildEditRoute(same[0])
    : {
        name: 'productDetail',
        productId: ProductId,
        variantIndex,
        isOpenCart: true,
        isVoucher: true,
      };
}
