/*
 * Renders the inputs of an address without keeping any state: values come from the form, and each
 * edit goes back to the owner as a partial change. The address's country decides which inputs
 * exist and whether the state is picked or typed, while the member's own country decides the notes
 * around them. Small render helpers build on one another, so that refs, errors and trimming are
 * wired alike for the text inputs. Field names link an input to the server's errors and to the
 * owner's scrolling.
 */
import type { ComponentProps, ReactNode, Ref } from 'react';
import { View } from 'react-native';
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type { ApiError } from '../../../core/common/types/ApiError';
import type { ShippingCountry } from '../../../core/common/types/Configuration';
import { getCountry } from '../../../core/store/StoreAccessors';
import { labelsOf, LabelStore } from '../../../localisation/LabelStore';
import { CvnTouchableField } from '../../../ui/inputs/CvnTouchableField';
import { ErrorMessage } from '../../../ui/inputs/ErrorMessage';
import { CvnText } from '../../../ui/text/CvnText';
import { AddressTextField } from '../../components/AddressTextField';
import { getStates, type AddressForm } from '../logic/addressForm';
import { AddressFormStyleFactory } from './AddressFormStyleFactory';

/** Couriers' labels have no more room. */
const LINE_LENGTH = 35;
/** One blank may follow the text, or no second word could be typed. */
const SURPLUS_BLANKS = /^\s+|\s{2,}$/;

interface AddressFieldsProps {
  form: AddressForm;
  /** Decides the inputs; the notes follow the member's own country. */
  country?: ShippingCountry;
  /**
   * Handed on as a whole; each input picks out its own part by its field name.
   */
  error?: ApiError;
  /**
   * Receives only the changed keys, so the owner has to merge them into the form.
   */
  onChange: (changes: Partial<AddressForm>) => void;
  onStatePress: () => void;
  /** Without it the country can't be changed. */
  onCountryPress?: () => void;
  /** For scrolling to the input of a field. */
  getInputRef: (fieldName: string) => Ref<View>;
}

const getLabel = labelsOf('editAddressScreen-');

/**
 * The note about English is drawn beside the title, and only where the caller asks for it.
 */
function Titled(props: { title: string; isEnglishOnly?: boolean; children: ReactNode }) {
  const table = AddressFormStyleFactory.getStyle().title;
  return (
    <>
      <View style={table.styles}>
        <CvnText style={table.text}>{props.title}</CvnText>
        {props.isEnglishOnly && <CvnText style={table.note}>{getLabel('inEnglishOnly')}</CvnText>}
      </View>
      {props.children}
    </>
  );
}

