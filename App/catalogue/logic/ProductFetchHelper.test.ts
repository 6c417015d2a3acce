/*
 * Runs the product list against a fake server whose answers are keyed by method, path and query.
 * The tests follow paging, sorting and filtering, answers that hold no products, and a page with
 * broken entries. `buildPage` takes the totals apart from the number of products, so that a test
 * can set them against each other.
 */
import type { BrowseResult } from '../../core/common/types/Product';
import { fakeServer } from '../../core/testing/fakeServer';
import { DEFAULT_FETCH_OPTIONS } from './defaultFetchOptions';
import { ProductFetchHelper } from './ProductFetchHelper';

function buildPage(count: number, TotalItems: number, TotalPages: number): BrowseResult {
  return {
    Products: Array.from({ length: count }, (_, index) => ({ Id: index + 1 })),
    Context: { Paging: { TotalItems, TotalPages } },
  };
}

const ignore = () => undefined;

test('a listing pages, sorts and filters through the browse request', async () => {
  const path = 'sg/browse?path=/bags';
  const requests = fakeServer({
    [`GET ${path}&pageSize=24&pageNumber=1`]: buildPage(24, 50, 3),
    [`GET ${path}&pageSize=24&pageNumber=2`]: buildPage(24, 50, 3),
    [`GET ${path}&pageSize=24&pageNumber=3`]: buildPage(2, 50, 3),
    [`GET ${path}&sortBy=Prices&pageSize=24&pageNumber=1`]: buildPage(24, 50, 3),
    [`GET ${path}&sortBy=Prices&pageSize=24&pageNumber=1&f:Color=2`]: buildPage(24, 30, 1),
  });
  const list = new ProductFetchHelper(
    { ...DEFAULT_FETCH_OPTIONS, path: '/bags' },
    ignore,
    ignore,
    ignore,
  );
  await list.fetch();
  await list.fetchNextPage();
  expect([list.getViewDataCount(), list.hasNextPage()]).toEqual([48, true]);
  await list.fetchNextPage();
  // The third page brings the last 2 products, and 50 of 50 leaves nothing to ask for.
  expect([list.getViewDataCount(), list.hasNextPage()]).toEqual([50, false]);

  await list.fetchWithSortOptions({ sortBy: 'Prices', sortDesc: false });
  // Sorting empties the list and starts at page 1, so the count is 24 and not 74.
  expect([list.getViewDataCount(), list.hasNextPage()]).toEqual([24, true]);
  await list.fetchWithFacet('&f:Color=2');
  // 30 items on one page of 24: the count of pages decides.
  expect([list.getViewDataCount(), list.hasNextPage()]).toEqual([24, false]);
  // Three pages, one sorting and one filter make five requests.
  expect(requests).toHaveLength(5);
});

test('an answer without products is a failure, and its page is asked for again', async () => {
  const path = 'GET sg/browse?path=/bags&pageSize=24&pageNumber=';
  let answer: unknown = null;
  // Functions rather than fixed values, so that the same page can be answered differently later in
  // the test.
  fakeServer({ [path + 1]: () => answer, [path + 2]: () => answer });
  const onError = jest.fn();
  const options = { ...DEFAULT_FETCH_OPTIONS, path: '/bags' };
  const list = new ProductFetchHelper(options, ignore, ignore, onError);
  await list.fetch();
  // `fetch` completes even so; its failure arrives through the callback.
  expect(onError).toHaveBeenCalledWith(expect.any(Error));

  answer = buildPage(24, 48, 2);
  await list.fetch();
  answer = { Products: null };
  // `fetchNextPage` rejects instead of calling `onError`. The page number stays at 1, so the next
  // call asks for page 2 once more.
  await expect(list.fetchNextPage()).rejects.toThrow();
  answer = buildPage(24, 48, 2);
  await list.fetchNextPage();
  expect([list.getViewDataCount(), list.hasNextPage()]).toEqual([48, false]);
});

test('a page is shown for all that makes sense in it', async () => {
  const page = {
    Products: [null, { Id: 7, Title: { en: 'Tote' }, Designer: { Name: 1908 }, Price: null }],
    CategoryFacet: null,
    Facets: [null, { Name: 'Color', DisplayName: null, Terms: [null] }],
    Context: { Paging: { TotalItems: '1234', TotalPages: '52' } },
  };
  fakeServer({ 'GET sg/browse?path=/bags&pageSize=24&pageNumber=1': page });
  const onError = jest.fn();
  const options = { ...DEFAULT_FETCH_OPTIONS, path: '/bags' };
  const list = new ProductFetchHelper(options, ignore, ignore, onError);
  await list.fetch();
  expect(onError).not.toHaveBeenCalled();
  // A null product keeps its place as a record with an empty title, while a null facet yields no
  // term. Text that isn't a string becomes empty when it is an object, but a number is written
  // out, as with 1908. Totals that come as strings are read as numbers.
  expect(list.getViewData()).toMatchObject({
    products: [{ Title: '' }, { Id: 7, Title: '', Designer: { Name: '1908' } }],
    terms: [{ name: 'Sort by' }, { name: 'Color', displayName: '', value: null }],
    totalItems: 1234,
    totalPages: 52,
  });
});
