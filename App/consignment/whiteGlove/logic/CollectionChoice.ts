/*
 * Keeps the state of how items are handed over: the options built from the country's
 * configuration, the selected one, and the date and time on each. A chosen day clears what hung on
 * the former day and asks the `SlotLoader` for slots; `offerSlots` then either gives the option a
 * time picker or marks the day as having none. Changes are made in place and announced through
 * `onChange`, on which the owner must redraw. `stop` ends a running load, and `describe` turns the
 * result into request fields.
 */
import { ShipmentTypeCode } from '../../../core/common/AppConstants';
import { getEntries } from '../../../core/common/getEntries';
import type { Address } from '../../../core/common/types/Address';
import type { Profile } from '../../../core/common/types/Profile';
import { formatDateStringForGoogleForm, formatWGDateString } from '../../../core/utils/dates';
import { PickerDelegate } from '../../../orders/collection/components/PickerDelegate';
import { DropOffOptionData } from '../../../orders/collection/logic/DropOffOptionData';
import { PICKER_DEFAULT_VALUES } from '../../../orders/collection/logic/pickerDefaultValues';
import { PickUpOptionData } from '../../../orders/collection/logic/PickUpOptionData';
import { Types } from '../../../orders/collection/logic/Types';
import { SlotLoader } from '../../requests/SlotLoader';
import type { WhiteGloveRequestForm } from '../requests/WhiteGloveFormService';
import { formatAddress } from './requestForm';
import type { FormConfiguration } from './whiteGloveContent';

export type CollectionOption = PickUpOptionData | DropOffOptionData<{ Address: Address }>;

interface CollectionChoiceInputs {
  configuration?: FormConfiguration;
  dates: string[];
  /**
   * A function and not a value, so the profile is read at the moment slots are asked for; someone
   * who has signed in meanwhile is then taken as such.
   */
  getProfile: () => Profile | undefined;
  onChange: () => void;
}

/**
 * These placeholders stand for "not chosen yet" and also head the pickers' lists, so a user can go
 * back to having no date or time.
 */
const { DATE, TIME } = PICKER_DEFAULT_VALUES;

/** How the items get to us: the country's options, and the appointment of the chosen one. */
export class CollectionChoice {
  readonly pickUp?: PickUpOptionData;
  readonly dropOffs: DropOffOptionData<{ Address: Address }>[];
  selected?: CollectionOption;
  /** The chosen day turned out to have no slots. */
  hasNoSchedule = false;
  isLoadingSlots = false;

  private slots = new SlotLoader();

  constructor(private readonly inputs: CollectionChoiceInputs) {
    const { pickUpInfo, dropOffInfo = [] } = inputs.configuration ?? {};
    this.pickUp = pickUpInfo && new PickUpOptionData({ type: Types.pickUp, data: pickUpInfo });
    this.dropOffs = dropOffInfo.map((data) => new DropOffOptionData({ type: Types.dropOff, data }));
    // Gives each option its placeholders and a date picker before anything is shown. `onChange` is
    // not called during construction.
    this.getOptions().forEach((option) => this.reset(option));
  }

  getOptions(): CollectionOption[] {
    return getEntries([this.pickUp, ...this.dropOffs]);
  }

  /** The option that is left forgets its appointment, but not its address. */
  select(option: CollectionOption): void {
    // Choosing the same option again keeps its appointment. For another one the load is stopped
    // before the reset, so that late slots cannot land on the option just cleared.
    if (this.selected && this.selected !== option) {
      this.stop();
      this.reset(this.selected);
      this.pickUp?.setPickUpAddressWarning(false);
    }
    this.selected = option;
    this.hasNoSchedule = false;
    this.inputs.onChange();
  }

  /**
   * An arrow property, so that it can be passed as a callback. A new address clears the old
   * warning, which was about the former one.
   */
  setPickUpAddress = (address?: Address) => {
    this.pickUp?.setPickUpAddress(address);
    this.pickUp?.setPickUpAddressWarning(false);
    this.inputs.onChange();
  };

