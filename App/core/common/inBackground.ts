import { reportFault } from './reportFault';

/**
 * For work that nobody waits for, such as label loads and replayed actions: a refusal has already
 * reached the store, and a fault of our own is reported.
 */
export function inBackground(work: unknown): void {
  Promise.resolve(work).catch((error: unknown) => reportFault('Background', error));
}
