/*
 * Turns a bag into an order, then either completes or cancels it. placeOrder checks the bag,
 * address, remarks and payment, takes the credits out of the account and leaves the order open as
 * PaymentPending. From there completeOrder closes it and clears what it used up, while cancelOrder
 * closes it and returns the credits. Totals and line prices stay as the basket gives them, but
 * creditsHeld, winningsUsed and voucher amounts are converted to Singapore dollars.
 */
import { ApiFailure } from './apiFailure';
import { buildBasket } from './data/basketView';
import { findOrderAddresses } from './data/checkoutView';
import { convertToSingaporeDollars } from './data/countries';
import { findChosenMethod, getCardProvider } from './data/paymentGroups';
import { type Body, readPhoneNumber } from './readBody';
import type { Site } from './site';
import type { Account, MarketplaceState, Order, PhoneNumber } from './state';
import { getWinnings, moveCredits } from './state';

/** Cards ending so are declined, checked by the bank first, or held for a look at the order. */
export const TEST_CARDS = { declined: '0002', checked: '3220', held: '9235' };

/** As a boutique's delivery remarks, this has any order refused, however it is paid. */
const REFUSING_REMARKS = 'refuse';

function refuse(message: string, field: string): ApiFailure {
  return new ApiFailure(400, 'Validation', message, field);
}

function findPayment({ checkout }: Account, total: number, { shop }: Site): Order['payment'] {
  // With nothing left to pay no method is looked up, so an order covered in full needs no payment
  // choice.
  if (total === 0) {
    return { type: 'Credits', description: 'Store credits' };
  }
  const { payment = {} } = checkout;
  const { card, tenure } = payment;
  const method = findChosenMethod(payment, total, shop);
  if (!method) {
    throw refuse('Please choose how to pay.', 'checkout.PaymentMethod');
  }
  if (card) {
    const provider = getCardProvider(card);
    // The other processor charges the card on the device, and declines it there.
    if (provider === 'Adyen' && card.CardLastFourDigits === TEST_CARDS.declined) {
      throw new ApiFailure(400, 'CHK-1020', 'Your bank declined this card. Please use another.');
    }
    return {
      type: method.type,
      description: `${method.name} ending in ${card.CardLastFourDigits}`,
      provider,
      cardDigits: card.CardLastFourDigits,
    };
  }
  // Only IPP carries a tenure: the chosen one, or else the first that the method offers. For other
  // types the spread adds no field.
  return {
    type: method.type,
    description: method.name,
    ...(method.type === 'IPP' && { tenure: tenure ?? method.tenures?.[0] }),
  };
}

function readDeliveries(value: unknown): Order['deliveries'] {
  // Anything but a list counts as no delivery wishes, so the order goes on without them.
  if (!Array.isArray(value)) {
    return [];
  }
  return value.map((entry: Body) => ({
    boutiqueId: Number(entry.BoutiqueId),
    time: String(entry.RequestedTime ?? ''),
    instructions: String(entry.Instructions ?? ''),
  }));
}

const writePhoneNumber = (phone?: PhoneNumber) =>
  phone ? `+${phone.CountryCode} ${phone.Number}` : '';

/** Makes an order of the bag; it stays open until `completeOrder`. */
export function placeOrder(
  account: Account,
  body: Body,
  site: Site,
  state: MarketplaceState,
): Order {
  const basket = buildBasket(account, site);
  const lines = basket.Boutiques.flatMap(({ Items }) => Items);
  const { Totals: totals } = basket;
  // Every refusal from here to findPayment is thrown before the order is stored or credits are
  // moved, so a refused attempt leaves no order behind and no credits held.
  if (lines.length === 0) {
    throw refuse('Your bag is empty.', 'checkout.Basket');
  }
  const sold = lines.find(({ ValidationMessages }) => ValidationMessages.length > 0);
  if (sold) {
    throw refuse(`${sold.ProductTitle}: ${sold.ValidationMessages[0]}`, 'checkout.Basket');
  }

  const { shipping, billing } = findOrderAddresses(account);
  // A bag of vouchers alone needs no address; the order then simply has no address fields.
  if (!shipping && !basket.VoucherOnlyBasket) {
    throw refuse('Please choose a delivery address.', 'checkout.ShippingAddress');
  }
  const deliveries = readDeliveries(body.DeliveryInstructions);
  if (deliveries.some(({ instructions }) => instructions === REFUSING_REMARKS)) {
    throw new ApiFailure(400, 'CHK-1021', 'We are sorry, we cannot take this order.');
  }
  const payment = findPayment(account, totals.Total, site);
  // creditsUsed keeps the basket's amount, while this is what leaves the account. The smaller
  // value wins, so a conversion can't take more than the member has: 50.01 against a balance of 50
  // holds 50.
  const creditsHeld =
    totals.CreditsApplied === 0
      ? 0
      : Math.min(account.credits, convertToSingaporeDollars(totals.CreditsApplied, site.shop));
  const winnings = basket.AppliedCampaigns.find(({ Applied }) => Applied);
  // The addresses are copied, so replacing a field of the source later doesn't alter the order. A
  // phone number sent as '+65 ' reads as empty and gives way to the one of the delivery address.
  const order: Order = {
    id: `CV${state.createId()}`,
    createdAt: Date.now(),
    locale: site.shop.locale,
    status: 'PaymentPending',
    isOpen: true,
    itemTotal: totals.ItemTotal,
    shippingTotal: totals.ShippingTotal,
    guaranteeTotal: totals.SellbackInsuranceTotal,
    earnedCredits: totals.EarnedCreditsTotal,
    creditsUsed: totals.CreditsApplied,
    creditsHeld,
    discounts: basket.Discounts,
    winningsUsed: convertToSingaporeDollars(winnings?.Amount ?? 0, site.shop),
    grandTotal: totals.Total,
    ...(shipping && { shippingAddress: { ...shipping }, billingAddress: { ...billing! } }),
    phone: readPhoneNumber(body.PhoneNumber) || writePhoneNumber(shipping?.ContactNumber),
    payment,
    deliveries,
    lines: lines.map((line) => ({
      id: state.createId(),
      productId: line.ProductId,
      variantId: line.VariantId,
      quantity: line.QuantityInBasket,
      listAmount: line.Price,
      saleAmount: line.PayablePrice,
      discount: line.DiscountTotal,
      creditsUsed: line.CreditsApplied,
      ...(line.IsVoucherItem && { vouchers: [] }),
    })),
  };
  // New orders go to the front, so the list runs from newest to oldest.
  account.orders.unshift(order);
  moveCredits(account, -creditsHeld, `Order ${order.id}`);
  return order;
}

