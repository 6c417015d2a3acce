/*
 * Keeps the shopper's bag in step with the server: a load or change sends a request, and the
 * server's whole answer becomes the new bag. Loads go through loadBasket, changes of lines through
 * changeBasket, and credits, campaigns and insurance straight through changeAction. As answers can
 * arrive out of order, the shared counters moment and bagMoment decide whether a load is out of
 * date. The onAnswer steps move these counters; loads and line changes also set the badge there,
 * and all of these but the checkout refresh write the device's copy.
 */
import { AnalyticsManager } from '../analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../analytics/analyticsEvents';
import { BasketService } from '../api/BasketService';
import { CheckoutService } from '../api/CheckoutService';
import { rejectEmptyAnswer } from '../api/rejectEmptyAnswer';
import { Session } from '../api/Session';
import type { ApiError } from '../common/types/ApiError';
import type { Basket } from '../common/types/Basket';
import type { Checkout } from '../common/types/Checkout';
import type { Country } from '../common/types/Configuration';
import type { Identifier } from '../common/types/Identifier';
import { DeviceStore } from '../platform/DeviceStore';
import { changeAction } from './change';
import { requestAction, type SuccessAction } from './requestAction';
import type { AppAction, AppThunk } from './types';

export interface CartState {
  /**
   * Also true while a line is added, updated or removed, together with isUpdating.
   */
  isFetching: boolean;
  /** An add, update or remove is running. */
  isUpdating: boolean;
  /**
   * The last failure; a successful load clears it, and so does the start of a line change.
   */
  error?: ApiError;
  /** The last bag, or the last checkout, which holds every field of a bag. */
  data?: Basket | Checkout | null;
  /** The badge on the bag's tab. */
  itemCount?: number;
}

/** The profile slice, of which the bag only needs the country. */
interface ProfileWithCountry {
  currentCountry?: Country | null;
}

type BasketResult = Promise<SuccessAction<Basket>>;

/**
 * The store sees the values, not the keys: REMOVE_CART_SUCCESS is sent as 'REMOVING_CART_SUCCESS',
 * and REMOVE_CART_FAILED as 'REMOVING_CART_FAILED'.
 */
const ActionType = {
  LOADING_CARTS: 'LOADING_CARTS',
  LOAD_CARTS_SUCCESS: 'LOAD_CARTS_SUCCESS',
  LOAD_CARTS_FAIL: 'LOAD_CARTS_FAIL',
  ADDING_CART: 'ADDING_CART',
  ADD_CART_SUCCESS: 'ADD_CART_SUCCESS',
  ADD_CART_FAILED: 'ADD_CART_FAILED',
  UPDATING_CART: 'UPDATING_CART',
  UPDATE_CART_SUCCESS: 'UPDATE_CART_SUCCESS',
  UPDATE_CART_FAILED: 'UPDATE_CART_FAILED',
  REMOVING_CART: 'REMOVING_CART',
  REMOVE_CART_SUCCESS: 'REMOVING_CART_SUCCESS',
  REMOVE_CART_FAILED: 'REMOVING_CART_FAILED',
  APPLYING_CREDIT: 'APPLYING_CREDIT',
  APPLY_CREDIT_SUCCESS: 'APPLY_CREDIT_SUCCESS',
  APPLY_CREDIT_FAILURE: 'APPLY_CREDIT_FAILURE',
  REMOVING_CREDIT: 'REMOVING_CREDIT',
  REMOVE_CREDIT_SUCCESS: 'REMOVE_CREDIT_SUCCESS',
  REMOVE_CREDIT_FAILURE: 'REMOVE_CREDIT_FAILURE',
  APPLYING_CAMPAIGN: 'APPLYING_CAMPAIGN',
  APPLY_CAMPAIGN_SUCCESS: 'APPLY_CAMPAIGN_SUCCESS',
  APPLY_CAMPAIGN_FAILURE: 'APPLY_CAMPAIGN_FAILURE',
  REMOVING_CAMPAIGN: 'REMOVING_CAMPAIGN',
  REMOVE_CAMPAIGN_SUCCESS: 'REMOVE_CAMPAIGN_SUCCESS',
  REMOVE_CAMPAIGN_FAILURE: 'REMOVE_CAMPAIGN_FAILURE',
  SET_CART_BADGE_COUNT: 'SET_CART_BADGE_COUNT',
  APPLYING_SELLBACK_INSURANCE: 'APPLYING_SELLBACK_INSURANCE',
  APPLY_SELLBACK_INSURANCE_SUCCESS: 'APPLY_SELLBACK_INSURANCE_SUCCESS',
  APPLY_SELLBACK_INSURANCE_FAILURE: 'APPLY_SELLBACK_INSURANCE_FAILURE',
  REMOVING_SELLBACK_INSURANCE: 'REMOVING_SELLBACK_INSURANCE',
  REMOVE_SELLBACK_INSURANCE_SUCCESS: 'REMOVE_SELLBACK_INSURANCE_SUCCESS',
  REMOVE_SELLBACK_INSURANCE_FAILURE: 'REMOVE_SELLBACK_INSURANCE_FAILURE',
} as const;

