import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { RefundMethod, ReturnResult } from '../../App/core/common/types/Order';
import { ApiFailure, buildNotFound, readText } from '../apiFailure';
import { buildPdf } from '../buildPdf';
import { cancelOrder } from '../placeOrder';
import { buildAddress } from '../data/addressView';
import { convertBalance } from '../data/countries';
import {
  buildOrder,
  buildOrderLine,
  buildOrderSummary,
  getBoutiqueId,
  getDeliveryTime,
  getMerchantOrderId,
} from '../data/orderView';
import { requireMember } from '../requireMember';
import { getSite } from '../site';
import type { Account, AddressEntry, MarketplaceState, Order, ReturnEntry } from '../state';

const DAY = 24 * 3600_000;
const HALF_DAYS = ['9am - 1pm', '1pm - 6pm'];

const DROP_OFF_POINT: AddressEntry = {
  Id: 7001,
  Name: 'Corvane Client Care',
  Line1: '12 Larkhill Arcade',
  Line2: 'Level 4',
  Line3: '',
  TownOrCity: 'Singapore',
  StateOrCounty: '',
  PostalCode: '104111',
  IdentityNumber: '',
  CountryId: 1,
  ContactNumber: { Number: '31580101', CountryCode: '65' },
};

interface OrderParameters {
  id: string;
  merchantOrderId: string;
  shipmentId: string;
  itemId: string;
}

function getParameters(request: FastifyRequest): OrderParameters {
  return request.params as OrderParameters;
}

function findOrder(request: FastifyRequest): { member: Account; order: Order } {
  const member = requireMember(request);
  const id = getParameters(request).id.toLowerCase();
  const order = member.orders.find((entry) => entry.id.toLowerCase() === id);
  if (!order) throw buildNotFound('This order');
  return { member, order };
}

/** The next working days, as the pickers show them. */
export function buildCollectionDates(count = 6): string[] {
  const dates: string[] = [];
  for (let time = Date.now() + DAY; dates.length < count; time += DAY) {
    const date = new Date(time);
    if (date.getUTCDay() % 6 !== 0) dates.push(date.toISOString().slice(0, 10));
  }
  return dates;
}

function readYearRange(query: unknown): { from: number; to: number } {
  const read = (key: string) => {
    const [month, day, year] = String((query as Record<string, string>)[key] ?? '').split('-');
    return Date.UTC(Number(year), Number(month) - 1, Number(day));
  };
  const from = read('request.startDate');
  const to = read('request.endDate');
  return { from: Number.isNaN(from) ? 0 : from, to: Number.isNaN(to) ? Infinity : to + DAY };
}

function buildReturnResult(member: Account, entry: ReturnEntry, request: FastifyRequest) {
  const order = member.orders.find(({ id }) => id === entry.orderId)!;
  const lines = order.lines.filter(({ id }) => entry.itemIds.includes(id));
  const isSendIn = entry.collectionType === 'SendIn';
  const collectionAddress =
    entry.collectionType === 'DropOff'
      ? DROP_OFF_POINT
      : (member.addresses.find(({ Id }) => Id === entry.addressId) ?? order.shippingAddress);
  const answer: ReturnResult = {
    Id: entry.id,
    OrderId: order.id,
    ReferenceNumber: `RTN${entry.id}`,
    CollectionType: { PickUp: 'Pick Up', DropOff: 'Drop Off', SendIn: 'Send In' }[
      entry.collectionType
    ],
    CollectionDate: entry.date,
    CollectionTime: entry.time,
    ...(collectionAddress && { CollectionAddress: buildAddress(collectionAddress) }),
    ...(order.billingAddress && {
      BillingAddress: { ...buildAddress(order.billingAddress), PhoneNumber: entry.phone },
    }),
    ...(order.shippingAddress && { ShippingAddress: buildAddress(order.shippingAddress) }),
    IsSameAsDeliveryAddress: entry.addressId === order.shippingAddress?.Id,
    IsLocalReturn: !isSendIn,
    IsBuyBackReturn: isSendIn,
    NextSteps: isSendIn
      ? [
          {
            Type: 'Step',
            StepNumber: 1,
            Title: 'Pack your pieces',
            AdditionalInfo: [{ Title: 'Box', Details: 'Use the box and dust bag they came in.' }],
          },
          {
            Type: 'Step',
            StepNumber: 2,
            Title: 'Hand over the parcel',
            AdditionalInfo: [
              { Title: 'Courier', Details: 'Any branch of Swift Courier takes it.' },
            ],
          },
          { Type: 'Warning', Title: 'Please keep the receipt until you have your refund.' },
        ]
      : [],
    TrackingNumber: isSendIn ? `SWR${entry.id}` : '',
    CourierName: 'Swift Courier',
    CreatedAt: new Date(entry.createdAt).toISOString(),
    Reason: entry.reason,
    MerchantOrderId: entry.merchantOrderId,
    Items: lines.map((line) => {
      const { Title, MerchantProductId } = buildOrderLine(member, order, line, getSite(request));
      return {
        Title,
        MerchantProductCode: String(MerchantProductId),
        SellerAmount: line.saleAmount,
      };
    }),
    TotalItemsAmount: lines.reduce((sum, { saleAmount }) => sum + saleAmount, 0),
    Shipments: [
      {
        DeliveredOn: new Date(getDeliveryTime(order)).toISOString(),
        TrackingId: `SW${order.id.slice(2)}`,
        Courier: 'Swift Courier',
      },
    ],
  };
  return answer;
}

