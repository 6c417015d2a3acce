/*
 * Takes a member from the choices made at checkout to an order and its confirmation. The coupon,
 * credit, address and card routes record choices on the account. POST /checkout then places the
 * order, and buildRedirect decides whether it completes at once or the client must visit a page
 * first. After a card check the client posts again with the OrderId, which completes or cancels
 * the order. The confirmation refuses orders that are still open or were cancelled.
 */
import { createHash } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type {
  GatewayForm,
  PaymentResult,
  PostCheckoutResponse,
} from '../../App/core/common/types/Checkout';
import { ApiFailure, buildNotFound, readText } from '../apiFailure';
import { buildBasket, canUseCoupon, findCoupon } from '../data/basketView';
import { buildCheckout } from '../data/checkoutView';
import { convertBalance, convertToSingaporeDollars } from '../data/countries';
import { PUBLIC_COUPONS } from '../data/coupons';
import { buildPaymentInstructions } from '../data/orderView';
import { findPaymentMethod } from '../data/paymentGroups';
import { DAY } from '../data/time';
import { decipherCard } from '../decipherCard';
import { TEST_CARDS, cancelOrder, completeOrder, placeOrder } from '../placeOrder';
import { type Body, readBody } from '../readBody';
import { requireMember } from '../requireMember';
import { findOrder } from '../requireOrder';
import { type Site, getSite } from '../site';
import type { Account, MarketplaceState, Order, SavedCard } from '../state';

const OK = { Status: 'Ok' };

/** What the clients post to the hosted payment page. */
function buildGatewayForm(order: Order, { shop, origin }: Site): GatewayForm {
  // The signature is taken over this object's JSON, which follows the order of the keys, so
  // adding, moving or renaming a field changes it.
  const form = {
    bu_code: 'CVN',
    country_code: shop.country.iso,
    datetime: new Date(order.createdAt).toISOString(),
    platform_name: 'APP',
    txn_ref_no: order.id,
  };
  return {
    FennickForm: form,
    FennickSignature: createHash('sha256').update(JSON.stringify(form)).digest('hex'),
    FennickUrl: `${origin}/pay/gateway`,
  };
}

/** Where the order is paid; nothing for one that needs no page. */
function buildRedirect(order: Order, site: Site): PostCheckoutResponse | undefined {
  // The tests run from the narrowest to the widest: the provider, then the card digits, then the
  // type. A Stripe order therefore never reaches the switch, whatever its type.
  const { type, provider, cardDigits } = order.payment;
  const pay = `${site.origin}/pay`;
  if (provider === 'Stripe') {
    return { RedirectFor3DS: true, ClientSecret: `pi_${order.id}_secret` };
  }
  if (cardDigits === TEST_CARDS.checked) {
    // MD carries the order id through the check, and TermUrl names the same address as the page
    // itself.
    const PaymentForm = { MD: order.id, PaReq: 'check', TermUrl: `${pay}/card-check` };
    return { RedirectFor3DS: true, PaymentRedirectUrl: `${pay}/card-check`, PaymentForm };
  }
  switch (type) {
    case 'PayPal':
    case 'IPP':
    case 'layby':
      return { RedirectForPayment: true, ...buildGatewayForm(order, site) };
    case 'GrabPay': {
      const PaymentForm = { reference: order.id, note: '' };
      return { RedirectForPayment: true, PaymentRedirectUrl: `${pay}/wallet`, PaymentForm };
    }
    case 'Pace':
    case 'Rely':
      return { RedirectForPayment: true, PaymentRedirectUrl: `${pay}/later?order=${order.id}` };
    // Undefined tells the POST handler to complete the order right away, so a new type that needs
    // a page must have a case above.
    default:
      return undefined;
  }
}

/** Adyen's cards come enciphered; Stripe's have an id of the processor. */
function readNewCard(body: Body, isEnciphered: boolean): SavedCard {
  // The number exists only for enciphered cards; without it, the id and last digits must come from
  // the body.
  const number = isEnciphered ? decipherCard(body.CardEncrypted).number : undefined;
  // The id is derived from the number, so entering the same card again gives the same id and
  // saveCard can tell that it is known. Of the number itself, only the first six and last four
  // digits are kept: 1234567890123456 leaves 123456 and 3456.
  return {
    Id: number
      ? '83' + createHash('sha256').update(number).digest('hex').slice(0, 16)
      : readText(body.CardId, 'CardId'),
    BinNumber: number?.slice(0, 6) ?? '',
    CardLastFourDigits:
      number?.slice(-4) ?? readText(body.CardLastFourDigits, 'CardLastFourDigits'),
    ExpiryMonth: String(body.ExpiryMonth ?? ''),
    ExpiryYear: String(body.ExpiryYear ?? ''),
    PaymentMethodId: String(body.PaymentMethodId),
  };
}

