/*
 * Makes up an order history from a table of seeds, and the return requests that belong to it.
 * buildKnownOrders takes pieces from the catalogue and turns each seed into lines, totals and ids.
 * buildKnownReturns then works from the finished orders, since it finds its lines by the
 * `returnId` set on them. Times are relative to the moment of the call, while ids depend only on
 * `idOffset` and the position of the seed.
 */
import type { AddressEntry, Order, OrderLine, OrderStatus, ReturnEntry } from '../state';
import { PRODUCTS, type Product } from './products';
import { buildCollectionDates, nameDay } from './buildCollectionDates';
import { getTier } from './loyalty';
import { getBoutiqueId, getMerchantOrderId } from './merchantOrders';
import { DAY } from './time';
import { DENOMINATIONS } from './vouchers';

/**
 * `payment` falls back to CARD and `creditsUsed` to zero. With `hasGiftCards` the products are
 * ignored in favour of a single gift card line. `more` replaces fields of the finished order.
 */
interface Seed {
  daysAgo: number;
  status: OrderStatus;
  products: Product[];
  payment?: Order['payment'];
  hasGiftCards?: boolean;
  creditsUsed?: number;
  more?: Partial<Order>;
}

/**
 * `from` counts the matching pieces in catalogue order, not all products. If too few match, the
 * result is shorter or empty without any error.
 */
function findProducts(categoryId: number, from: number, count: number): Product[] {
  return PRODUCTS.filter(
    ({ category, isPreOwned, isClearance, price }) =>
      category.id === categoryId && !isPreOwned && !isClearance && price > 1000,
  ).slice(from, from + count);
}

/** Three pieces of one boutique abroad: their return needs packages and papers. */
function findParcelFromAbroad(): Product[] {
  const pieces = PRODUCTS.filter(
    ({ boutique, isClearance, isPreOrder }) =>
      boutique.country === 'Italy' && boutique.isMessagingEnabled && !isClearance && !isPreOrder,
  );
  // The first match decides the boutique, and pieces of others are dropped. There may be fewer
  // than three, but buildKnownOrders needs at least one, because it reads the boutique of the
  // first.
  return pieces.filter(({ boutique }) => boutique === pieces[0]!.boutique).slice(0, 3);
}

function buildGiftCardLine(id: number): OrderLine {
  const { productId, variantId, amount } = DENOMINATIONS[1]!;
  const vouchers = [1, 2].map((card) => {
    const digits = String(id * 10 + card).padStart(10, '0');
    const code = `GIFTC-${digits.slice(0, 5)}-${digits.slice(5)}`;
    return { id: id * 10 + card, code, amount, status: 'Pending' as const };
  });
  const quantity = vouchers.length;
  return {
    id,
    productId,
    variantId,
    quantity,
    listAmount: amount,
    saleAmount: amount,
    discount: 0,
    creditsUsed: 0,
    vouchers,
  };
}

/**
 * Lines of orders in these states get a `returnId`, from which buildKnownReturns makes its
 * entries.
 */
const RETURNED: OrderStatus[] = ['ReturnPending', 'RefundApproved'];

const CARD = { type: 'CreditCard', description: 'Visa ending in 1111' };