/** The copy outlives the process; usage reports read its products and currency. */
function saveCopy(basket: Basket, profile?: ProfileWithCountry | null): void {
  // The write isn't awaited, so the badge and the success action don't wait for the device.
  // Without a known country the currency is left empty.
  void DeviceStore.saveCart({
    ...basket,
    currency: profile?.currentCountry?.CurrencyIsoCode ?? '',
  });
}

/**
 * The badge is held apart from the bag, so a count can be set without having the bag itself.
 */
function setCartItemCount(count?: number): AppAction {
  return { type: ActionType.SET_CART_BADGE_COUNT, count };
}

/** Counts loads as they are sent and changes as they are answered, to tell their order. */
let moment = 0;
/** The moment of the bag that the store holds. */
let bagMoment = 0;

/** The answer to a change is newer than that of any load which is still under way. */
function markChange(): void {
  // The number is drawn at the answer, not at the sending, which puts it above every load sent so
  // far. With a load sent at 1 and a change answered at 2, bagMoment is 2 and the load's answer is
  // out of date.
  bagMoment = ++moment;
}

/** A load that a newer bag has overtaken ends with that bag, whatever its own outcome. */
function loadBasket(
  call: () => Promise<Basket>,
  { onLoaded, keepsBag }: { onLoaded?: (basket: Basket) => void; keepsBag?: boolean },
): AppThunk<BasketResult> {
  return (dispatch, getState) => {
    // Drawn at dispatch, not when the creator is called, so a thunk that is built early and
    // dispatched later still counts as a new load.
    const askedAt = ++moment;
    // Runs once the load has settled, since the state may have changed meanwhile. Of two loads
    // sent at 1 and 2, let the second answer first: bagMoment becomes 2, and as 2 > 1 the first
    // ends with the second's bag. Answered in order, the second finds 1 > 2 false and brings its
    // own bag.
    const findNewer = () => {
      const { data } = getState().cart;
      // The state may have been emptied by a failed load, or hold an object without Boutiques;
      // then the load's own outcome counts, even if bagMoment is higher.
      return bagMoment > askedAt && data?.Boutiques ? data : undefined;
    };
    return dispatch(
      requestAction({
        started: ActionType.LOADING_CARTS,
        success: ActionType.LOAD_CARTS_SUCCESS,
        failure: ActionType.LOAD_CARTS_FAIL,
        // Both outcomes are checked: an overtaken load that fails would otherwise end in
        // LOAD_CARTS_FAIL, which can empty a bag newer than itself.
        call: () =>
          call().then(
            (basket) => findNewer() ?? basket,
            (error: unknown) => findNewer() ?? Promise.reject(error),
          ),
        onAnswer: (basket) => {
          // An overtaken load gets here too, and must not lower the number. Without max, once
          // loads 3 and 1 had answered in that order, bagMoment would be 1, and the late load 2
          // would pass for current.
          bagMoment = Math.max(bagMoment, askedAt);
          dispatch(setCartItemCount(basket.ItemCount));
          onLoaded?.(basket);
        },
        failureFields: keepsBag ? { keepsBag } : undefined,
      }),
    );
  };
}

/** Adding, updating and removing share their steps: copy first, then badge, then success. */
function changeBasket(
  types: { started: string; success: string; failure: string },
  call: () => Promise<Basket>,
  profile?: ProfileWithCountry | null,
): AppThunk<BasketResult> {
  return changeAction({
    ...types,
    call: async () => {
      // Read before the request goes out. If the count differs afterwards, the answer belongs to
      // the bag of an earlier session, and the present bag is asked for instead.
      const askedIn = Session.getCount();
      const basket = await call();
      // A sign-in in between has merged the guest's bag, which the answer shows, into the member's.
      return askedIn === Session.getCount() ? basket : BasketService.listCartItems();
    },
    onAnswer: (basket, dispatch) => {
      // From here on, each load still under way counts as overtaken.
      markChange();
      saveCopy(basket, profile);
      dispatch(setCartItemCount(basket.ItemCount));
    },
  });
}