export function registerOrderRoutes(api: FastifyInstance, state: MarketplaceState) {
  api.get('/orders', (request) => {
    const member = requireMember(request);
    const { from, to } = readYearRange(request.query);
    const orders = member.orders
      .filter(({ createdAt, isOpen }) => !isOpen && createdAt >= from && createdAt < to)
      .sort((a, b) => b.createdAt - a.createdAt);
    return { Orders: orders.map((order) => buildOrderSummary(member, order, getSite(request))) };
  });

  api.get('/orders/pending', (request) => ({
    PendingOrders: requireMember(request)
      .orders.filter(({ isOpen, creditsUsed }) => isOpen && creditsUsed > 0)
      .map(({ id, createdAt, grandTotal, creditsUsed }) => ({
        OrderId: id,
        OrderDate: new Date(createdAt).toISOString(),
        OrderTotal: grandTotal,
        CreditsUsed: creditsUsed,
      })),
  }));

  api.get('/orders/:id', (request) => {
    const { member, order } = findOrder(request);
    return buildOrder(member, order, getSite(request));
  });

  api.post('/orders/:id/abandon', (request) => {
    const { member, order } = findOrder(request);
    cancelOrder(member, order, 'PaymentCancelled');
    return { AvailableUserCredits: convertBalance(member.credits, request.shop) };
  });

  api.post('/orders/:id/banktransferreference', (request) => {
    const { order } = findOrder(request);
    const body = (request.body ?? {}) as Record<string, unknown>;
    order.transfer = {
      reference: readText(body.ReferenceNumber, 'ReferenceNumber'),
      initial: readText(body.PayerInitial, 'PayerInitial'),
    };
    return { Status: 'Ok' };
  });

  api.get('/orders/:id/vouchers/:itemId', (request) => {
    const { order } = findOrder(request);
    const { itemId } = getParameters(request);
    const line = order.lines.find(({ id }) => String(id) === itemId);
    if (!line?.vouchers) throw buildNotFound('This gift card');
    return {
      GiftVouchers: line.vouchers.map(({ id, code, status, share }) => ({
        Id: id,
        Code: code,
        Status: status,
        RedemptionValue: { Currency: request.shop.country.currency, Amount: line.saleAmount },
        ShareInfo: share ?? null,
      })),
    };
  });

  api.get('/orders/:courier/track/:number/:merchantOrderId', (request) => {
    const member = requireMember(request);
    const { merchantOrderId } = getParameters(request);
    const order = member.orders.find(({ id }) => merchantOrderId.startsWith(id));
    if (!order) throw buildNotFound('This parcel');
    const events: [number, string, string][] = [
      [6, 'Order received by the boutique', 'Milan'],
      [26, 'Collected by the courier', 'Milan'],
      [50, 'Arrived at the sorting centre', 'Singapore'],
      [58, 'Out for delivery', 'Singapore'],
      [64, 'Delivered and signed for', 'Singapore'],
    ];
    return {
      TrackingInfo: events
        .slice(0, order.status === 'Delivered' ? 5 : 3)
        .map(([hours, description, location]) => {
          const [date, time] = new Date(order.createdAt + hours * 3600_000)
            .toISOString()
            .split('T');
          return {
            Date: date,
            Time: time!.slice(0, 5),
            Description: description,
            Location: location,
          };
        })
        .reverse(),
    };
  });

  registerReturnRoutes(api, state);
}

