/*
 * Starts the app's order requests and keeps the answers its screens share. A creator hands
 * requestAction or changeAction a service call with the types of its started, success and failure
 * actions, and the reducer folds those actions into OrderState. Order details and gift vouchers
 * carry their ids in all three actions: the started action stores the ids, and an answer counts
 * only while they still match. The started action must therefore reach the reducer first.
 * Abandoned and pending orders, return info, refund methods and tracking have no case in the
 * reducer, so their answers leave this slice as it is.
 */
import { OrderService } from '../api/OrderService';
import type { ShipmentKey } from '../api/OrderService';
import { isSameId } from '../common/isSameId';
import type { ApiError } from '../common/types/ApiError';
import type { Identifier } from '../common/types/Identifier';
import type {
  GiftVoucher,
  Order,
  OrderList,
  PickUpDateTime,
  ReturnRequest,
  ReturnResult,
} from '../common/types/Order';
import { changeAction } from './change';
import { ProfileActions } from './ProfileActions';
import { requestAction } from './requestAction';
import type { AppAction } from './types';

/**
 * Both `data` and `error` are absent before the first request and while one is running; its end
 * fills in one of them.
 */
interface Request<Data> {
  isFetching: boolean;
  data?: Data;
  error?: ApiError;
}

/**
 * The order list's own request lies at the top level, beside the nested records. Its cases must
 * therefore clear `data` and `error` by name, while a nested record is replaced as a whole.
 */
export interface OrderState extends Request<OrderList> {
  /** `orderId` says whose order this is: every tab can show one, and they share this record. */
  orderDetail: Request<Order> & { orderId?: Identifier };
  requestReturn: { isOngoing: boolean; data?: ReturnResult; error?: ApiError };
  confirmTransfer: Request<unknown>;
  /** The ids say which order line the codes belong to. */
  giftCardList: Request<{ GiftVouchers?: GiftVoucher[] }> & {
    orderId?: Identifier;
    itemId?: Identifier;
  };
  /**
   * `data` is null, not absent, before the first answer, during a request and after a failure.
   */
  pickUpDateTime: { isFetching: boolean; data: PickUpDateTime | null; error?: ApiError };
  /** A list that was loaded before this order was made lacks it. */
  latestOrderId?: Identifier;
}

/**
 * FORGET_ORDER_DETAIL puts this very `orderDetail` object back, so nothing may change it in place.
 */
const initialState: OrderState = {
  isFetching: false,
  orderDetail: { isFetching: false },
  requestReturn: { isOngoing: false },
  confirmTransfer: { isFetching: false },
  giftCardList: { isFetching: false },
  pickUpDateTime: { isFetching: false, data: null },
};

/**
 * The reducer tells actions apart by these strings alone, so another slice that used one of them
 * would set off the case here too.
 */
