/*
 * Offers countries by their dialling text and flag in a `CvnPicker`, which opens through the
 * caller's `ref`. The picker deals in texts, so a choice is looked up in `countries` again before
 * `onPick` hears of it. Nothing is kept here: the caller passes its choice back as `isoCode`.
 */
import type { Ref } from 'react';
import { getText } from '../../../core/common/getText';
import { CountryFlags } from '../../../core/store/CountryFlags';
import { getAccessibilityLabel } from '../../../localisation/accessibilityLabels';
import type { PhoneCountryEntry } from '../../../ui/inputs/phoneCountry';
import { CvnPicker } from '../../../ui/pickers/CvnPicker';

interface PhoneCountryPickerProps {
  countries: readonly PhoneCountryEntry[];
  /** Of the country that the field shows. */
  isoCode: string;
  onPick: (country: { isoCode: string; telpCountry: string }) => void;
  ref: Ref<CvnPicker>;
}

/** The dialling codes for a card's contact number. A single country leaves nothing to pick. */
export function PhoneCountryPicker({ countries, isoCode, onPick, ref }: PhoneCountryPickerProps) {
  // With no entry or one, no picker is drawn and `ref` gets none to open.
  if (countries.length < 2) {
    return null;
  }
  const pick = ([text]: string[]) => {
    // Of two entries with the same text the first is taken; a text without an entry reports
    // nothing.
    const country = countries.find(({ telephoneDisplay }) => telephoneDisplay === text);
    if (country) {
      onPick({ isoCode: country.isoCode, telpCountry: getText(country.telephoneCountryCode) });
    }
  };
  return (
    <CvnPicker
      ref={ref}
      accessibilityLabel={getAccessibilityLabel('country')}
      pickerData={countries.map(({ telephoneDisplay }) => getText(telephoneDisplay))}
      imagesData={countries.map((country) => CountryFlags.getFlagImage(country.isoCode))}
      selectedValue={countries.find((country) => country.isoCode === isoCode)?.telephoneDisplay}
      onPickerDone={pick}
    />
  );
}