const ActionCreator = {
  loadCart: (
    sendsAnalytics = false,
    { profile }: { profile?: ProfileWithCountry | null } = {},
  ): AppThunk<BasketResult> =>
    loadBasket(BasketService.listCartItems, {
      onLoaded: (basket) => {
        // If the load was overtaken, `basket` is the newer bag, so the copy doesn't fall back to
        // an old one.
        saveCopy(basket, profile);
        if (sendsAnalytics) {
          // The event gets the bag as {cart: {data}}, nested like the store's cart slice.
          AnalyticsManager.send(ANALYTICS_EVENTS.CART, { cart: { data: basket } });
        }
      },
    }),

  /** Refreshes the bag from the checkout. The saved copy stays, and after a failure the bag too. */
  listCheckoutItems: (): AppThunk<BasketResult> =>
    loadBasket(() => CheckoutService.getCheckout().then(rejectEmptyAnswer), { keepsBag: true }),

  // Product 7, variant 9 and quantity 2 are sent as ProductId 7, VariantId 9 and Quantity 2;
  // without an event, EventId goes out as null.
  addCart: (
    productId: Identifier,
    variantId: Identifier | undefined,
    quantityInBasket: number,
    eventId?: Identifier | null,
    profile?: ProfileWithCountry | null,
  ): AppThunk<BasketResult> =>
    changeBasket(
      {
        started: ActionType.ADDING_CART,
        success: ActionType.ADD_CART_SUCCESS,
        failure: ActionType.ADD_CART_FAILED,
      },
      () => BasketService.addCart({ productId, variantId, quantityInBasket, eventId }),
      profile,
    ),

  /** `id` is the bag line's. */
  updateCart: (
    id: Identifier,
    variantId: Identifier | undefined,
    quantityInBasket: number,
    profile?: ProfileWithCountry | null,
  ): AppThunk<BasketResult> =>
    changeBasket(
      {
        started: ActionType.UPDATING_CART,
        success: ActionType.UPDATE_CART_SUCCESS,
        failure: ActionType.UPDATE_CART_FAILED,
      },
      () => BasketService.updateCart({ id, variantId, quantityInBasket }),
      profile,
    ),

  removeFromCart: (id: Identifier, profile?: ProfileWithCountry | null): AppThunk<BasketResult> =>
    changeBasket(
      {
        started: ActionType.REMOVING_CART,
        success: ActionType.REMOVE_CART_SUCCESS,
        failure: ActionType.REMOVE_CART_FAILED,
      },
      () => BasketService.removeCartItem({ id }),
      profile,
    ),

  // Credits, campaigns and insurance set neither the badge nor the device's copy. They still need
  // markChange: without it, a load sent before them could answer later and put the former bag
  // back.
  applyCredits: (): AppThunk<BasketResult> =>
    changeAction({
      started: ActionType.APPLYING_CREDIT,
      success: ActionType.APPLY_CREDIT_SUCCESS,
      failure: ActionType.APPLY_CREDIT_FAILURE,
      call: CheckoutService.applyCredits,
      onAnswer: markChange,
    }),

  removeCredits: (): AppThunk<BasketResult> =>
    changeAction({
      started: ActionType.REMOVING_CREDIT,
      success: ActionType.REMOVE_CREDIT_SUCCESS,
      failure: ActionType.REMOVE_CREDIT_FAILURE,
      call: CheckoutService.removeCredits,
      onAnswer: markChange,
    }),

  applyCampaign: (campaignId: Identifier): AppThunk<BasketResult> =>
    changeAction({
      started: ActionType.APPLYING_CAMPAIGN,
      success: ActionType.APPLY_CAMPAIGN_SUCCESS,
      failure: ActionType.APPLY_CAMPAIGN_FAILURE,
      call: () => CheckoutService.applyCampaign(campaignId),
      onAnswer: markChange,
    }),

  removeCampaign: (campaignId: Identifier): AppThunk<BasketResult> =>
    changeAction({
      started: ActionType.REMOVING_CAMPAIGN,
      success: ActionType.REMOVE_CAMPAIGN_SUCCESS,
      failure: ActionType.REMOVE_CAMPAIGN_FAILURE,
      call: () => CheckoutService.removeCampaign(campaignId),
      onAnswer: markChange,
    }),

  setCartItemCount,

  applySellBackInsurance: (Period: string, BasketItemId: Identifier): AppThunk<BasketResult> =>
    changeAction({
      started: ActionType.APPLYING_SELLBACK_INSURANCE,
      success: ActionType.APPLY_SELLBACK_INSURANCE_SUCCESS,
      failure: ActionType.APPLY_SELLBACK_INSURANCE_FAILURE,
      call: () => CheckoutService.applySellBackInsurance({ Period, BasketItemId }),
      onAnswer: markChange,
    }),

  removeSellBackInsurance: (BasketItemId: Identifier): AppThunk<BasketResult> =>
    changeAction({
      started: ActionType.REMOVING_SELLBACK_INSURANCE,
      success: ActionType.REMOVE_SELLBACK_INSURANCE_SUCCESS,
      failure: ActionType.REMOVE_SELLBACK_INSURANCE_FAILURE,
      call: () => CheckoutService.removeSellBackInsurance({ BasketItemId }),
      onAnswer: markChange,
    }),
};

