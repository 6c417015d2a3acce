import type { FetchOptions } from '../../core/common/types/Listing';

type Reader = (value: string) => Partial<FetchOptions>;

function readNumber(name: 'fromPrice' | 'toPrice'): Reader {
  return (value) => {
    const price = Number(value || NaN);
    return Number.isFinite(price) ? { [name]: price } : {};
  };
}

function readCount(name: 'pageNumber' | 'pageSize'): Reader {
  return (value) => {
    const count = parseInt(value, 10);
    return count > 0 ? { [name]: count } : {};
  };
}

/** Links carry their search text encoded, with "+" for blanks; the request encodes it again. */
function decode(text: string): string {
  try {
    return decodeURIComponent(text.replaceAll('+', ' '));
  } catch {
    return text;
  }
}

/** The first key that a parameter's name contains decides what the parameter means. */
const READERS: [key: string, read: Reader | 'filter'][] = [
  ['pagenumber', readCount('pageNumber')],
  ['pagesize', readCount('pageSize')],
  ['fromprice', readNumber('fromPrice')],
  ['toprice', readNumber('toPrice')],
  ['query', (value) => ({ query: decode(value) })],
  ['sortby', (value) => ({ sortBy: value })],
  ['sortdesc', (value) => ({ sortDesc: value })],
  ['parentcategory', 'filter'],
  ['f:', 'filter'],
];

const UNSORTED_READERS = READERS.filter(([key]) => !key.startsWith('sort'));

/**
 * Links bring a listing's options behind the path's first "&": "/women&f:Color=2&pagesize=48".
 * Gives the options with these values, the path alone, and the filters as raw query. Lists with a
 * fixed order leave the sorting of links out.
 */
export function readListingPath(options: FetchOptions, isSortable = true): FetchOptions {
  const { path } = options;
  if (!path?.includes('&')) {
    return { ...options };
  }
  const start = path.indexOf('&');
  const pairs = new Map<string, string>();
  // Cut, not searched: anybody may send a link whose search would take a phone minutes.
  for (const pair of path.slice(start).split('&')) {
    const end = pair.indexOf('=');
    if (end > 0) {
      pairs.set(pair.slice(0, end).replace(/^\?+/, ''), pair.slice(end + 1));
    }
  }
  const readers = isSortable ? READERS : UNSORTED_READERS;
  const values: Partial<FetchOptions> = {};
  let rawQuery = '';
  pairs.forEach((value, key) => {
    const read = readers.find(([name]) => key.toLowerCase().includes(name))?.[1];
    if (read === 'filter') {
      rawQuery += `&${key}=${value}`;
    } else {
      Object.assign(values, read?.(value));
    }
  });
  return { ...options, ...values, path: path.slice(0, start), rawQuery };
}
