/** The days without collections, as "YYYY/MM/DD"; none when the remote text can't be read. */
export function readBlockedDates(text: string | null | undefined): string[] | undefined {
  try {
    const { dates } = JSON.parse(text ?? '') as { dates?: string[] };
    return Array.isArray(dates) ? dates : undefined;
  } catch {
    return undefined;
  }
}
