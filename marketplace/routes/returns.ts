/*
 * Lets a member send bought pieces back: it tells how a parcel can travel, which collection slots
 * and refund methods there are, records the return and shows it again, also as two PDF papers. A
 * client reads the options and then posts its choice to requestreturn, which stores a ReturnEntry
 * on the member and marks the order lines with its id. The entry holds ids and the collection
 * details; buildReturnResult works out the rest from the order at each read. The PDF routes use
 * the same lookup as the plain one, so their figures agree.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { RefundMethod, ReturnResult } from '../../App/core/common/types/Order';
import { ApiFailure, buildNotFound } from '../apiFailure';
import { buildPdf } from '../buildPdf';
import { buildAddress } from '../data/addressView';
import { buildCollectionDates, nameDay } from '../data/buildCollectionDates';
import { getDeliveryTime } from '../data/orderTimes';
import { buildOrderLine, canReturn, convertOrder } from '../data/orderView';
import { getBoutiqueId, getMerchantOrderId } from '../data/merchantOrders';
import { getProduct } from '../data/products';
import { readBody } from '../readBody';
import { requireMember } from '../requireMember';
import { getOrderParameters, requireOrder } from '../requireOrder';
import { getSite } from '../site';
import type { Account, AddressEntry, MarketplaceState, ReturnEntry } from '../state';

/**
 * The two lists are independent: each date can go with either time.
 */
const buildSlots = () => ({
  Dates: buildCollectionDates().map(nameDay),
  Times: ['9am - 1pm', '1pm - 6pm'],
});

/**
 * Has the shape of a member's own address, so that buildAddress can take either one.
 */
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

/**
 * Needs an entry whose order is still among the member's orders, or reading it fails. Amounts come
 * from the order converted for the shop of this request, because the entry holds none.
 */