function registerReturnRoutes(api: FastifyInstance, state: MarketplaceState) {
  const shipment = '/orders/:id/merchantorders/:merchantOrderId/shipments/:shipmentId';

  api.get(shipment, (request) => {
    const { member, order } = findOrder(request);
    const { merchantOrderId, shipmentId } = getParameters(request);
    const lines = order.lines.filter(
      (line) => getMerchantOrderId(order, getBoutiqueId(line)) === merchantOrderId,
    );
    if (lines.length === 0) throw buildNotFound('This parcel');
    const times = { Dates: buildCollectionDates(), Times: HALF_DAYS };
    const isLocal = request.shop.country.iso === 'SG';
    return {
      MerchantOrderId: merchantOrderId,
      ShipmentId: shipmentId,
      Items: lines.map((line) => buildOrderLine(member, order, line, getSite(request))),
      CanDropOff: isLocal,
      DropOffAddressesInfo: isLocal ? [{ Address: buildAddress(DROP_OFF_POINT), ...times }] : [],
      CanPickup: isLocal && order.shippingAddress != null,
      PickupAddressInfo: order.shippingAddress && {
        Address: buildAddress(order.shippingAddress),
        ...times,
      },
      CanSendIn: !isLocal,
      DateTimeChanged: true,
    };
  });

  api.get(`${shipment}/pickupdatetime`, (request) => {
    findOrder(request);
    return { Dates: buildCollectionDates(), Times: HALF_DAYS };
  });

  api.get('/orders/:id/merchantorders/:merchantOrderId/refundmethods', (request) => {
    const { order } = findOrder(request);
    const { itemIds } = request.query as { itemIds?: string | string[] };
    const ids = [itemIds ?? []].flat();
    const amount = order.lines
      .filter(({ id }) => ids.includes(String(id)))
      .reduce((sum, { saleAmount, quantity }) => sum + saleAmount * quantity, 0);
    const original = order.payment.description;
    const methods: RefundMethod[] = [
      {
        MethodName: 'Credits',
        DisplayMethodName: 'Store credits',
        Remark: 'Available as soon as we have your return.',
        Items: [{ MethodName: 'Credits', DisplayMethodName: 'Store credits', Amount: amount }],
      },
      {
        MethodName: 'Original',
        DisplayMethodName: original,
        Remark: 'Within 7 to 14 working days.',
        Items: [{ MethodName: 'Original', DisplayMethodName: original, Amount: amount }],
      },
    ];
    return methods;
  });

  api.post('/orders/:id/requestreturn', (request) => {
    const { member, order } = findOrder(request);
    const body = (request.body ?? {}) as Record<string, unknown>;
    const items = (Array.isArray(body.Items) ? body.Items : []) as Record<string, unknown>[];
    const lines = order.lines.filter(({ id }) =>
      items.some(({ ItemId }) => String(ItemId) === String(id)),
    );
    if (lines.length === 0 || lines.some(({ returnId }) => returnId)) {
      throw new ApiFailure(400, 'Validation', 'Please choose what to return.', 'return.Items');
    }
    const collection = (body.Collection ?? {}) as Record<string, unknown>;
    const entry: ReturnEntry = {
      id: state.createId(),
      orderId: order.id,
      merchantOrderId: String(body.MerchantOrderId),
      itemIds: lines.map(({ id }) => id),
      collectionType: String(collection.CollectionType ?? 'PickUp'),
      date: String(collection.CollectionDate ?? ''),
      time: String(collection.CollectionTime ?? ''),
      phone: String(collection.ContactNumber ?? ''),
      addressId: body.ReturnAddressId == null ? null : Number(body.ReturnAddressId),
      reason: 'Returned goods',
      createdAt: Date.now(),
    };
    member.returns.push(entry);
    lines.forEach((line) => (line.returnId = entry.id));
    return buildReturnResult(member, entry, request);
  });

  const findReturn = (request: FastifyRequest) => {
    const member = requireMember(request);
    const entry = member.returns.find(({ id }) => String(id) === getParameters(request).id);
    if (!entry) throw buildNotFound('This return');
    return buildReturnResult(member, entry, request);
  };
  api.get('/returns/:id', findReturn);

  const documents = { airwaybill: 'Air waybill', invoice: 'Returns invoice' };
  for (const [name, title] of Object.entries(documents)) {
    api.get(`/returns/:id/${name}`, (request, reply) => {
      const { ReferenceNumber, OrderId, Items = [], TotalItemsAmount } = findReturn(request);
      const items = Items.map(({ Title, SellerAmount }) => `${Title}: ${SellerAmount}`);
      const heading = [`${title} ${ReferenceNumber}`, `Order ${OrderId}`];
      reply.type('application/pdf');
      return reply.send(buildPdf([...heading, ...items, `Total: ${TotalItemsAmount}`]));
    });
  }
}
