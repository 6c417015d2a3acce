export interface SizeRow {
  offset: number;
  visibleWidth: number;
  buttonsWidth: number;
  /** From one button to the next. */
  slot: number;
}

/** Where an arrow moves the row of sizes: by one button, and never to a sliver before its start. */
export function getArrowTarget(direction: -1 | 1, row: SizeRow): number {
  const target = row.offset + direction * row.slot;
  if (direction < 0) {
    return target < row.slot ? 0 : target;
  }
  return Math.min(target, row.buttonsWidth - row.visibleWidth);
}
