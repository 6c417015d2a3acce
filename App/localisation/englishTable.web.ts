import type { LabelTable } from './LabelTable';
import start from './tables/en-start.json';

/** At first the texts of the shell and of the first page. The others come with the next screen. */
export const ENGLISH_TABLE: LabelTable = { ...start };

let completion: Promise<void> | undefined;

export function completeEnglish(): Promise<void> {
  completion ??= import('./tables/en.json').then(
    ({ default: rest }) => {
      Object.assign(ENGLISH_TABLE, rest);
    },
    (error: unknown) => {
      completion = undefined;
      throw error;
    },
  );
  return completion;
}