function saveCard(account: Account, body: Body, isEnciphered: boolean) {
  const findCard = (id: unknown) => account.cards.find(({ Id }) => Id === id);
  // If the posted CardId is already on the account, the stored card is used and the remaining card
  // fields are not read.
  const card = findCard(body.CardId) ?? readNewCard(body, isEnciphered);
  // Checked before anything is written, so a refused card leaves the account as it was.
  if (!findPaymentMethod(card.PaymentMethodId)) {
    throw new ApiFailure(400, 'Validation', 'We do not accept this card.', 'checkout.Card');
  }
  // SaveCard decides only whether the card stays on the account; it pays for this checkout either
  // way. The second lookup, by the finished id, prevents duplicates.
  if (body.SaveCard && !findCard(card.Id)) {
    account.cards.push(card);
  }
  // The whole payment is replaced, so an earlier methodId or tenure is gone.
  account.checkout.payment = { card };
}

/**
 * SgdOrderTotal is the grand total converted and rounded to a whole number. CreditsBalance is what
 * the account holds at the time of the request, not when the order was placed. Missing payment
 * instructions become an empty Remarks and a missing delivery time an empty string, so clients
 * find the fields in place.
 */
function buildPaymentResult(account: Account, order: Order, site: Site): PaymentResult {
  return {
    Id: order.id,
    CreatedAt: new Date(order.createdAt).toISOString(),
    Status: order.status,
    Payments: [{ PaymentType: order.payment.type, Description: order.payment.description }],
    PaymentInstructions: buildPaymentInstructions(order) ?? { Remarks: '' },
    PaymentMethodInstructions:
      order.status === 'PaymentPartiallyTaken'
        ? '<h2>Your lay-by</h2><p>Two payments are left. You make them under Me &gt; Orders.</p>'
        : '',
    GrandTotal: order.grandTotal,
    SgdOrderTotal: Math.round(convertToSingaporeDollars(order.grandTotal, site.shop)),
    ShippingTotal: order.shippingTotal,
    Credits: { Total: order.creditsUsed },
    Discounts: order.discounts,
    Boutiques: order.deliveries.map(({ time }) => ({ DeliveryTime: time ?? '' })),
    CreditsBalance: convertBalance(account.credits, site.shop),
  };
}

export function registerCheckoutRoutes(api: FastifyInstance, state: MarketplaceState) {
  api.get('/checkout', (request) => buildCheckout(requireMember(request), getSite(request)));

  api.post('/checkout', (request) => {
    const member = requireMember(request);
    const site = getSite(request);
    const body = readBody(request);
    if (body.OrderId != null) {
      // The second post: the bank has checked the card holder.
      const order = findOrder(member, body.OrderId);
      const { provider, intentId } = order.payment;
      // The intent must be tested for undefined first: without that, an order with no intent and a
      // post with no Card3DSId would compare as equal and pass as checked.
      const isChecked =
        provider === 'Stripe'
          ? intentId !== undefined && body.Card3DSId === intentId
          : body.Card3DSResponse === 'confirmed';
      if (!isChecked) {
        // A failed check cancels only an order that is still open; one already settled keeps its
        // status, though the client gets the error all the same.
        if (order.isOpen) {
          cancelOrder(member, order, 'PaymentFailed');
        }
        throw new ApiFailure(400, 'CHK-1032', 'Your bank could not confirm that it is you.');
      }
      completeOrder(member, order, site, state);
      return { OrderId: order.id, RedirectFor3DS: false, RedirectForPayment: false };
    }
    // The order has to exist before the redirect is built, since the pages are given its id and
    // its payment details.
    const order = placeOrder(member, body, site, state);
    const redirect = buildRedirect(order, site);
    if (!redirect) {
      completeOrder(member, order, site, state);
    }
    // The redirect is spread last so that its flags replace the two false ones.
    return { OrderId: order.id, RedirectFor3DS: false, RedirectForPayment: false, ...redirect };
  });

  api.get('/checkout/confirmation', (request) => {
    const member = requireMember(request);
    const site = getSite(request);
    const order = findOrder(member, (request.query as { orderId?: string }).orderId);
    // A client that comes back from the payment page without having paid learns so here.
    if (order.isOpen || order.status === 'PaymentCancelled') {
      throw new ApiFailure(400, 'CHK-1015', 'This order has not been paid.');
    }
    return buildPaymentResult(member, order, site);
  });

  api.post('/layby/subsequentpayment', (request) => {
    const order = findOrder(requireMember(request), readBody(request).orderId);
    // Only a lay-by with payments outstanding has this status; for any other order no form is
    // built.
    if (order.status !== 'PaymentPartiallyTaken') {
      throw new ApiFailure(400, 'CHK-1016', 'Nothing is left to pay.');
    }
    return buildGatewayForm(order, getSite(request));
  });

  registerDiscountRoutes(api);
  registerChoiceRoutes(api);
}