/** Past orders in every state that the order screens know. */
export function buildKnownOrders(address: AddressEntry, idOffset: number): Order[] {
  const parcel = findParcelFromAbroad();
  // Used twice below: as the piece of the order of 380 days ago, and for the credits that its sale
  // brought, which the order of 48 days ago spends.
  const soldBack = findProducts(10, 60, 1);
  const wish = { time: 'Weekdays, 9am - 6pm', instructions: 'Please leave it with the concierge.' };
  // The order of the Delivered seeds matters to buildKnownSales. It takes the first as the latest
  // delivery, and the lines of the later ones in turn as the piece with a lowered offer and the
  // piece that was paid for. Another Delivered seed in between, or a second piece in the order of
  // 48 days ago, would shift these roles.
  const seeds: Seed[] = [
    { daysAgo: 1, status: 'PaymentTaken', products: findProducts(10, 12, 2) },
    { daysAgo: 4, status: 'OnDelivery', products: findProducts(11, 3, 1) },
    {
      daysAgo: 2,
      status: 'PaymentPending',
      products: findProducts(13, 2, 1),
      payment: { type: 'OfflineBankTransfer', description: 'Bank transfer' },
    },
    { daysAgo: 9, status: 'Delivered', products: findProducts(10, 30, 2) },
    {
      daysAgo: 48,
      status: 'Delivered',
      products: findProducts(10, 44, 1),
      // All but the last of what the sale below has brought.
      creditsUsed: soldBack[0]!.sellBackPrice - 300,
    },
    { daysAgo: 75, status: 'PaymentCancelled', products: findProducts(14, 1, 1) },
    { daysAgo: 380, status: 'Delivered', products: soldBack },
    {
      daysAgo: 6,
      status: 'PartiallyDelivered',
      products: [...parcel, ...findProducts(11, 8, 1)],
      more: { deliveries: [{ boutiqueId: parcel[0]!.boutique.id, ...wish }] },
    },
    {
      daysAgo: 28,
      status: 'PaymentPartiallyTaken',
      products: findProducts(10, 20, 1),
      payment: { type: 'layby', description: 'Lay-by' },
      more: { instalmentsPaid: 1 },
    },
    { daysAgo: 12, status: 'ReturnPending', products: findProducts(11, 6, 1) },
    { daysAgo: 96, status: 'RefundApproved', products: findProducts(13, 4, 1) },
    { daysAgo: 21, status: 'PaymentTaken', products: [], hasGiftCards: true },
    {
      daysAgo: 3,
      status: 'Shipped',
      products: findProducts(14, 3, 1),
      payment: { type: 'IPP', description: 'Merlion Bank instalment plan', tenure: 12 },
    },
    { daysAgo: 5, status: 'FraudPending', products: findProducts(13, 6, 1) },
    { daysAgo: 120, status: 'PaymentFailed', products: findProducts(10, 24, 1) },
  ];
  // Without a member type this is the lowest tier, at 1 percent, whatever tier the member has.
  const creditPercent = getTier({ memberType: null }).credits;
  return seeds.map((seed, index) => {
    const { daysAgo, status, products, payment, hasGiftCards, creditsUsed = 0, more } = seed;
    // Orders are ten line ids apart, so ids stay distinct for up to ten lines in each. The seed at
    // index 3 starts at 40030 when the offset is 0.
    const firstLineId = 40_000 + idOffset + index * 10;
    // The first line carries all the credits used, so the lines add up to the order's own figure.
    // Lines sent back share one return id, 700,000 above the first line's id.
    const lines: OrderLine[] = hasGiftCards
      ? [buildGiftCardLine(firstLineId)]
      : products.map((product, line) => ({
          id: firstLineId + line,
          productId: product.id,
          variantId: product.variants[0]!.id,
          quantity: 1,
          listAmount: product.retail,
          saleAmount: product.price,
          discount: 0,
          creditsUsed: line === 0 ? creditsUsed : 0,
          ...(RETURNED.includes(status) && { returnId: firstLineId + 700_000 }),
        }));
    // Credits are taken off after the sum, so `itemTotal` keeps the full price. The credits earned
    // are worked out on the reduced total and rounded down: 2,550 at 1 percent gives 25.
    const total = lines.reduce((sum, { saleAmount, quantity }) => sum + saleAmount * quantity, 0);
    const grandTotal = total - creditsUsed;
    // Order numbers are 37 apart: index 2 gives CV100305 when the offset is 0. `more` comes last,
    // so that its deliveries replace the empty list.
    return {
      id: `CV${100231 + idOffset + index * 37}`,
      createdAt: Date.now() - daysAgo * DAY,
      locale: 'sg',
      status,
      itemTotal: total,
      shippingTotal: 0,
      guaranteeTotal: 0,
      earnedCredits: hasGiftCards ? 0 : Math.floor((grandTotal * creditPercent) / 100),
      creditsUsed,
      creditsHeld: creditsUsed,
      discounts: [],
      grandTotal,
      shippingAddress: address,
      billingAddress: address,
      phone: '+65 81234567',
      payment: payment ?? CARD,
      deliveries: [],
      lines,
      ...more,
    };
  });
}

/** The requests behind the lines that were sent back: one was posted, one is still to be fetched. */
export function buildKnownReturns(orders: Order[]): ReturnEntry[] {
  // An empty array makes `flatMap` leave a line out, so orders without returned goods add nothing.
  return orders.flatMap((order) =>
    order.lines.flatMap((line) => {
      // Only the open return has a collection day, a time and an address; the approved one was
      // sent in and leaves them blank or null. Both are dated eight days after the order, so the
      // one ordered 12 days ago was requested 4 days ago.
      const isOpen = order.status === 'ReturnPending';
      return line.returnId == null
        ? []
        : {
            id: line.returnId,
            orderId: order.id,
            merchantOrderId: getMerchantOrderId(order, getBoutiqueId(line)),
            itemIds: [line.id],
            collectionType: isOpen ? 'PickUp' : 'SendIn',
            date: isOpen ? nameDay(buildCollectionDates()[1]!) : '',
            time: isOpen ? '1pm - 6pm' : '',
            phone: order.phone,
            addressId: isOpen ? (order.shippingAddress?.Id ?? null) : null,
            reason: 'Returned goods',
            createdAt: order.createdAt + 8 * DAY,
          };
    }),
  );
}
