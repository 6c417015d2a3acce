/** Lists of the server may be missing, be no list at all, or hold nothing in an entry's place. */
export function getEntries<Entry>(list: readonly Entry[] | null | undefined): NonNullable<Entry>[] {
  return Array.isArray(list) ? list.filter((entry) => entry != null) : [];
}
