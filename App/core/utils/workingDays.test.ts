/*
 * Checks the counting of working days around one week of February 2021. addWorkDays and
 * addSingWorkDays change the date they are given, while getNextWorkingDays counts from the system
 * clock, which therefore has to be frozen.
 */
import { addSingWorkDays, addWorkDays, getDates, getNextWorkingDays } from './workingDays';

const FEBRUARY_2021 = { Mon: 8, Thu: 11, Fri: 12, Sat: 13, Sun: 14 };

const format = (date: Date) => date.toDateString().slice(0, 10);

// Monday plus 30 reaches 26 days past Friday: 30 + 2 + 2 × 5 = 42 calendar days, which is March
// 22.
test.each([
  [addWorkDays, 'Thu', 2, 'Mon Feb 15'],
  [addWorkDays, 'Fri', 2, 'Tue Feb 16'],
  [addWorkDays, 'Sat', 2, 'Wed Feb 17'],
  [addWorkDays, 'Sun', 2, 'Wed Feb 17'],
  [addWorkDays, 'Mon', 3, 'Thu Feb 11'],
  [addWorkDays, 'Mon', 30, 'Mon Mar 22'],
  [addSingWorkDays, 'Thu', 2, 'Sat Feb 13'],
  [addSingWorkDays, 'Fri', 2, 'Mon Feb 15'],
  [addSingWorkDays, 'Mon', 5, 'Sat Feb 13'],
  [addSingWorkDays, 'Sun', 5, 'Sat Feb 20'],
] as const)('%p from %s by %i', (add, weekday, days, expected) => {
  const date = new Date(2021, 1, FEBRUARY_2021[weekday], 9, 30);
  // Identity is compared: the given date itself must have moved.
  expect(add(date, days)).toBe(date);
  expect(format(date)).toBe(expected);
  expect(date.getHours()).toBe(9);
});

test('collection dates leave out Sundays, holidays and, where asked, Saturdays', () => {
  const from = new Date(2021, 1, FEBRUARY_2021.Thu);
  const to = new Date(2021, 1, 16);
  expect(getDates(from, to, ['2021/02/12']).map(format)).toEqual([
    'Thu Feb 11',
    'Sat Feb 13',
    'Mon Feb 15',
    'Tue Feb 16',
  ]);
  const saturday = new Date(2021, 1, FEBRUARY_2021.Sat);
  expect(getDates(saturday, to, [], true).map(format)).toEqual(['Mon Feb 15', 'Tue Feb 16']);
  expect(getDates(to, from)).toEqual([]);
});

describe('the next working day, from a Thursday', () => {
  beforeEach(() => jest.useFakeTimers({ now: new Date(2021, 1, FEBRUARY_2021.Thu, 10) }));
  afterEach(() => jest.useRealTimers());

  // Two days from Thursday is a Saturday, which counts only for "SG" in capitals. Elsewhere the
  // search goes on to Monday, 4 days ahead, or to Tuesday if that Monday is a holiday. Even 0 days
  // means tomorrow at the earliest.
  test.each<[string, number, string[], number]>([
    ['SG', 2, [], 2],
    ['sg', 2, [], 4],
    ['MY', 2, [], 4],
    ['MY', 2, ['2021/02/15'], 5],
    ['MY', 0, [], 1],
  ])('%s, %i days, holidays %j', (country, days, holidays, expected) => {
    expect(getNextWorkingDays(country, days, holidays)).toBe(expected);
  });
});
