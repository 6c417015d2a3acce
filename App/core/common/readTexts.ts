import { getText } from './getText';

/** The record with texts in the named fields, whatever the server put there; absent ones stay so. */
export function readTexts<Entry extends object>(record: Entry, names: readonly (keyof Entry)[]) {
  const texts = names
    .filter((name) => record[name] !== undefined)
    .map((name) => [name, record[name] === null ? undefined : getText(record[name])]);
  return { ...record, ...Object.fromEntries(texts) } as Entry;
}
