/*
 * Serves a member's orders: lists, single orders, cancelling, bank transfer references, gift cards
 * and parcel tracking. Routes for one order get it, with its member, from requireOrder; the lists
 * and the tracking route go through member.orders themselves. Stored orders are turned into
 * answers by the orderView helpers or mapped in place.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { buildNotFound, readText } from '../apiFailure';
import { convertBalance, SHOPS } from '../data/countries';
import { buildOrder, buildOrderSummary, convertOrder, getParcelStatus } from '../data/orderView';
import { DAY, HOUR } from '../data/time';
import { cancelOrder } from '../placeOrder';
import { readBody } from '../readBody';
import { requireMember } from '../requireMember';
import { getOrderParameters, requireOrder } from '../requireOrder';
import { getSite } from '../site';

/** The shopper's own days: `tz` tells how many minutes their clock is behind UTC. */
function readYearRange({ query, headers }: FastifyRequest): { from: number; to: number } {
  // Minutes turned into milliseconds. A clock eight hours ahead of UTC sends -480, which moves UTC
  // midnight back eight hours to the shopper's own midnight. A missing header counts as UTC.
  const behind = ((Number(headers.tz) || 0) * HOUR) / 60;
  // Expects month-day-year, such as "3-15-2024". A missing date has no year part, so the result is
  // NaN, which the return below turns into an open end.
  const read = (key: string) => {
    const [month, day, year] = String((query as Record<string, string>)[key] ?? '').split('-');
    return Date.UTC(Number(year), Number(month) - 1, Number(day)) + behind;
  };
  const from = read('request.startDate');
  const to = read('request.endDate');
  // The end date is meant inclusively: a day is added because the filter compares with "less
  // than".
  return { from: Number.isNaN(from) ? 0 : from, to: Number.isNaN(to) ? Infinity : to + DAY };
}

export function registerOrderRoutes(api: FastifyInstance) {
  api.get('/orders', (request) => {
    const member = requireMember(request);
    const { from, to } = readYearRange(request);
    // The filter makes a new array, so sorting it doesn't reorder the member's own list.
    const orders = member.orders
      .filter(({ createdAt, isOpen }) => !isOpen && createdAt >= from && createdAt < to)
      .sort((a, b) => b.createdAt - a.createdAt);
    return { Orders: orders.map((order) => buildOrderSummary(member, order, getSite(request))) };
  });

  api.get('/orders/pending', (request) => ({
    PendingOrders: requireMember(request)
      .orders.filter(({ isOpen, creditsUsed }) => isOpen && creditsUsed > 0)
      .map((order) => convertOrder(order, request.shop))
      .map(({ id, createdAt, grandTotal, creditsUsed }) => ({
        OrderId: id,
        OrderDate: new Date(createdAt).toISOString(),
        OrderTotal: grandTotal,
        CreditsUsed: creditsUsed,
      })),
  }));

  api.get('/orders/:id', (request) => {
    const { member, order } = requireOrder(request);
    return buildOrder(member, order, getSite(request));
  });

  api.post('/orders/:id/abandon', (request) => {
    const { member, order } = requireOrder(request);
    // Must come before the answer is built, which reports the balance as it stands after the
    // cancellation.
    cancelOrder(member, order, 'PaymentCancelled');
    return { AvailableUserCredits: convertBalance(member.credits, request.shop) };
  });

  api.post('/orders/:id/banktransferreference', (request) => {
    const { order } = requireOrder(request);
    const body = readBody(request);
    // Both texts are read before the assignment takes place, so a refused field leaves an earlier
    // reference as it was.
    order.transfer = {
      reference: readText(body.ReferenceNumber, 'ReferenceNumber'),
      initial: readText(body.PayerInitial, 'PayerInitial'),
    };
    return { Status: 'Ok' };
  });

  api.get('/orders/:id/vouchers/:itemId', (request) => {
    const { order } = requireOrder(request);
    const { itemId } = getOrderParameters(request);
    // The id from the address is text, hence the conversion. A line that holds no gift cards gets
    // the same answer as an unknown line.
    const line = order.lines.find(({ id }) => String(id) === itemId);
    if (!line?.vouchers) {
      throw buildNotFound('This gift card');
    }
    // A card keeps the money that it was bought in.
    const { country } = SHOPS.get(order.locale)!;
    return {
      GiftVouchers: line.vouchers.map(({ id, code, status, share }) => ({
        Id: id,
        Code: code,
        Status: status,
        RedemptionValue: { Currency: country.currency, Amount: line.saleAmount },
        ShareInfo: share ?? null,
      })),
    };
  });

  api.get('/orders/:courier/track/:number/:merchantOrderId', (request) => {
    const member = requireMember(request);
    const { merchantOrderId } = getOrderParameters(request);
    // The hyphen belongs to the match: without it, order 12 would also claim the parcel "123-45".
    const order = member.orders.find(({ id }) => merchantOrderId.startsWith(id + '-'));
    if (!order) {
      throw buildNotFound('This parcel');
    }
    // The part after the first hyphen names the boutique: "123-45" gives 45. This relies on order
    // ids having no hyphen.
    const boutiqueId = Number(merchantOrderId.split('-')[1]);
    const { city } = SHOPS.get(order.locale)!.country;
    // Hours since the order was placed, the event and its place. The order matters, since the
    // slice below keeps the first three events until the parcel is delivered, then all five. The
    // answer is reversed to put the newest first.
    const events: [number, string, string][] = [
      [6, 'Order received by the boutique', 'Milan'],
      [26, 'Collected by the courier', 'Milan'],
      [50, 'Arrived at the sorting centre', city],
      [58, 'Out for delivery', city],
      [64, 'Delivered and signed for', city],
    ];
    return {
      TrackingInfo: events
        .slice(0, getParcelStatus(order, boutiqueId) === 'Delivered' ? 5 : 3)
        .map(([hours, description, location]) => {
          const time = new Date(order.createdAt + hours * HOUR).toISOString();
          return {
            Date: time,
            Time: time,
            Description: description,
            Location: location,
          };
        })
        .reverse(),
    };
  });
}