const ActionType = {
  ORDER_MADE: 'ORDER_MADE',
  ORDER_FETCHING: 'ORDER_FETCHING',
  ORDER_FETCH_SUCCESS: 'ORDER_FETCH_SUCCESS',
  ORDER_FETCH_FAILURE: 'ORDER_FETCH_FAILURE',
  ORDER_DETAIL_FETCHING: 'ORDER_DETAIL_FETCHING',
  ORDER_DETAIL_FETCH_SUCCESS: 'ORDER_DETAIL_FETCH_SUCCESS',
  ORDER_DETAIL_FETCH_FAILURE: 'ORDER_DETAIL_FETCH_FAILURE',
  FORGET_ORDER_DETAIL: 'FORGET_ORDER_DETAIL',
  REQUEST_RETURN: 'REQUEST_RETURN',
  REQUEST_RETURN_SUCCESS: 'REQUEST_RETURN_SUCCESS',
  REQUEST_RETURN_FAILURE: 'REQUEST_RETURN_FAILURE',
  CONFIRM_TRANSFER: 'CONFIRM_TRANSFER',
  CONFIRM_TRANSFER_SUCCESS: 'CONFIRM_TRANSFER_SUCCESS',
  CONFIRM_TRANSFER_FAILURE: 'CONFIRM_TRANSFER_FAILURE',
  ABANDON_ORDER: 'ABANDON_ORDER',
  ABANDON_ORDER_SUCCESS: 'ABANDON_ORDER_SUCCESS',
  ABANDON_ORDER_FAILURE: 'ABANDON_ORDER_FAILURE',
  FETCH_INCOMPLETE_ORDER: 'FETCH_INCOMPLETE_ORDER',
  FETCH_INCOMPLETE_ORDER_SUCCESS: 'FETCH_INCOMPLETE_ORDER_SUCCESS',
  FETCH_INCOMPLETE_ORDER_FAILURE: 'FETCH_INCOMPLETE_ORDER_FAILURE',
  FETCH_RETURN_INFO: 'FETCH_RETURN_INFO',
  FETCH_RETURN_INFO_SUCCESS: 'FETCH_RETURN_INFO_SUCCESS',
  FETCH_RETURN_INFO_FAILURE: 'FETCH_RETURN_INFO_FAILURE',
  FETCH_REFUND_METHODS: 'FETCH_REFUND_METHODS',
  FETCH_REFUND_METHODS_SUCCESS: 'FETCH_REFUND_METHODS_SUCCESS',
  FETCH_REFUND_METHODS_FAILURE: 'FETCH_REFUND_METHODS_FAILURE',
  GIFT_VOUCHERS_FETCHING: 'GIFT_VOUCHERS_FETCHING',
  GIFT_VOUCHERS_SUCCESS: 'GIFT_VOUCHERS_SUCCESS',
  GIFT_VOUCHERS_FAILURE: 'GIFT_VOUCHERS_FAILURE',
  FETCH_ORDER_TRACKING_INFO: 'FETCH_ORDER_TRACKING_INFO',
  FETCH_ORDER_TRACKING_INFO_SUCCESS: 'FETCH_ORDER_TRACKING_INFO_SUCCESS',
  FETCH_ORDER_TRACKING_INFO_FAILURE: 'FETCH_ORDER_TRACKING_INFO_FAILURE',
  FETCH_PICKUP_DATE_TIME: 'FETCH_PICKUP_DATE_TIME',
  FETCH_PICKUP_DATE_TIME_SUCCESS: 'FETCH_PICKUP_DATE_TIME_SUCCESS',
  FETCH_PICKUP_DATE_TIME_FAILURE: 'FETCH_PICKUP_DATE_TIME_FAILURE',
} as const;

