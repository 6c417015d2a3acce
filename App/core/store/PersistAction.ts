/** What the store's persistence tells the slices that it keeps on the device. */
export const PersistAction = {
  /** Once at start; `data` is the stored record, by slice key. */
  RESTORE: 'PERSIST_RESTORE',
} as const;
