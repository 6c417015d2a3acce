/*
 * Checks which option counts as the order in force and how the options are listed. A direction
 * given as a boolean or as text must lead to the same option, and an order that matches none falls
 * back to the popularity.
 */
import type { FetchOptions } from '../../core/common/types/Listing';
import { findSortOption, getSortText, SORT_OPTIONS } from './sortOptions';

test.each<[FetchOptions, string]>([
  [{ sortBy: 'Created', sortDesc: true }, 'New In'],
  [{ sortBy: 'Created', sortDesc: 'true' }, 'New In'],
  [{ sortBy: 'Prices', sortDesc: false }, '$ → $$$$'],
  [{ sortBy: 'Prices', sortDesc: 'false' }, '$ → $$$$'],
  [{ sortBy: 'Prices' }, '$ → $$$$'],
  [{ sortBy: 'Prices', sortDesc: true }, '$$$$ → $'],
  [{}, 'Popularity'],
  [{ sortBy: 'SalesRank', sortDesc: true }, 'Popularity'],
])('a list sorted by %j ticks %s', (options, key) => {
  expect(findSortOption(options).key).toBe(key);
});

test('the sheet begins with the popularity', () => {
  expect(SORT_OPTIONS.map(getSortText)).toEqual(['Popularity', 'New In', '$ → $$$$', '$$$$ → $']);
});
