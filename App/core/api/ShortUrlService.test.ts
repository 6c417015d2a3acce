/*
 * Records the form posts of both short link calls under a frozen clock, and compares address,
 * fields and their order with a signature computed here.
 */
import { md5 } from '../platform/digest';
import { settings } from '../platform/settings';
import { ShortUrlService } from './ShortUrlService';

test('signs with the second that it sends, rounded and not cut off', async () => {
  const posts: [string, [string, string][]][] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
    posts.push([String(url), [...(options?.body as unknown as Map<string, string>).entries()]]);
    // An answer that is not JSON still resolves, to an object without links.
    return new Response('no JSON');
  });
  // Half a second past 1600000000, so rounding gives 1600000001 where cutting off would give
  // 1600000000.
  jest.useFakeTimers({ now: 1_600_000_000_500, doNotFake: ['queueMicrotask'] });
  const signature = md5('1600000001' + settings.shortLinks.signatureToken);

  await expect(ShortUrlService.retrieveUrl({ shortUrlOrId: 'abc' })).resolves.toEqual({});
  await ShortUrlService.shortUrl({ longUrl: 'https://shop/sg/men' });

  const signed = [
    ['format', 'json'],
    ['timestamp', '1600000001'],
    ['signature', signature],
  ];
  const address = settings.shortLinks.baseUrl + '/yourls-api.php';
  expect(posts).toEqual([
    [address, [...signed, ['action', 'expand'], ['shorturl', 'abc']]],
    [address, [...signed, ['action', 'shorturl'], ['url', 'https://shop/sg/men']]],
  ]);
});
