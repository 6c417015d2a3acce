/*
 * Accepts messages, price offers and feedback, and answers with a plain "Ok" without storing
 * anything. An offer is checked against the product's price in the shop's own currency.
 */
import type { FastifyInstance } from 'fastify';
import { ApiFailure, buildNotFound, readText } from '../apiFailure';
import { convertPrice } from '../data/countries';
import { getProduct } from '../data/products';
import { readBody } from '../readBody';
import { requireMember } from '../requireMember';

/** Below this part of the price, boutiques don't answer. */
const LOWEST_OFFER = 0.6;

/** What members write to boutiques and to us. */
export function registerMessageRoutes(api: FastifyInstance) {
  api.post('/conversations', (request) => {
    requireMember(request);
    // Called only for its check; the text itself isn't used.
    readText(readBody(request).Message, 'Message');
    return { Status: 'Ok' };
  });

  api.post('/negotiations', (request) => {
    requireMember(request);
    const body = readBody(request);
    const product = getProduct(body.ProductId);
    if (!product) {
      throw buildNotFound('This product');
    }
    const amount = Number(body.Amount);
    const price = convertPrice(product.price, request.shop);
    // Written as a negation so that NaN, from a missing or non-numeric amount, is refused too.
    if (!(amount > 0)) {
      throw new ApiFailure(400, 'Validation', 'Please enter an amount.', 'Amount');
    }
    if (amount >= price) {
      throw new ApiFailure(400, 'NEG-1001', 'Your offer is not below the price.', 'Amount');
    }
    // At a price of 1000, offers from 600 up to just under 1000 pass, while 599 is refused.
    if (amount < price * LOWEST_OFFER) {
      throw new ApiFailure(400, 'NEG-1002', 'Please make a higher offer.', 'Amount');
    }
    return { Status: 'Ok' };
  });

  api.post('/feedback', () => ({ Status: 'Ok' }));
}
