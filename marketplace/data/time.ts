/** In milliseconds. */
export const HOUR = 3600_000;
export const DAY = 24 * HOUR;

/** "Mar 05, 2024": for the few dates that clients show as they come. */
export function writeDay(time: number): string {
  return new Date(time).toLocaleDateString('en', {
    month: 'short',
    day: '2-digit',
    year: 'numeric',
  });
}