function createVouchers(order: Order, site: Site, state: MarketplaceState) {
  // placeOrder gives voucher lines an empty list, which still counts as true here; other lines
  // have no such field and are passed over.
  for (const line of order.lines.filter(({ vouchers }) => vouchers)) {
    line.vouchers = Array.from({ length: line.quantity }, () => {
      const id = state.createId();
      // The code holds the last ten digits of the product, filled up with zeros: id 12 gives
      // 95028, so GIFTC-00000-95028.
      const digits = String(id * 7919)
        .padStart(10, '0')
        .slice(-10);
      return {
        id,
        code: `GIFTC-${digits.slice(0, 5)}-${digits.slice(5)}`,
        amount: convertToSingaporeDollars(line.saleAmount, site.shop),
        status: 'Pending' as const,
      };
    });
  }
}

/** Paid, or to be paid by transfer: the goods leave the bag. Stock stays, so the shop never empties. */
export function completeOrder(account: Account, order: Order, site: Site, state: MarketplaceState) {
  // A repeated call ends here, so winnings aren't spent twice and vouchers aren't made anew.
  if (!order.isOpen) {
    return;
  }
  // This must come before the search for other open orders below: still open, this order would
  // match its own pieces and be cancelled.
  order.isOpen = false;
  // A bank transfer matches neither branch and stays PaymentPending though closed, which is the
  // state that cancelOrder still accepts.
  if (order.payment.type === 'layby') {
    Object.assign(order, { status: 'PaymentPartiallyTaken', instalmentsPaid: 1 });
  } else if (order.payment.type !== 'OfflineBankTransfer') {
    order.status = order.payment.cardDigits === TEST_CARDS.held ? 'FraudPending' : 'PaymentTaken';
  }
  if (order.winningsUsed) {
    // Capped at the winnings left now, which may have changed since the order was placed.
    account.campaign.spent += Math.min(order.winningsUsed, getWinnings(account));
    account.campaign.isApplied = false;
  }
  // A member's own coupons are for one order each.
  account.coupons = account.coupons.filter(
    ({ code }) => !order.discounts.some(({ Code }) => Code === code),
  );
  createVouchers(order, site, state);
  // Pieces are matched by variant, not by basket line, so a line put in the bag again after
  // ordering leaves it as well.
  const ordered = new Set(order.lines.map(({ variantId }) => variantId));
  const isOrdered = ({ variantId }: { variantId: number }) => ordered.has(variantId);
  account.basket = account.basket.filter((line) => !isOrdered(line));
  // Another order for these pieces, whose payment page somebody has left, is no longer wanted.
  account.orders
    .filter((other) => other.isOpen && !isCharged(other) && other.lines.some(isOrdered))
    .forEach((other) => cancelOrder(account, other, 'PaymentCancelled'));
  // What is left was put there for another purchase, whose checkout goes on.
  if (account.basket.length === 0) {
    const { shippingAddressId, billingAddressId } = account.checkout;
    // Only the address choices survive; the payment choice goes, so the next purchase has to
    // choose again.
    account.checkout = { shippingAddressId, billingAddressId };
  }
}

/** The app has the card charged by itself, and tells us after. */
const isCharged = ({ payment }: Order) => payment.intentId !== undefined;

/** Gives the credits back; the bag stays as it is. */
export function cancelOrder(account: Account, order: Order, status: Order['status']) {
  // Refused once the card is charged by intent, or once a closed order has moved on from
  // PaymentPending. The filter in completeOrder lets neither kind through, so its calls don't
  // throw here.
  if (isCharged(order) || (!order.isOpen && order.status !== 'PaymentPending')) {
    throw new ApiFailure(400, 'CHK-1016', 'This order can no longer be cancelled.');
  }
  // The credits go back before creditsHeld is set to 0; the other way round nothing would be
  // returned.
  moveCredits(account, order.creditsHeld, `Order ${order.id} cancelled`, true);
  Object.assign(order, { isOpen: false, status, creditsHeld: 0 });
}
