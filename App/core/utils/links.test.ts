/*
 * Checks how links of the content, of web views and of other apps are told apart and opened, and
 * how addresses are built and taken apart. Navigation is seen through two fakes: the mapper shows
 * which path and options were asked for, and go shows the route that the screen's navigator got.
 */
import { Linking } from 'react-native';
import { mapUrlToScreenProps } from '../../shell/routes/mapUrlToScreenProps';
import { GridLayout } from '../common/GridLayout';
import {
  createGoToLinkFunc,
  getHostNameWithProtocol,
  getOrderData,
  getWhatsAppUrl,
  goToExternalLink,
  registerRouteMapper,
  webViewToAppLinkHandler,
} from './links';

const go = jest.fn();
const screen = { props: { navigator: { go }, title: 'Old', isActiveScene: true } };

// The mapper is kept in a variable of the links module, which throws until one is registered. Some
// tests put a spy there, so the real one is set anew each time.
beforeEach(() => {
  go.mockClear();
  registerRouteMapper(mapUrlToScreenProps);
});

test('links of the content open in the app', () => {
  const mapper = jest.fn(mapUrlToScreenProps);
  registerRouteMapper(mapper);

  createGoToLinkFunc(screen, '/designers?sort=az', { displayName: ' ' })();
  expect(mapper).toHaveBeenLastCalledWith('/designers&sort=az', { displayName: '' });

  // The scheme is matched in either case, and a web address keeps its "?"; only in-app paths get
  // "&".
  createGoToLinkFunc(screen, 'HTTPS://shop.example/a?b=1')();
  expect(mapper).toHaveBeenLastCalledWith('HTTPS://shop.example/a?b=1', { displayName: '' });

  // The mapped route is laid over the screen's own props, which is how isActiveScene gets into it.
  createGoToLinkFunc(screen, '')();
  expect(go).toHaveBeenLastCalledWith(
    expect.objectContaining({
      customTitle: 'All Products',
      url: '/allproducts',
      isActiveScene: true,
    }),
  );
});

test('a web view hands app links over and keeps the others', () => {
  const onAppLink = jest.fn();
  const mapper = jest.fn(mapUrlToScreenProps);
  registerRouteMapper(mapper);

  expect(webViewToAppLinkHandler(screen, 'vedudodiruvudi://account/orders', onAppLink)).toBe(false);
  expect(onAppLink).toHaveBeenCalledTimes(1);
  // Cutting at ":/" leaves the second slash, so the path starts with "/".
  expect(mapper).toHaveBeenCalledWith('/account/orders', { displayName: '' });

  expect(webViewToAppLinkHandler(screen, 'https://shop.example/', onAppLink)).toBe(true);
  // Still the one call from the app link: the web address didn't navigate.
  expect(go).toHaveBeenCalledTimes(1);
});

test('goToExternalLink tells whether the address was opened', async () => {
  const canOpen = jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(false);
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  expect(await goToExternalLink('line://x')).toBe(false);
  expect(open).not.toHaveBeenCalled();
  canOpen.mockResolvedValue(true);
  expect(await goToExternalLink('line://x')).toBe(true);
  // A system that claims to open the address may still fail; the rejection becomes false and
  // doesn't reach the caller.
  open.mockRejectedValue(new Error('no activity found'));
  expect(await goToExternalLink('line://x')).toBe(false);
});

test('chats with the customer care', () => {
  const isTablet = jest.replaceProperty(GridLayout, 'isTablet', false);
  const phoneChat = 'https://wa.me/6581234567?text=Hello%20there';
  expect(getWhatsAppUrl('SG', '+65 8123 4567', 'Hello there')).toBe(phoneChat);
  expect(getWhatsAppUrl('tw', '+65 8123 4567', 'Hello there')).toBeNull();
  expect(getWhatsAppUrl('tw', '+65 8123 4567', 'Hello there', true)).toBe(phoneChat);
  isTablet.replaceValue(true);
  // The "&" of the message is encoded, or it would start another parameter.
  expect(getWhatsAppUrl('SG', '+65 8123 4567', 'a&b')).toBe(
    'https://web.whatsapp.com/send?phone=6581234567&text=a%26b',
  );
  isTablet.restore();
});

test('parts of an address', () => {
  expect(getHostNameWithProtocol('https://shop.example:8443/sg?x=1')).toBe(
    'https://shop.example:8443',
  );
  expect(getHostNameWithProtocol(undefined)).toBeUndefined();
  // Only parts that split at "=" into exactly two are kept: "a=b=c" gives three and "flag" one,
  // while "empty=" gives a name and an empty value.
  expect(getOrderData('https://pay.example/done?orderId=5&a=b=c&empty=&flag&name=x%20y')).toEqual({
    orderId: '5',
    empty: '',
    name: 'x%20y',
  });
  expect(getOrderData('https://pay.example/done')).toEqual({});
});
