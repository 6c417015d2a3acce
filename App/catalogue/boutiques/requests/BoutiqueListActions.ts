/*
 * Pairs the request for one page of boutiques with its success and failure types, kept apart from
 * those for a single boutique.
 */
import { requestAction } from '../../../core/store/requestAction';
import { BoutiqueService } from './BoutiqueService';

const ActionType = {
  LIST_BOUTIQUES_SUCCESS: 'LIST_BOUTIQUES_SUCCESS',
  LIST_BOUTIQUES_FAIL: 'LIST_BOUTIQUES_FAIL',
} as const;

function listBoutiques(pageSize: number, pageNumber: number) {
  return requestAction({
    success: ActionType.LIST_BOUTIQUES_SUCCESS,
    failure: ActionType.LIST_BOUTIQUES_FAIL,
    // Both numbers are passed on as given; the service's defaults apply only to undefined.
    call: () => BoutiqueService.listBoutiques({ pageSize, pageNumber }),
  });
}

export const BoutiqueListActions = { ActionType, ActionCreator: { listBoutiques } };
