import type { Identifier } from '../../../core/common/types/Identifier';

const WHOLE_NUMBER = /^(0|[1-9]\d*)$/;

/**
 * One entry for each id: whole numbers first and rising, then the others as they came. Of entries
 * with the same id the last counts, at the place of the first.
 */
export function sortById<Entry extends { Id?: Identifier }>(entries: Entry[]): Entry[] {
  const unique = [...new Map(entries.map((entry) => [String(entry.Id), entry])).values()];
  const isNumbered = ({ Id }: Entry) => WHOLE_NUMBER.test(String(Id));
  return [
    ...unique.filter(isNumbered).sort((one, other) => Number(one.Id) - Number(other.Id)),
    ...unique.filter((entry) => !isNumbered(entry)),
  ];
}
