/*
 * Drives the certificate screen from faked server answers to the text on screen. Each case fakes
 * two requests, the ownership check and the certificate itself, and lets the screen send both when
 * it gets the focus.
 */
import { screen } from '@testing-library/react-native';
import { fakeServer, reply, unreadableReply } from '../../core/testing/fakeServer';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { ProductCertificateScreen } from './ProductCertificateScreen';

/**
 * The ids "MO/1" and "5?a" must arrive percent-encoded; a raw slash or question mark would change
 * the path, and the faked addresses would no longer match.
 */
const ITEM = 'merchantorders/MO%2F1/products/5%3Fa/items/9';

async function open(ownership: unknown, certificate: unknown) {
  fakeServer({
    [`GET sg/vechain/verifyownership/${ITEM}`]: ownership,
    [`GET sg/vechain/${ITEM}`]: certificate,
  });
  const ids = { orderId: '1', orderMerchantId: 'MO/1', productId: '5?a', itemId: '9' };
  await renderScreen(ProductCertificateScreen, { name: 'productCertificate', ...ids }).focus();
}

test.each([
  [['a'], ['Sold by a']],
  [
    ['a', 'b', 'c'],
    ['Sold by a', 'Sold by b', 'after c Certificate'],
  ],
])('transfers from %j read %j', async (sellers, lines) => {
  const History = sellers.map((name) => ({ FromUserId: name, ToUserId: 'after ' + name }));
  await open({}, { DisplayStatus: 'Owned', History });
  expect(screen.getByText('STATUS: OWNED')).toBeTruthy();
  expect(screen.getAllByText(/^Sold by|Certificate$/).map(({ props }) => props.children)).toEqual(
    lines,
  );
});

// In the first case the certificate could be served, so the refused ownership alone must stop it.
test.each([
  ["another's piece", reply(404, {}), { Vid: '1' }],
  ['an answer without content', {}, unreadableReply],
])('%s gives no certificate', async (_name, ownership, certificate) => {
  await open(ownership, certificate);
  expect(screen.getByText('TAKE ME HOME')).toBeTruthy();
});
