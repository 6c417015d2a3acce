/*
 * Holds the quote, the form, the warnings, the scroll targets and the picker delegates behind the
 * request form, outside React state. Edits end in change, which replaces the form and asks the
 * host to redraw. Choosing a date also rebuilds the time picker of that way of collection, while
 * validate marks the first missing field and has the host scroll to it. The host must therefore
 * render from this object anew at each redraw, drawing the pickers as well as the cards.
 */
import { createRef, type RefObject } from 'react';
import type { View } from 'react-native';
import { keepDigits } from '../../../core/common/keepDigits';
import type { Address } from '../../../core/common/types/Address';
import type { SellBackShipmentType } from '../../../core/common/types/SellBack';
import { LabelStore } from '../../../localisation/LabelStore';
import { PickerDelegate } from '../../../orders/collection/components/PickerDelegate';
import type { SlotProps } from '../../../orders/collection/components/SlotFields';
import { CollectionType } from '../../logic/sellCodes';
import { getTimes, type Quote } from '../logic/Quote';
import {
  findMissingField,
  type FormField,
  type RequestForm,
  type ScheduledMethod,
  type Slot,
} from '../logic/RequestForm';

interface FormHost {
  redraw: () => void;
  /**
   * The target is null while no view is attached to the field's ref, for instance when its card is
   * not drawn.
   */
  scrollTo: (field: FormField, target: View | null) => void;
}

const SCHEDULED_METHODS = [CollectionType.DropOff, CollectionType.PickUp];

/** Keeps what the seller enters for a quote, with its warnings and its pickers. */
export class RequestFormController {
  private warnings = new Set<FormField>();
  private targets = new Map<FormField, RefObject<View | null>>();
  /**
   * Date pickers exist from the start, whereas a time picker exists only while its way of
   * collection has a date.
   */
  private pickers = new Map<FormField, PickerDelegate>();
  /** They head the pickers, where choosing them means choosing nothing. */
  private placeholders = {
    date: LabelStore.getLabelWithKey('SellBackRequestScreen-selectDate'),
    time: LabelStore.getLabelWithKey('SellBackRequestScreen-selectTime'),
  };

  constructor(
    public quote: Quote,
    public form: RequestForm,
    private host: FormHost,
  ) {
    // Only date pickers are made here, so the form should arrive with empty slots, as
    // createRequestForm makes them. A date set beforehand would have no time picker, because
    // chooseDate is what adds it.
    for (const method of SCHEDULED_METHODS) {
      // Looks the quote up at the time of the call, so after reprice the same picker lists the new
      // days.
      const getDates = () => this.quote.offers[method]?.days.map(({ date }) => date) ?? [];
      this.addPicker(method, 'date', getDates, (date) => this.chooseDate(method, date));
    }
  }

  /** What was entered stands. A choice that is no longer offered counts as not made. */
  reprice = ({ items, sellbackIds, offers }: Quote) => {
    // The earlier defaultAddress is kept; only the items, their ids and the offers are replaced.
    // This must come first, as the time pickers made below read this.quote.
    this.quote = { ...this.quote, items, sellbackIds, offers };
    for (const method of SCHEDULED_METHODS) {
      const { date, time } = this.form.slots[method];
      // With Tue and Noon chosen, losing Tue clears both, while losing only Noon keeps Tue and
      // clears the time.
      if (date && !offers[method]?.days.some((day) => day.date === date)) {
        this.chooseDate(method, null);
      } else if (time && !getTimes(offers[method], date).some((slot) => slot.time === time)) {
        // Choosing the same date again empties the time and gives that day a new time picker.
        this.chooseDate(method, date);
      }
    }
    const { method } = this.form;
    // Drops a chosen way that is no longer offered. The call also redraws when nothing else
    // changed, so new prices appear.
    this.change({ method: method && offers[method] ? method : null });
  };

  hasWarning = (field: FormField) => this.warnings.has(field);

  getTarget(field: FormField): RefObject<View | null> {
    // A field keeps one ref object for the controller's lifetime, so the ref that a view was
    // attached to is the one warn later reads.
    const target = this.targets.get(field) ?? createRef<View>();
    this.targets.set(field, target);
    return target;
  }

  /** Points at the first field that is missing, if there is one. */
  validate(): boolean {
    // Runs before the form is read, so anything dropPassedDay changes in it is already seen by
    // findMissingField.
    SCHEDULED_METHODS.forEach((method) => this.pickers.get(`${method}-date`)?.dropPassedDay());
    const field = findMissingField(this.form);
    if (field) {
      this.warn(field);
    }
    return field === null;
  }

