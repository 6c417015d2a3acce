/**
 * For work that nobody waits for, such as label loads and replayed actions: its failure has already
 * reached the store, and must not end as an unhandled rejection.
 */
export function inBackground(work: unknown): void {
  Promise.resolve(work).catch(() => undefined);
}
