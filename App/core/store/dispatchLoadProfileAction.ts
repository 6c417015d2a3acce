import { TranslationActions } from '../../localisation/TranslationActions';
import { inBackground } from '../common/inBackground';
import { CartActions } from './CartActions';
import { ConfigurationActions } from './ConfigurationActions';
import type { ProfileLoadStep } from './profileSteps';
import { UserActions } from './UserActions';

/** The step that every profile load runs: token, labels, bag badge, then the configuration. */
export const dispatchLoadProfileAction: ProfileLoadStep = (dispatch, profile) => {
  dispatch(UserActions.ActionCreator.setApiToken({ token: profile.ApiToken }));
  inBackground(
    dispatch(
      TranslationActions.ActionCreator.fetchTranslation(
        profile.YappnLanguage,
        profile.CountryIsoCode,
      ),
    ),
  );
  dispatch(CartActions.ActionCreator.setCartItemCount(profile.BasketCount));
  return dispatch(ConfigurationActions.ActionCreator.loadConfiguration(profile.Locale));
};
