/**
 * Days on which parcels can be collected or dropped off. Couriers work on Saturdays in Singapore
 * and nowhere else. Public holidays come from the remote configuration as "YYYY/MM/DD".
 */
const SUNDAY = 0;
const FRIDAY = 5;
const SATURDAY = 6;
const WORK_WEEK = 5;

function isHoliday(date: Date, holidays: readonly string[]): boolean {
  const month = String(date.getMonth() + 1).padStart(2, '0');
  const day = String(date.getDate()).padStart(2, '0');
  return holidays.includes(`${date.getFullYear()}/${month}/${day}`);
}

/** A new date at the same time of day. */
export function addDays(date: Date, days: number): Date {
  const moved = new Date(date);
  moved.setDate(moved.getDate() + days);
  return moved;
}

/** Moves the given date itself, since the forms keep and redraw one date object. */
function moveByWorkDays(date: Date, days: number, saturdayWorks: boolean): Date {
  const weekday = date.getDay();
  let calendarDays = weekday === SUNDAY ? days + 1 : days;
  if (weekday + calendarDays > FRIDAY) {
    const daysAfterFriday = calendarDays - (FRIDAY - weekday);
    calendarDays += 2;
    if (daysAfterFriday > WORK_WEEK) {
      calendarDays += 2 * Math.floor(daysAfterFriday / WORK_WEEK);
      calendarDays -= daysAfterFriday % WORK_WEEK === 0 ? 2 : 0;
    } else if (saturdayWorks && daysAfterFriday === 1) {
      calendarDays -= 2;
    } else if (saturdayWorks && daysAfterFriday === 2) {
      calendarDays -= 1;
    }
  }
  date.setDate(date.getDate() + calendarDays);
  return date;
}

/** Moves `date` forward by days from Monday to Friday and gives it back. */
export function addWorkDays(date: Date, days: number): Date {
  return moveByWorkDays(date, days, false);
}

/** As addWorkDays, with the next Saturday counting as a working day. */
export function addSingWorkDays(date: Date, days: number): Date {
  return moveByWorkDays(date, days, true);
}

/** The collection dates from one date to another, both included. */
export function getDates(
  from: Date,
  to: Date,
  holidays: readonly string[] = [],
  skipSaturdays = false,
): Date[] {
  const dates: Date[] = [];
  for (let date = from; date <= to; date = addDays(date, 1)) {
    const isWeekend = date.getDay() === SUNDAY || (skipSaturdays && date.getDay() === SATURDAY);
    if (!isWeekend && !isHoliday(date, holidays)) {
      dates.push(date);
    }
  }
  return dates;
}

/** How many days from today the next working day is that lies at least `days` (and 1) ahead. */
export function getNextWorkingDays(
  countryCode: string,
  days: number,
  holidays: readonly string[] = [],
): number {
  const weekend = countryCode === 'SG' ? [SUNDAY] : [SATURDAY, SUNDAY];
  const today = new Date();
  let ahead = Math.max(days, 1);
  for (;;) {
    const date = addDays(today, ahead);
    if (!weekend.includes(date.getDay()) && !isHoliday(date, holidays)) {
      return ahead;
    }
    ahead++;
  }
}