const ActionCreator = {
  // A plain action without a request. Called without an id, it clears `latestOrderId`.
  noteOrder: (orderId?: Identifier): AppAction => ({ type: ActionType.ORDER_MADE, orderId }),

  fetchOrders: (year?: number | string) =>
    requestAction({
      started: ActionType.ORDER_FETCHING,
      success: ActionType.ORDER_FETCH_SUCCESS,
      failure: ActionType.ORDER_FETCH_FAILURE,
      call: () => OrderService.listOrders({ year }),
    }),

  // A caller may pass another loader that takes `{ id }`, and its answer lands in the same record.
  // The default is taken off OrderService and called without it, so loadOrder can't rely on
  // `this`.
  fetchOrderDetail: (orderId: Identifier, load = OrderService.loadOrder) =>
    requestAction({
      started: { type: ActionType.ORDER_DETAIL_FETCHING, orderId },
      success: ActionType.ORDER_DETAIL_FETCH_SUCCESS,
      failure: ActionType.ORDER_DETAIL_FETCH_FAILURE,
      call: () => load({ id: orderId }),
      // reduceOrderDetail compares this id with the stored one. The failure needs it as well, or a
      // late error couldn't be told from one of the present order.
      successFields: () => ({ orderId }),
      failureFields: { orderId },
    }),

  /** For an order that is about to change elsewhere: its page loads it again. */
  forgetOrderDetail: (): AppAction => ({ type: ActionType.FORGET_ORDER_DETAIL }),

  // The state has room for one return and keeps no order id with it, so starting another return
  // drops the result of the one before.
  requestReturn: (orderId: Identifier, request: ReturnRequest) =>
    changeAction({
      started: ActionType.REQUEST_RETURN,
      success: ActionType.REQUEST_RETURN_SUCCESS,
      failure: ActionType.REQUEST_RETURN_FAILURE,
      call: () => OrderService.requestReturn(orderId, request),
    }),

  // The input type is read off the service method, so a change to that method's parameter shows up
  // here at compile time.
  confirmTransfer: (input: Parameters<typeof OrderService.bankTransferReference>[0]) =>
    changeAction({
      started: ActionType.CONFIRM_TRANSFER,
      success: ActionType.CONFIRM_TRANSFER_SUCCESS,
      failure: ActionType.CONFIRM_TRANSFER_FAILURE,
      call: () => OrderService.bankTransferReference(input),
    }),

  /** Gives the credits back that an unfinished order was holding. */
  abandonOrder: (orderId: Identifier) =>
    changeAction({
      started: ActionType.ABANDON_ORDER,
      success: ActionType.ABANDON_ORDER_SUCCESS,
      failure: ActionType.ABANDON_ORDER_FAILURE,
      call: () => OrderService.abandonOrder({ id: orderId }),
      // The reducer has no case for abandoned orders, so the credits in the answer are handed to
      // the profile actions here; otherwise the profile would keep its old amount.
      onAnswer: ({ AvailableUserCredits }, dispatch) => {
        dispatch(ProfileActions.ActionCreator.updateCredits(AvailableUserCredits));
      },
    }),

  // The slice doesn't store these orders, nor whether they are being fetched.
  listPendingOrders: (basketId: Identifier) =>
    requestAction({
      started: ActionType.FETCH_INCOMPLETE_ORDER,
      success: ActionType.FETCH_INCOMPLETE_ORDER_SUCCESS,
      failure: ActionType.FETCH_INCOMPLETE_ORDER_FAILURE,
      call: () => OrderService.pendingOrders({ basketId }),
    }),

  fetchReturnInfo: (shipment: ShipmentKey) =>
    requestAction({
      started: ActionType.FETCH_RETURN_INFO,
      success: ActionType.FETCH_RETURN_INFO_SUCCESS,
      failure: ActionType.FETCH_RETURN_INFO_FAILURE,
      call: () => OrderService.fetchReturnInfo(shipment),
    }),

  // The shipment's key alone isn't enough: the address book entry goes to the service with it, in
  // one object.
  fetchPickUpDateTime: (input: ShipmentKey & { addressbookId: Identifier }) =>
    requestAction({
      started: ActionType.FETCH_PICKUP_DATE_TIME,
      success: ActionType.FETCH_PICKUP_DATE_TIME_SUCCESS,
      failure: ActionType.FETCH_PICKUP_DATE_TIME_FAILURE,
      call: () => OrderService.fetchPickUpDateTime(input),
    }),

  fetchRefundMethods: (input: Parameters<typeof OrderService.fetchRefundMethods>[0]) =>
    requestAction({
      started: ActionType.FETCH_REFUND_METHODS,
      success: ActionType.FETCH_REFUND_METHODS_SUCCESS,
      failure: ActionType.FETCH_REFUND_METHODS_FAILURE,
      call: () => OrderService.fetchRefundMethods(input),
    }),

  // One order can have several lines with codes, so both ids travel with each of the three
  // actions. With the order id alone, reduceGiftCards couldn't tell two lines of the same order
  // apart.
  fetchGiftVouchers: ({ orderId, itemId }: { orderId: Identifier; itemId: Identifier }) =>
    requestAction({
      started: { type: ActionType.GIFT_VOUCHERS_FETCHING, orderId, itemId },
      success: ActionType.GIFT_VOUCHERS_SUCCESS,
      failure: ActionType.GIFT_VOUCHERS_FAILURE,
      call: () => OrderService.fetchGiftVouchers({ orderId, itemId }),
      successFields: () => ({ orderId, itemId }),
      failureFields: { orderId, itemId },
    }),

  fetchOrderTrackingInfo: (input: Parameters<typeof OrderService.fetchOrderTrackingInfo>[0]) =>
    requestAction({
      started: ActionType.FETCH_ORDER_TRACKING_INFO,
      success: ActionType.FETCH_ORDER_TRACKING_INFO_SUCCESS,
      failure: ActionType.FETCH_ORDER_TRACKING_INFO_FAILURE,
      call: () => OrderService.fetchOrderTrackingInfo(input),
    }),
};

/** An order that is no longer the one asked for changes nothing when its answer comes late. */
function reduceOrderDetail(
  detail: OrderState['orderDetail'],
  { type, orderId, data, error }: AppAction,
): OrderState['orderDetail'] {
  // The cast only satisfies the compiler; the id is there because fetchOrderDetail puts it into
  // all three actions.
  const id = orderId as Identifier;
  if (type === ActionType.ORDER_DETAIL_FETCHING) {
    // Leaves out the old data and error, even when the same order is loaded again, and makes this
    // id the one that later answers are measured against.
    return { isFetching: true, orderId: id };
  }
  // If order 5 is asked for and then order 6, the record holds 6. The answer for 5 then returns
  // the record untouched, still fetching, until the answer for 6 comes.
  if (!isSameId(id, detail.orderId)) {
    return detail;
  }
  // Reducer passes in just three types and the started one has returned above, so whatever isn't a
  // success here is a failure.
  return type === ActionType.ORDER_DETAIL_FETCH_SUCCESS
    ? { isFetching: false, orderId: id, data: data as Order }
    : { isFetching: false, orderId: id, error };
}

