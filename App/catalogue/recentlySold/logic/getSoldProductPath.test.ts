/*
 * Checks how the web address of a sold product becomes an in-app path. Six or seven digits at the
 * end give a product path, while five leave the name as it is.
 */
import { getSoldProductPath } from './getSoldProductPath';

// The "\\n" case holds a backslash and an "n", not a line break; the path ends before the
// backslash.
test.each([
  ['https://shop.example/sg/acme-tote-1234567?x=1', '/productId/1234567'],
  ['https://shop.example/en-sg/acme-tote-123456', '/productId/123456'],
  ['en-sg/products/7-bag', '/products/7-bag'],
  ['https://shop.example/sg/acme-tote-12345', '/acme-tote-12345'],
  ['https://shop.example/sg/products/7-bag?x=1', '/products/7-bag'],
  ['https://shop.example/zh-tw/products/7-bag\\n', '/products/7-bag'],
  ['https://shop.example/products/7-bag', 'https://shop.example/products/7-bag'],
  ['https://shop.example/sg/?x=1', 'https://shop.example/sg/?x=1'],
])('the sold product at %s opens %s', (url, path) => {
  expect(getSoldProductPath(url)).toBe(path);
});
