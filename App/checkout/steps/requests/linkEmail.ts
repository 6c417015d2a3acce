import { dispatchLoadProfileAction } from '../../../core/store/dispatchLoadProfileAction';
import { ProfileActions } from '../../../core/store/ProfileActions';
import type { AppThunk } from '../../../core/store/types';
import { UserActions } from '../../../core/store/UserActions';
import type { ContactDetails } from '../logic/contactDetails';

/** Gives the account the typed address. It has it even if the profile then can't be loaded. */
export function linkEmail(contact: ContactDetails): AppThunk<Promise<void>> {
  const { emailAddress, phoneCountry, contactNumber } = contact;
  const { isoCode, telpCountry } = phoneCountry;
  return async (dispatch) => {
    await dispatch(
      UserActions.ActionCreator.linkEmail(emailAddress, isoCode, telpCountry, contactNumber),
    );
    const reload = ProfileActions.ActionCreator.loadProfile(dispatchLoadProfileAction);
    await dispatch(reload).catch(() => undefined);
  };
}
