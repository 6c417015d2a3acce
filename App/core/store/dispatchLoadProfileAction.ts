import { TranslationActions } from '../../localisation/TranslationActions';
import { CartActions } from './CartActions';
import { ConfigurationActions } from './ConfigurationActions';
import type { ProfileLoadStep } from './profileSteps';
import { UserActions } from './UserActions';

/** After this long a shop in English is better than none; the texts follow when they arrive. */
const LABEL_WAIT_MS = 6000;

/** Screens read some texts only once, so the profile waits for them, but never fails with them. */
function waitForLabels(languageSwitch: Promise<unknown>): Promise<void> {
  return new Promise((resolve) => {
    const timer = setTimeout(goOn, LABEL_WAIT_MS);
    function goOn() {
      clearTimeout(timer);
      resolve();
    }
    languageSwitch.then(goOn, goOn);
  });
}

/** The step that every profile load runs: token, labels, bag badge, then the configuration. */
export const dispatchLoadProfileAction: ProfileLoadStep = async (dispatch, profile) => {
  dispatch(UserActions.ActionCreator.setApiToken({ token: profile.ApiToken }));
  const labels = waitForLabels(
    dispatch(
      TranslationActions.ActionCreator.fetchTranslation(
        profile.YappnLanguage,
        profile.CountryIsoCode,
      ),
    ),
  );
  dispatch(CartActions.ActionCreator.setCartItemCount(profile.BasketCount));
  const configuration = await dispatch(
    ConfigurationActions.ActionCreator.loadConfiguration(profile.Locale),
  );
  await labels;
  return configuration;
};
