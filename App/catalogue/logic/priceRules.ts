import type { ProductListItem } from '../../core/common/types/Product';
import { isCannotSellOrRetailOneLine } from '../../core/utils/money';

/** From this percentage on a reduction is shown in red. */
const NOTABLE_DISCOUNT = 40;

type Priced = Pick<
  ProductListItem,
  'Price' | 'StrikethroughPrice' | 'IsFromPrice' | 'Discount' | 'StockClassification'
>;

export function isReduced({ StockClassification, Discount = 0 }: Priced): boolean {
  return StockClassification === 'Clearance' || Discount >= NOTABLE_DISCOUNT;
}

export function hasFormerPrice({ StrikethroughPrice }: Priced): boolean {
  return (StrikethroughPrice ?? 0) > 0;
}

/** The two prices share a line only when both fit into their half of the cell. */
export function isSideBySide(itemWidth: number, product: Priced): boolean {
  return (
    hasFormerPrice(product) &&
    !product.IsFromPrice &&
    !isCannotSellOrRetailOneLine(itemWidth, product)
  );
}
