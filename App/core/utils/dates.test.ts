/*
 * Pins the texts that the formatters give for fixed dates, and how passed days and ages are
 * judged. Formatters that don't depend on the present share one table that picks them by name; the
 * others run with a frozen clock. Several results hold only in the zone that the tests run in,
 * UTC+8.
 */
import * as dates from './dates';

const MOMENT = '2018-07-03T17:04:09';

test.each<[keyof typeof dates, string, string]>([
  ['formatDateString', MOMENT, 'Tue, 3 Jul 2018'],
  ['formatSellBackHistoryDateString', MOMENT, 'Tue, 03 Jul 2018'],
  ['formatDateCouponString', MOMENT, '3 July 2018'],
  ['formatDateStringForGoogleForm', MOMENT, '03/07/18'],
  ['formatDateStringForReturn', MOMENT, '3 Jul 2018'],
  ['formatCreditDateString', MOMENT, '3 Jul 2018'],
  ['formatDateStringForSBGuarantee', MOMENT, 'Jul 03, 2018'],
  ['formatEndAtDateString', MOMENT, '3rd Jul 5PM'],
  ['formatEndAtDateString', '2018-07-11T00:30:00', '11th Jul 12AM'],
  ['formatGiftCardDateString', MOMENT, '3 July 2019'],
  ['formatGiftCardDateString', '2020-02-29T10:00:00', '28 February 2021'],
  ['formatReturnInvoiceDateTimeString', MOMENT, '03/07/2018 05:04:09 PM'],
  ['formatReturnInvoiceDateTimeString', '2018-07-03T17:04:09+08:00', '03/07/2018 09:04:09 AM'],
  ['formatWarehousesaleExpiredDateString', `${MOMENT}+08:00`, '03 July 2018, 05:04 PM SGT'],
  ['formatWarehousesaleExpiredDateString', `${MOMENT}Z`, '04 July 2018, 01:04 AM SGT'],
  // Shortly before the only recent clock change of the zone that the tests run in.
  [
    'formatWarehousesaleExpiredDateString',
    '1981-12-31T15:45:00Z',
    '31 December 1981, 11:45 PM SGT',
  ],
  ['formatGameChartDescInfo', MOMENT, '3 Jul 2018'],
  ['formatWGDateString', 'Tue, 3 Jul 2018', '2018-07-03'],
])('%s(%s)', (name, date, text) => {
  expect((dates[name] as (date: string) => string)(date)).toBe(text);
});

test('a missing date shows nothing, not today', () => {
  // dayjs reads undefined as now, so the formatters turn it into null, an invalid date. "soon" is
  // invalid too and stays so when the year is added.
  expect(dates.formatDateString(undefined)).toBe('');
  expect(dates.formatGiftCardDateString('soon')).toBe('');
});

// Days are compared in local time, so the 10th has passed although UTC is still in it, and the
// 11th, being today, hasn't. Parsing is strict: other texts give an invalid date, which is before
// nothing.
test.each([
  ['2021-02-10', true],
  ['2021-02-11', false],
  ['Wed, 10 Feb 2021', true],
  ['Tue, 9 Feb 2021', true],
  ['Tue, 09 Feb 2021', true],
  ['Thu, 11 Feb 2021', false],
  ['Fri, 01 Oct 2021', false],
  // Whose words can't be read is left to the server.
  ['Monday', false],
  ['Wed, 10 Feb', false],
  ['9am - 1pm', false],
  [undefined, false],
])('at seven in the morning of 11 February 2021, %s has passed: %s', (day, hasPassed) => {
  // The tests run at UTC+8, where it is a day later than in UTC.
  jest.useFakeTimers({ now: new Date('2021-02-10T23:00:00Z') });
  expect(dates.hasDayPassed(day)).toBe(hasPassed);
  jest.useRealTimers();
});

describe('the age of a notification', () => {
  // 12:00 UTC; the tests run at UTC+8.
  beforeEach(() => jest.useFakeTimers({ now: new Date('2021-02-11T12:00:00Z') }));
  afterEach(() => jest.useRealTimers());

  // Ages are cut, not rounded: 90 minutes give 1 hour. Exactly 24 hours count as a day and show
  // the date. 12:30 is still to come, so no unit reaches 1 and today's date is given.
  test.each([
    ['2021-02-11T11:59:59', '1 second ago'],
    ['2021-02-11T11:01:00', '59 minutes ago'],
    ['2021-02-11T10:30:00', '1 hour ago'],
    ['2021-02-10T13:00:00Z', '23 hours ago'],
    ['2021-02-10T12:00:00', 'Wednesday, 10 February 2021'],
    ['2021-02-11T12:30:00', 'Thursday, 11 February 2021'],
  ])('%s', (sent, text) => {
    expect(dates.formatNotificationTimeString(sent)).toBe(text);
  });
});
