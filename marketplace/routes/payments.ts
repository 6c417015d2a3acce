/*
 * Plays the payment providers: payment pages, a bank's confirmation, a card processor and the
 * scripts that the clients load. The gateway, wallet and pay-later pages share one page whose
 * links lead to /pay/finish, which settles the order and redirects to the storefront. Card
 * payments go through the charge route instead, which records an intent id that the intent route
 * reports. Everything works on orders looked up in the shared state.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { buildNotFound } from '../apiFailure';
import { SHOPS } from '../data/countries';
import { getAmountDue, payInstalment } from '../data/orderView';
import { buildCardScript, buildPaceScript } from '../data/providerScripts';
import { buildPage, escapeHtml } from '../html';
import { TEST_CARDS, cancelOrder, completeOrder } from '../placeOrder';
import { readBody } from '../readBody';
import { getOrigin } from '../site';
import { type MarketplaceState, type Order, getHomeShop } from '../state';

type Fields = Record<string, string | undefined>;

const sendPage = (reply: FastifyReply, title: string, body: string) =>
  reply.type('text/html; charset=utf-8').send(buildPage(title, body));

/** To the app, in a phone's web view as in a browser's frame. */
function buildPost(text: string): string {
  // Stringified to become a quoted script literal. The callers still escape the whole expression,
  // because it goes into an onclick attribute, where its double quotes would end the value.
  const literal = JSON.stringify(text);
  return `window.ReactNativeWebView ? ReactNativeWebView.postMessage(${literal}) : parent.postMessage(${literal}, "*")`;
}

const DECLINED = { type: 'card_error', message: 'Your card was declined.' };

/** What the card processor knows of an order's payment. */
function buildIntent({ id, isOpen, payment }: Order) {
  // The intent id alone marks a payment as successful. An open order without one still waits for a
  // card and has no error; a closed order without one reports the declined card.
  const status = payment.intentId ? 'succeeded' : 'requires_payment_method';
  const last_payment_error = isOpen || payment.intentId ? null : DECLINED;
  return { paymentIntent: { id: 'pi_' + id, status, last_payment_error } };
}

function buildFontFace(weight: number): string {
  // The font goes into the style sheet as base64, so the browser needs no second request for it.
  const font = readFileSync(join(__dirname, `../../public/fonts/lato-${weight}.woff2`), 'base64');
  return `@font-face { font-family: Lato; font-weight: ${weight}; src: url(data:font/woff2;base64,${font}); }`;
}

