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