const initialState: CartState = { isFetching: false, isUpdating: false, itemCount: 0 };

/** Not after a change: the bag would stand there as it was before, and could be paid for. */
const keepsBag = (failure: AppAction) => Boolean(failure.keepsBag) && !failure.isFollowUp;

function Reducer(state: CartState = initialState, action: AppAction): CartState {
  // Just a cast: the cases that read `data` are those of success actions, which carry a bag.
  const data = action.data as Basket;
  const error = action.error;
  switch (action.type) {
    case ActionType.LOADING_CARTS:
    case ActionType.APPLYING_CREDIT:
    case ActionType.REMOVING_CREDIT:
    case ActionType.APPLYING_CAMPAIGN:
    case ActionType.REMOVING_CAMPAIGN:
      return { ...state, isFetching: true };

    case ActionType.LOAD_CARTS_SUCCESS:
      return { ...state, isFetching: false, data, error: undefined };
    case ActionType.LOAD_CARTS_FAIL:
      // After a failed plain load null takes the bag's place, so an old bag isn't taken for the
      // server's. The refresh from the checkout asks to keep it.
      return { ...state, isFetching: false, data: keepsBag(action) ? state.data : null, error };

    case ActionType.ADDING_CART:
    case ActionType.UPDATING_CART:
    case ActionType.REMOVING_CART:
      return { ...state, isFetching: true, isUpdating: true, error: undefined };
    case ActionType.ADD_CART_SUCCESS:
    case ActionType.UPDATE_CART_SUCCESS:
    case ActionType.REMOVE_CART_SUCCESS:
      return { ...state, isFetching: false, isUpdating: false, data, error: undefined };
    case ActionType.ADD_CART_FAILED:
    case ActionType.UPDATE_CART_FAILED:
    case ActionType.REMOVE_CART_FAILED:
      // The bag from before the change stays, next to the error.
      return { ...state, isFetching: false, isUpdating: false, error };

    case ActionType.APPLY_CREDIT_SUCCESS:
    case ActionType.REMOVE_CREDIT_SUCCESS:
    case ActionType.APPLY_CAMPAIGN_SUCCESS:
    case ActionType.REMOVE_CAMPAIGN_SUCCESS:
    case ActionType.APPLY_SELLBACK_INSURANCE_SUCCESS:
    case ActionType.REMOVE_SELLBACK_INSURANCE_SUCCESS:
      return { ...state, isFetching: false, data };
    case ActionType.APPLY_CREDIT_FAILURE:
    case ActionType.REMOVE_CREDIT_FAILURE:
    case ActionType.APPLY_CAMPAIGN_FAILURE:
    case ActionType.REMOVE_CAMPAIGN_FAILURE:
    case ActionType.APPLY_SELLBACK_INSURANCE_FAILURE:
    case ActionType.REMOVE_SELLBACK_INSURANCE_FAILURE:
      return { ...state, isFetching: false, error };

    case ActionType.SET_CART_BADGE_COUNT:
      // An undefined count replaces the old one as well.
      return { ...state, itemCount: action.count as number | undefined };
    default:
      return state;
  }
}

/** The bag, whose truth lives on the server. */
export const CartActions = { ActionType, ActionCreator, Reducer };
