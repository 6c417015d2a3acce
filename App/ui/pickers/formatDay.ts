import dayjs from 'dayjs';

export type DayValue = string | Date | null;

/** Date fields show and report days as YYYY-MM-DD. */
export function formatDay(value?: DayValue): string | undefined {
  const day = dayjs(value || null);
  return day.isValid() ? day.format('YYYY-MM-DD') : undefined;
}
