import { parseJson } from '../../core/common/parseJson';

/** The days without collections, as "YYYY/MM/DD"; none when the remote text can't be read. */
export function readBlockedDates(text: string | null | undefined): string[] | undefined {
  const dates = parseJson<{ dates?: string[] }>(text)?.dates;
  return Array.isArray(dates) ? dates : undefined;
}
