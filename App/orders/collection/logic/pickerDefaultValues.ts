import { LabelStore } from '../../../localisation/LabelStore';

/**
 * The first entry of every date and time picker, which means "not chosen". Looked up only once:
 * choices are compared with these texts, also after the language has changed.
 */
export const PICKER_DEFAULT_VALUES = {
  DATE: LabelStore.getLabelWithKey('SellBackRequestScreen-selectDate'),
  TIME: LabelStore.getLabelWithKey('SellBackRequestScreen-selectTime'),
};