function registerDiscountRoutes(api: FastifyInstance) {
  // Uses the request's account without asking for membership, so the coupon and insurance routes
  // also work for visitors who haven't signed in.
  const answerBasket = (request: FastifyRequest) => buildBasket(request.account, getSite(request));

  api.get('/checkout/coupons', (request) => {
    const member = requireMember(request);
    const site = getSite(request);
    // The member's own coupons come before the public ones. ExpiresOn is counted from now on each
    // request, so it moves along with the clock.
    return {
      Discounts: [...member.coupons, ...PUBLIC_COUPONS].map((coupon) => ({
        Code: coupon.code,
        Description: coupon.description,
        ExpiresOn: new Date(Date.now() + coupon.expiresInDays * DAY).toISOString(),
        Applicable: canUseCoupon(coupon, member, site),
        Exclusive: coupon.isExclusive,
      })),
    };
  });

  api.put('/checkout/coupons', (request) => {
    const { account } = request;
    const coupon = findCoupon(account, readText(readBody(request).Code, 'Code'));
    if (!coupon) {
      throw new ApiFailure(400, 'CHK-1003', 'We do not know this code.', 'Code');
    }
    if (!canUseCoupon(coupon, account, getSite(request))) {
      const amount = `SGD ${coupon.minimum.toLocaleString('en')}`;
      const message = `This code is for orders from ${amount}, outlet and gift cards aside.`;
      throw new ApiFailure(400, 'CHK-1004', message, 'Code');
    }
    // Only the code is kept, and there is room for one: a new coupon replaces the last. A refused
    // code never gets here, so the earlier choice stays.
    account.checkout.couponCode = coupon.code;
    return answerBasket(request);
  });

  api.delete('/checkout/coupons', (request) => {
    delete request.account.checkout.couponCode;
    return answerBasket(request);
  });

  api.put('/checkout/credits', (request) => {
    // Turning credits on takes a member, while turning them off below works for any account. The
    // campaign routes are split in the same way.
    requireMember(request).checkout.useCredits = true;
    return answerBasket(request);
  });

  api.delete('/checkout/credits', (request) => {
    request.account.checkout.useCredits = false;
    return answerBasket(request);
  });

  api.put('/checkout/campaign', (request) => {
    requireMember(request).campaign.isApplied = true;
    return answerBasket(request);
  });

  api.delete('/checkout/campaign/:id', (request) => {
    request.account.campaign.isApplied = false;
    return answerBasket(request);
  });

  // Two routes share one handler body; isBuying is fixed for each address when it is registered.
  for (const [address, isBuying] of [
    ['/checkout/insurance', true],
    ['/checkout/insurance/remove', false],
  ] as const) {
    api.put(address, (request) => {
      const { BasketItemId: id, Period: period } = readBody(request);
      // Both ids are turned into text, so a client may send a number or a string.
      const line = request.account.basket.find((entry) => String(entry.id) === String(id));
      if (!line) {
        throw buildNotFound('This line of your bag');
      }
      if (isBuying) {
        line.guaranteePeriod = String(period);
      } else {
        delete line.guaranteePeriod;
      }
      return answerBasket(request);
    });
  }
}

function registerChoiceRoutes(api: FastifyInstance) {
  // Returns a handler bound to one of the two keys, so shipping and billing follow the same rules.
  // An address must belong to the member before it can be chosen.
  const chooseAddress = (key: 'shippingAddressId' | 'billingAddressId') => {
    return (request: FastifyRequest) => {
      const member = requireMember(request);
      const wanted = String(readBody(request).AddressId);
      const address = member.addresses.find(({ Id }) => String(Id) === wanted);
      if (!address) {
        throw buildNotFound('This address');
      }
      // Stores the id from the address itself, which keeps its type, and not the text it was
      // compared by.
      member.checkout[key] = address.Id;
      return OK;
    };
  };
  api.put('/checkout/shippingaddress', chooseAddress('shippingAddressId'));
  api.put('/checkout/billingaddress', chooseAddress('billingAddressId'));

  api.put('/checkout/savecard', (request) => {
    // True means that the body holds an enciphered number to be read; the Stripe route passes
    // false and relies on the posted id.
    saveCard(requireMember(request), readBody(request), true);
    return OK;
  });
  api.put('/checkout/savestripecard', (request) => {
    saveCard(requireMember(request), readBody(request), false);
    return OK;
  });

  api.delete('/checkout/card', (request) => {
    const member = requireMember(request);
    const id = String(readBody(request).CardId);
    member.cards = member.cards.filter((card) => card.Id !== id);
    // If the removed card was also chosen for this checkout, the choice goes with it; otherwise
    // the payment would still hold a card the account no longer has. An unknown id changes nothing
    // and still answers OK.
    if (member.checkout.payment?.card?.Id === id) {
      delete member.checkout.payment;
    }
    return OK;
  });

  api.put('/checkout/paymentmethod', (request) => {
    const member = requireMember(request);
    const code = String(readBody(request).PaymentMethodId);
    const method = findPaymentMethod(code);
    // Cards are turned away here because they need a card object, which only the two save routes
    // put into the payment.
    if (!method || method.type === 'CreditCard') {
      throw buildNotFound('This way of paying');
    }
    member.checkout.payment = { methodId: code };
    return OK;
  });

  api.put('/checkout/tenureplan', (request) => {
    const { payment } = requireMember(request).checkout;
    // The tenure belongs to the payment chosen at the time, so it must be sent after the method:
    // choosing again drops it. With no payment chosen it is ignored, and the answer is still OK.
    if (payment) {
      payment.tenure = Number(readBody(request).TenurePlanLength);
    }
    return OK;
  });
}
