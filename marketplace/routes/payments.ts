import type { FastifyInstance } from 'fastify';
import { buildNotFound } from '../apiFailure';
import { SHOPS } from '../data/countries';
import { payInstalment } from '../data/orderView';
import { buildPage, escapeHtml } from '../html';
import { cancelOrder, completeOrder } from '../placeOrder';
import { readBody } from '../readBody';
import { getOrigin } from '../site';
import { type MarketplaceState, getHomeShop } from '../state';

type Fields = Record<string, string | undefined>;

/** The pages of payment providers: a shopper pays or cancels with one touch. */
export function registerPaymentRoutes(server: FastifyInstance, state: MarketplaceState) {
  const findOrder = (id: string | undefined) => {
    const found = state.findOrder(id ?? '');
    if (!found) {
      throw buildNotFound('This payment');
    }
    return found;
  };

  server.post('/pay/gateway', (request, reply) => {
    const { order } = findOrder(readBody<Fields>(request).txn_ref_no);
    const currency = SHOPS.get(order.locale)!.country.currency;
    const amount = `${currency} ${order.grandTotal.toLocaleString('en')}`;
    const link = `/pay/finish?order=${encodeURIComponent(order.id)}`;
    const page = buildPage(
      'Payment',
      `<h1>${escapeHtml(order.payment.description)}</h1>` +
        `<p class="intro">Order ${escapeHtml(order.id)}</p><p>Amount: ${amount}</p>` +
        `<a class="button" href="${link}&outcome=paid">Pay now</a>` +
        `<a class="button quiet" href="${link}&outcome=cancelled">Cancel</a>`,
    );
    return reply.type('text/html; charset=utf-8').send(page);
  });

  server.get('/pay/finish', (request, reply) => {
    const { order: id, outcome } = request.query as Fields;
    const { account, order } = findOrder(id);
    const shop = getHomeShop(account);
    if (outcome !== 'paid') {
      if (order.isOpen) {
        cancelOrder(account, order, 'PaymentFailed');
      }
    } else if (order.status === 'PaymentPartiallyTaken') {
      payInstalment(order);
    } else {
      completeOrder(account, order, { shop, origin: getOrigin(request) }, state);
    }
    const query = `orderId=${encodeURIComponent(order.id)}`;
    return reply.redirect(`/web/${shop.locale}/checkout/thankyou?${query}`);
  });

  server.post('/pay/card-check', (request, reply) => {
    const { order } = findOrder(readBody<Fields>(request).MD);
    // The payment screen takes the two halves apart at the three underscores.
    const answer = JSON.stringify(`checked-${order.id}___${order.id.toLowerCase()}`);
    const page = buildPage(
      'Your bank',
      '<h1>Is it you?</h1><p>Your bank asks you to confirm this payment.</p>' +
        `<a class="button" href="#" onclick='window.parent.postMessage(${escapeHtml(answer)}, "*")'>` +
        'Confirm</a>',
    );
    return reply.type('text/html; charset=utf-8').send(page);
  });
}