  /** The team collects only where the server has found both the address and its state in order. */
  hasInvalidAddress(): boolean {
    // The address counts just while pick-up is selected. A pick-up without any address is not
    // reported here: undefined gives false, so its absence has to be checked separately.
    const address = this.selected === this.pickUp ? this.pickUp?.getAddress() : undefined;
    return address !== undefined && !(address.IsAddressValid && address.IsStateValid);
  }

  /** The fields of the request that tell the appointment. */
  describe(): Partial<WhiteGloveRequestForm> {
    const { selected } = this;
    // With nothing selected there are no fields at all, and spreading the result into a request
    // adds nothing.
    if (!selected) {
      return {};
    }
    const date = formatDateStringForGoogleForm(formatWGDateString(selected.getSelectedDate()));
    const time = selected.getSelectedTime();
    const place = selected.getAddress();
    const address = typeof place === 'object' ? formatAddress(place) : '';
    // One trio of fields is filled and the other left out, so the request names either a pick-up
    // or a drop-off. An address that is not an object becomes an empty text.
    return selected === this.pickUp
      ? { preferredPickUpDate: date, preferredPickUpTime: time, pickUpAddress: address }
      : { preferredDropOffDate: date, preferredDropOffTime: time, dropOffAddress: address };
  }

  /**
   * Does not call `onChange`; the callers in this class do so after finishing their own changes.
   */
  stop(): void {
    this.slots.cancel();
    this.isLoadingSlots = false;
  }

  /**
   * Renews the date picker as well as the values. The option's getter is passed on by itself, so
   * it must work without the option as its `this`. The dates are read whenever the picker asks for
   * its values.
   */
  private reset(option: CollectionOption) {
    this.setDate(option, DATE);
    option.setDatePickerDelegate(
      new PickerDelegate({
        getValues: () => [DATE, ...this.inputs.dates],
        getSelectedValue: option.getSelectedDate,
        onValueSelected: (date) => this.chooseDate(option, date),
      }),
    );
  }

  /**
   * The time depends on the day, so a new date takes away the time picker, the chosen time and
   * both warnings. A time from the former day can therefore not survive.
   */
  private setDate(option: CollectionOption, date: string) {
    option.setSelectedDate(date);
    option.setDatePickerWarning(false);
    option.setTimePickerDelegate(null);
    option.setSelectedTime(TIME);
    option.setTimePickerWarning(false);
  }

  private chooseDate(option: CollectionOption, date: string) {
    // A day that has given no slots may have been refused to a guest, or by a lost connection.
    if (date === option.getSelectedDate() && !this.hasNoSchedule) {
      return;
    }
    // The former day's load ends before the new date is set, so its slots cannot be offered for
    // the new day.
    this.stop();
    this.setDate(option, date);
    this.hasNoSchedule = false;
    // Going back to the placeholder just clears the appointment; there is no day to ask slots for.
    if (date !== DATE) {
      this.slots.load({
        profile: this.inputs.getProfile(),
        date: formatWGDateString(date),
        shipmentType: option === this.pickUp ? ShipmentTypeCode.pickUp : ShipmentTypeCode.dropOff,
        // The loading flag rises when the loader reports that it is asking, not when `load` is
        // called.
        onAsk: () => {
          this.isLoadingSlots = true;
          this.inputs.onChange();
        },
        onSlots: (slots) => this.offerSlots(option, slots),
      });
    }
    this.inputs.onChange();
  }

  /**
   * No slots put the warning on the date and leave the time picker absent. Otherwise the
   * placeholder comes first, so two slots make a list of three values. A time picked from it
   * clears the time warning and is announced through `onChange`.
   */
  private offerSlots(option: CollectionOption, slots: string[]) {
    this.isLoadingSlots = false;
    this.hasNoSchedule = slots.length === 0;
    option.setDatePickerWarning(this.hasNoSchedule);
    if (!this.hasNoSchedule) {
      option.setTimePickerDelegate(
        new PickerDelegate({
          getValues: () => [TIME, ...slots],
          getSelectedValue: option.getSelectedTime,
          onValueSelected: (time) => {
            option.setSelectedTime(time);
            option.setTimePickerWarning(false);
            this.inputs.onChange();
          },
        }),
      );
    }
    this.inputs.onChange();
  }
}
