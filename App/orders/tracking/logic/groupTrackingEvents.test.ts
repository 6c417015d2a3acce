/*
 * Checks which courier events reach the day map, and in what order.
 */
import { groupTrackingEvents } from './groupTrackingEvents';

const at = (time: string) => ({ Date: time, Time: time });

test("days and events keep the courier's order; what has no readable time is left out", () => {
  const days = groupTrackingEvents([
    at('2020-01-06T14:05'),
    at('2020-01-07T09:00'),
    { Date: '2020-01-08T09:00' },
    at('yesterday 5'),
    at('2020-01-06T08:00'),
    at('2020-01-06T23:30:00Z'),
  ]);
  // The event at 23:30 UTC is expected at 07:30 on the next day, so this passes only where local
  // time is eight hours ahead of UTC.
  expect([...days].map(([day, rows]) => [day, ...rows.map(({ time }) => time)])).toEqual([
    ['Monday, Jan 06, 2020', '14:05 PM', '08:00 AM'],
    ['Tuesday, Jan 07, 2020', '09:00 AM', '07:30 AM'],
  ]);
});
