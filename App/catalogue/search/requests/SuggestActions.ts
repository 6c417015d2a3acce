/*
 * Wraps the request for suggestions in a store action with a success and a failure type; the
 * search screen dispatches it and awaits its answer.
 */
import { requestAction } from '../../../core/store/requestAction';
import { SuggestService } from './SuggestService';

const ActionType = {
  FETCH_SUGGEST_SUCCESS: 'FETCH_SUGGEST_SUCCESS',
  FETCH_SUGGEST_FAIL: 'FETCH_SUGGEST_FAIL',
} as const;

function fetchSuggest(query: string) {
  return requestAction({
    success: ActionType.FETCH_SUGGEST_SUCCESS,
    failure: ActionType.FETCH_SUGGEST_FAIL,
    call: () => SuggestService.suggest({ query }),
  });
}

export const SuggestActions = { ActionType, ActionCreator: { fetchSuggest } };
