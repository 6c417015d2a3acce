/*
 * Checks the countdown text, the ticker and the test for a running event. The remaining times and
 * the current moment are passed in as fixed values, so no result depends on the real clock.
 */
import { buildCountdownText, buildTicker, getRemainingTime, isEventRunning } from './eventClock';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

test.each([
  [2 * DAY + 5 * HOUR + 3 * MINUTE + 9000, 'Ends in 2 Days, 05:03:09'],
  [DAY + 10_000, 'Ends in 1 Days, 00:00:10'],
  [40 * MINUTE, 'Ends in 00:40:00'],
  [0, ''],
])('%i ms before the end an event says "%s"', (remaining, text) => {
  expect(buildCountdownText(remaining)).toBe(text);
});

// At 12 minutes the hours have run out and turn grey, while minutes and seconds are red. At 9
// seconds only the last column is still red.
test.each([
  [23 * HOUR + 59 * MINUTE, '23:59:00', 'black black black', 'black black black'],
  [90 * MINUTE, '01:30:00', 'red red red', 'black black black'],
  [12 * MINUTE, '00:12:00', 'grey red red', 'grey black black'],
  [9000, '00:00:09', 'grey grey red', 'grey grey black'],
])('%i ms before the end the ticker shows %s', (remaining, time, valueColors, captionColors) => {
  // A missing ticker becomes an empty list, so the case fails at the comparison of the time
  // instead of throwing here.
  const columns = buildTicker(remaining) ?? [];
  expect(columns.map(({ value }) => value).join(':')).toBe(time);
  expect(columns.map(({ valueColor }) => valueColor).join(' ')).toBe(valueColors);
  expect(columns.map(({ captionColor }) => captionColor).join(' ')).toBe(captionColors);
});

test('there is a ticker on the last day only', () => {
  // Both limits are covered: exactly one day is too long, and 999 ms is less than the one second
  // that is needed.
  expect([DAY, 999, -HOUR, null].map(buildTicker)).toEqual([null, null, null, null]);
});

test('an event runs between two dates that can be read', () => {
  const event = { StartsAt: '2026-05-01T00:00:00Z', EndsAt: '2026-05-03T00:00:00Z' };
  const now = Date.parse('2026-05-02T00:00:00Z');
  expect(isEventRunning(event, now)).toBe(true);
  // One day later is exactly the end of the event. No time remains then, so it no longer counts as
  // running.
  expect(isEventRunning(event, now + DAY)).toBe(false);
  expect(isEventRunning({ ...event, StartsAt: undefined }, now)).toBe(false);
  expect(getRemainingTime({ EndsAt: 'soon' }, now)).toBeNull();
});
