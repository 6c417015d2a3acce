/*
 * Loads the server's checkout and its coupons, sets address, payment method, card and tenure plan,
 * and places and confirms orders. Each creator turns a service call into a started action and then
 * a success or failure action; the reducer handles the checkout and coupons itself and leaves the
 * rest to reduceSubRequest, which looks for a matching row in SUB_REQUESTS. The setting steps
 * don't alter the held checkout, so new totals need another fetchCheckout. An order goes through
 * postCheckout, after a bank's check also postCheckout3DS, and then confirmCheckout.
 */
import { CheckoutService } from '../api/CheckoutService';
import { LaybyService } from '../api/LaybyService';
import { rejectEmptyAnswer } from '../api/rejectEmptyAnswer';
import { PaymentProviderName } from '../common/AppConstants';
import type { ApiError } from '../common/types/ApiError';
import type {
  CardRecord,
  Checkout,
  Checkout3DSInput,
  CheckoutCoupon,
  CheckoutOrderInput,
  LaybyPaymentForm,
  PaymentResult,
  PostCheckoutResponse,
} from '../common/types/Checkout';
import type { Identifier } from '../common/types/Identifier';
import { changeAction } from './change';
import { ProfileActions } from './ProfileActions';
import { requestAction, type SuccessAction } from './requestAction';
import type { AppAction, AppThunk } from './types';

/** The state of one kind of request. Each of its steps replaces the whole record. */
type SubRequest<Flag extends string, Data = unknown> = Record<Flag, boolean> & {
  data?: Data;
  error?: ApiError;
};

export interface CheckoutState {
  /**
   * Belongs to the load of the checkout alone, as do data and error; the requests below have flags
   * of their own.
   */
  isFetching: boolean;
  data?: Checkout;
  error?: ApiError;
  setShippingAddress: SubRequest<'isSetting'>;
  setBillingAddress: SubRequest<'isSetting'>;
  setPaymentMethod: SubRequest<'isSetting'>;
  setTenurePlan: SubRequest<'isSetting'>;
  /**
   * Absent until a card is first set: initialState has no record for it, so readers must allow for
   * undefined.
   */
  setPaymentCard?: SubRequest<'isSetting'>;
  removePaymentCard?: SubRequest<'isSetting'>;
  /** Also of the second post, after the bank's check. */
  postCheckout: SubRequest<'isPosting', PostCheckoutResponse>;
  postLaybyCheckout: SubRequest<'isPosting', LaybyPaymentForm>;
  /**
   * `discounts` is undefined during a load and after a failure, and [] before the first load or
   * when the server sends an empty list. A failure's error isn't kept.
   */
  fetchDiscounts: { isFetching: boolean; discounts?: CheckoutCoupon[] };
  confirmCheckout: SubRequest<'isConfirming', PaymentResult>;
}

/**
 * Some values differ from their keys: POST_CHECKOUT is sent as 'POSTING_CHECKOUT'. Each name in
 * SUB_REQUESTS needs a key of that name and two more ending in _SUCCESS and _FAILURE, because
 * reduceSubRequest builds the keys from it.
 */
