/*
 * Shapes a catalogue product into the plain record that listings show, with prices converted for
 * the shop of the given site. buildProductRow gathers the fields and leaves the image address and
 * the tracking names to the two small functions before it, and the buy-back figure and stock flag
 * to the product modules. It changes neither argument and keeps no state.
 */
import type { Site } from '../site';
import { convertPrice } from './countries';
import { buildBuyBackPromise } from './productPromises';
import type { Product } from './products';
import { isInStock } from './products';

/**
 * Product 1200001 without a `view` gives `/images/products/1200001/front.webp` after the origin.
 */
export function buildProductImage(product: Product, origin: string, view = 'front'): string {
  return `${origin}/images/products/${product.id}/${view}.webp`;
}

/**
 * Each name and its `En` twin read the same source, so the two can't differ.
 */
export function buildTracking(product: Product) {
  return {
    ParentCategory: product.category.name,
    ParentCategoryEn: product.category.name,
    Category: product.subCategory.name,
    CategoryEn: product.subCategory.name,
    Gender: product.gender,
    Designer: product.designer.name,
  };
}

/** A product as lists, strips and the wishlist show it. */
export function buildProductRow(product: Product, site: Site) {
  const { condition, designer } = product;
  // A struck-through price of 0 means that there is no discount. Stock and classification are
  // independent: a sold-out piece can still be 'Normal', and only `InStock` tells.
  return {
    Id: product.id,
    Title: product.title,
    Url: `/${product.slug}`,
    Designer: { Name: designer.name, UrlName: designer.slug },
    ImageUrl: buildProductImage(product, site.origin),
    Price: convertPrice(product.price, site.shop),
    StrikethroughPrice: product.percentOff > 0 ? convertPrice(product.retail, site.shop) : 0,
    SellbackCataloguePrice: buildBuyBackPromise(product, site).SellbackPrice,
    Discount: product.percentOff,
    DiscountInfo: product.promotion ?? null,
    InStock: isInStock(product),
    StockClassification: product.isPreOrder
      ? 'preorder'
      : product.isClearance
        ? 'Clearance'
        : 'Normal',
    Condition: { Id: condition.Id, Name: condition.Name, UrlName: condition.UrlName },
    IsPreOwned: product.isPreOwned,
    IsFromPrice: false,
    IsInExclusiveVipEvent: product.event?.isVip ?? false,
    MerchantProductId: `CV-${product.boutique.id}-${product.id}`,
    Tracking: buildTracking(product),
  };
}
