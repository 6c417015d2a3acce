import { requestAction } from '../../../core/store/requestAction';
import { CreditService } from './CreditService';

const ActionCreator = {
  /** `onLoginSuccess` is for a guest whom a link has brought here. */
  listCredit: (onLoginSuccess?: () => void) =>
    requestAction({
      success: 'LIST_CREDITS_SUCCESS',
      failure: 'LIST_CREDITS_FAIL',
      failureFields: { onLoginSuccess },
      call: CreditService.listCredits,
    }),
};

/** No slice keeps the credits: the caller reads them from the action that it gets back. */
export const CreditActions = { ActionCreator };
