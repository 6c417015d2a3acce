import { SellLandingActions } from '../../core/store/SellLandingActions';
import type { AppThunk } from '../../core/store/types';

/**
 * Loads the texts of the sell pages for the user's language and country. Never fails: the pages
 * show what they can without them.
 */
export const loadSellLandingContent = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { CorvaneLanguage, CountryIsoCode, IsMacauUser } = getState().profile.data ?? {};
  const load = SellLandingActions.ActionCreator.getSellLandingContent({
    languageCode: CorvaneLanguage ?? '',
    countryCode: CountryIsoCode ?? '',
    isMacauUser: IsMacauUser,
  });
  await dispatch(load).catch(() => undefined);
};