/** The pages and scripts of payment providers: a shopper pays, or doesn't, with one touch. */
export function registerPaymentRoutes(server: FastifyInstance, state: MarketplaceState) {
  // Returns the order together with its account. A missing id is looked up as empty text.
  const findOrder = (id: string | undefined) => {
    const found = state.findOrder(id ?? '');
    if (!found) {
      throw buildNotFound('This payment');
    }
    return found;
  };

  const sendPaymentPage = (reply: FastifyReply, id: string | undefined) => {
    const { order } = findOrder(id);
    const currency = SHOPS.get(order.locale)!.country.currency;
    const amount = `${currency} ${getAmountDue(order).toLocaleString('en')}`;
    // The link carries the number of instalments paid when the page was built, so /pay/finish can
    // tell payInstalment which state the shopper was paying from.
    const link = `/pay/finish?order=${encodeURIComponent(order.id)}&paid=${order.instalmentsPaid ?? 0}`;
    return sendPage(
      reply,
      'Payment',
      `<h1>${escapeHtml(order.payment.description)}</h1>` +
        `<p class="intro">Order ${escapeHtml(order.id)}</p><p>Amount: ${amount}</p>` +
        `<a class="button" href="${link}&outcome=paid">Pay now</a>` +
        `<a class="button quiet" href="${link}&outcome=declined">Decline</a>` +
        `<a class="button quiet" href="${link}&outcome=cancelled">Cancel</a>`,
    );
  };
  server.post('/pay/gateway', (request, reply) =>
    sendPaymentPage(reply, readBody<Fields>(request).txn_ref_no),
  );
  server.post('/pay/wallet', (request, reply) =>
    sendPaymentPage(reply, readBody<Fields>(request).reference),
  );
  server.get('/pay/later', (request, reply) =>
    sendPaymentPage(reply, (request.query as Fields).order),
  );

  server.get('/pay/finish', (request, reply) => {
    const { order: id, paid, outcome } = request.query as Fields;
    const { account, order } = findOrder(id);
    const shop = getHomeShop(account);
    if (outcome !== 'paid') {
      // Declining or cancelling touches only an open order; following an old link later leaves a
      // closed one alone.
      if (order.isOpen) {
        cancelOrder(account, order, outcome === 'declined' ? 'PaymentFailed' : 'PaymentCancelled');
      }
    } else if (order.status === 'PaymentPartiallyTaken') {
      // An absent count is passed on as undefined, since Number(undefined) would give NaN. The
      // text "0" is truthy and arrives as 0.
      payInstalment(order, paid ? Number(paid) : undefined);
    } else {
      completeOrder(account, order, { shop, origin: getOrigin(request) }, state);
    }
    // Nothing is taken any more for an order that was declined or closed before.
    const isLost = order.status === 'PaymentFailed' || order.status === 'PaymentCancelled';
    // Looks at the status after the steps above, so "paid" for an order that remains cancelled is
    // reported as failed. Outcomes not listed here fall back to "cancelled" below.
    const verdicts = { paid: isLost ? 'failed' : 'success', declined: 'failed' };
    const query = new URLSearchParams({
      orderId: order.id,
      status: verdicts[outcome as keyof typeof verdicts] ?? 'cancelled',
      transactionId: 'T' + order.id,
    });
    return reply.redirect(`/web/${shop.locale}/checkout/thankyou?${query}`);
  });

  // The bank's page: it changes nothing on the order, but posts the shopper's answer to the app,
  // for example "confirmed___123" for order 123.
  server.post('/pay/card-check', (request, reply) => {
    const { order } = findOrder(readBody<Fields>(request).MD);
    // The payment screen takes the two halves apart at the three underscores.
    const buildButton = (text: string, answer: string, look = '') =>
      `<a class="button ${look}" href="#" onclick="${escapeHtml(buildPost(`${answer}___${order.id}`))}; return false">${text}</a>`;
    return sendPage(
      reply,
      'Your bank',
      '<h1>Is it you?</h1><p>Your bank asks you to confirm this payment.</p>' +
        buildButton('Confirm', 'confirmed') +
        buildButton('Decline', 'declined', 'quiet'),
    );
  });

  server.post('/pay/stripe/charge', (request) => {
    const { secret, outcome } = readBody<Fields>(request);
    // The order id is the second part of the secret between underscores: "a_123_b" leads to order
    // 123.
    const { account, order } = findOrder(secret?.split('_')[1]);
    const { cardDigits, intentId } = order.payment;
    if (intentId || !order.isOpen) {
      // An intent is charged once at most.
      return { error: { type: 'invalid_request_error', message: 'This payment is closed.' } };
    }
    // The first call for this card stops here and changes nothing. The client asks the holder and
    // calls again with an outcome, which gets past this check.
    if (cardDigits === TEST_CARDS.checked && !outcome) {
      return { needsHolder: true };
    }
    if (cardDigits === TEST_CARDS.declined || outcome === 'declined') {
      cancelOrder(account, order, 'PaymentFailed');
      return { error: DECLINED };
    }
    // Marks the charge as done, so a second call is refused above and buildIntent answers
    // "succeeded". The order isn't completed in this route.
    order.payment.intentId = 'pi_' + order.id;
    return buildIntent(order);
  });

  // Takes the same secret as the charge route, but only reads the order's state.
  server.get('/pay/stripe/intent', (request) =>
    buildIntent(findOrder((request.query as Fields).secret?.split('_')[1]).order),
  );

  server.get('/pay/stripe.js', (request, reply) =>
    reply.type('text/javascript').send(buildCardScript(getOrigin(request))),
  );
  server.get('/pace/widget.js', (request, reply) =>
    reply.type('text/javascript').send(buildPaceScript(getOrigin(request))),
  );
  server.get('/pace/learn-more', (_request, reply) =>
    sendPage(
      reply,
      'Pace',
      '<h1>Pay in three</h1><p>A third today, the rest in the next two months. No interest, no fees.</p>' +
        `<a class="button" href="#" onclick="${escapeHtml(buildPost('{"type":"CLOSE"}'))}; return false">Close</a>`,
    ),
  );

  server.get('/fonts.css', (_request, reply) =>
    reply.type('text/css').send([400, 900].map(buildFontFace).join('')),
  );
}
