/*
 * Loads the configuration and keeps it in a Redux slice. The thunk hands requestAction three
 * action types and the service call, and the reducer turns those actions into a busy flag, the
 * data, the last error and a country list derived from the data. That list is rebuilt on success
 * alone, together with data, so the two stay in step.
 */
import { ConfigurationService } from '../api/ConfigurationService';
import type { ApiError } from '../common/types/ApiError';
import type { Configuration, CountryViewData } from '../common/types/Configuration';
import { buildCountryViewData } from './buildCountryViewData';
import { requestAction } from './requestAction';
import type { AppAction, AppThunk } from './types';

export interface ConfigurationState {
  isFetching?: boolean;
  data?: Configuration;
  viewData: { countries: CountryViewData[] };
  error?: ApiError;
}

const ActionType = {
  FETCHING_CONFIGURATION: 'FETCHING_CONFIGURATION',
  FETCH_CONFIGURATION_SUCCESS: 'FETCH_CONFIGURATION_SUCCESS',
  FETCH_CONFIGURATION_FAILURE: 'FETCH_CONFIGURATION_FAILURE',
} as const;

const ActionCreator = {
  /** Completes with the configuration itself. */
  loadConfiguration: (locale?: string): AppThunk<Promise<Configuration>> =>
    requestAction({
      started: ActionType.FETCHING_CONFIGURATION,
      success: ActionType.FETCH_CONFIGURATION_SUCCESS,
      failure: ActionType.FETCH_CONFIGURATION_FAILURE,
      call: () => ConfigurationService.loadConfiguration({ locale }),
      result: ({ data }) => data,
    }),
};

const initialState: ConfigurationState = { viewData: { countries: [] } };

function Reducer(state: ConfigurationState = initialState, action: AppAction): ConfigurationState {
  switch (action.type) {
    case ActionType.FETCHING_CONFIGURATION:
      return { ...state, isFetching: true, error: undefined };
    case ActionType.FETCH_CONFIGURATION_SUCCESS: {
      const data = action.data as Configuration;
      // An answer without Countries gives an empty list, so viewData.countries stays an array. map
      // also passes the index, which a second parameter added to buildCountryViewData would
      // receive.
      const countries = (data.Countries ?? []).map(buildCountryViewData);
      return { ...state, isFetching: false, data, viewData: { countries }, error: undefined };
    }
    case ActionType.FETCH_CONFIGURATION_FAILURE:
      // data and viewData stay as they were, so a failed reload leaves the last countries usable.
      return { ...state, isFetching: false, error: action.error };
    default:
      return state;
  }
}

/** The server's configuration for the profile's locale, loaded with every profile. */
export const ConfigurationActions = { ActionType, ActionCreator, Reducer };
