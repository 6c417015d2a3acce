/*
 * Joins the phone input and its country picker for a form that keeps the chosen country itself.
 * The picker deals in dialling codes as shown; a choice is traced back to its country and reported
 * through `onCountryChange`, and the owner builds the field anew with it.
 */
import type { CountryViewData } from '../../core/common/types/Configuration';
import { LabelStore } from '../../localisation/LabelStore';
import { generatePhoneNumberView } from '../../ui/inputs/phoneCountry';
import { type PhoneCountryChoice, toPhoneCountry } from '../logic/phoneCountries';

type FieldSettings = Parameters<typeof generatePhoneNumberView>[0]['data'];

interface PhoneFieldOptions extends FieldSettings {
  phoneCountry: PhoneCountryChoice;
  countries: CountryViewData[];
  onCountryChange: (phoneCountry: PhoneCountryChoice) => void;
}

/** The field of a mobile number, and the picker of its country, which lies over the screen. */
export function buildPhoneField(options: PhoneFieldOptions) {
  // What remains in `field` is spread after the default placeholder, so a caller may bring its
  // own.
  const { phoneCountry, countries, onCountryChange, ...field } = options;
  // Keeps one entry per country, in the same order, because `onSelect` uses the position to find
  // the country.
  const countryData = countries.map(({ telephoneDisplay }) => telephoneDisplay ?? '');
  const { textField, picker } = generatePhoneNumberView(
    {
      data: { placeholder: LabelStore.getLabelWithKey('loginScreen-mobileNumber'), ...field },
      isoCode: phoneCountry.isoCode,
      telpCode: phoneCountry.telpCountry,
    },
    {
      countryData,
      key: field.key,
      onSelect: ([shown]) => {
        const country = countries[countryData.indexOf(shown)];
        // A text that is not in the list gives index -1 and thus no country; the earlier choice
        // then stands.
        if (country) {
          onCountryChange(toPhoneCountry(country));
        }
      },
    },
    countries,
  );
  return { field: textField, picker: picker.getElement() };
}
