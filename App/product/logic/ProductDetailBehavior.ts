import { getEntries } from '../../core/common/getEntries';
import { getNumber } from '../../core/common/getNumber';
import { getText } from '../../core/common/getText';
import { isSameId } from '../../core/common/isSameId';
import type { BasketItem } from '../../core/common/types/Basket';
import type { Identifier } from '../../core/common/types/Identifier';
import type {
  ProductEvent,
  ProductVariant,
  VariantAvailability,
  VoucherVariant,
} from '../../core/common/types/Product';

/** A product's size, or a value of the e-gift card, which has no `Availability`. */
export type Variant = ProductVariant & VoucherVariant;

export interface InCartVariant {
  /** Position in the product's variants. */
  index: number;
  cart: BasketItem;
}

export interface VariantSelection {
  /** -1 while nothing is selected. */
  index: number;
  /** The price to show. */
  p: number;
  /** The quantity to preselect; 0 when nothing can be ordered. */
  q: number;
  /** The sale event of the price, which goes into the bag with the product. */
  eventId: Identifier | null;
  /** Every value of the e-gift card is a product of its own. */
  productId: Identifier | null;
  strikethroughPrice: number | null;
  loyaltyCredits: number | null;
  discount: number | null;
}

/** What one price source offers. */
interface StockEntry {
  Price: number;
  QuantityAvailable: number;
  EventId?: Identifier | null;
  ProductId?: Identifier;
  InStock?: boolean;
  StrikethroughPrice?: number;
  Discount?: number;
  loyaltyCredits?: number | null;
}

type Variants = readonly Variant[];
type InCartVariants = readonly InCartVariant[] | null | undefined;

export const NO_INDEX = -1;

const isOrderable = (entry: VariantAvailability) =>
  getNumber(entry.QuantityAvailable) > 0 && Boolean(entry.AvailableOnMobile);

/** Laxer than orderable: a size that is in stock elsewhere can still be shown as the chosen one. */
export function findBuyableEntry(variant: Variant): VariantAvailability | undefined {
  return getEntries(variant.Availability).find((entry) => entry.InStock || isOrderable(entry));
}

/** Reads a value of the e-gift card, or one price source of a size. */
function getFirstNoneZeroItem(item: VariantAvailability & VoucherVariant): StockEntry {
  return {
    Price: getNumber(item.Price) || getNumber(item.Amount?.Amount),
    ProductId: item.ProductId,
    QuantityAvailable: getNumber(item.QuantityAvailable),
    StrikethroughPrice: item.StrikethroughPrice,
    Discount: item.Discount,
    loyaltyCredits: item.LoyaltyCreditsAwarded || null,
  };
}

/** The first price source that can be ordered in the app, or the first that is in stock at all. */
function getFirstNoneZeroItemInAvailability(
  availability: readonly VariantAvailability[] | undefined,
  isInStockOnly = false,
): StockEntry {
  const entry = getEntries(availability).find((each) =>
    isInStockOnly ? each.InStock : isOrderable(each),
  );
  return entry
    ? { ...getFirstNoneZeroItem(entry), EventId: entry.EventId ?? null, InStock: entry.InStock }
    : { Price: 0, EventId: null, QuantityAvailable: 0 };
}

function getEntry(variant: Variant | undefined, isVoucher: boolean): StockEntry {
  return variant && isVoucher
    ? getFirstNoneZeroItem(variant)
    : getFirstNoneZeroItemInAvailability(variant?.Availability);
}

function describeEntry(entry: StockEntry) {
  return {
    eventId: entry.EventId ?? null,
    productId: entry.ProductId ?? null,
    strikethroughPrice: getNumber(entry.StrikethroughPrice) || null,
    loyaltyCredits: entry.loyaltyCredits ?? null,
    discount: getNumber(entry.Discount) || null,
  };
}

/** Each price source counts on its own, although they may draw on the same stock. */
function getTotalAvailalableQuantity(variants: Variants, isVoucher = false): number {
  const sources = isVoucher
    ? variants
    : variants
        .flatMap(({ Availability }) => getEntries(Availability))
        .filter(({ AvailableOnMobile }) => AvailableOnMobile);
  return sources.reduce((sum, { QuantityAvailable }) => sum + getNumber(QuantityAvailable), 0);
}

function getImageUrls(
  product: { ImageUrl?: string; SecondaryImageUrls?: string[]; Variants?: Variants },
  isVoucher = false,
): string[] {
  const urls = isVoucher
    ? getEntries(product.Variants).map(({ ImageUrl }) => ImageUrl)
    : [product.ImageUrl, ...getEntries(product.SecondaryImageUrls)];
  return urls.map(getText);
}

