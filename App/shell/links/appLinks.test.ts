import { settings } from '../../core/platform/settings';
import { hideSecrets } from '../../core/common/hideSecrets';
import { findShortLinkKeyword, formatAppUrl } from './appLinks';
import { chooseDeepLinkTarget } from './deepLinkTarget';
import { mapUrlToScreenProps } from '../routes/mapUrlToScreenProps';
import type { RouteProps } from '../routes/RouteProps';

const shop = `https://${settings.storefront.host}/`;

test.each([
  ['vovedevara://sg/women', '/women'],
  ['vedudodiruvudi://account/orders', '/account/orders'],
  ['vovedevara://sg', null],
  [shop + 'sg/', null],
  [shop + 'sg/black-tote-1234567/deeplink?utm_source=a', '/productId/1234567'],
  [shop + 'sg/black-tote-12345?size=s', '/black-tote-12345?size=s'],
  [shop + 'hk-zh/men', '/men'],
  [shop + '?verifyEmailToken=secret', '/verifyEmail/?verifyEmailToken=secret'],
  [shop + 'resetpassword?token=a/b', shop + 'resetpassword?token=a/b'],
  [shop + 'hk-zh/resetpassword?token=a', shop + 'hk-zh/resetpassword?token=a'],
  ['https://elsewhere.example/sg/men', null],
  ['vedudodiruvudi://expo-development-client/?url=http%3A%2F%2F10.0.2.2%3A8081', null],
  [null, null],
])('%s becomes the path %s', (address, path) => {
  expect(formatAppUrl(address)).toBe(path);
});

test('short links are told by their host', () => {
  expect(findShortLinkKeyword(settings.shortLinks.baseUrl + '/abc?x=1')).toBe('abc');
  expect(findShortLinkKeyword(shop + 'abc')).toBeNull();
  expect(findShortLinkKeyword(`${shop}sg/x?u=${settings.shortLinks.baseUrl}/abc`)).toBeNull();
});

test('tokens stay out of the logs', () => {
  expect(hideSecrets(shop + '?verifyEmailToken=secret&a=1')).toBe(shop + '?verifyEmailToken=-&a=1');
  expect(hideSecrets('/game/speeddeals/prize?a=1')).toBe('/game/speeddeals/-?a=1');
});

test('the mailed link for a new password opens the storefront’s own page', () => {
  const address = shop + 'sg/resetpassword?token=a1&utm_source=mail';
  const route = mapUrlToScreenProps(formatAppUrl(address)) as RouteProps;
  expect(route).toMatchObject({ name: 'browseScreen', title: 'RESET PASSWORD', uri: address });
  expect(chooseDeepLinkTarget(route)).toEqual({ tab: 'home', action: 'open' });
});

test.each([
  ['/cart', { tab: 'cart', action: 'none' }],
  ['/sell-services', { tab: 'sell', action: 'root' }],
  ['/sell', { tab: 'sell', action: 'none' }],
  ['/sell/white-glove', { tab: 'sell', action: 'open' }],
  ['/account/orders', { tab: 'me', action: 'open' }],
  ['/checkout', { tab: 'cart', action: 'replace' }],
  ['/checkout/thankyou?orderId=1', { tab: 'cart', action: 'open' }],
  ['/checkout/thankyou', { tab: 'me', action: 'open' }],
  ['/productId/1', { tab: 'home', action: 'open' }],
])('%s opens in its tab', (path, target) => {
  expect(chooseDeepLinkTarget(mapUrlToScreenProps(path) as RouteProps)).toEqual(target);
});
