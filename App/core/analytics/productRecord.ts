/*
 * Brings the different forms of a product to one flat record for analytics. The entry point picks
 * a builder by the source it is given; the product, favourite and bag builders start from the same
 * common fields and then add or override their own, while the order line is built apart with few
 * fields. Defaults for missing tracking data, images and titles are set in the helpers, so the
 * builders can read them without checks. Nothing is stored and the sources are not changed.
 */
import type { Identifier } from '../common/types/Identifier';
import type { ProductTracking } from '../common/types/Product';
import { need } from './need';

/** What the forms of a product have in common: a page's product, a favourite, a bag or order line. */
interface ProductSource {
  Id?: Identifier;
  ProductId?: Identifier;
  MerchantProductId?: Identifier;
  Tracking?: ProductTracking;
  Designer?: string | { Name?: string } | null;
  Title?: string;
  ProductTitle?: string;
  Price?: number;
  SellbackCataloguePrice?: number;
  StrikethroughPrice?: number;
  QtyAvailable?: number;
  QuantityAvailable?: number;
  Quantity?: number;
  QuantityInBasket?: number;
  NoDiscounts?: boolean;
  Variants?: { Description?: string }[];
  ImageUrl?: string;
  Url?: string;
  IsInExclusiveVipEvent?: boolean;
}

/**
 * Everything is optional because the builders fill different parts: an order line sets id,
 * category, price and quantity, and a favourite has no quantity.
 */
export interface ProductRecord {
  id?: Identifier;
  sku?: Identifier;
  category?: string;
  subcategory?: string;
  categoryEn?: string;
  subcategoryEn?: string;
  brand?: string;
  name?: string;
  nameEncoded?: string;
  gender?: string;
  price?: number;
  sellbackCatalogPrice?: number;
  retailPrice?: number;
  stock?: number;
  quantity?: number;
  isNoDiscount?: boolean;
  variantName?: string;
  imageUrl?: string;
  imageDomain?: string;
  imagePath?: string;
  imageFile?: string;
  url?: string;
  isVip?: boolean;
}

export function getDesignerName(
  designer: string | { Name?: string } | null | undefined,
): string | undefined {
  // A designer given as plain text yields undefined, not the text. The type of null is also
  // "object", so the optional access is needed to keep null from throwing.
  return typeof designer === 'object' ? designer?.Name : undefined;
}

function getTracking(source: ProductSource): ProductTracking {
  // The empty texts replace a missing Tracking as a whole; a field missing inside a given Tracking
  // stays undefined.
  return (
    source.Tracking ?? {
      ParentCategory: '',
      Category: '',
      ParentCategoryEn: '',
      CategoryEn: '',
      Gender: '',
    }
  );
}

/** "https://host/a/b/file.jpg;width=10" in parts; the options behind the file name are dropped. */
function splitImageUrl(url?: string) {
  if (!url) {
    return { imageUrl: '', imageDomain: '', imagePath: '', imageFile: '' };
  }
  // The example splits into "https:", "", "host", "a", "b" and "file.jpg;width=10". So the host is
  // part 2, the folders run from part 3 up to the last, giving "a/b/", and the file is cut at the
  // semicolon to "file.jpg".
  const parts = url.split('/');
  const file = parts[parts.length - 1].split(';')[0];
  const folders = parts.slice(3, -1).map((folder) => folder + '/');
  return {
    imageUrl: file,
    imageDomain: `https://${parts[2] ?? ''}/`,
    imagePath: folders.join(''),
    imageFile: file,
  };
}

/** What is told alike of a product, wherever it stands. */
function buildCommonFields(source: ProductSource, title?: string | null): ProductRecord {
  const tracking = getTracking(source);
  // The trimmed name is also the one that gets encoded, so the two fields match. A null title
  // gives an empty name.
  const name = title?.trim() ?? '';
  return {
    id: source.Id,
    sku: source.MerchantProductId,
    category: tracking.ParentCategory,
    subcategory: tracking.Category,
    name,
    nameEncoded: encodeURIComponent(name),
    gender: tracking.Gender,
    price: source.Price ?? 0,
    retailPrice: source.StrikethroughPrice ?? 0,
    isNoDiscount: source.NoDiscounts,
    ...splitImageUrl(source.ImageUrl),
    url: source.Url,
    isVip: source.IsInExclusiveVipEvent,
  };
}

function buildProduct(source: ProductSource): ProductRecord {
  const tracking = getTracking(source);
  return {
    ...buildCommonFields(source, source.Title),
    categoryEn: tracking.ParentCategoryEn,
    subcategoryEn: tracking.CategoryEn,
    brand: getDesignerName(source.Designer) ?? '',
    sellbackCatalogPrice: source.SellbackCataloguePrice ?? 0,
    stock: source.QtyAvailable ?? 0,
    variantName: source.Variants?.[0]?.Description ?? '',
  };
}

function buildFavourite(source: ProductSource): ProductRecord {
  return {
    ...buildCommonFields(source, source.Title),
    brand: getDesignerName(need(source.Designer)),
    stock: source.Quantity ?? 0,
    variantName: '',
  };
}

/**
 * The id comes after the spread on purpose, since ProductId must win over the Id set there. A
 * blank title such as "  " trims to an empty text and gives way to Title, which lets a full
 * product pass as a bag line too.
 */
function buildBagLine(source: ProductSource): ProductRecord {
  return {
    ...buildCommonFields(source, source.ProductTitle?.trim() || source.Title),
    id: source.ProductId ?? source.Id,
    brand: getDesignerName(source.Designer),
    stock: source.QuantityAvailable ?? source.QtyAvailable ?? 0,
    quantity: source.QuantityInBasket,
    variantName: source.Variants?.[0]?.Description ?? '',
  };
}

function buildOrderLine(source: ProductSource): ProductRecord {
  const tracking = getTracking(source);
  // No default is set for the price here: a missing one stays undefined, while the common fields
  // would turn it into 0.
  return {
    id: source.ProductId,
    category: tracking.ParentCategory,
    price: source.Price,
    quantity: source.QuantityInBasket,
  };
}

interface ProductRecordSource {
  product?: ProductSource | null;
  wishlist?: ProductSource | null;
  cart?: ProductSource | null;
  order?: ProductSource | null;
}

/** The first source that is given counts. */
export function getProductObject({
  product,
  wishlist,
  cart,
  order,
}: ProductRecordSource): ProductRecord | undefined {
  // Builders return objects, which are truthy, so the first given source decides and the later
  // ones are not built. The last operand turns a null source into undefined.
  return (
    (product && buildProduct(product)) ||
    (wishlist && buildFavourite(wishlist)) ||
    (cart && buildBagLine(cart)) ||
    (order && buildOrderLine(order)) ||
    undefined
  );
}