/** Codes are money: those of another order line must never stand in for the ones asked for. */
function reduceGiftCards(
  list: OrderState['giftCardList'],
  { type, data, error, ...action }: AppAction,
): OrderState['giftCardList'] {
  // The same two ids go into each new record below, so a later answer can be compared with them.
  const line = { orderId: action.orderId as Identifier, itemId: action.itemId as Identifier };
  if (type === ActionType.GIFT_VOUCHERS_FETCHING) {
    // The codes of the line shown before go at once, not when the new answer arrives.
    return { isFetching: true, ...line };
  }
  if (!isSameId(line.orderId, list.orderId) || !isSameId(line.itemId, list.itemId)) {
    return list;
  }
  return type === ActionType.GIFT_VOUCHERS_SUCCESS
    ? { isFetching: false, ...line, data: data as typeof list.data }
    : { isFetching: false, ...line, error };
}

/**
 * Redux first calls this without a state, which gives `initialState`. A handled action gives a new
 * object, and the parts it doesn't touch keep their identity.
 */
function Reducer(state: OrderState = initialState, action: AppAction): OrderState {
  const error = action.error;
  switch (action.type) {
    case ActionType.ORDER_MADE:
      return { ...state, latestOrderId: action.orderId as Identifier };
    case ActionType.ORDER_FETCHING:
      // The old list is removed at the start, so a list asked for with another year never appears
      // under the new request. Clearing the error here is also why the success case needn't.
      return { ...state, isFetching: true, data: undefined, error: undefined };
    case ActionType.ORDER_FETCH_SUCCESS:
      // `latestOrderId` stays as it was: a loaded list doesn't reset it.
      return { ...state, isFetching: false, data: action.data as OrderList };
    case ActionType.ORDER_FETCH_FAILURE:
      return { ...state, isFetching: false, error };
    case ActionType.ORDER_DETAIL_FETCHING:
    case ActionType.ORDER_DETAIL_FETCH_SUCCESS:
    case ActionType.ORDER_DETAIL_FETCH_FAILURE:
      // A dropped late answer still gives a new outer state, but `orderDetail` inside it remains
      // the same object.
      return { ...state, orderDetail: reduceOrderDetail(state.orderDetail, action) };
    case ActionType.FORGET_ORDER_DETAIL:
      // The initial record has no order id, so an answer still on its way no longer finds the id
      // it was asked for.
      return { ...state, orderDetail: initialState.orderDetail };
    case ActionType.REQUEST_RETURN:
      // Replacing the whole record removes the result or error of an earlier return.
      return { ...state, requestReturn: { isOngoing: true } };
    case ActionType.REQUEST_RETURN_SUCCESS:
      return { ...state, requestReturn: { isOngoing: false, data: action.data as ReturnResult } };
    case ActionType.REQUEST_RETURN_FAILURE:
      return { ...state, requestReturn: { isOngoing: false, error } };
    case ActionType.CONFIRM_TRANSFER:
      return { ...state, confirmTransfer: { isFetching: true } };
    case ActionType.CONFIRM_TRANSFER_SUCCESS:
      return { ...state, confirmTransfer: { isFetching: false, data: action.data } };
    case ActionType.CONFIRM_TRANSFER_FAILURE:
      return { ...state, confirmTransfer: { isFetching: false, error } };
    case ActionType.GIFT_VOUCHERS_FETCHING:
    case ActionType.GIFT_VOUCHERS_SUCCESS:
    case ActionType.GIFT_VOUCHERS_FAILURE:
      return { ...state, giftCardList: reduceGiftCards(state.giftCardList, action) };
    case ActionType.FETCH_PICKUP_DATE_TIME:
      // Null stands for no answer yet, as the type demands, so times found for an earlier address
      // don't linger.
      return { ...state, pickUpDateTime: { isFetching: true, data: null } };
    case ActionType.FETCH_PICKUP_DATE_TIME_SUCCESS: {
      const data = action.data as PickUpDateTime;
      return { ...state, pickUpDateTime: { isFetching: false, data } };
    }
    case ActionType.FETCH_PICKUP_DATE_TIME_FAILURE:
      return { ...state, pickUpDateTime: { isFetching: false, data: null, error } };
    default:
      // Must be the same object, so that those who compare by reference see no change for other
      // slices' actions.
      return state;
  }
}

export const OrderActions = { ActionType, ActionCreator, Reducer };