const ActionType = {
  CHECKOUT_FETCHING: 'CHECKOUT_FETCHING',
  CHECKOUT_FETCH_SUCCESS: 'CHECKOUT_FETCH_SUCCESS',
  CHECKOUT_FETCH_FAILURE: 'CHECKOUT_FETCH_FAILURE',
  SET_SHIPPING_ADDR: 'SET_SHIPPING_ADDR',
  SET_SHIPPING_ADDR_SUCCESS: 'SET_SHIPPING_ADDR_SUCCESS',
  SET_SHIPPING_ADDR_FAILURE: 'SET_SHIPPING_ADDR_FAILURE',
  SET_BILLING_ADDR: 'SET_BILLING_ADDR',
  SET_BILLING_ADDR_SUCCESS: 'SET_BILLING_ADDR_SUCCESS',
  SET_BILLING_ADDR_FAILURE: 'SET_BILLING_ADDR_FAILURE',
  SET_PAYMENT_METHOD: 'SET_PAYMENT_METHOD',
  SET_PAYMENT_METHOD_SUCCESS: 'SET_PAYMENT_METHOD_SUCCESS',
  SET_PAYMENT_METHOD_FAILURE: 'SET_PAYMENT_METHOD_FAILURE',
  SET_TENURE_PLAN: 'SET_TENURE_PLAN',
  SET_TENURE_PLAN_SUCCESS: 'SET_TENURE_PLAN_SUCCESS',
  SET_TENURE_PLAN_FAILURE: 'SET_TENURE_PLAN_FAILURE',
  POST_CHECKOUT: 'POSTING_CHECKOUT',
  POST_CHECKOUT_SUCCESS: 'POST_CHECKOUT_SUCCESS',
  POST_CHECKOUT_FAILURE: 'POST_CHECKOUT_FAILURE',
  POST_LAYBY_CHECKOUT: 'POSTING_LAYBY_CHECKOUT',
  POST_LAYBY_CHECKOUT_SUCCESS: 'POST_LAYBY_CHECKOUT_SUCCESS',
  POST_LAYBY_CHECKOUT_FAILURE: 'POST_LAYBY_CHECKOUT_FAILURE',
  CONFIRM_CHECKOUT: 'CONFIRMING_CHECKOUT',
  CONFIRM_CHECKOUT_SUCCESS: 'CONFIRM_CHECKOUT_SUCCESS',
  CONFIRM_CHECKOUT_FAILURE: 'CONFIRM_CHECKOUT_FAILURE',
  FETCHING_DISCOUNTS: 'FETCHING_DISCOUNTS',
  FETCH_DISCOUNT_SUCCESS: 'FETCH_DISCOUNT_SUCCESS',
  FETCH_DISCOUNT_FAIL: 'FETCH_DISCOUNT_FAIL',
  APPLYING_DISCOUNT: 'APPLYING_DISCOUNT',
  APPLY_DISCOUNT_SUCCESS: 'APPLY_DISCOUNT_SUCCESS',
  APPLY_DISCOUNT_FAIL: 'APPLY_DISCOUNT_FAIL',
  REMOVING_DISCOUNT: 'REMOVING_DISCOUNT',
  REMOVE_DISCOUNT_SUCCESS: 'REMOVE_DISCOUNT_SUCCESS',
  REMOVE_DISCOUNT_FAIL: 'REMOVE_DISCOUNT_FAIL',
  SET_PAYMENT_CARD: 'SET_PAYMENT_CARD',
  SET_PAYMENT_CARD_SUCCESS: 'SET_PAYMENT_CARD_SUCCESS',
  SET_PAYMENT_CARD_FAILURE: 'SET_PAYMENT_CARD_FAILURE',
  REMOVE_PAYMENT_CARD: 'REMOVE_PAYMENT_CARD',
  REMOVE_PAYMENT_CARD_SUCCESS: 'REMOVE_PAYMENT_CARD_SUCCESS',
  REMOVE_PAYMENT_CARD_FAILURE: 'REMOVE_PAYMENT_CARD_FAILURE',
} as const;

/** The requests that keep a record of their own: state field, busy flag, name of the started type. */
const SUB_REQUESTS = [
  ['setShippingAddress', 'isSetting', 'SET_SHIPPING_ADDR'],
  ['setBillingAddress', 'isSetting', 'SET_BILLING_ADDR'],
  ['setPaymentMethod', 'isSetting', 'SET_PAYMENT_METHOD'],
  ['setTenurePlan', 'isSetting', 'SET_TENURE_PLAN'],
  ['setPaymentCard', 'isSetting', 'SET_PAYMENT_CARD'],
  ['removePaymentCard', 'isSetting', 'REMOVE_PAYMENT_CARD'],
  ['postCheckout', 'isPosting', 'POST_CHECKOUT'],
  ['postLaybyCheckout', 'isPosting', 'POST_LAYBY_CHECKOUT'],
  ['confirmCheckout', 'isConfirming', 'CONFIRM_CHECKOUT'],
] as const;

