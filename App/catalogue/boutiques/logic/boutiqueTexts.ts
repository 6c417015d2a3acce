/*
 * Turns a boutique's raw fields into the lines of text shown for it. Fields pass through getText
 * or getNumber first, and the fixed words come from the labels under one shared prefix.
 */
import { getNumber } from '../../../core/common/getNumber';
import { getText } from '../../../core/common/getText';
import type { BoutiqueSummary } from '../../../core/common/types/Listing';
import { formatDateStringForSBGuarantee } from '../../../core/utils/dates';
import { labelsOf } from '../../../localisation/LabelStore';

export const getBoutiqueLabel = labelsOf('boutiqueListScreen-');

/** "Italy  |  120 Items" */
export function buildLocationLine({ Country, ItemCount }: BoutiqueSummary): string {
  const count = getNumber(ItemCount);
  // Only a count above 1 takes the plural label, so 1 reads "1" with the 'item' label.
  return `${getText(Country)}  |  ${count} ${getBoutiqueLabel(count > 1 ? 'items' : 'item')}`;
}

/** Empty for a boutique that is open. */
export function buildHolidayText({ HolidaySettings }: BoutiqueSummary): string {
  const { InHolidayMode, Message, EndDate } = HolidaySettings ?? {};
  if (!InHolidayMode) {
    return '';
  }
  // The date matters only for the standard sentence: the boutique's own message, if it has one,
  // replaces label, date and full stop together.
  const end = EndDate ? formatDateStringForSBGuarantee(EndDate) : '';
  return getText(Message) || `${getBoutiqueLabel('holidayMessage')}${end}.`;
}
