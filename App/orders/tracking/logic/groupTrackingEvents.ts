import dayjs from 'dayjs';
import { getText } from '../../../core/common/getText';
import type { TrackingEvent } from '../../../core/common/types/Order';

export interface TrackingRow {
  time: string;
  desc: string;
  loc: string;
  date_short: string;
}

/** From a day's heading to what happened on it. */
export type TrackingDays = Map<string, TrackingRow[]>;

const ISO_DAY = /^\d{4}-\d{2}-\d{2}/;

/** Other forms are not read: each device would guess in its own way. */
function parse(text: unknown) {
  const date = typeof text === 'string' && ISO_DAY.test(text) ? dayjs(text) : undefined;
  return date?.isValid() ? date : undefined;
}

/** Nothing is sorted: the days come as their first events do, the events as the courier lists them. */
export function groupTrackingEvents(events: TrackingEvent[]): TrackingDays {
  const days: TrackingDays = new Map();
  for (const event of events) {
    const [day, time] = [parse(event.Date), parse(event.Time)];
    if (day && time) {
      const heading = day.format('dddd, MMM DD, YYYY');
      const row = {
        // "14:05 PM" is meant.
        time: time.format('HH:mm A'),
        desc: getText(event.Description),
        loc: getText(event.Location),
        date_short: day.format('MMM DD, YYYY'),
      };
      days.set(heading, [...(days.get(heading) ?? []), row]);
    }
  }
  return days;
}
