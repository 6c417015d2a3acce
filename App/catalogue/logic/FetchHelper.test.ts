/*
 * Checks how a paged list copes with slow, failed and overtaken requests. `NameList` records each
 * request and leaves it open until the test calls its `answer` or `fail`, so the test decides the
 * order in which they end. `createList` logs the callbacks of the list in the order they come.
 */
import type { FetchOptions } from '../../core/common/types/Listing';
import { FetchHelper } from './FetchHelper';

interface Page {
  Products: string[];
}

interface PageRequest {
  options: FetchOptions;
  answer: (...products: string[]) => Promise<void>;
  fail: () => Promise<void>;
}

/**
 * A timer fires after the pending promise steps, so the list has dealt with an answer before the
 * test looks at it.
 */
const settle = () => new Promise<void>((resolve) => setTimeout(resolve));
const failure = { status: 503 };

/** A list whose requests the test answers, in any order. */
class NameList extends FetchHelper<string[], Page> {
  requests: PageRequest[] = [];

  fetchFunc(options: FetchOptions) {
    return new Promise<{ data: Page }>((resolve, reject) => {
      // The options are copied because `fetch` passes the list's own record, whose page number
      // changes later. Without the copy an old request would show the new number.
      this.requests.push({
        options: { ...options },
        answer: (...Products) => {
          resolve({ data: { Products } });
          return settle();
        },
        fail: () => {
          reject(failure);
          return settle();
        },
      });
    });
  }

  override createEmptyViewData(): string[] {
    return [];
  }

  override mapToViewData(_options: FetchOptions, names: string[], page: Page) {
    return [...names, ...page.Products];
  }

  override getViewData() {
    return this.viewData;
  }
}

function createList(options: FetchOptions = { pageNumber: 1 }) {
  const log: unknown[] = [];
  const list: NameList = new NameList(
    options,
    () => log.push([...list.getViewData()]),
    () => log.push('completed'),
    (...inputs) => log.push(['error', ...inputs]),
  );
  return { list, log };
}

async function createLoadedList() {
  const { list, log } = createList();
  list.fetch();
  await list.requests[0].answer('a', 'b');
  // Emptied in place, since the callbacks keep pushing to this very array.
  log.length = 0;
  return { list, log };
}

test('a page is asked for until it comes, and then the next one', async () => {
  const { list } = await createLoadedList();
  // The expectation is attached before the request fails; otherwise the rejection would have no
  // handler while `fail` waits for its timer.
  const failed = expect(list.fetchNextPage()).rejects.toBe(failure);
  await list.requests[1].fail();
  await failed;
  expect(list.getViewData()).toEqual(['a', 'b']);

  list.fetchNextPage();
  await list.requests[2].answer('c');
  list.fetchNextPage();
  // Page 2 stands here twice: its failure left the page number at 1, so the next call asked for it
  // again.
  expect(list.requests.map(({ options }) => options.pageNumber)).toEqual([1, 2, 2, 3]);
  expect(list.getViewData()).toEqual(['a', 'b', 'c']);
});

test('an empty first page is an error without a value, and a completed page', async () => {
  const { list, log } = createList();
  const loaded = list.fetch();
  await list.requests[0].answer();
  await loaded;
  // An empty page still counts as an answer: the error comes first, without inputs, and then the
  // empty list is shown and completed.
  expect(log).toEqual([['error'], [], 'completed']);

  log.length = 0;
  list.fetch();
  await list.requests[1].fail();
  expect(log).toEqual([['error', failure]]);
});

test('a list that a link starts at page 3 starts there again', async () => {
  const { list } = createList({ pageNumber: 3 });
  list.fetch();
  await list.requests[0].answer('a');
  list.fetchNextPage();
  await list.requests[1].answer('b');
  list.fetch();
  // The list had reached page 4, but the first `fetch` remembered where it started, so the last
  // one goes back to 3.
  expect(list.requests.map(({ options }) => options.pageNumber)).toEqual([3, 4, 3]);
});

test('answers for an older filter or page are dropped, whenever they come', async () => {
  const { list } = await createLoadedList();
  list.fetchNextPage();
  list.fetchWithFacet('&f:Color=1');
  list.fetchWithFacet('&f:Color=2');
  expect(list.getViewData()).toEqual([]);
  // Request 0 was the first load. The other three are answered in reverse, and only the latest
  // load may change the list.
  const [, nextPage, first, second] = list.requests;
  await second.answer('blue');
  await first.answer('red');
  await nextPage.answer('c');
  expect(list.getViewData()).toEqual(['blue']);
  expect(list.getFetchOptions()).toEqual({ pageNumber: 1, rawQuery: '&f:Color=2' });
});

test('a filter that fails brings the former products back', async () => {
  const { list, log } = await createLoadedList();
  list.fetchNextPage();
  await list.requests[1].answer('c');
  log.length = 0;

  // The first of them was still on its way, so there was nothing of its own to come back to.
  list.fetchWithFacet('&f:Color=1');
  const failed = expect(list.fetchWithFacet('&f:Color=2')).rejects.toBe(failure);
  await list.requests[3].fail();
  await failed;
  // Each filter empties the list at once, hence two empty entries. The failure then brings back
  // all three names from before the first filter, without a completion.
  expect(log).toEqual([[], [], ['a', 'b', 'c']]);

  list.fetchNextPage();
  // The page number came back with the names: two pages were loaded, so page 3 is next, without a
  // filter.
  expect(list.requests[4].options).toEqual({ pageNumber: 3, rawQuery: undefined });
});
