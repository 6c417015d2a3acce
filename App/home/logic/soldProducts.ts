import type { ProductListItem, RecentlySoldItem } from '../../core/common/types/Product';

/** Tiles know their place only: the product was sold and has no page under its own id. */
export function buildSoldTiles(items: RecentlySoldItem[]): ProductListItem[] {
  return items.map(({ ImageUrl, Price, ProductUrl, DesignerName }, index) => ({
    Id: index + 1,
    ImageUrl,
    Price,
    InStock: true,
    StrikethroughPrice: 0,
    RetailPrice: 0,
    Title: '',
    Url: ProductUrl,
    Designer: { Name: DesignerName },
  }));
}

/** "/sg/" or "/zh-tw/" in a storefront address; the in-app path follows it. */
const LOCALE = /\/(?:[a-z]{2}|[a-z]{2}-[a-z]{2})\/([^?\\]+)/;

/** The in-app path of a sold product's web address; an address without a locale stays whole. */
export function getSoldProductPath(url: string): string {
  const path = LOCALE.exec(url)?.[1];
  return path ? '/' + path : url;
}
