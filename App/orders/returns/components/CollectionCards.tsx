/*
 * Draws the ways of sending items back as one radio group, with a card for each option that is
 * present. Values, warnings and field refs live in the option objects; the bind helpers read them
 * afresh at each render and turn them into card props. A choice goes up through onSelect. An edit
 * in the send-in card is written into its option first and then announced through onChange, as
 * changing the option doesn't by itself render anything.
 */
import { View } from 'react-native';
import { getText } from '../../../core/common/getText';
import { keepDigits } from '../../../core/common/keepDigits';
import type { PhoneCountry } from '../../../ui/inputs/phoneCountry';
import { DropOffOptionView } from '../../collection/components/DropOffOptionView';
import { PickUpOptionView } from '../../collection/components/PickUpOptionView';
import { SendInOption } from '../../collection/components/SendInOption';
import type { SlotProps } from '../../collection/components/SlotFields';
import type { DateTimeOptionData, Place } from '../../collection/logic/DateTimeOptionData';
import type { SendInOptionData } from '../../collection/logic/SendInOptionData';
import type { CollectionOption, CollectionOptions } from '../logic/CollectionOptions';
import { ReturnStyleFactory } from './ReturnStyleFactory';

interface CollectionCardsProps {
  options: CollectionOptions;
  /**
   * Compared by identity, so it must be one of the very objects in options; with an equal copy no
   * card would show as selected.
   */
  selectedOption?: CollectionOption;
  countryTelephone: PhoneCountry;
  onSelect: (option: CollectionOption) => void;
  /** An entry has changed in one of the options. */
  onChange: () => void;
  onPressSelectAddress: () => void;
  openCountryPicker: () => void;
}

/**
 * Narrows an address to its object form and turns other types, such as a string, into undefined.
 * Since typeof null is also 'object', a null would come back as null, so callers still need
 * optional chaining.
 */
function getRecord(address: Place['Address']) {
  return typeof address === 'object' ? address : undefined;
}

/**
 * Without a picker delegate the press handler is undefined. The showPicker functions and ref
 * setters are handed over detached from their objects, so they must work without being called on
 * them.
 */
function bindSlots(option: DateTimeOptionData): SlotProps {
  return {
    date: option.getSelectedDate(),
    time: option.getSelectedTime(),
    onDatePress: option.getDatePickerDelegate()?.showPicker,
    onTimePress: option.getTimePickerDelegate()?.showPicker,
    isDateError: option.getDatePickerWarning(),
    isTimeError: option.getTimePickerWarning(),
    getDateTogglePickerRef: option.setDatePickerRef,
    getTimeTogglePickerRef: option.setTimePickerRef,
  };
}

/** A field that is emptied says so at once. */
function bindContact(option: SendInOptionData, onChange: () => void) {
  // Each edit handler stores the value, then the warning, and calls onChange last, so that a
  // render started by it sees both.
  return {
    contactName: option.getContactName(),
    contactNumber: option.getContactNumber(),
    contactEmail: option.getContactEmail(),
    isContactNameError: option.getContactNameWarning(),
    isContactNumberError: option.getContactNumberWarning(),
    isContactEmailError: option.getContactEmailWarning(),
    getContactNameRef: option.setContactNameRef,
    getContactNumberRef: option.setContactNumberRef,
    getContactEmailRef: option.setContactEmailRef,
    // Only an empty string raises the warning; a single space passes.
    onEditContactName(name: string) {
      option.setContactName(name);
      option.setContactNameWarning(name === '');
      onChange();
    },
    // The warning looks at what keepDigits leaves and not at what was typed, so an entry that it
    // strips completely counts as empty.
    onEditContactNumber(text: string) {
      const digits = keepDigits(text);
      option.setContactNumber(digits);
      option.setContactNumberWarning(digits === '');
      onChange();
    },
    // An emptied email is an error only where the option demands one. Otherwise clearing the field
    // also clears an earlier warning.
    onEditContactEmail(email: string) {
      option.setContactEmail(email);
      option.setContactEmailWarning(email === '' && option.emailMandatory);
      onChange();
    },
  };
}

/** One card for each way by which the items can go back. */
export function CollectionCards(props: CollectionCardsProps) {
  const { dropOffs, pickUp, sendIn } = props.options;
  const bindChoice = (option: CollectionOption) => ({
    selected: option === props.selectedOption,
    onSelect: () => props.onSelect(option),
  });
  // Without this an empty radio group would stay in the layout and be announced to screen readers.
  if (dropOffs.length === 0 && !pickUp && !sendIn) {
    return null;
  }
  return (
    <View style={ReturnStyleFactory.getStyle().cards} role="radiogroup">
      {dropOffs.map((option, index) => {
        // A place called "Central" gets the subtitle " - Central". With an empty name the subtitle
        // is empty too, so no lone dash appears.
        const name = getText(getRecord(option.getAddress())?.Name);
        return (
          <DropOffOptionView
            key={index}
            {...bindChoice(option)}
            {...bindSlots(option)}
            address={option.getAddress()}
            subTitle={name && ` - ${name}`}
          />
        );
      })}
      {pickUp && (
        <PickUpOptionView
          {...bindChoice(pickUp)}
          {...bindSlots(pickUp)}
          pickUpAddress={pickUp.getAddress()}
          shippingAddress={getRecord(pickUp.data?.Address)}
          onPressSelectAddress={props.onPressSelectAddress}
          isAddressError={pickUp.getPickUpAddressWarning()}
          getAddressRef={pickUp.setPickUpAddressRef}
          enableSpecialInstruction={false}
        />
      )}
      {sendIn && (
        <SendInOption
          {...bindChoice(sendIn)}
          {...bindContact(sendIn, props.onChange)}
          countryTelp={props.countryTelephone}
          openCountryPicker={props.openCountryPicker}
        />
      )}
    </View>
  );
}
