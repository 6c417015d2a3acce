import { inBackground } from '../../core/common/inBackground';
import { SellLandingActions } from '../../core/store/SellLandingActions';
import type { AppThunk } from '../../core/store/types';

/** Starts to load the texts of the sell pages, for the user's language and country. */
export const loadSellLandingContent = (): AppThunk<void> => (dispatch, getState) => {
  const { CorvaneLanguage, CountryIsoCode, IsMacauUser } = getState().profile.data ?? {};
  inBackground(
    dispatch(
      SellLandingActions.ActionCreator.getSellLandingContent({
        languageCode: CorvaneLanguage ?? '',
        countryCode: CountryIsoCode ?? '',
        isMacauUser: IsMacauUser,
      }),
    ),
  );
};
