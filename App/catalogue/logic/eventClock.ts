import dayjs from 'dayjs';
import type { SaleEvent } from '../../core/common/types/Listing';
import { padWithZero } from '../../core/utils/texts';
import { labelsOf } from '../../localisation/LabelStore';

const SECOND = 1000;
const DAY = 24 * 60 * 60 * SECOND;

/** Milliseconds until an event ends, or nothing when its end can't be read. */
export function getRemainingTime({ EndsAt }: SaleEvent, now: number): number | null {
  const end = dayjs(EndsAt ?? null);
  return end.isValid() ? end.valueOf() - now : null;
}

export function isEventRunning(event: SaleEvent, now: number): boolean {
  const start = dayjs(event.StartsAt ?? null);
  const remaining = getRemainingTime(event, now);
  return start.isValid() && start.valueOf() < now && remaining !== null && remaining > 0;
}

/** Hours, minutes and seconds of the day that is left over after the whole days. */
function getClock(remaining: number): [hours: number, minutes: number, seconds: number] {
  const seconds = Math.floor((remaining % DAY) / SECOND);
  return [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60];
}

const pad = (value: number) => padWithZero(value, 2);

/** "Ends in 2 Days, 05:03:09"; nothing once the event is over. */
export function buildCountdownText(remaining: number): string {
  if (remaining <= 0) {
    return '';
  }
  const getLabel = labelsOf('eventListingScreen-countDown-');
  const days = Math.floor(remaining / DAY);
  const daysPart = days > 0 ? `${days} ${getLabel('Days')}, ` : '';
  return `${getLabel('EndsIn')} ${daysPart}${getClock(remaining).map(pad).join(':')}`;
}

type TickerColor = 'black' | 'grey' | 'red';

interface TickerColumn {
  /** Two digits. */
  value: string;
  valueColor: TickerColor;
  captionColor: TickerColor;
}

/**
 * Hours, minutes and seconds of an event's last day. They turn red for the last two hours, and a
 * column turns grey once it and all before it have run out.
 */
export function buildTicker(remaining: number | null): TickerColumn[] | null {
  if (remaining === null || remaining < SECOND || remaining >= DAY) {
    return null;
  }
  const clock = getClock(remaining);
  const isCalm = clock[0] >= 2;
  return clock.map((value, index) => {
    const isOver = clock.slice(0, index + 1).every((part) => part === 0);
    const color = isCalm ? 'black' : 'red';
    return {
      value: pad(value),
      valueColor: isOver ? 'grey' : color,
      captionColor: isOver ? 'grey' : 'black',
    };
  });
}
