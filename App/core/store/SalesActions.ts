/*
 * Asks for take-back values and for the detail of a sell request, and sends changes to such a
 * request. The slice holds the detail asked for last and, apart from it, the outcome of the last
 * change. Detail and change actions carry the request's id from beginning to end; the reducer
 * notes it at the beginning and drops an answer whose id is no longer the noted one. Take-back
 * actions have no case in the reducer, so that value isn't kept here.
 */
import { rejectEmptyAnswer } from '../api/rejectEmptyAnswer';
import { SellRequestService } from '../api/SellRequestService';
import { isSameId } from '../common/isSameId';
import type { ApiError } from '../common/types/ApiError';
import type { Identifier } from '../common/types/Identifier';
import type {
  SellApiResult,
  SellRequestDetail,
  SellRequestUpdateInput,
  TakeBackValueInput,
} from '../common/types/SellRequest';
import { requestAction } from './requestAction';
import type { AppAction, AppThunk } from './types';

/**
 * The outer fields are about the detail, `updateRequest` about a change. Their ids are compared
 * separately, so either can move on to another request without disturbing the other.
 */
export interface SalesState {
  isFetching?: boolean;
  /** The request that was asked for last: `data` is its detail, never another one's. */
  requestId?: Identifier;
  data?: SellRequestDetail;
  /**
   * Why the last load of the detail failed. When a reload of the same request fails, the older
   * `data` stays beside it.
   */
  error?: ApiError;
  /** Outcome of the last change. A refusal is a success whose `return_code` is 0. */
  updateRequest?: {
    isFetching: boolean;
    requestId?: Identifier;
    data?: SellApiResult;
    error?: ApiError;
  };
}

/**
 * The change is a thunk and not a bare promise, so that a guard can hold it back and dispatch
 * something before it.
 */
type Update = AppThunk<Promise<SellApiResult>>;

const initialState: SalesState = {};

/**
 * Every slice's reducer receives every action, so these values must differ from those of the other
 * slices.
 */
const ActionType = {
  SALES_TAKE_BACK_VALUE_FETCHING: 'SALES_TAKE_BACK_VALUE_FETCHING',
  SALES_TAKE_BACK_VALUE_SUCCESS: 'SALES_TAKE_BACK_VALUE_SUCCESS',
  SALES_TAKE_BACK_VALUE_FAILURE: 'SALES_TAKE_BACK_VALUE_FAILURE',
  SALES_DETAIL_FETCHING: 'SALES_DETAIL_FETCHING',
  SALES_DETAIL_SUCCESS: 'SALES_DETAIL_SUCCESS',
  SALES_DETAIL_FAILURE: 'SALES_DETAIL_FAILURE',
  SALES_UPDATE_REQUEST_FETCHING: 'SALES_UPDATE_REQUEST_FETCHING',
  SALES_UPDATE_REQUEST_SUCCESS: 'SALES_UPDATE_REQUEST_SUCCESS',
  SALES_UPDATE_REQUEST_FAILURE: 'SALES_UPDATE_REQUEST_FAILURE',
} as const;

