import { requestAction } from '../../../core/store/requestAction';
import { CreditService } from './CreditService';

const ActionCreator = {
  listCredit: () =>
    requestAction({
      success: 'LIST_CREDITS_SUCCESS',
      failure: 'LIST_CREDITS_FAIL',
      call: CreditService.listCredits,
    }),
};

/** No slice keeps the credits: the caller reads them from the action that it gets back. */
export const CreditActions = { ActionCreator };
