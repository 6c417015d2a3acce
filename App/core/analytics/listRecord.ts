import { isSameId } from '../common/isSameId';
import type { BasketItem } from '../common/types/Basket';
import type { Identifier } from '../common/types/Identifier';
import type { AnalyticsCart, AnalyticsResults } from './analyticsEvents';

/** The services cut longer texts themselves, in places where we don't want it. */
const MAX_TEXT_LENGTH = 100;

function encodeAndCut(text: string): string {
  return encodeURIComponent(text).slice(0, MAX_TEXT_LENGTH);
}

/** Joins with commas, but an empty beginning is not followed by one. */
function append(text: string, value: unknown): string {
  return (text ? text + ',' : '') + (value ?? '');
}

/** The bag's lines as comma-joined texts and, where asked, as lists with the values' own types. */
export interface ListRecord {
  product_id?: string;
  product_sku?: string;
  merchantid?: string;
  product_name?: string;
  product_category?: string;
  product_subcategory?: string;
  product_brand?: string;
  product_price?: string;
  product_gender?: string;
  product_qty?: string;
  arr_product_id?: (Identifier | undefined)[];
  arr_product_name?: (string | undefined)[];
  arr_product_category?: (string | undefined)[];
  arr_product_price?: (number | undefined)[];
  arr_product_qty?: (number | undefined)[];
}

const LIST_TEXTS = {
  product_id: (line) => line.ProductId,
  product_sku: (line) => line.MerchantProductId,
  merchantid: (line) => line.BoutiqueId,
  product_name: (line) => line.ProductTitle,
  product_category: (line) => line.Tracking?.ParentCategory,
  product_subcategory: (line) => line.Tracking?.Category,
  product_brand: (line) => line.Tracking?.Designer,
  product_price: (line) => line.Price,
  product_gender: (line) => line.Tracking?.Gender,
  product_qty: (line) => line.QuantityInBasket,
} satisfies Partial<Record<keyof ListRecord, (line: BasketItem) => unknown>>;

/**
 * A line without tracking data, or a boutique without lines, ends the list: the texts keep the
 * lines before it, and the lists, which must be whole, are left out.
 */
export function getListProduct(
  { cart }: { cart?: AnalyticsCart | null },
  withLists = false,
): ListRecord {
  const found = (cart?.data?.Boutiques ?? []).flatMap((boutique) => boutique.Items ?? [undefined]);
  const end = found.findIndex((line) => !line?.Tracking);
  const isComplete = end < 0;
  const lines = (isComplete ? found : found.slice(0, end)) as BasketItem[];
  if (!lines.length) {
    return {};
  }
  const record: ListRecord = {};
  for (const [field, read] of Object.entries(LIST_TEXTS)) {
    const text = lines.reduce((joined, line) => append(joined, read(line)), '');
    record[field as keyof typeof LIST_TEXTS] = encodeAndCut(text);
  }
  if (withLists && isComplete) {
    record.arr_product_id = lines.map((line) => line.ProductId);
    record.arr_product_name = lines.map((line) => line.ProductTitle);
    record.arr_product_category = lines.map((line) => line.Tracking?.ParentCategory);
    record.arr_product_price = lines.map((line) => line.Price);
    record.arr_product_qty = lines.map((line) => line.QuantityInBasket);
  }
  return record;
}

interface FirstProducts {
  product_id: string;
  arr_product_id: (Identifier | undefined)[];
}

/** The first three ids as one text; with the list also the ids of the whole page. */
export function getFirst3Products(results?: AnalyticsResults | null, withList?: false): string;
export function getFirst3Products(
  results: AnalyticsResults | null | undefined,
  withList: true,
): FirstProducts;
export function getFirst3Products(
  results?: AnalyticsResults | null,
  withList = false,
): string | FirstProducts {
  const ids = (results?.Products ?? []).map((product) => product.Id);
  const firstIds = ids.slice(0, 3).filter((id) => id != null);
  const text = encodeAndCut(firstIds.join(','));
  return withList ? { product_id: text, arr_product_id: ids } : text;
}

/** The bag as the personalisation widget takes it, with unit prices. */
export function getListProductForDY<Source>(
  source: Source,
  builder?: ((source: Source, withLists: boolean) => ListRecord) | null,
  excludedId?: Identifier | null,
): { productId?: Identifier; quantity?: number; itemPrice: number }[] {
  const list = builder ? builder(source, true) : (source as ListRecord);
  return (list.arr_product_id ?? []).flatMap((productId, position) => {
    const quantity = list.arr_product_qty?.[position];
    const price = list.arr_product_price?.[position];
    const isExcluded = excludedId != null && isSameId(productId, excludedId);
    return isExcluded ? [] : [{ productId, quantity, itemPrice: (price ?? 0) / (quantity || 1) }];
  });
}
