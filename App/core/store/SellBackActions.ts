/*
 * Builds the thunks for selling back, from lists, details and the catalogue to submitting,
 * cancelling and answering a price change. Each pairs one call with three action types, for its
 * beginning, success and failure. Submitting, cancelling and the price change go through
 * `changeAction`, the rest through `requestAction`. The reducer reacts only to submissions and to
 * the promotion, so the other actions pass through the slice without a trace.
 */
import { SellBackService } from '../api/SellBackService';
import type { ApiError } from '../common/types/ApiError';
import type { Identifier } from '../common/types/Identifier';
import type { SellBackPromotion, SellBackSubmissionResult } from '../common/types/SellBack';
import { changeAction } from './change';
import { requestAction } from './requestAction';
import type { AppAction, AppThunk } from './types';

/** Only the promotion is kept; every other answer goes to the screen that asked. */
export interface SellBackState {
  /**
   * Stands for the promotion alone: loading items, sales or details doesn't set it.
   */
  isFetching: boolean;
  /** A sell is being submitted, perhaps from a form that was left meanwhile. */
  isSubmitting: boolean;
  /**
   * Comes from the promotion alone; a failed submission leaves nothing here. It stays during a
   * retry and goes with the next success.
   */
  error?: ApiError;
  /**
   * Undefined before the first success, and again after a load that fails.
   */
  promotion?: SellBackPromotion;
}

/**
 * A logout brings this back too, since `RootReducer` doesn't list the slice among those it keeps.
 */
const initialState: SellBackState = { isFetching: false, isSubmitting: false };

/**
 * Compare with these constants and not with text copied from their names: the type of a price
 * change that begins is 'SELL_BACK_ACCEPTING_PRICE_CHANGE', without the OR_CANCELLING of its key.
 * The keys for its success and failure also have a double underscore before PRICE.
 */
const ActionType = {
  SELL_BACK_ITEMS_FETCHING: 'SELL_BACK_ITEMS_FETCHING',
  SELL_BACK_ITEMS_SUCCESS: 'SELL_BACK_ITEMS_SUCCESS',
  SELL_BACK_ITEMS_FAILURE: 'SELL_BACK_ITEMS_FAILURE',
  SELL_BACK_SALES_FETCHING: 'SELL_BACK_SALES_FETCHING',
  SELL_BACK_SALES_SUCCESS: 'SELL_BACK_SALES_SUCCESS',
  SELL_BACK_SALES_FAILURE: 'SELL_BACK_SALES_FAILURE',
  SELL_BACK_INITIALISE: 'SELL_BACK_INITIALISE',
  SELL_BACK_INITIALISE_SUCCESS: 'SELL_BACK_INITIALISE_SUCCESS',
  SELL_BACK_INITIALISE_FAILURE: 'SELL_BACK_INITIALISE_FAILURE',
  SELL_BACK_SUBMITTING: 'SELL_BACK_SUBMITTING',
  SELL_BACK_SUBMIT_SUCCESS: 'SELL_BACK_SUBMIT_SUCCESS',
  SELL_BACK_SUBMIT_FAILURE: 'SELL_BACK_SUBMIT_FAILURE',
  SELL_BACK_DETAIL_FETCHING: 'SELL_BACK_DETAIL_FETCHING',
  SELL_BACK_DETAIL_SUCCESS: 'SELL_BACK_DETAIL_SUCCESS',
  SELL_BACK_DETAIL_FAILURE: 'SELL_BACK_DETAIL_FAILURE',
  SELL_BACK_CANCELING: 'SELL_BACK_CANCELING',
  SELL_BACK_CANCEL_SUCCESS: 'SELL_BACK_CANCEL_SUCCESS',
  SELL_BACK_CANCEL_FAILURE: 'SELL_BACK_CANCEL_FAILURE',
  // The values are older than the names, which came when refusing was added.
  SELL_BACK_ACCEPTING_OR_CANCELLING_PRICE_CHANGE: 'SELL_BACK_ACCEPTING_PRICE_CHANGE',
  SELL_BACK_ACCEPTING_OR_CANCELLING__PRICE_CHANGE_SUCCESS:
    'SELL_BACK_ACCEPTING_PRICE_CHANGE_SUCCESS',
  SELL_BACK_ACCEPTING_OR_CANCELLING__PRICE_CHANGE_FAILURE:
    'SELL_BACK_ACCEPTING_PRICE_CHANGE_FAILURE',
  SELL_BACK_CATALOGUE_DETAIL_FETCHING: 'SELL_BACK_CATALOGUE_DETAIL_FETCHING',
  SELL_BACK_CATALOGUE_DETAIL_SUCCESS: 'SELL_BACK_CATALOGUE_DETAIL_SUCCESS',
  SELL_BACK_CATALOGUE_DETAIL_FAILURE: 'SELL_BACK_CATALOGUE_DETAIL_FAILURE',
  SELL_BACK_CATALOGUE_WIDGET_FETCHING: 'SELL_BACK_CATALOGUE_WIDGET_FETCHING',
  SELL_BACK_CATALOGUE_WIDGET_SUCCESS: 'SELL_BACK_CATALOGUE_WIDGET_SUCCESS',
  SELL_BACK_CATALOGUE_WIDGET_FAILURE: 'SELL_BACK_CATALOGUE_WIDGET_FAILURE',
  SELL_BACK_CATALOGUE_INITIALISE: 'SELL_BACK_CATALOGUE_INITIALISE',
  SELL_BACK_CATALOGUE_INITIALISE_SUCCESS: 'SELL_BACK_CATALOGUE_INITIALISE_SUCCESS',
  SELL_BACK_CATALOGUE_INITIALISE_FAILURE: 'SELL_BACK_CATALOGUE_INITIALISE_FAILURE',
  SELL_BACK_PROMOTION_FETCHING: 'SELL_BACK_PROMOTION_FETCHING',
  SELL_BACK_PROMOTION_SUCCESS: 'SELL_BACK_PROMOTION_SUCCESS',
  SELL_BACK_PROMOTION_FAILURE: 'SELL_BACK_PROMOTION_FAILURE',
} as const;