/** No changes by themselves: the payment that they begin tells how it ends. */
const POST_CHECKOUT = {
  started: ActionType.POST_CHECKOUT,
  success: ActionType.POST_CHECKOUT_SUCCESS,
  failure: ActionType.POST_CHECKOUT_FAILURE,
};

/**
 * Unset until the first load; it is read after a load has settled, by when loadCheckout has set
 * it.
 */
let latestLoad: Promise<Checkout>;

/**
 * The shopper pays for what the server holds, so the page must show nothing else: an overtaken load
 * ends as the latest one does, and an empty answer, which would read as a total of 0, fails.
 */
function loadCheckout(): Promise<Checkout> {
  const load = CheckoutService.getCheckout().then((answer) => rejectEmptyAnswer(answer));
  // Waits for one load, then asks whether it is still the latest. If load A is overtaken by B, A's
  // end starts a wait for B; when B settles as the latest, the callers of A and B both get B's
  // outcome. A load C begun meanwhile adds one more step.
  const followLatest = (followed: Promise<Checkout>): Promise<Checkout> => {
    const end = () => (followed === latestLoad ? followed : followLatest(latestLoad));
    // One handler serves both outcomes, so the failure of an overtaken load doesn't reach its
    // caller. Returning the settled promise itself passes on its value or its error.
    return followed.then(end, end);
  };
  // Set in the same turn as the request, before the load can settle; the next call replaces it and
  // thereby overtakes this load.
  latestLoad = load;
  return followLatest(load);
}

type UnreadResult = Promise<SuccessAction<unknown>>;

/*
 * Several of these give the caller the server's answer itself: the checkout and payment screens go
 * on with its order id, redirect flags or gateway form.
 */
