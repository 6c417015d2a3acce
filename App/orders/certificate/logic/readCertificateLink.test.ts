/*
 * Checks which scanned texts count as certificate links, with or without a host.
 */
import { readCertificateLink } from './readCertificateLink';

const LINK = '/sg/account/orders/1001/merchant/MO-1001-1/product/555/item/9';

test.each([LINK, 'https://shop.test/account/item/9/product/555/orders/1001/merchant/MO-1001-1'])(
  '%s names a certificate',
  (text) => {
    expect(readCertificateLink(text)).toEqual({
      orderId: '1001',
      orderMerchantId: 'MO-1001-1',
      productId: '555',
      itemId: '9',
    });
  },
);

// In order: nine segments, "/account/" twice, a missing keyword, an empty value, a keyword with
// nothing after it, and no "/account/".
test.each([
  LINK + '/',
  '/account/x' + LINK,
  LINK.replace('merchant', 'shop'),
  LINK.replace('555', ''),
  LINK.replace('item/9', '9/item'),
  'WIFI:S:Cafe;;',
])('%s names none', (text) => {
  expect(readCertificateLink(text)).toBeNull();
});