  change(changes: Partial<RequestForm>, ...settledFields: FormField[]) {
    // The form is replaced rather than altered in place. Settled warnings go before the redraw, so
    // the new value and the cleared message appear together.
    this.form = { ...this.form, ...changes };
    settledFields.forEach((field) => this.warnings.delete(field));
    this.host.redraw();
  }

  chooseMethod = (method: SellBackShipmentType) => this.change({ method }, 'method');

  chooseAddress = (address?: Address) => this.change({ pickUpAddress: address ?? null }, 'address');

  toggleTerms = () => this.change({ isAgreed: !this.form.isAgreed }, 'terms');

  /**
   * Settles no field, because an empty drop-off number is never reported as missing.
   */
  editDropOffNumber = (text: string) => this.change({ dropOffNumber: keepDigits(text) });

  editSendInNumber = (text: string) => {
    const sendInNumber = keepDigits(text);
    if (sendInNumber) {
      this.change({ sendInNumber }, 'sendInNumber');
    } else {
      // Emptying the number warns at once. It bypasses warn, which would also scroll, and relies
      // on change for the redraw.
      this.warnings.add('sendInNumber');
      this.change({ sendInNumber });
    }
  };

  getSlotProps(method: ScheduledMethod): SlotProps {
    const { date, time } = this.form.slots[method];
    const [dateField, timeField] = [`${method}-date`, `${method}-time`] as const;
    // Null entries are shown as the placeholder texts. Without a date there is no time picker, so
    // pressing the time field warns about the date instead.
    return {
      date: date ?? this.placeholders.date,
      time: time ?? this.placeholders.time,
      onDatePress: this.pickers.get(dateField)?.showPicker,
      onTimePress: this.pickers.get(timeField)?.showPicker ?? (() => this.warn(dateField)),
      isDateError: this.hasWarning(dateField),
      isTimeError: this.hasWarning(timeField),
      getDateTogglePickerRef: this.getTarget(dateField),
      getTimeTogglePickerRef: this.getTarget(timeField),
    };
  }

  renderPickers() {
    // The map yields insertion order, and a rebuilt time picker moves to the end, so each picker
    // is handed its field name rather than a position.
    return [...this.pickers].map(([field, picker]) => picker.renderPicker(field));
  }

  private warn(field: FormField) {
    this.warnings.add(field);
    // The redraw is requested before the scroll, so that the host hears of the message first.
    this.host.redraw();
    this.host.scrollTo(field, this.getTarget(field).current);
  }

  /** Times belong to their day: with each date they are chosen anew, from a new picker. */
  private chooseDate(method: ScheduledMethod, date: string | null) {
    // The old picker is bound to the former day, so it goes together with its warning, even when
    // no new date follows.
    this.pickers.delete(`${method}-time`);
    this.warnings.delete(`${method}-time`);
    if (date) {
      const getTexts = () => getTimes(this.quote.offers[method], date).map(({ time }) => time);
      // Writes the date along with the time; going back to the placeholder gives a null time and
      // keeps the date.
      this.addPicker(method, 'time', getTexts, (time) => this.setSlot(method, { date, time }));
    }
    // Comes last because it triggers the redraw, by which time the pickers must already match the
    // new date.
    this.setSlot(method, { date, time: null });
  }

  private setSlot(method: ScheduledMethod, slot: Slot) {
    // Copies the other way's slot along, so scheduling a pick-up leaves the drop-off slot as it
    // was.
    this.change({ slots: { ...this.form.slots, [method]: slot } });
  }

  private addPicker(
    method: ScheduledMethod,
    part: keyof Slot,
    getValues: () => string[],
    onChoose: (value: string | null) => void,
  ) {
    // Also the key in the map, so adding a picker for the same field replaces the earlier one.
    const field = `${method}-${part}` as const;
    const placeholder = this.placeholders[part];
    const picker = new PickerDelegate({
      getValues: () => [placeholder, ...getValues()],
      getSelectedValue: () => this.form.slots[method][part] ?? placeholder,
      onValueSelected: (value) => {
        // The placeholder is recognised by its text. Picking it passes null to onChoose and leaves
        // the warning standing, since nothing has been chosen.
        const isChosen = value !== placeholder;
        if (isChosen) {
          this.warnings.delete(field);
        }
        onChoose(isChosen ? value : null);
      },
    });
    this.pickers.set(field, picker);
  }
}
