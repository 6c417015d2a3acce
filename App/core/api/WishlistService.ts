/*
 * Adds products or variants to the wishlist, removes products and lists what is there, each by one
 * request.
 */
import type { Identifier } from '../common/types/Identifier';
import type { WishlistChangeResult, WishlistItem } from '../common/types/Wishlist';
import { getList, put, remove } from './request';
import { pathPart } from './urlParts';

interface WishlistChange {
  id: Identifier;
  variantId?: Identifier | null;
}

export const WishlistService = {
  addProduct({ id, variantId = null }: WishlistChange) {
    // Without a variant an explicit null is sent.
    return put<WishlistChangeResult>('wishlist/item', { ProductId: id, VariantId: variantId });
  },

  addVariant({ id, variantId }: WishlistChange) {
    // No default here: a variant left out stays undefined, so callers should pass one.
    return put<WishlistChangeResult>('wishlist/variant', { ProductId: id, VariantId: variantId });
  },

  removeProduct({ id }: { id: Identifier }) {
    return remove<unknown>('wishlist/item/' + pathPart(id));
  },

  getAllProducts() {
    return getList<WishlistItem>('wishlist/items');
  },
};
