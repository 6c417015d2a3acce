import dayjs, { type Dayjs } from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import utc from 'dayjs/plugin/utc';
import { LabelStore } from '../../localisation/LabelStore';

dayjs.extend(advancedFormat);
dayjs.extend(customParseFormat);
dayjs.extend(utc);

/** A text without an offset is local time, unless a function says otherwise. */
export type DateInput = Date | string | number | Dayjs | null | undefined;

const SINGAPORE_UTC_OFFSET_HOURS = 8;

/** Answers may lack a date; nothing is shown then, rather than today. */
function show(date: Dayjs, pattern: string): string {
  return date.isValid() ? date.format(pattern) : '';
}

const format = (pattern: string) => (date: DateInput) => show(dayjs(date ?? null), pattern);

export const formatDateString = format('ddd, D MMM YYYY');
export const formatSellBackHistoryDateString = format('ddd, DD MMM YYYY');
export const formatDateCouponString = format('D MMMM YYYY');
export const formatDateStringForGoogleForm = format('DD/MM/YY');
export const formatDateStringForReturn = format('D MMM YYYY');
export const formatCreditDateString = format('D MMM YYYY');
export const formatDateStringForSBGuarantee = format('MMM DD, YYYY');
export const formatEndAtDateString = format('Do MMM hA');

/** Gift cards hold for a year; one bought on 29 February ends on the 28th. */
export function formatGiftCardDateString(date: DateInput): string {
  return show(dayjs(date ?? null).add(1, 'year'), 'D MMMM YYYY');
}

export function formatReturnInvoiceDateTimeString(date: DateInput): string {
  return show(dayjs.utc(date ?? null), 'DD/MM/YYYY hh:mm:ss A');
}

/** Warehouse sales take place in Singapore, so their time is given as it is there. */
export function formatWarehousesaleExpiredDateString(date: DateInput): string {
  // `utcOffset` would shift by way of the device's zone, and be wrong around its clock change.
  const inSingapore = dayjs(date ?? null)
    .utc()
    .add(SINGAPORE_UTC_OFFSET_HOURS, 'hour');
  return show(inSingapore, 'DD MMMM YYYY, hh:mm A [SGT]');
}

export function formatGameChartDescInfo(date: DateInput, pattern = 'D MMM YYYY'): string {
  return format(pattern)(date);
}

const dropWeekday = (text: string) => text.slice(text.indexOf(',') + 1).trim();

/** Takes a date as formatDateString writes it: "Tue, 3 Jul 2018" gives "2018-07-03". */
export function formatWGDateString(text: string): string {
  return show(dayjs(dropWeekday(text), 'D MMM YYYY'), 'YYYY-MM-DD');
}

export function getAfterToday(days: number): string {
  return dayjs().add(days, 'day').format('YYYY-MM-DD');
}

const DAY_FORMATS = ['YYYY-MM-DD', 'D MMM YYYY', 'DD MMM YYYY'];

/** Of a day as a form holds it, perhaps in the server's own words. What names no day never has. */
export function hasDayPassed(text = ''): boolean {
  return dayjs(dropWeekday(text), DAY_FORMATS, true).isBefore(dayjs(), 'day');
}

/** 0 is Sunday. */
export function getDayOfWeek(date: DateInput): number {
  return dayjs(date).day();
}

/** When card data was enciphered, as the card processor wants it. */
export function getCardDataGenerationTime(): string {
  return new Date().toISOString();
}

/** "2 hours ago", or the date from a day on. The server stamps notifications in UTC. */
export function formatNotificationTimeString(time: DateInput): string {
  const now = dayjs();
  const sent = dayjs.utc(time ?? null).local();
  if (!sent.isValid()) {
    return '';
  }
  if (now.diff(sent, 'day') >= 1) {
    return sent.format('dddd, DD MMMM YYYY');
  }
  for (const unit of ['hour', 'minute', 'second'] as const) {
    const count = now.diff(sent, unit);
    if (count >= 1) {
      const unitLabel = `notificationScreen-${unit}${count > 1 ? 's' : ''}`;
      const ago = LabelStore.getLabelWithKey('notificationScreen-ago');
      return `${count} ${LabelStore.getLabelWithKey(unitLabel)} ${ago}`;
    }
  }
  return now.format('dddd, DD MMMM YYYY');
}
