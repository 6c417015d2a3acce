import { DAY } from './time';

/** The next working days, as the pickers show them. */
export function buildCollectionDates(count = 6): string[] {
  const dates: string[] = [];
  for (let time = Date.now() + DAY; dates.length < count; time += DAY) {
    const date = new Date(time);
    if (date.getUTCDay() % 6 !== 0) {
      dates.push(date.toISOString().slice(0, 10));
    }
  }
  return dates;
}

/** As a picker shows it: "Mon, 01 Jan 2024". */
export const nameDay = (date: string) => new Date(date).toUTCString().slice(0, 16);
