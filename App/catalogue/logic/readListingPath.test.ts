/*
 * Runs links through readListingPath and compares the complete options, so a value that should
 * have been left alone is noticed too. Each case names only what its link changes; the rest is
 * expected as it was given.
 */
import type { FetchOptions } from '../../core/common/types/Listing';
import { readListingPath } from './readListingPath';

/**
 * The raw query is filled in so the cases can tell two outcomes apart: "/sale" keeps it, while a
 * link with an "&" replaces it, even by an empty text.
 */
const given: FetchOptions = { pageNumber: 1, pageSize: 24, fromPrice: -1, rawQuery: '&f:Color=1' };

test.each<[path: string, expected: FetchOptions, isSortable?: boolean]>([
  ['/sale', {}],
  [
    '/search&query=red+bag%20%26%20belt',
    { path: '/search', query: 'red bag & belt', rawQuery: '' },
  ],
  ['/search&query=100%', { path: '/search', query: '100%', rawQuery: '' }],
  ['/women&f:Designer=12;40&utm=x', { path: '/women', rawQuery: '&f:Designer=12;40' }],
  [
    '/bags&parentcategory=3&f:Categories=7;8&?f:Color=2&broken',
    { path: '/bags', rawQuery: '&parentcategory=3&f:Categories=7;8&f:Color=2' },
  ],
  [
    '/bags&pagenumber=3&sortBy=Prices&sortDesc=false',
    { path: '/bags', pageNumber: 3, sortBy: 'Prices', sortDesc: 'false', rawQuery: '' },
  ],
  [
    '/bags&PageNumber=2&pageNumber=x&PAGESIZE=48&FromPrice=100&toprice=&sortby=Created',
    { path: '/bags', pageNumber: 2, pageSize: 48, fromPrice: 100, sortBy: 'Created', rawQuery: '' },
  ],
  [
    '/sell&pagesize=48&sortBy=Created&sortDesc=true',
    { path: '/sell', pageSize: 48, rawQuery: '' },
    false,
  ],
])('the link %s gives its listing', (path, expected, isSortable = true) => {
  expect(readListingPath({ ...given, path }, isSortable)).toEqual({ ...given, path, ...expected });
});

// The question marks come without a "=", so the pair is dropped before its name is ever looked at.
// The limit of one second leaves room for slow machines.
test('a link made to be slow is read at once', () => {
  const start = performance.now();
  readListingPath({ path: '/women&' + '?'.repeat(3000) });
  expect(performance.now() - start).toBeLessThan(1000);
});
