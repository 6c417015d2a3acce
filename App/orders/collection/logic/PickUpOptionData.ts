import type { Address } from '../../../core/common/types/Address';
import { DateTimeOptionData, type DateTimeOptionInput, type Place } from './DateTimeOptionData';
import type { ScrollTarget } from './ScrollTarget';

/** The marketplace collects the goods from an address of the customer's. */
export class PickUpOptionData<Data extends Place = Place> extends DateTimeOptionData<Data> {
  private pickUpAddress?: Address;
  private contactNumber?: string | null;
  private showPickerUpAddressWarning = false;
  private showContactNumberWarning = false;
  private pickerUpAddressRef: ScrollTarget;
  private contactNumberRef: ScrollTarget;

  constructor(input: DateTimeOptionInput<Data> & { contactNumber?: string | null }) {
    super(input);
    const address = input.data?.Address;
    // A courier is sent to an entry of the address book, which a bare text is not.
    this.pickUpAddress = address && typeof address === 'object' ? address : undefined;
    this.contactNumber = input.contactNumber;
  }

  override getAddress(): Address | undefined {
    return this.pickUpAddress;
  }

  setPickUpAddress = (value: Address | undefined) => {
    this.pickUpAddress = value;
  };

  getPickUpAddressWarning = () => this.showPickerUpAddressWarning;
  setPickUpAddressWarning = (value: boolean) => {
    this.showPickerUpAddressWarning = value;
  };

  getPickUpAddressRef = () => this.pickerUpAddressRef;
  setPickUpAddressRef = (value: ScrollTarget) => {
    this.pickerUpAddressRef = value;
  };

  getContactNumber = () => this.contactNumber;
  setContactNumber = (value: string) => {
    this.contactNumber = value;
  };

  getContactNumberWarning = () => this.showContactNumberWarning;
  setContactNumberWarning = (value: boolean) => {
    this.showContactNumberWarning = value;
  };

  getContactNumberRef = () => this.contactNumberRef;
  setContactNumberRef = (value: ScrollTarget) => {
    this.contactNumberRef = value;
  };

  override validation(): ScrollTarget {
    if (!this.pickUpAddress) {
      this.showPickerUpAddressWarning = true;
      return this.pickerUpAddressRef;
    }
    return super.validation();
  }

  /** Where no card shows the number there is no field to give, and so the option passes. */
  protected override validateRest(): ScrollTarget {
    if (!this.contactNumber) {
      this.showContactNumberWarning = true;
      return this.contactNumberRef;
    }
    return undefined;
  }
}