const ActionCreator = {
  getTakeBackValue: (input: TakeBackValueInput) =>
    requestAction({
      started: ActionType.SALES_TAKE_BACK_VALUE_FETCHING,
      success: ActionType.SALES_TAKE_BACK_VALUE_SUCCESS,
      failure: ActionType.SALES_TAKE_BACK_VALUE_FAILURE,
      call: () => SellRequestService.getTakeBackValue(input),
    }),

  getSellRequestDetail: (input: {
    user_id?: Identifier;
    country_code?: string;
    request_id: Identifier;
  }) => {
    const { user_id, country_code, request_id: requestId } = input;
    return requestAction({
      started: { type: ActionType.SALES_DETAIL_FETCHING, requestId },
      success: ActionType.SALES_DETAIL_SUCCESS,
      failure: ActionType.SALES_DETAIL_FAILURE,
      // A rejection by `rejectEmptyAnswer` counts as a failed load, since it is part of the call.
      call: () =>
        SellRequestService.getRequestDetail(user_id, country_code, requestId).then(
          rejectEmptyAnswer,
        ),
      // Without the id on the answer, `reduceDetail` couldn't tell which request it belongs to.
      successFields: () => ({ requestId }),
      failureFields: { requestId },
    });
  },

  /** `guard` may let something go first; the request counts as being changed from then on. */
  updateSellRequest: (
    input: SellRequestUpdateInput,
    guard: (update: Update) => Update = (update) => update,
  ) => {
    const requestId = input.request_id;
    // `guard` runs while the action is being built, and only the thunk it returns serves as the
    // call, so whatever has to wait belongs inside that thunk. `updateRequest` takes its values by
    // position: two neighbours of the same type that were swapped would still compile.
    return requestAction({
      started: { type: ActionType.SALES_UPDATE_REQUEST_FETCHING, requestId },
      success: ActionType.SALES_UPDATE_REQUEST_SUCCESS,
      failure: ActionType.SALES_UPDATE_REQUEST_FAILURE,
      call: guard(() =>
        SellRequestService.updateRequest(
          input.user_id,
          input.country_code,
          input.sell_offer_accepted_status,
          input.request_id,
          input.action_code,
          input.shipment_type_code,
          input.shipment_date,
          input.shipment_time,
          input.address_street1,
          input.address_street2,
          input.city,
          input.state,
          input.postal_code,
          input.consignment_selling_price,
          input.direct_selling_price,
          input.consignment_message,
          input.direct_sell_message,
          input.payment_mode,
          input.payment_information,
          input.new_selling_price,
          input.identification_number,
        ),
      ),
      successFields: () => ({ requestId }),
      failureFields: { requestId },
    });
  },
};

/**
 * Every tab shares this slice. So the detail of another request goes when a new one is asked for,
 * and an answer that comes late changes nothing: no screen shows one request and acts on another.
 */
function reduceDetail(state: SalesState, action: AppAction): SalesState {
  const requestId = action.requestId as Identifier;
  // With 7 asked for and then 8, the state holds 8: the answer for 7 isn't current and is dropped,
  // and `isFetching` stays true until 8 is answered.
  const isCurrent = isSameId(requestId, state.requestId);
  if (action.type === ActionType.SALES_DETAIL_FETCHING) {
    // Asking again for the same request keeps its detail on show during the reload.
    const data = isCurrent ? state.data : undefined;
    return { ...state, isFetching: true, requestId, data, error: undefined };
  }
  // This must follow the branch above: a newly chosen request isn't current until its beginning
  // has been noted.
  if (!isCurrent) {
    return state;
  }
  return action.type === ActionType.SALES_DETAIL_SUCCESS
    ? { ...state, isFetching: false, data: action.data as SellRequestDetail, error: undefined }
    : { ...state, isFetching: false, error: action.error };
}

function reduceUpdate(state: SalesState, { type, data, error, ...action }: AppAction): SalesState {
  const requestId = action.requestId as Identifier | undefined;
  if (type === ActionType.SALES_UPDATE_REQUEST_FETCHING) {
    // Replaces the whole object, so the result or error of an earlier change is gone as soon as
    // the next begins.
    return { ...state, updateRequest: { isFetching: true, requestId } };
  }
  // If a change to 8 begins before the one to 7 is answered, the outcome of 7 isn't recorded.
  if (!isSameId(requestId, state.updateRequest?.requestId)) {
    return state;
  }
  // Sets either `data` or `error`, so a finished change never shows both.
  const outcome =
    type === ActionType.SALES_UPDATE_REQUEST_SUCCESS ? { data: data as SellApiResult } : { error };
  return { ...state, updateRequest: { isFetching: false, requestId, ...outcome } };
}

function Reducer(state: SalesState = initialState, action: AppAction): SalesState {
  switch (action.type) {
    case ActionType.SALES_DETAIL_FETCHING:
    case ActionType.SALES_DETAIL_SUCCESS:
    case ActionType.SALES_DETAIL_FAILURE:
      return reduceDetail(state, action);
    case ActionType.SALES_UPDATE_REQUEST_FETCHING:
    case ActionType.SALES_UPDATE_REQUEST_SUCCESS:
    case ActionType.SALES_UPDATE_REQUEST_FAILURE:
      return reduceUpdate(state, action);
    default:
      return state;
  }
}

export const SalesActions = { ActionType, ActionCreator, Reducer };