function buildReturnResult(member: Account, entry: ReturnEntry, request: FastifyRequest) {
  const paid = member.orders.find(({ id }) => id === entry.orderId)!;
  const order = convertOrder(paid, request.shop);
  const lines = order.lines.filter(({ id }) => entry.itemIds.includes(id));
  const isSendIn = entry.collectionType === 'SendIn';
  // What came from abroad is bought back by the marketplace, and travels with papers.
  const isLocal = lines.every(
    (line) => getProduct(line.productId)?.boutique.country === 'Singapore',
  );
  // A drop-off uses the counter's address, other types the member's address with the stored id. If
  // that id is null or matches no address any more, the delivery address of the order steps in; if
  // this is missing too, CollectionAddress is left out of the answer.
  const collectionAddress =
    entry.collectionType === 'DropOff'
      ? DROP_OFF_POINT
      : (member.addresses.find(({ Id }) => Id === entry.addressId) ?? order.shippingAddress);
  // One piece from abroad makes the whole return a buy-back, and a product that getProduct does
  // not find counts as from abroad. A missing address is spread as nothing, so its key is absent
  // rather than empty. Sent-in parcels get a tracking number, pick-ups just when the return is not
  // local: return 512 has the reference RTN512 and, in these cases, the tracking number SWR512.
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
    IsLocalReturn: isLocal,
    IsBuyBackReturn: !isLocal,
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
    TrackingNumber:
      isSendIn || (entry.collectionType === 'PickUp' && !isLocal) ? `SWR${entry.id}` : '',
    CourierName: 'Swift Courier',
    CreatedAt: new Date(entry.createdAt).toISOString(),
    Reason: entry.reason,
    MerchantOrderId: entry.merchantOrderId,
    Items: lines.map((line) => {
      // Uses the same builder as the parcel route, so a piece has the same title and code before
      // and after its return.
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

/** What was bought goes back: by parcel, by courier or over the counter. */
export function registerReturnRoutes(api: FastifyInstance, state: MarketplaceState) {
  // Shared by the parcel route and its pickupdatetime child; the handlers rely on the parameter
  // names in it.
  const shipment = '/orders/:id/merchantorders/:merchantOrderId/shipments/:shipmentId';

  api.get(shipment, (request) => {
    const { member, order: paid } = requireOrder(request);
    const order = convertOrder(paid, request.shop);
    const { merchantOrderId, shipmentId } = getOrderParameters(request);
    // The merchant order id is worked out from the order and the boutique of each line, so a
    // parcel is made of the lines whose result equals the id in the path. An id that fits no line
    // ends as not found.
    const lines = order.lines.filter(
      (line) => getMerchantOrderId(order, getBoutiqueId(line)) === merchantOrderId,
    );
    if (lines.length === 0) {
      throw buildNotFound('This parcel');
    }
    const times = buildSlots();
    // Local means the Singapore shop here, whereas IsLocalReturn in buildReturnResult goes by
    // where the pieces came from. In other shops sending in is the one way left. PickupAddressInfo
    // is filled whenever the order has a delivery address, so CanPickup, not its presence, tells
    // whether a courier comes.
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
      CanSendIn: true,
      DateTimeChanged: true,
    };
  });

  api.get(`${shipment}/pickupdatetime`, (request) => {
    // Called for its check alone: the slots do not depend on the order.
    requireOrder(request);
    return buildSlots();
  });

  api.get('/orders/:id/merchantorders/:merchantOrderId/refundmethods', (request) => {
    const order = convertOrder(requireOrder(request).order, request.shop);
    const { itemIds } = request.query as { itemIds?: string | string[] };
    // A query key given once arrives as a string, a repeated one as an array. After flat() both
    // are lists: itemIds=4 gives ['4'], and no key gives [].
    const ids = [itemIds ?? []].flat();
    // Ids are compared as text because query values are strings. A chosen line at 200 with
    // quantity 2 adds 400; without a match the amount is 0.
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
    const { member, order } = requireOrder(request);
    const body = readBody(request);
    // Anything but an array counts as nothing chosen and meets the 400 below.
    const items = (Array.isArray(body.Items) ? body.Items : []) as Record<string, unknown>[];
    // Filters the lines of the order rather than the posted items, so unknown ids drop out and an
    // item named twice counts once.
    const lines = order.lines.filter(({ id }) =>
      items.some(({ ItemId }) => String(ItemId) === String(id)),
    );
    // The length test is needed because every() is true for an empty list. A single line that
    // canReturn refuses rejects the whole request before anything is stored.
    if (lines.length === 0 || !lines.every((line) => canReturn(member, order, line))) {
      throw new ApiFailure(400, 'Validation', 'Please choose what to return.', 'return.Items');
    }
    const collection = (body.Collection ?? {}) as Record<string, unknown>;
    // A missing CollectionType counts as PickUp. The address id stays null when none is given,
    // because Number(null) would be 0 and pass for an id.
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
    // Marks the lines of the order as requireOrder gives it, not those of an order converted for
    // one shop.
    lines.forEach((line) => (line.returnId = entry.id));
    return buildReturnResult(member, entry, request);
  });

  // Searches the member's own returns, so the id of somebody else's return ends as not found. It
  // hands back the plain result, which lets the PDF routes build on it.
  const findReturn = (request: FastifyRequest) => {
    const member = requireMember(request);
    const entry = member.returns.find(({ id }) => String(id) === getOrderParameters(request).id);
    if (!entry) {
      throw buildNotFound('This return');
    }
    return buildReturnResult(member, entry, request);
  };
  api.get('/returns/:id', findReturn);

  // Each key becomes the end of a path and each value the heading of the paper, so a further paper
  // of this kind takes one more entry.
  const documents = { airwaybill: 'Air waybill', invoice: 'Returns invoice' };
  for (const [name, title] of Object.entries(documents)) {
    api.get(`/returns/:id/${name}`, (request, reply) => {
      // The paper is made from the same answer that the plain route sends: the heading, one line
      // for each piece, then the total.
      const { ReferenceNumber, OrderId, Items = [], TotalItemsAmount } = findReturn(request);
      const items = Items.map(({ Title, SellerAmount }) => `${Title}: ${SellerAmount}`);
      const heading = [`${title} ${ReferenceNumber}`, `Order ${OrderId}`];
      reply.type('application/pdf');
      return reply.send(buildPdf([...heading, ...items, `Total: ${TotalItemsAmount}`]));
    });
  }
}