/** The variants that are in the bag, in the product's order; null rather than an empty list. */
function getInCartVariant(
  lines: readonly BasketItem[],
  variants: Variants,
  index: number,
  productId: Identifier,
  isVoucher = false,
): InCartVariant[] | null {
  const findLines = (position: number) =>
    lines
      .filter(
        (line) => variants[position] && isSameId(line.VariantId, variants[position].VariantId),
      )
      .map((cart) => ({ index: position, cart }));

  let pairs: InCartVariant[];
  if (isVoucher && index !== NO_INDEX) {
    pairs = findLines(index);
  } else if (isVoucher && !productId) {
    pairs = findLines(0).slice(0, 1);
  } else {
    pairs = variants
      .flatMap((_, position) => findLines(position))
      .filter(({ cart }) => isSameId(cart.ProductId, productId));
  }
  return pairs.length > 0 ? pairs : null;
}

function getInCartVariantBySelectedVariantIndex(inCartVariants: InCartVariants, index: number) {
  return inCartVariants?.find((entry) => entry.index === index);
}

function _getInCartVariantIndexByVariantId(
  inCartVariants: InCartVariants,
  variantId: Identifier | null | undefined,
): number {
  return inCartVariants?.find(({ cart }) => isSameId(cart.VariantId, variantId))?.index ?? NO_INDEX;
}

/** The variant at an index, with the quantity that the bag holds of it as far as the stock goes. */
function findIncartItem(
  index: number,
  inCartVariants: InCartVariants,
  variants: Variants,
  defaultPrice: number,
  isVoucher = false,
): Omit<VariantSelection, 'index'> {
  const entry = getEntry(variants[index], isVoucher);
  const line = getInCartVariantBySelectedVariantIndex(inCartVariants, index)?.cart;
  const wanted = line ? getNumber(line.QuantityInBasket) : 1;
  return {
    ...describeEntry(entry),
    p: entry.QuantityAvailable > 0 ? entry.Price : defaultPrice,
    q: Math.max(0, Math.min(wanted, entry.QuantityAvailable)),
  };
}

function _getNoneVariant(defaultPrice: number): VariantSelection {
  return { index: NO_INDEX, ...findIncartItem(NO_INDEX, null, [], defaultPrice) };
}

function _getFirstNoneZeroVariant(variants: Variants, defaultPrice: number): VariantSelection {
  const index = variants.findIndex((variant) => getEntry(variant, false).QuantityAvailable > 0);
  return { index, ...findIncartItem(index, null, variants, defaultPrice) };
}

/** A size that the caller asks for carries no sale event, even where one sets its price. */
function _getNoneZeroVariantAtIndex(
  variants: Variants,
  defaultPrice: number,
  askedIndex: number,
  usesAvailability = false,
): VariantSelection {
  const index = askedIndex === NO_INDEX ? 0 : askedIndex;
  const variant = variants[index];
  const candidate = variant && usesAvailability ? findBuyableEntry(variant) : variant;
  if (!candidate) {
    return _getNoneVariant(defaultPrice);
  }
  const entry = getFirstNoneZeroItem(candidate);
  return { ...describeEntry(entry), index, p: entry.Price, q: entry.QuantityAvailable > 0 ? 1 : 0 };
}

function getCurrentVariant(
  inCartVariants: InCartVariants,
  variants: Variants,
  variantId: Identifier | null | undefined,
  askedIndex: number,
  defaultPrice: number,
  isCartEditMode = false,
  isVoucher = false,
  isAtIndex = false,
): VariantSelection {
  if (!inCartVariants?.length) {
    return isVoucher || isAtIndex
      ? _getNoneZeroVariantAtIndex(variants, defaultPrice, askedIndex, isAtIndex)
      : _getFirstNoneZeroVariant(variants, defaultPrice);
  }
  const indexInBag = isCartEditMode
    ? _getInCartVariantIndexByVariantId(inCartVariants, variantId)
    : inCartVariants[0].index;
  const index = isVoucher && askedIndex !== NO_INDEX ? askedIndex : indexInBag;
  return { index, ...findIncartItem(index, inCartVariants, variants, defaultPrice, isVoucher) };
}

function getMaxQuantity(index: number, variants: Variants, isVoucher = false): number {
  return getEntry(variants[index], isVoucher).QuantityAvailable;
}

/** Lines of the bag and the wishlist know only `InStock`: they ask with `isInStockOnly`. */
function isVariantButtonInStock(index: number, variants: Variants, isInStockOnly = false): boolean {
  const entry = getFirstNoneZeroItemInAvailability(variants[index]?.Availability, isInStockOnly);
  return isInStockOnly ? Boolean(entry.InStock) : entry.QuantityAvailable !== 0;
}

function getCurrentAvailableEvent(events?: readonly ProductEvent[] | null) {
  return getEntries(events).find((event) => event.AvailableOnMobile && event.IsAvailable);
}

/** How a product's variants are read: which stock counts, at which price, and what is preselected. */
export const ProductDetailBehavior = {
  getFirstNoneZeroItemInAvailability,
  getFirstNoneZeroItem,
  getTotalAvailalableQuantity,
  getImageUrls,
  getInCartVariant,
  getInCartVariantBySelectedVariantIndex,
  getCurrentVariant,
  findIncartItem,
  getMaxQuantity,
  isVariantButtonInStock,
  getCurrentAvailableEvent,
  _getInCartVariantIndexByVariantId,
  _getNoneVariant,
  _getNoneZeroVariantAtIndex,
  _getFirstNoneZeroVariant,
};
