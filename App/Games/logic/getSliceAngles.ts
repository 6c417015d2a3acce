/**
 * Where the slices of a pie begin and end, in whole degrees. The last slice takes the rounding
 * error, and the whole pie when there is nothing to share out. Negative values count as 0.
 */
export function getSliceAngles(series: readonly number[]): number[] {
  const values = series.map((value) => Math.max(0, value));
  const total = values.reduce((sum, value) => sum + value, 0);
  const angles = [0];
  for (const [index, value] of values.slice(0, -1).entries()) {
    const step = total > 0 ? Math.round((360 * value) / total) : 0;
    angles.push(Math.min(360, angles[index] + step));
  }
  return [...angles, 360];
}
