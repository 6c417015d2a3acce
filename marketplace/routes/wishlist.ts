/*
 * Lists, saves and removes the products on a member's wishlist. An entry holds just a product id
 * and a chosen variant id or null, and the product is looked up anew for each answer. Both PUT
 * routes share one handler, so choosing a size for a product that isn't on the list also saves it.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { buildNotFound } from '../apiFailure';
import { buildProductRow } from '../data/productRows';
import { type Product, getProduct } from '../data/products';
import { readBody } from '../readBody';
import { requireMember } from '../requireMember';
import { type Site, getSite } from '../site';

function buildWishlistItem(product: Product, savedId: number | null, site: Site) {
  // A piece of one size offers nothing to choose, and could otherwise never go to the bag.
  const variantId = savedId ?? (product.variants.length === 1 ? product.variants[0]!.id : null);
  // For null it adds up all sizes: quantities of 2 and 3 give 5.
  const stock = (id: number | null) =>
    product.variants
      .filter((variant) => id == null || variant.id === id)
      .reduce((sum, { quantity }) => sum + quantity, 0);
  return {
    ...buildProductRow(product, site),
    VariantId: variantId,
    Quantity: stock(variantId),
    Variants: product.variants.map(({ id, size, quantity }) => ({
      VariantId: id,
      Description: size,
      Selected: id === variantId,
      InStock: quantity > 0,
    })),
  };
}

export function registerWishlistRoutes(api: FastifyInstance) {
  api.get('/wishlist/items', (request) => {
    const site = getSite(request);
    // An entry whose product can't be found is left out of the answer but stays on the list.
    return requireMember(request).wishlist.flatMap(({ productId, variantId }) => {
      const product = getProduct(productId);
      return product ? buildWishlistItem(product, variantId, site) : [];
    });
  });

  const save = (request: FastifyRequest) => {
    const member = requireMember(request);
    const body = readBody(request);
    const product = getProduct(body.ProductId);
    if (!product) {
      throw buildNotFound('This product');
    }
    // Compared as text, so 12 and "12" are the same. An unknown or absent id gives null, which
    // also clears a size chosen before.
    const variant = product.variants.find(({ id }) => String(id) === String(body.VariantId));
    const variantId = variant?.id ?? null;
    const known = member.wishlist.find(({ productId }) => productId === product.id);
    // A product is listed once: saving it again keeps its place and changes the size.
    if (known) {
      known.variantId = variantId;
    } else {
      member.wishlist.unshift({ productId: product.id, variantId });
    }
    return { Resource: buildWishlistItem(product, variantId, getSite(request)) };
  };
  api.put('/wishlist/item', save);
  api.put('/wishlist/variant', save);

  api.delete('/wishlist/item/:id', (request) => {
    const member = requireMember(request);
    const { id } = request.params as { id: string };
    member.wishlist = member.wishlist.filter(({ productId }) => String(productId) !== id);
    return { Status: 'Ok' };
  });
}
