import { readError } from '../core/common/readError';
import type { AppAction, AppDispatch, AppThunk } from '../core/store/types';
import { ENGLISH_TABLE, LabelStore, type LabelTable } from './LabelStore';
import { TranslationService } from './TranslationService';

const ActionType = {
  FETCHING_TRANSLATION: 'FETCHING_TRANSLATION',
  FETCH_TRANSLATION_SUCCESS: 'FETCH_TRANSLATION_SUCCESS',
  FETCH_TRANSLATION_FAILURE: 'FETCH_TRANSLATION_FAILURE',
} as const;

export interface LabelState {
  isFetching?: boolean;
  /** The table in force, the same object that the label store holds. */
  data: LabelTable;
  error?: unknown;
}

let switchesStarted = 0;
let switchInForce = 0;

async function switchLanguage(
  dispatch: AppDispatch,
  language: string | undefined,
  defaultTable: LabelTable,
): Promise<AppAction | undefined> {
  const ownSwitch = ++switchesStarted;
  dispatch({ type: ActionType.FETCHING_TRANSLATION });
  try {
    const table = await TranslationService.fetch({ language, textJson: defaultTable });
    if (ownSwitch < switchInForce) {
      // The table of a later choice came first. It stays.
      return undefined;
    }
    switchInForce = ownSwitch;
    if (table !== defaultTable) {
      LabelStore.preventNullLabels(table, defaultTable);
    }
    // Before the slice changes: the screens that it makes redraw read the new texts.
    LabelStore.setLabel(table, language);
    return dispatch({ type: ActionType.FETCH_TRANSLATION_SUCCESS, data: table });
  } catch (error) {
    return dispatch({ type: ActionType.FETCH_TRANSLATION_FAILURE, error: readError(error) });
  }
}

/**
 * Switches all texts to the language of the profile's code. The country is part of every caller's
 * call but decides nothing yet.
 */
function fetchTranslation(
  language?: string,
  _country?: string,
  defaultTable: LabelTable = ENGLISH_TABLE,
): AppThunk<Promise<AppAction | undefined>> {
  return (dispatch) => switchLanguage(dispatch, language, defaultTable);
}

const initialState: LabelState = { data: ENGLISH_TABLE };

function Reducer(state: LabelState = initialState, action: AppAction): LabelState {
  switch (action.type) {
    case ActionType.FETCHING_TRANSLATION:
      return { ...state, isFetching: true, error: undefined };
    case ActionType.FETCH_TRANSLATION_SUCCESS:
      return { ...state, isFetching: false, data: action.data as LabelTable, error: undefined };
    case ActionType.FETCH_TRANSLATION_FAILURE:
      return { ...state, isFetching: false, error: action.error };
    default:
      return state;
  }
}

export const TranslationActions = {
  ActionType,
  ActionCreator: { fetchTranslation },
  Reducer,
};
