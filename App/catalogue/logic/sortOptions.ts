import type { FetchOptions } from '../../core/common/types/Listing';
import { LabelStore } from '../../localisation/LabelStore';

export interface SortOption {
  key: string;
  sortBy: string;
  sortDesc: boolean;
  /** The signs of the price orders need no translation. */
  labelKey?: string;
}

const NEW_IN: SortOption = {
  key: 'New In',
  sortBy: 'Created',
  sortDesc: true,
  labelKey: 'productListScreen-sortByModal-newIn',
};
const POPULARITY: SortOption = {
  key: 'Popularity',
  sortBy: 'SortOrder',
  sortDesc: true,
  labelKey: 'productListScreen-sortByModal-popularity',
};
const PRICE_DOWN: SortOption = { key: '$$$$ → $', sortBy: 'Prices', sortDesc: true };
const PRICE_UP: SortOption = { key: '$ → $$$$', sortBy: 'Prices', sortDesc: false };

/** In the order in which the sheet shows them. */
export const SORT_OPTIONS = [POPULARITY, NEW_IN, PRICE_UP, PRICE_DOWN];

/** The order in force. A link's direction is a text, and without one the server sorts upwards. */
export function findSortOption({ sortBy, sortDesc = false }: FetchOptions): SortOption {
  return (
    SORT_OPTIONS.find(
      (option) => option.sortBy === sortBy && String(option.sortDesc) === String(sortDesc),
    ) ?? POPULARITY
  );
}

export function getSortText({ key, labelKey }: SortOption): string {
  return labelKey ? LabelStore.getLabelWithKey(labelKey) : key;
}
