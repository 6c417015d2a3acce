import { findNumber } from '../../../core/common/getNumber';
import { ProfileActions } from '../../../core/store/ProfileActions';
import { requestAction } from '../../../core/store/requestAction';
import { CreditService } from './CreditService';

const ActionCreator = {
  /** The total goes to the profile too, where other pages read it. */
  listCredit: () =>
    requestAction({
      success: 'LIST_CREDITS_SUCCESS',
      failure: 'LIST_CREDITS_FAIL',
      call: CreditService.listCredits,
      onAnswer: ({ TotalCredits }, dispatch) => {
        dispatch(ProfileActions.ActionCreator.updateCredits(findNumber(TotalCredits)));
      },
    }),
};

/** No slice keeps the credits: the caller reads them from the action that it gets back. */
export const CreditActions = { ActionCreator };
