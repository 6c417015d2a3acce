/*
 * Turns a shipment's return information and the member's profile into option objects for drop-off,
 * pick-up and sending in. The constructor creates those that the server allows and gives the ones
 * with an appointment their date and time pickers through `offerSlots`. Calling `offerSlots` again
 * later resets an appointment. A choice in a picker is written to its option first, and then
 * `onChange` tells the owner to redraw.
 */
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type { PickUpDateTime, ShipmentReturnInfo } from '../../../core/common/types/Order';
import type { Profile } from '../../../core/common/types/Profile';
import { PickerDelegate } from '../../collection/components/PickerDelegate';
import type { DateTimeOptionData } from '../../collection/logic/DateTimeOptionData';
import { DropOffOptionData } from '../../collection/logic/DropOffOptionData';
import { PICKER_DEFAULT_VALUES } from '../../collection/logic/pickerDefaultValues';
import { PickUpOptionData } from '../../collection/logic/PickUpOptionData';
import { SendInOptionData } from '../../collection/logic/SendInOptionData';
import { Types } from '../../collection/logic/Types';

export type CollectionOption = DropOffOptionData | PickUpOptionData | SendInOptionData;

interface CollectionOptionsInput {
  returnInfo: ShipmentReturnInfo;
  profile: Profile | undefined;
  /** The profile's number without its dialling code. */
  phoneNumber: string;
  /** Something has changed that the cards show. */
  onChange: () => void;
}

/** The ways by which one shipment can go back, each with its own entries. */
export class CollectionOptions {
  /**
   * Empty when drop-off isn't allowed, whereas the two ways below are then undefined.
   */
  readonly dropOffs: DropOffOptionData[];
  readonly pickUp?: PickUpOptionData;
  readonly sendIn?: SendInOptionData;
  /**
   * The slots last given to an option, kept under the option object itself, so a reset without new
   * slots can find them.
   */
  private readonly offered = new Map<DateTimeOptionData, PickUpDateTime>();
  private readonly onChange: () => void;

  constructor({ returnInfo, profile, phoneNumber, onChange }: CollectionOptionsInput) {
    const { CanDropOff, DropOffAddressesInfo, CanPickup, PickupAddressInfo } = returnInfo;
    // Set before any option is built, since the pickers made below report through it.
    this.onChange = onChange;
    // The flag outranks the data: addresses that arrive while `CanDropOff` is false are ignored.
    this.dropOffs = getEntries(CanDropOff ? DropOffAddressesInfo : []).map((place) => {
      const option = new DropOffOptionData({ type: Types.dropOff, data: place });
      this.offerSlots(option, place);
      return option;
    });
    // Both are needed, because the option is built around the address and its slots.
    if (CanPickup && PickupAddressInfo) {
      this.pickUp = new PickUpOptionData({
        type: Types.pickUp,
        data: PickupAddressInfo,
        contactNumber: profile?.TelephoneNumber,
      });
      this.offerSlots(this.pickUp, PickupAddressInfo);
    }
    if (returnInfo.CanSendIn) {
      this.sendIn = new SendInOptionData({
        type: Types.sendIn,
        contactName: `${getText(profile?.FirstName)} ${getText(profile?.LastName)}`,
        contactNumber: phoneNumber,
        contactEmail: getText(profile?.Email) || null,
        // Members in China sign up by telephone.
        emailMandatory: getText(profile?.CountryIsoCode).toLowerCase() !== 'cn',
      });
    }
  }

  /**
   * Starts the option's appointment afresh, with the slots that it had unless others are given.
   * They go back to the server as it wrote them.
   */
  offerSlots(option: DateTimeOptionData, slots = this.offered.get(option) ?? {}): void {
    // These placeholders are the first value of each picker and also the selection after a reset,
    // so an untouched appointment shows them as chosen.
    const { DATE, TIME } = PICKER_DEFAULT_VALUES;
    const { Dates, Times } = slots;
    // Remembering the slots makes them the default for the next reset. An option that was never
    // offered any starts with an empty record, and its pickers hold just the placeholder.
    this.offered.set(option, slots);
    option.setSelectedDate(DATE);
    option.setSelectedTime(TIME);
    // A new delegate is needed for new slots, because the old one holds on to its own list.
    // Picking a date also takes away the date's warning, and leaves the time and its warning
    // alone.
    option.setDatePickerDelegate(
      this.createPicker([DATE, ...getEntries(Dates)], option.getSelectedDate, (date) => {
        option.setSelectedDate(date);
        option.setDatePickerWarning(false);
      }),
    );
    option.setTimePickerDelegate(
      this.createPicker([TIME, ...getEntries(Times)], option.getSelectedTime, (time) => {
        option.setSelectedTime(time);
        option.setTimePickerWarning(false);
      }),
    );
  }

  private createPicker(slots: string[], getSelected: () => string, select: (slot: string) => void) {
    // Computed once for each picker; blank slots are dropped, so that no empty line can be chosen.
    const values = slots.map(getText).filter(Boolean);
    return new PickerDelegate({
      getValues: () => values,
      getSelectedValue: getSelected,
      // The option must hold the new value before `onChange` runs, or the cards would be redrawn
      // with the old one.
      onValueSelected: (slot) => {
        select(slot);
        this.onChange();
      },
    });
  }
}
