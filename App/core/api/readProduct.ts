import { getText } from '../common/getText';
import type { ProductListItem } from '../common/types/Product';

/**
 * A copy of a product with texts in the texts' places: one record that makes no sense must not take
 * the whole list from the page.
 */
export function readProduct(product: ProductListItem | null): ProductListItem {
  const { Title, ImageUrl, Designer, DiscountInfo } = product ?? {};
  return {
    ...product,
    Title: getText(Title),
    ImageUrl: getText(ImageUrl),
    Designer: { ...Designer, Name: getText(Designer?.Name) },
    DiscountInfo: { ...DiscountInfo, Code: getText(DiscountInfo?.Code) },
  };
}
