import { isSameId } from '../common/isSameId';

/** What the seller said about one owned product on the way to selling it to Corvane. */
export interface SellToUsItem {
  ProductId: number | string;
  /** The chosen condition's id. */
  Condition?: number | string;
  isSelected?: boolean;
  [field: string]: unknown;
}

/**
 * An entry of the picks: the plain item, or the server's sell-back entry that carries it as `Item`
 * beside fields of its own.
 */
export type SellToUsEntry = SellToUsItem | { Item: SellToUsItem; [field: string]: unknown };

function getPickedItem(entry: SellToUsEntry): SellToUsItem {
  return (entry.Item as SellToUsItem | undefined) ?? (entry as SellToUsItem);
}

function withPick(entry: SellToUsEntry, pick: Partial<SellToUsItem>): SellToUsEntry {
  return entry.Item
    ? { ...entry, Item: { ...getPickedItem(entry), ...pick } }
    : { ...(entry as SellToUsItem), ...pick };
}

function isSameProduct(one: SellToUsEntry, other: SellToUsEntry): boolean {
  return isSameId(getPickedItem(one).ProductId, getPickedItem(other).ProductId);
}

/**
 * The server's entry takes the place of the pick. What the seller chose moves over, and what tells
 * whether an earlier try has sold it.
 */
function replaceEntry(entry: SellToUsEntry, priced: SellToUsEntry): SellToUsEntry {
  const { SellsBefore } = entry;
  const replacement = SellsBefore ? { ...priced, SellsBefore } : priced;
  const { Condition, isSelected } = getPickedItem(entry);
  if (!Condition) {
    return replacement;
  }
  const isOpen = getPickedItem(replacement).isSelected === undefined;
  return withPick(replacement, { Condition, ...(isOpen && { isSelected }) });
}

function replaceEntries(stored: SellToUsEntry[], entries: SellToUsEntry[]): SellToUsEntry[] {
  return entries.reduce(
    (list, replacement) =>
      list.map((entry) =>
        isSameProduct(entry, replacement) ? replaceEntry(entry, replacement) : entry,
      ),
    stored,
  );
}

function pickItem(stored: SellToUsEntry[], item: SellToUsItem): SellToUsEntry[] {
  const { Condition, isSelected } = item;
  return stored.some((entry) => isSameProduct(entry, item))
    ? stored.map((entry) =>
        isSameProduct(entry, item) ? withPick(entry, { Condition, isSelected }) : entry,
      )
    : [...stored, item];
}

/** `input` is one item that the seller picked, or the server's entries for the picked items. */
export function mergeSellToUs(
  stored: unknown,
  input: SellToUsItem | SellToUsEntry[],
): SellToUsEntry[] {
  if (!Array.isArray(stored)) {
    return Array.isArray(input) ? input : [input];
  }
  return Array.isArray(input) ? replaceEntries(stored, input) : pickItem(stored, input);
}
