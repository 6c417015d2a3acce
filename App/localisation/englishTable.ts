import rest from './tables/en.json';
import start from './tables/en-start.json';
import type { LabelTable } from './LabelTable';

export const ENGLISH_TABLE: LabelTable = { ...start, ...rest };

/** Fetches the texts that weren't there at start. */
export async function completeEnglish(): Promise<void> {
  // A built app has them all.
}
