import type { Identifier } from './Identifier';
import type { ProductListItem } from './Product';

export interface WishlistVariant {
  VariantId?: Identifier;
  Description?: string;
  Selected?: boolean;
  InStock?: boolean;
}

/** A favourite: a product with the size that the shopper keeps for it, if any. */
export interface WishlistItem extends ProductListItem {
  Variants?: WishlistVariant[];
}

/** Answer of an add or a change of size. */
export interface WishlistChangeResult {
  Resource?: WishlistItem;
  holdingPage?: boolean;
}
