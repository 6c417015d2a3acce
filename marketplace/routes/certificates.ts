/*
 * Answers whether the member who asks owns a sold item, and shows that item's transfer history.
 * Both routes resolve the order, line and product through findItem, which throws the same error
 * whichever of them is missing. No certificate is stored: the ids are hashed from the order and
 * line on each request, so an item keeps the same ones.
 */
import { createHash } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { buildNotFound } from '../apiFailure';
import { buildProductImage } from '../data/productRows';
import { getProduct } from '../data/products';
import { DAY } from '../data/time';
import { requireMember } from '../requireMember';
import { getOrigin } from '../site';
import type { MarketplaceState } from '../state';

/** Proof of who owns a piece: every sale adds a transfer to its history. */
export function registerCertificateRoutes(api: FastifyInstance, state: MarketplaceState) {
  const item = '/merchantorders/:merchantOrderId/products/:productId/items/:itemId';

  const findItem = (request: FastifyRequest) => {
    const { merchantOrderId, productId, itemId } = request.params as Record<string, string>;
    // Only the part before the first dash names the order: "123-2" looks up "123".
    const found = state.findOrder(merchantOrderId!.split('-')[0]!);
    const line = found?.order.lines.find(({ id }) => String(id) === itemId);
    const product = getProduct(productId);
    if (!found || !line || !product) {
      throw buildNotFound('This certificate');
    }
    return { ...found, line, product };
  };

  api.get(`/vechain/verifyownership${item}`, (request) => {
    const member = requireMember(request);
    // Someone else's item gets the same answer as one that doesn't exist. The accounts are
    // compared as objects, not by id.
    if (findItem(request).account !== member) {
      throw buildNotFound('This certificate');
    }
    return { Status: 'Ok' };
  });

  api.get(`/vechain${item}`, (request) => {
    const { account, order, line, product } = findItem(request);
    // The sale to the buyer carries this seal as its TxId. The earlier transfer, set 90 days
    // before the order, carries a hash of the seal, so the two differ yet can both be worked out
    // again. Cutting the times to 19 characters drops the milliseconds and the Z.
    const seal = createHash('sha256').update(`${order.id} ${line.id}`).digest('hex');
    return {
      ImageUrl: buildProductImage(product, getOrigin(request)),
      DisplayStatus: 'Verified',
      DesignerName: product.designer.name,
      MerchantProductCode: `CV-${product.boutique.id}-${product.id}`,
      ProductName: product.title,
      Vid: `0X${seal.toUpperCase()}`,
      History: [
        {
          TransferTimeUTC: new Date(order.createdAt - 90 * DAY).toISOString().slice(0, 19),
          FromUserId: product.designer.name,
          ToUserId: product.boutique.name,
          TxId: `0x${createHash('sha256').update(seal).digest('hex')}`,
        },
        {
          TransferTimeUTC: new Date(order.createdAt).toISOString().slice(0, 19),
          FromUserId: product.boutique.name,
          ToUserId: `CV-${account.id}`,
          TxId: `0x${seal}`,
        },
      ],
    };
  });
}