const ActionCreator = {
  fetchCheckout: (): AppThunk<Promise<Checkout>> =>
    requestAction({
      started: ActionType.CHECKOUT_FETCHING,
      success: ActionType.CHECKOUT_FETCH_SUCCESS,
      failure: ActionType.CHECKOUT_FETCH_FAILURE,
      call: loadCheckout,
      // The caller gets the very object that the state holds, so it must not be changed in place.
      result: ({ data }) => data,
    }),

  listDiscounts: (): AppThunk<Promise<CheckoutCoupon[]>> =>
    requestAction({
      started: ActionType.FETCHING_DISCOUNTS,
      success: ActionType.FETCH_DISCOUNT_SUCCESS,
      failure: ActionType.FETCH_DISCOUNT_FAIL,
      call: CheckoutService.listDiscounts,
      // The reducer reads `discounts`, not `data`, so the list is lifted out of the answer here.
      successFields: ({ Discounts }) => ({ discounts: Discounts }),
      result: ({ data }) => data.Discounts,
    }),

  /** Changes nothing here: the caller refreshes the bag. */
  applyDiscount: (discountCode: string | null): AppThunk<UnreadResult> =>
    changeAction({
      started: ActionType.APPLYING_DISCOUNT,
      success: ActionType.APPLY_DISCOUNT_SUCCESS,
      failure: ActionType.APPLY_DISCOUNT_FAIL,
      call: () => CheckoutService.applyDiscount({ discountCode }),
    }),

  removeDiscount: (): AppThunk<UnreadResult> =>
    changeAction({
      started: ActionType.REMOVING_DISCOUNT,
      success: ActionType.REMOVE_DISCOUNT_SUCCESS,
      failure: ActionType.REMOVE_DISCOUNT_FAIL,
      call: CheckoutService.removeDiscount,
    }),

  setShippingAddress: (id: Identifier): AppThunk<UnreadResult> =>
    changeAction({
      started: ActionType.SET_SHIPPING_ADDR,
      success: ActionType.SET_SHIPPING_ADDR_SUCCESS,
      failure: ActionType.SET_SHIPPING_ADDR_FAILURE,
      call: () => CheckoutService.setShippingAddress({ id }),
    }),

  setBillingAddress: (id: Identifier): AppThunk<UnreadResult> =>
    changeAction({
      started: ActionType.SET_BILLING_ADDR,
      success: ActionType.SET_BILLING_ADDR_SUCCESS,
      failure: ActionType.SET_BILLING_ADDR_FAILURE,
      call: () => CheckoutService.setBillingAddress({ id }),
    }),

  // A Stripe card needs its provider named: left out, the card goes to the path for Adyen.
  setPaymentCard: (
    card: CardRecord,
    provider: string = PaymentProviderName.adyen,
  ): AppThunk<UnreadResult> =>
    changeAction({
      started: ActionType.SET_PAYMENT_CARD,
      success: ActionType.SET_PAYMENT_CARD_SUCCESS,
      failure: ActionType.SET_PAYMENT_CARD_FAILURE,
      call: () => CheckoutService.setPaymentCard(card, provider),
    }),

  // The provider goes along in the request: removing card '8' without naming one sends
  // PaymentProvider 'Adyen'.
  removePaymentCard: (
    cardId: string,
    provider: string = PaymentProviderName.adyen,
  ): AppThunk<UnreadResult> =>
    changeAction({
      started: ActionType.REMOVE_PAYMENT_CARD,
      success: ActionType.REMOVE_PAYMENT_CARD_SUCCESS,
      failure: ActionType.REMOVE_PAYMENT_CARD_FAILURE,
      call: () => CheckoutService.removePaymentCard(cardId, provider),
    }),

  setPaymentMethod: (code: string): AppThunk<UnreadResult> =>
    changeAction({
      started: ActionType.SET_PAYMENT_METHOD,
      success: ActionType.SET_PAYMENT_METHOD_SUCCESS,
      failure: ActionType.SET_PAYMENT_METHOD_FAILURE,
      call: () => CheckoutService.setPaymentMethod({ code }),
    }),

  /** `length` is a number of months. */
  setTenurePlan: (length: number): AppThunk<Promise<void>> =>
    changeAction({
      started: ActionType.SET_TENURE_PLAN,
      success: ActionType.SET_TENURE_PLAN_SUCCESS,
      failure: ActionType.SET_TENURE_PLAN_FAILURE,
      call: () => CheckoutService.setTenurePlan({ length }),
      // The caller learns that the step is done, or its error; the answer itself stays in the
      // state's setTenurePlan record.
      result: () => undefined,
    }),

  // The caller takes OrderId from the answer, for the second post or the confirmation. An answer
  // without an order rejects, even when its HTTP status is a good one.
  postCheckout: (order: CheckoutOrderInput): AppThunk<Promise<PostCheckoutResponse>> =>
    requestAction({
      ...POST_CHECKOUT,
      call: () => CheckoutService.postCheckout(order),
      result: ({ data }) => data,
    }),

  // Shares its action types with the first post, so its start wipes that answer from the state's
  // postCheckout. The caller must have kept the order id, which goes into `order`.
  postCheckout3DS: (order: Checkout3DSInput): AppThunk<Promise<PostCheckoutResponse>> =>
    requestAction({
      ...POST_CHECKOUT,
      call: () => CheckoutService.postCheckout3DS(order),
      result: ({ data }) => data,
    }),

  /** Pays the next instalment. */
  postLaybyCheckout: (order: { orderId: Identifier }): AppThunk<Promise<LaybyPaymentForm>> =>
    changeAction({
      started: ActionType.POST_LAYBY_CHECKOUT,
      success: ActionType.POST_LAYBY_CHECKOUT_SUCCESS,
      failure: ActionType.POST_LAYBY_CHECKOUT_FAILURE,
      call: () => LaybyService.postLaybyPayment(order),
      result: ({ data }) => data,
    }),

  /** The credits shown everywhere follow the order before the caller goes on. */
  confirmCheckout: (
    orderId: Identifier,
    transactionNumber?: string | null,
  ): AppThunk<Promise<PaymentResult>> =>
    requestAction({
      started: ActionType.CONFIRM_CHECKOUT,
      success: ActionType.CONFIRM_CHECKOUT_SUCCESS,
      failure: ActionType.CONFIRM_CHECKOUT_FAILURE,
      call: () => CheckoutService.confirmCheckout({ orderId, transactionNumber }),
      result: ({ data }, dispatch) => {
        // Dispatched before `data` is returned, so the profile is up to date when the caller's
        // promise resolves. A balance of 0 is taken over; an answer without one leaves the known
        // balance.
        dispatch(ProfileActions.ActionCreator.updateCredits(data.CreditsBalance));
        return data;
      },
    }),
};

