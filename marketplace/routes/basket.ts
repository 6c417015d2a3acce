/*
 * Serves the bag of the request's account, for visitors too, since no route asks for a member.
 * Adding and changing first find the stock of the wanted variant, then check the quantity against
 * it, and only then touch account.basket. Each route answers with the whole bag built anew, so a
 * client needn't fetch it again.
 */
import type { FastifyInstance } from 'fastify';
import { ApiFailure, buildNotFound } from '../apiFailure';
import { buildBasket, findDenomination } from '../data/basketView';
import { getProduct } from '../data/products';
import { readBody } from '../readBody';
import { getSite } from '../site';
import type { Account, MarketplaceState } from '../state';

const MOST_VOUCHERS = 20;

/** Units that can be ordered; nothing when the product has no such variant. */
function findStock(productId: unknown, variantId: unknown): number | undefined {
  // Vouchers have no stock of their own, so this limit stands in for it. For other products 0
  // means sold out and undefined means no such variant, which is why callers test for null and not
  // for a falsy value.
  if (findDenomination(productId)) {
    return MOST_VOUCHERS;
  }
  const variant = getProduct(productId)?.variants.find(
    ({ id }) => String(id) === String(variantId),
  );
  return variant?.quantity;
}

function readQuantity(value: unknown, stock: number): number {
  const quantity = Math.floor(Number(value ?? 1));
  // Written as a negation so that NaN is refused too. A missing quantity counts as 1, 2.7 becomes
  // 2, and 0.5 becomes 0 and is refused.
  if (!(quantity > 0)) {
    throw new ApiFailure(400, 'Validation', 'Please choose a quantity.', 'Quantity');
  }
  if (stock === 0) {
    throw new ApiFailure(400, 'OutOfStock', 'Sorry, this piece has just been sold.');
  }
  if (quantity > stock) {
    throw new ApiFailure(400, 'OutOfStock', `Only ${stock} of this piece left.`, 'Quantity');
  }
  return quantity;
}

function findLine(account: Account, id: string) {
  const line = account.basket.find((entry) => String(entry.id) === id);
  if (!line) {
    throw buildNotFound('This line of your bag');
  }
  return line;
}

export function registerBasketRoutes(api: FastifyInstance, state: MarketplaceState) {
  api.get('/basket', (request) => buildBasket(request.account, getSite(request)));

  api.post('/basket', (request) => {
    const { account } = request;
    const body = readBody(request);
    const product = getProduct(body.ProductId);
    // A quick add names no size: it takes the first one in stock.
    const variantId =
      body.VariantId ??
      findDenomination(body.ProductId)?.variantId ??
      (product?.variants.find(({ quantity }) => quantity > 0) ?? product?.variants[0])?.id;
    // With all variants sold out, the first one is still chosen, so the answer is that the piece
    // has been sold and not that the product is unknown.
    const stock = findStock(body.ProductId, variantId);
    if (stock == null) {
      throw buildNotFound('This product');
    }

    const known = account.basket.find((line) => String(line.variantId) === String(variantId));
    const quantity = readQuantity(body.Quantity, stock);
    if (known) {
      // readQuantity has checked only the added amount, so the sum is capped without an error: 4
      // in the bag plus 3 more with a stock of 5 gives 5.
      known.quantity = Math.min(stock, known.quantity + quantity);
    } else {
      account.basket.push({
        id: state.createId(),
        productId: Number(body.ProductId),
        variantId: Number(variantId),
        quantity,
        eventId: typeof body.EventId === 'string' ? body.EventId : null,
      });
    }
    return buildBasket(account, getSite(request));
  });

  api.put('/basket/:id', (request) => {
    const { account } = request;
    const line = findLine(account, (request.params as { id: string }).id);
    const body = readBody(request);
    const variantId = body.VariantId ?? line.variantId;
    const stock = findStock(line.productId, variantId);
    if (stock == null) {
      throw buildNotFound('This size');
    }
    // A change of size alone keeps the line's quantity, which must still fit the new size's stock.
    // A refusal comes before the bag is changed.
    const quantity = readQuantity(body.Quantity ?? line.quantity, stock);
    // Changing to a size that is in the bag already joins the two lines.
    account.basket = account.basket.filter(
      (other) => other === line || String(other.variantId) !== String(variantId),
    );
    // The line keeps its id. Its quantity is the one just checked; that of a line dropped above
    // isn't added.
    Object.assign(line, { variantId: Number(variantId), quantity });
    return buildBasket(account, getSite(request));
  });

  api.delete('/basket/:id', (request) => {
    const { account } = request;
    const line = findLine(account, (request.params as { id: string }).id);
    account.basket = account.basket.filter((other) => other !== line);
    return buildBasket(account, getSite(request));
  });
}
