/** From the given year to the current one, rising. */
export function getYearsArray(startYear: number): number[] {
  const length = Math.max(0, new Date().getFullYear() - startYear + 1);
  return Array.from({ length }, (_, index) => startYear + index);
}
