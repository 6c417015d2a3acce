import { createRef, type ReactElement, type Ref } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import type { CountryViewData } from '../../core/common/types/Configuration';
import { CountryFlags } from '../../core/store/CountryFlags';
import { CvnPhoneNumber, type CvnPhoneNumberProps, type PhoneTextInput } from './CvnPhoneNumber';
import { CvnPicker } from '../pickers/CvnPicker';

/** The telephone country that a form holds beside the number. */
export interface PhoneCountry {
  isoCode: string;
  /** The dialling code. */
  telpCountry: number | '';
  /** The number without it, where a saved number was taken apart. */
  realPhone?: string;
}

export type PhoneCountryEntry = Pick<
  CountryViewData,
  'name' | 'isoCode' | 'telephoneCountryCode' | 'telephoneDisplay'
>;

const DEFAULT_COUNTRY = { isoCode: 'SG', telpCountry: 65 };

/** The server sends codes as text. */
const getCode = (country: PhoneCountryEntry) => Number(country.telephoneCountryCode || NaN);

/**
 * Takes "+6581234567" or "(+65) 81234567" apart. The shortest code that a country has wins, then
 * the country that comes first: no dialling code begins with another one.
 */
export function extractPhoneToCode(
  text: string,
  countries: readonly PhoneCountryEntry[],
): { realPhone: string; countrySelected?: PhoneCountryEntry } {
  const phone = text.replace('(', '').replace(')', '').replace(' ', '');
  const digits = /^\+(\d+)/.exec(phone)?.[1] ?? '';
  for (let length = 1; length <= digits.length; length++) {
    const code = Number(digits.slice(0, length));
    const countrySelected = countries.find((country) => getCode(country) === code);
    if (countrySelected) {
      return { realPhone: phone.slice(length + 1), countrySelected };
    }
  }
  return { realPhone: phone };
}

/**
 * The country that a form starts with: the saved number's, else the profile's. Members shop in
 * other countries than their number's, whose code may be saved beside the number.
 */
export function getPreloadPhoneCountry(
  phone: string | null | undefined,
  countryName: string | null | undefined,
  countries: readonly PhoneCountryEntry[],
  savedCode?: string | null,
): PhoneCountry {
  const { realPhone, countrySelected } = extractPhoneToCode(phone ?? '', countries);
  if (countrySelected) {
    return { isoCode: countrySelected.isoCode, telpCountry: getCode(countrySelected), realPhone };
  }
  const telpCountry = Number(savedCode);
  if (telpCountry) {
    const isoCode = countries.find((country) => getCode(country) === telpCountry)?.isoCode ?? '';
    return { isoCode, telpCountry, realPhone: phone ?? '' };
  }
  const country = countryName && countries.find(({ name }) => name === countryName);
  return {
    ...(country ? { isoCode: country.isoCode, telpCountry: getCode(country) } : DEFAULT_COUNTRY),
    realPhone: phone ?? '',
  };
}

interface PhoneFieldDescription {
  data: PhoneTextInput &
    Pick<
      CvnPhoneNumberProps,
      | 'title'
      | 'titleLiner'
      | 'inputBlockStyle'
      | 'withBorder'
      | 'error'
      | 'fieldName'
      | 'errorMsg'
      | 'containerTextExtraStyle'
      | 'disabled'
    > & {
      /** Of the view around the field. */
      style?: StyleProp<ViewStyle>;
      fieldkey?: string;
      /** For scrolling to the field. */
      ref?: Ref<View>;
    };
  /** The form's country, empty while it has none. */
  isoCode?: string | null;
  telpCode?: number | string | null;
}

interface PhonePickerDescription {
  /** The countries' `telephoneDisplay`, in their order. */
  countryData: readonly string[];
  onSelect: (values: string[]) => void;
  key?: string;
}

interface PhoneNumberView {
  textField: ReactElement;
  /** The form draws `getElement()` near the end of its screen. */
  picker: { show: () => void; getElement: () => ReactElement | null };
  phoneCountry: { preIsoCode: string; preTelpCountry: number | '' };
}

/** Builds a form's phone field together with the picker of its country. */
export function generatePhoneNumberView(
  { data, isoCode, telpCode }: PhoneFieldDescription,
  { countryData, onSelect, key: pickerKey }: PhonePickerDescription,
  countries: readonly PhoneCountryEntry[],
  countryName?: string | null,
): PhoneNumberView {
  const { style, fieldkey, ref, ...field } = data;
  const {
    title,
    titleLiner,
    inputBlockStyle,
    withBorder,
    error,
    fieldName,
    errorMsg,
    containerTextExtraStyle,
    disabled,
    ...input
  } = field;

  let preselected: PhoneCountryEntry | undefined;
  if (isoCode) {
    preselected = countries.find((country) => country.isoCode === isoCode);
  } else {
    const split = extractPhoneToCode(input.value ?? '', countries);
    preselected = split.countrySelected;
    if (preselected) {
      input.value = split.realPhone;
    } else {
      preselected = countries.find(({ name }) => name === countryName);
    }
  }

  const preIsoCode = preselected?.isoCode ?? '';
  const preTelpCountry = preselected ? getCode(preselected) : '';
  const shownCode = telpCode || preTelpCountry;
  const picker = createRef<CvnPicker>();
  const show = () => picker.current?.show();
  const hasChoice = countryData.length > 1;

  return {
    textField: (
      <View key={fieldkey} style={style}>
        <CvnPhoneNumber
          ref={ref}
          dataTextInput={input}
          countryOnClick={show}
          countryPhoneText={shownCode ? `+${shownCode}` : ''}
          countryIsoCode={isoCode || preIsoCode}
          title={title}
          titleLiner={titleLiner}
          inputBlockStyle={inputBlockStyle}
          withBorder={withBorder}
          containerTextExtraStyle={containerTextExtraStyle}
          errorMsg={errorMsg}
          error={error}
          fieldName={fieldName}
          disabled={disabled}
        />
      </View>
    ),
    picker: {
      show,
      getElement: () =>
        hasChoice ? (
          <CvnPicker
            key={pickerKey}
            ref={picker}
            selectedValue={preselected?.telephoneDisplay ?? countryData[0]}
            onPickerDone={onSelect}
            pickerData={countryData}
            imagesData={countries.map((country) => CountryFlags.getFlagImage(country.isoCode))}
          />
        ) : null,
    },
    phoneCountry: { preIsoCode, preTelpCountry },
  };
}
