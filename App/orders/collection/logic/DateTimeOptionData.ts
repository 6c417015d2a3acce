import type { Address } from '../../../core/common/types/Address';
import type { PickerDelegate } from '../components/PickerDelegate';
import { PICKER_DEFAULT_VALUES } from './pickerDefaultValues';
import type { ScrollTarget } from './ScrollTarget';
import type { CollectionType } from './Types';

/** The server's description of a place; its slots are the screen's business. */
export interface Place {
  Address?: Address | string | null;
}

export interface DateTimeOptionInput<Data> {
  data?: Data;
  type: CollectionType;
}

/**
 * A way of handing goods over that needs an appointment. The screen owns the object, draws a card
 * from it, and redraws after each change. The accessors can be handed to the card as they are.
 */
export abstract class DateTimeOptionData<Data extends Place = Place> {
  readonly data?: Data;
  private readonly type: CollectionType;
  private datePickerDelegate?: PickerDelegate | null;
  private timePickerDelegate?: PickerDelegate | null;
  private selectedDate = PICKER_DEFAULT_VALUES.DATE;
  private selectedTime = PICKER_DEFAULT_VALUES.TIME;
  private showDatePickerWarning = false;
  private showTimePickerWarning = false;
  private datePickerRef: ScrollTarget;
  private timePickerRef: ScrollTarget;

  constructor({ data, type }: DateTimeOptionInput<Data>) {
    this.data = data;
    this.type = type;
  }

  getType = () => this.type;

  getAddress(): Address | string | undefined {
    return this.data?.Address ?? undefined;
  }

  getDatePickerDelegate = () => this.datePickerDelegate;
  setDatePickerDelegate = (value: PickerDelegate | null) => {
    this.datePickerDelegate = value;
  };

  getTimePickerDelegate = () => this.timePickerDelegate;
  setTimePickerDelegate = (value: PickerDelegate | null) => {
    this.timePickerDelegate = value;
  };

  getSelectedDate = () => this.selectedDate;
  setSelectedDate = (value: string) => {
    this.selectedDate = value;
  };

  getSelectedTime = () => this.selectedTime;
  setSelectedTime = (value: string) => {
    this.selectedTime = value;
  };

  getDatePickerWarning = () => this.showDatePickerWarning;
  setDatePickerWarning = (value: boolean) => {
    this.showDatePickerWarning = value;
  };

  getTimePickerWarning = () => this.showTimePickerWarning;
  setTimePickerWarning = (value: boolean) => {
    this.showTimePickerWarning = value;
  };

  setDatePickerRef = (value: ScrollTarget) => {
    this.datePickerRef = value;
  };

  setTimePickerRef = (value: ScrollTarget) => {
    this.timePickerRef = value;
  };

  renderDatePicker = (key?: string) => this.datePickerDelegate?.renderPicker(key);

  renderTimePicker = (key?: string) => this.timePickerDelegate?.renderPicker(key);

  /** Raises the warning of the first field at fault and gives that field; it lowers no warning. */
  validation(): ScrollTarget {
    this.datePickerDelegate?.dropPassedDay();
    // Screens raise the date's warning themselves when a day has no times left.
    if (this.selectedDate === PICKER_DEFAULT_VALUES.DATE || this.showDatePickerWarning) {
      this.showDatePickerWarning = true;
      return this.datePickerRef;
    }
    if (this.selectedTime === PICKER_DEFAULT_VALUES.TIME) {
      this.showTimePickerWarning = true;
      return this.timePickerRef;
    }
    return this.validateRest();
  }

  /** What a kind of option checks once it has its appointment. */
  protected validateRest(): ScrollTarget {
    return undefined;
  }
}
