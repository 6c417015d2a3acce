import { CartActions } from '../../core/store/CartActions';
import { ProfileActions } from '../../core/store/ProfileActions';
import type { AppThunk } from '../../core/store/types';

/** Loads the bag anew, and with it the credits that are left. After a failure both stay. */
export function refreshBag(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const { data } = await dispatch(CartActions.ActionCreator.listCheckoutItems());
    if (typeof data.AvailableCredits === 'number') {
      dispatch(ProfileActions.ActionCreator.updateCredits(data.AvailableCredits));
    }
  };
}
