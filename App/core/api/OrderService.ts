/*
 * Reads orders and handles what follows them: abandoning, bank transfer references, tracking,
 * vouchers and returns. For a return, the shipment's details, pick-up times and refund methods are
 * separate reads, and `requestReturn` then posts the request. Ids are escaped with `pathPart`
 * inside a path and with `queryValue` in a query. An order, its return details and the result of a
 * return request are refused when empty, because a screen could not show them.
 */
import type { Identifier } from '../common/types/Identifier';
import type {
  GiftVoucher,
  Order,
  OrderList,
  PendingOrder,
  PickUpDateTime,
  RefundMethod,
  ReturnRequest,
  ReturnResult,
  ShipmentReturnInfo,
  TrackingEvent,
} from '../common/types/Order';
import { rejectEmptyAnswer } from './rejectEmptyAnswer';
import { get, getInTime, getList, post, readList } from './request';
import { pathPart, queryValue } from './urlParts';

/**
 * All three ids are needed, since a shipment is addressed through its order and its merchant
 * order: 1, 2 and 3 give `orders/1/merchantorders/2/shipments/3`.
 */
export interface ShipmentKey {
  id: Identifier;
  merchantOrderId: Identifier;
  shipmentId: Identifier;
}

function shipmentPath({ id, merchantOrderId, shipmentId }: ShipmentKey): string {
  return (
    `orders/${pathPart(id)}/merchantorders/${pathPart(merchantOrderId)}` +
    `/shipments/${pathPart(shipmentId)}`
  );
}

export const OrderService = {
  /** The orders of one calendar year, the current one when none is given. */
  listOrders({ year }: { year?: number | string } = {}) {
    // A year of 0 falls back to the current one too, which is taken from the device's clock in its
    // local time zone. For 2023 the range runs from 01-01-2023 to 12-31-2023.
    const shownYear = queryValue(year || new Date().getFullYear());
    // Month, day, year: the order in which the server reads them.
    return get<OrderList>(
      `orders?request.startDate=01-01-${shownYear}&request.endDate=12-31-${shownYear}`,
    );
  },

  pendingOrders({ basketId }: { basketId: Identifier }) {
    return get<{ PendingOrders?: PendingOrder[] }>(
      'orders/pending?basketId=' + queryValue(basketId),
    );
  },

  loadOrder({ id }: { id: Identifier }) {
    return getInTime<Order>('orders/' + pathPart(id)).then(rejectEmptyAnswer);
  },

  abandonOrder({ id }: { id: Identifier }) {
    return post<{ AvailableUserCredits?: number }>(`orders/${pathPart(id)}/abandon`);
  },

  bankTransferReference(input: {
    id: Identifier;
    referenceNumber?: string;
    payerInitial?: string;
  }) {
    return post<unknown>(`orders/${pathPart(input.id)}/banktransferreference`, {
      ReferenceNumber: input.referenceNumber,
      PayerInitial: input.payerInitial,
    });
  },

  fetchReturnInfo(shipment: ShipmentKey) {
    return get<ShipmentReturnInfo>(shipmentPath(shipment)).then(rejectEmptyAnswer);
  },

  fetchPickUpDateTime({ addressbookId, ...shipment }: ShipmentKey & { addressbookId: Identifier }) {
    // The server's own spelling, with three d's.
    const query = '/pickupdatetime?adddressBookId=' + queryValue(addressbookId);
    // The address book id was split off in the parameter list, so `shipment` holds just the key
    // that the path is built from.
    return get<PickUpDateTime>(shipmentPath(shipment) + query);
  },

  fetchRefundMethods(input: {
    id: Identifier;
    merchantOrderId: Identifier;
    itemIds?: Identifier[];
  }) {
    // The name is repeated for each id, so 5 and 8 become `itemIds=5&itemIds=8`. Without ids the
    // query stays empty.
    const query = (input.itemIds ?? []).map((itemId) => 'itemIds=' + queryValue(itemId)).join('&');
    // `getList` is handed `getInTime` as the way to send this request.
    return getList<RefundMethod>(
      `orders/${pathPart(input.id)}/merchantorders/${pathPart(input.merchantOrderId)}` +
        `/refundmethods?${query}`,
      getInTime,
    );
  },

  fetchGiftVouchers({ orderId, itemId }: { orderId: Identifier; itemId: Identifier }) {
    return get<{ GiftVouchers?: GiftVoucher[] }>(
      `orders/${pathPart(orderId)}/vouchers/${pathPart(itemId)}`,
    );
  },

  async fetchOrderTrackingInfo(input: {
    courier: string;
    trackingNumber: string;
    merchantOrderId: Identifier;
  }) {
    // The part after `orders/` is the courier here, not an order's id, so the order of the three
    // values must stay as it is.
    const answer = await get<{ TrackingInfo?: TrackingEvent[] }>(
      `orders/${pathPart(input.courier)}/track/${pathPart(input.trackingNumber)}` +
        `/${pathPart(input.merchantOrderId)}`,
    );
    // Only the events are passed on; anything else in the answer is dropped.
    return { TrackingInfo: readList(answer, 'TrackingInfo') };
  },

  requestReturn(id: Identifier, request: ReturnRequest) {
    return post<ReturnResult>(`orders/${pathPart(id)}/requestreturn`, request).then(
      rejectEmptyAnswer,
    );
  },
};