/** The inputs of an address, from the name to the country. */
export function AddressFields(props: AddressFieldsProps) {
  const { form, country, error, onChange, onStatePress, onCountryPress, getInputRef } = props;
  const table = AddressFormStyleFactory.getStyle();
  // Can differ from the country of the address: a member at home in TW may enter an address
  // elsewhere, and the notes still follow TW.
  const home = getCountry();

  // inputProps is spread last, so a caller can replace the defaults, as the state input does with
  // onChange. An input without a fieldName gets no ref and can't be scrolled to. The trimming
  // pattern matches the blank in front of ' Ann' and both blanks after 'Ann  ', but not the single
  // one after 'Ann '.
  const renderInput = (
    key: 'name' | 'line1' | 'line2' | 'line3' | 'postalCode' | 'townOrCity' | 'stateOrCounty',
    inputProps: Partial<ComponentProps<typeof AddressTextField>>,
  ) => (
    <AddressTextField
      ref={inputProps.fieldName ? getInputRef(inputProps.fieldName) : undefined}
      value={getText(form[key])}
      onChange={(text) => onChange({ [key]: text })}
      error={error}
      isTrimmed
      reForTrimText={SURPLUS_BLANKS}
      autoCapitalize="words"
      {...inputProps}
    />
  );

  // The last character of the key numbers the label: 'line1' gives '1', so the input is read out
  // as 'Address 1'. Only the first line is given a fieldName; the other two have no error place of
  // their own. The last line goes without the extra style.
  const renderLine = (key: 'line1' | 'line2' | 'line3', fieldName?: string) =>
    renderInput(key, {
      fieldName,
      placeholder: getLabel(`placeholder-${key}`),
      accessibilityLabel: `${getLabel('address')} ${key.slice(-1)}`,
      maxLength: LINE_LENGTH,
      extraStyle: key !== 'line3' && table.addressLine,
    });

  // Takes half of the row, so postal code and city fit side by side when the country requires
  // both.
  const renderHalf = (key: 'postalCode' | 'townOrCity', fieldName: string, title: string) => (
    <View style={table.sideBySide.half}>
      <Titled title={title}>{renderInput(key, { fieldName, accessibilityLabel: title })}</Titled>
    </View>
  );

  // For values that are picked and not typed. The ref sits on the wrapping view, which makes the
  // whole block the target for scrolling. Without onPress the field is disabled and only displays
  // its value. The message is rendered only if an entry of the error names this very field.
  const renderChoice = (fieldName: string, title: string, text: unknown, onPress?: () => void) => (
    <View ref={getInputRef(fieldName)} style={table.choice.styles}>
      <Titled title={title}>
        <CvnTouchableField
          text={getText(text)}
          accessibilityLabel={title}
          disabled={!onPress}
          onPress={onPress}
        />
      </Titled>
      {getEntries(error?.Errors).some(({ Field }) => Field === fieldName) && (
        <ErrorMessage error={error} fieldName={fieldName} containerStyle={table.choice.message} />
      )}
    </View>
  );

  // A country with a list of states gets the picker, and any other a free text input under the
  // same title and field name, so errors find either one.
  const renderState = (fieldName: string, title: string) =>
    getStates(country).length > 0 ? (
      renderChoice(fieldName, title, form.stateOrCountryDisplayed, onStatePress)
    ) : (
      <Titled title={title}>
        {renderInput('stateOrCounty', {
          fieldName,
          accessibilityLabel: title,
          // Writes both keys, so that the typed state and the text displayed for it stay equal;
          // the default handler would change only the first.
          onChange: (text) => onChange({ stateOrCounty: text, stateOrCountryDisplayed: text }),
        })}
      </Titled>
    );

  // Postal code, city and state appear only if the country requires them. Without a country these
  // three and the country field itself are left out, and the name and the address lines remain.
  return (
    <>
      {home !== 'TW' && <CvnText style={table.advice}>{getLabel('NameAdvice')}</CvnText>}
      <Titled title={getLabel('FullName')} isEnglishOnly={home === 'TW'}>
        {renderInput('name', {
          fieldName: 'address.Name',
          accessibilityLabel: getLabel('FullName'),
        })}
      </Titled>
      <Titled title={getLabel('address')} isEnglishOnly={home === 'TW' || home === 'HK'}>
        {renderLine('line1', 'address.Line1')}
        {renderLine('line2')}
        {renderLine('line3')}
      </Titled>
      {home === 'AU' && (
        <CvnText style={table.poBoxNote}>
          {LabelStore.getLabelWithKey('checkoutScreen-notDeliverToPoBoxes')}
        </CvnText>
      )}
      <View style={table.sideBySide.styles}>
        {country?.PostCodeRequired
          ? renderHalf('postalCode', 'address.PostalCode', getLabel('postalCode'))
          : null}
        {country?.CityRequired
          ? renderHalf('townOrCity', 'address.TownOrCity', getLabel('city'))
          : null}
      </View>
      {country?.StateRequired ? renderState('address.StateOrCounty', getLabel('state')) : null}
      {country &&
        renderChoice('address.CountryId', getLabel('country'), country.CountryName, onCountryPress)}
    </>
  );
}
