/*
 * Loads the content of the sell landing page and keeps it in the store beside the progress and the
 * last error of its request. The action creator gives requestAction three action types and a
 * service call, and the reducer turns those types into state. Content from an earlier load stays
 * in place while a new request runs and also when that request fails.
 */
import { SellLandingService } from '../api/SellLandingService';
import type { ApiError } from '../common/types/ApiError';
import type { SellLandingContent } from '../common/types/SellLanding';
import { requestAction } from './requestAction';
import type { AppAction } from './types';

export interface SellLandingState {
  /**
   * Null until the first request starts; false then means that a request has ended, in success or
   * failure.
   */
  isFetching: boolean | null;
  data: SellLandingContent | null;
  error?: ApiError;
}

const initialState: SellLandingState = { isFetching: null, data: null };

const ActionType = {
  GET_SELL_LANDING_FETCHING: 'GET_SELL_LANDING_FETCHING',
  GET_SELL_LANDING_SUCCESS: 'GET_SELL_LANDING_SUCCESS',
  GET_SELL_LANDING_FAIL: 'GET_SELL_LANDING_FAIL',
} as const;

const ActionCreator = {
  getSellLandingContent: ({
    languageCode,
    countryCode,
    isMacauUser,
  }: {
    languageCode: string;
    countryCode: string;
    isMacauUser?: boolean;
  }) =>
    requestAction({
      started: ActionType.GET_SELL_LANDING_FETCHING,
      success: ActionType.GET_SELL_LANDING_SUCCESS,
      failure: ActionType.GET_SELL_LANDING_FAIL,
      // Wrapped in a function, so creating the options sends nothing yet.
      call: () =>
        SellLandingService.getSellLandingContent({ languageCode, countryCode, isMacauUser }),
    }),
};

function Reducer(state: SellLandingState = initialState, action: AppAction): SellLandingState {
  switch (action.type) {
    case ActionType.GET_SELL_LANDING_FETCHING:
      return { ...state, isFetching: true, error: undefined };
    case ActionType.GET_SELL_LANDING_SUCCESS:
      return {
        ...state,
        isFetching: false,
        data: action.data as SellLandingContent,
        error: undefined,
      };
    case ActionType.GET_SELL_LANDING_FAIL:
      return { ...state, isFetching: false, error: action.error };
    default:
      return state;
  }
}

export const SellLandingActions = { ActionType, ActionCreator, Reducer };
