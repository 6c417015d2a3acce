/*
 * Saves the language chosen in a picker and asks for a restart if the locale changes.
 * `CountryLanguageHelper` turns the name into a locale and a code. Members save the code, guests
 * the locale.
 */
import { DeviceStore } from '../../../core/platform/DeviceStore';
import { AuthStatus } from '../../../core/store/AuthStatus';
import { dispatchLoadProfileAction } from '../../../core/store/dispatchLoadProfileAction';
import { ProfileActions } from '../../../core/store/ProfileActions';
import type { AppThunk } from '../../../core/store/types';
import { tellOverAnyScreen } from '../../../ui/boxes/tellOverAnyScreen';
import { askForRestart } from '../../logic/askForRestart';
import { CountryLanguageHelper } from '../logic/CountryLanguageHelper';

/** A member's language is kept by the server, a guest's by the device. The next start speaks it. */
export function switchLanguage(name: string): AppThunk<void> {
  return (dispatch, getState) => {
    const { data: profile, currentCountry } = getState().profile;
    const Locale = CountryLanguageHelper._getCurrentUrlLocaleByName(currentCountry, name);
    const language = CountryLanguageHelper._getCurrentLanguageCodeByName(currentCountry, name);
    const saving = AuthStatus.isAuthenticated(profile)
      ? dispatch(
          ProfileActions.ActionCreator.updateProfile({ language }, dispatchLoadProfileAction),
        )
      : DeviceStore.saveUser({ ...profile, Locale });
    // `catch` gives a new promise and leaves `saving` rejected, so `askForRestart` still learns of
    // the failure that is told here.
    saving.catch(tellOverAnyScreen);
    if (Locale !== profile?.Locale) {
      askForRestart(saving);
    }
  };
}
