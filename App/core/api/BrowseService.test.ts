/*
 * Pins down the exact requests that `BrowseService` sends, with `fakeServer` giving the answers.
 * The table sets browse options beside the address text expected after `browse?path=`, so the
 * order of the parameters counts as much as their escaping. The second test compares the body of a
 * private viewing, whose locale comes from `ApiClient` and not from the caller.
 */
import { fakeServer } from '../testing/fakeServer';
import type { FetchOptions } from '../common/types/Listing';
import { ApiClient } from './ApiClient';
import { BrowseService } from './BrowseService';

// A row holds the title, the options and the expected tail. In the first one both bounds are -1,
// which stands for no bound, so only size 24 and page 2 are added.
test.each<[string, FetchOptions, string]>([
  [
    'no bounds',
    { path: '/sale', pageSize: 24, pageNumber: 2, fromPrice: -1, toPrice: -1 },
    '/sale&pageSize=24&pageNumber=2',
  ],
  [
    'sorting',
    { path: '/women', sortBy: 'Created', sortDesc: true, pageSize: 24, pageNumber: 1 },
    '/women&sortBy=Created&sortDesc=true&pageSize=24&pageNumber=1',
  ],
  [
    "a link's own sort key",
    { path: '/sale?sortBy=Prices', sortBy: 'Created', sortDesc: true },
    '/sale?sortBy=Prices&sortDesc=true',
  ],
  [
    "a link's own direction",
    { path: '/sale?sortDesc=false', sortBy: 'Created', sortDesc: true },
    '/sale?sortDesc=false&sortBy=Created',
  ],
  [
    '0 as a bound but not as a page',
    { fromPrice: 0, toPrice: 500, pageNumber: 0 },
    'allproducts&fromPrice=0&toPrice=500',
  ],
  [
    'typed text that would change the request',
    { query: 'bag & "case" #1?', rawQuery: null },
    'allproducts&query=bag%20%26%20%22case%22%20%231%3F',
  ],
  [
    "a link's fragment, which would swallow the page",
    { path: '/bags#new', pageNumber: 2, rawQuery: '&f:Color=2;3&f:Country=4' },
    '/bags&pageNumber=2&f:Color=2;3&f:Country=4',
  ],
])('lists products with %s', async (_name, options, expected) => {
  const requests = fakeServer({ ['GET sg/browse?path=' + expected]: { Products: [] } });
  await expect(BrowseService.listProducts(options)).resolves.toMatchObject({ Products: [] });
  expect(requests).toHaveLength(1);
});

// The locale is state shared through `ApiClient`: it is set before the call, because the service
// reads it while building the body, and cleared afterwards.
test('a private viewing is asked for with the fields of the form and the locale', async () => {
  const requests = fakeServer({ 'POST my/product/7/requestprivateview': {} });
  ApiClient.setProfileLocale('my');
  const request = { Message: 'Friday?', PhoneNumber: '+60 123' };
  await BrowseService.requestPrivateView({ id: 7, request });
  ApiClient.setProfileLocale(undefined);
  // Compared as text, so the order of the fields counts too.
  expect(JSON.stringify(requests[0].body)).toBe(
    '{"id":7,"Message":"Friday?","PhoneNumber":"+60 123","locale":"my"}',
  );
});