/**
 * Building one of these actions asks the server for nothing: the service is called inside `call`,
 * which has yet to run.
 */
const ActionCreator = {
  listSellBackItems: () =>
    requestAction({
      started: ActionType.SELL_BACK_ITEMS_FETCHING,
      success: ActionType.SELL_BACK_ITEMS_SUCCESS,
      failure: ActionType.SELL_BACK_ITEMS_FAILURE,
      call: () => SellBackService.listSellBackItems(),
    }),

  // Both fields may be left out, and no default is filled in here.
  listSellBackSales: (page: { pageSize?: number; pageNumber?: number }) =>
    requestAction({
      started: ActionType.SELL_BACK_SALES_FETCHING,
      success: ActionType.SELL_BACK_SALES_SUCCESS,
      failure: ActionType.SELL_BACK_SALES_FAILURE,
      call: () => SellBackService.listSellBackSales(page),
    }),

  getSellBackDetail: ({ id }: { id: Identifier }) =>
    requestAction({
      started: ActionType.SELL_BACK_DETAIL_FETCHING,
      success: ActionType.SELL_BACK_DETAIL_SUCCESS,
      failure: ActionType.SELL_BACK_DETAIL_FAILURE,
      // Passes on a new object with the id alone, so a caller may hand over a whole sell without
      // its other fields reaching the service.
      call: () => SellBackService.getSellBack({ id }),
    }),

  /** The form is busy from the beginning of `submit`, whatever that does first. */
  submitSellBack: (submit: AppThunk<Promise<SellBackSubmissionResult>>) =>
    changeAction({
      started: ActionType.SELL_BACK_SUBMITTING,
      success: ActionType.SELL_BACK_SUBMIT_SUCCESS,
      failure: ActionType.SELL_BACK_SUBMIT_FAILURE,
      call: submit,
    }),

  // The input goes on as it is: a missing `sellbackIds` and an empty one aren't made equal here.
  sellBackInitialise: (input: { sellbackIds?: Identifier[] }) =>
    requestAction({
      started: ActionType.SELL_BACK_INITIALISE,
      success: ActionType.SELL_BACK_INITIALISE_SUCCESS,
      failure: ActionType.SELL_BACK_INITIALISE_FAILURE,
      call: () => SellBackService.initialiseSellBack(input),
    }),

  // Nothing in the slice shows that a cancellation is under way, so a screen that has to block a
  // second tap must keep track of it itself.
  cancelSellBack: ({ id }: { id: Identifier }) =>
    changeAction({
      started: ActionType.SELL_BACK_CANCELING,
      success: ActionType.SELL_BACK_CANCEL_SUCCESS,
      failure: ActionType.SELL_BACK_CANCEL_FAILURE,
      call: () => SellBackService.cancelSellBack({ id }),
    }),

  // Accepting and refusing share the same three types. Only `isAccepting` tells them apart, and it
  // goes to the service without being put on the action here.
  acceptOrCancelSellBackPriceChange: (input: { id: Identifier; isAccepting: boolean }) =>
    changeAction({
      started: ActionType.SELL_BACK_ACCEPTING_OR_CANCELLING_PRICE_CHANGE,
      success: ActionType.SELL_BACK_ACCEPTING_OR_CANCELLING__PRICE_CHANGE_SUCCESS,
      failure: ActionType.SELL_BACK_ACCEPTING_OR_CANCELLING__PRICE_CHANGE_FAILURE,
      call: () => SellBackService.acceptOrCancelSellBackPriceChange(input),
    }),

  getSellBackCatalogueItem: ({ id }: { id: Identifier }) =>
    requestAction({
      started: ActionType.SELL_BACK_CATALOGUE_DETAIL_FETCHING,
      success: ActionType.SELL_BACK_CATALOGUE_DETAIL_SUCCESS,
      failure: ActionType.SELL_BACK_CATALOGUE_DETAIL_FAILURE,
      call: () => SellBackService.getSellBackCatalogueItem({ id }),
    }),

  getSellBackCatalogueWidget: () =>
    requestAction({
      started: ActionType.SELL_BACK_CATALOGUE_WIDGET_FETCHING,
      success: ActionType.SELL_BACK_CATALOGUE_WIDGET_SUCCESS,
      failure: ActionType.SELL_BACK_CATALOGUE_WIDGET_FAILURE,
      call: () => SellBackService.getSellBackCatalogueWidget(),
    }),

  // `productIds` is one string, unlike the list in `sellBackInitialise`. It isn't joined or
  // checked here, so the caller must bring it in the form the service takes.
  sellBackCatalogueInitialise: (input: { productIds: string; conditions?: string }) =>
    requestAction({
      started: ActionType.SELL_BACK_CATALOGUE_INITIALISE,
      success: ActionType.SELL_BACK_CATALOGUE_INITIALISE_SUCCESS,
      failure: ActionType.SELL_BACK_CATALOGUE_INITIALISE_FAILURE,
      call: () => SellBackService.initialSellBackCatalogue(input),
    }),

  // The one load whose answer the slice keeps.
  getSellBackPromotion: () =>
    requestAction({
      started: ActionType.SELL_BACK_PROMOTION_FETCHING,
      success: ActionType.SELL_BACK_PROMOTION_SUCCESS,
      failure: ActionType.SELL_BACK_PROMOTION_FAILURE,
      call: () => SellBackService.getSellBackPromotion(),
    }),
};