const initialState: CheckoutState = {
  isFetching: false,
  setShippingAddress: { isSetting: false },
  setBillingAddress: { isSetting: false },
  setPaymentMethod: { isSetting: false },
  setTenurePlan: { isSetting: false },
  postCheckout: { isPosting: false },
  postLaybyCheckout: { isPosting: false },
  fetchDiscounts: { isFetching: false, discounts: [] },
  confirmCheckout: { isConfirming: false },
};

function reduceSubRequest(state: CheckoutState, { type, data, error }: AppAction): CheckoutState {
  // 'POSTING_CHECKOUT' matches none of the first six rows; in the seventh it equals
  // ActionType.POST_CHECKOUT, and postCheckout becomes {isPosting: true}. 'POST_CHECKOUT_SUCCESS'
  // then makes it {isPosting: false, data}.
  for (const [field, flag, name] of SUB_REQUESTS) {
    switch (type) {
      case ActionType[name]:
        return { ...state, [field]: { [flag]: true } };
      case ActionType[`${name}_SUCCESS`]:
        return { ...state, [field]: { [flag]: false, data } };
      case ActionType[`${name}_FAILURE`]:
        return { ...state, [field]: { [flag]: false, error } };
    }
  }
  // The discount steps have no row and end here, like the actions of other slices; the same object
  // comes back, so nothing counts as changed.
  return state;
}

function Reducer(state: CheckoutState = initialState, action: AppAction): CheckoutState {
  switch (action.type) {
    case ActionType.CHECKOUT_FETCHING:
      // The old checkout goes at once, so no outdated total stands there during the load or after
      // its failure.
      return { ...state, isFetching: true, data: undefined, error: undefined };
    case ActionType.CHECKOUT_FETCH_SUCCESS:
      return { ...state, isFetching: false, data: action.data as Checkout };
    case ActionType.CHECKOUT_FETCH_FAILURE:
      return { ...state, isFetching: false, error: action.error };

    case ActionType.FETCHING_DISCOUNTS:
      // The new record has no `discounts`, so the old coupons vanish as soon as a load starts.
      return { ...state, fetchDiscounts: { isFetching: true } };
    case ActionType.FETCH_DISCOUNT_SUCCESS: {
      const discounts = action.discounts as CheckoutCoupon[] | undefined;
      return { ...state, fetchDiscounts: { isFetching: false, discounts } };
    }
    case ActionType.FETCH_DISCOUNT_FAIL:
      return { ...state, fetchDiscounts: { isFetching: false } };

    default:
      return reduceSubRequest(state, action);
  }
}

/** The server's checkout, and the requests of the checkout's steps. */
export const CheckoutActions = { ActionType, ActionCreator, Reducer };
