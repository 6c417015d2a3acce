/*
 * Pairs the request for one boutique with the action types that report its success or failure.
 */
import { requestAction } from '../../../core/store/requestAction';
import { BoutiqueService } from './BoutiqueService';

const ActionType = {
  LOAD_BOUTIQUE_SUCCESS: 'LOAD_BOUTIQUE_SUCCESS',
  LOAD_BOUTIQUE_FAIL: 'LOAD_BOUTIQUE_FAIL',
} as const;

function loadBoutique(boutiqueUrl: string) {
  return requestAction({
    success: ActionType.LOAD_BOUTIQUE_SUCCESS,
    failure: ActionType.LOAD_BOUTIQUE_FAIL,
    // Wrapped in a function, so that requestAction gets the request to start rather than one
    // already running.
    call: () => BoutiqueService.loadBoutique({ boutiqueUrl }),
  });
}

export const BoutiqueActions = { ActionType, ActionCreator: { loadBoutique } };