/**
 * The two flags move independently: a promotion that arrives during a submission doesn't free the
 * form, and a finished submission doesn't end the loading of the promotion.
 */
function Reducer(state: SellBackState = initialState, action: AppAction): SellBackState {
  switch (action.type) {
    case ActionType.SELL_BACK_SUBMITTING:
      return { ...state, isSubmitting: true };
    case ActionType.SELL_BACK_SUBMIT_SUCCESS:
    case ActionType.SELL_BACK_SUBMIT_FAILURE:
      // Success and failure both free the form; which of them it was isn't stored.
      return { ...state, isSubmitting: false };
    case ActionType.SELL_BACK_PROMOTION_FETCHING:
      // The previous promotion stays while a new one is loading, so whatever shows it needn't go
      // blank.
      return { ...state, isFetching: true };
    case ActionType.SELL_BACK_PROMOTION_SUCCESS: {
      const promotion = action.data as SellBackPromotion;
      return { ...state, isFetching: false, promotion, error: undefined };
    }
    case ActionType.SELL_BACK_PROMOTION_FAILURE: {
      const error = action.error;
      // Drops the promotion of an earlier load as well, so that an offer that couldn't be
      // confirmed doesn't stand beside the error.
      return { ...state, isFetching: false, promotion: undefined, error };
    }
    default:
      // Returning the same object lets `combineReducers` see that this slice hasn't changed.
      return state;
  }
}

export const SellBackActions = { ActionType, ActionCreator, Reducer };
