/*
 * Checks that a QR code held before the camera opens the certificate of the piece it names, and
 * that ownership is checked again on a second reading. The link is built from a delivered order of
 * a fresh member, drawn as a picture and given to the fake camera while the page is still blank.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { toQR } from 'toqr';
import type { Order, OrderList } from '../App/core/common/types/Order';
import { giveCamera } from './fakeCamera';
import { callApi, createMember, openApp, type Member } from './openApp';
import { openRoute } from './openRoute';

async function buildCertificateLink(member: Member) {
  const { Orders = [] } = await callApi<OrderList>(member, 'GET', 'orders');
  const { Id } = Orders.find(({ Status }) => Status === 'Delivered')!;
  const { Boutiques = [] } = await callApi<Order>(member, 'GET', `orders/${Id}`);
  const [item] = Boutiques[0].Shipments![0].Items!;
  const path = `orders/${Id}/merchant/${Boutiques[0].Id}/product/${item.ProductId}/item/${item.Id}`;
  return { link: 'https://shop.test/sg/account/' + path, title: item.Title! };
}

/**
 * toQR gives one flat row of modules, so the side is its square root. In a code 21 wide, module 22
 * lies at column 1, row 1, and is drawn at 9, 9: the shift of 8 leaves a white margin all round,
 * which is why the view box grows by 16.
 */
function drawCode(text: string): string {
  const modules = [...toQR(text)];
  const side = Math.sqrt(modules.length);
  const squares = modules.map((isDark, at) =>
    isDark ? `M${(at % side) + 8} ${Math.floor(at / side) + 8}h1v1h-1z` : '',
  );
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${side + 16} ${side + 16}">
    <rect width="100%" height="100%" fill="white"/><path d="${squares.join('')}"/></svg>`;
  return 'data:image/svg+xml,' + encodeURIComponent(picture);
}

test('a code that the camera reads opens its certificate, also a second time', async () => {
  const member = await createMember();
  const { link, title } = await buildCertificateLink(member);
  const { page, getRequests, errors, close } = await openApp({
    member,
    path: '/account/orders',
    prepare: async (blank) => {
      // The decoder must be our own: nobody else's server answers.
      await blank.route(/^https:/, (route) => route.abort());
      await giveCamera(blank, drawCode(link));
    },
  });
  const countChecks = () => getRequests().filter((path) => path.includes('verifyownership')).length;
  await page.getByText('Partly delivered').waitFor();
  await openRoute(page, { name: 'scanQr' });
  await page.getByText('STATUS: VERIFIED').waitFor();
  await page.getByText(title).filter({ visible: true }).waitFor();
  assert.equal(countChecks(), 1);

  // Waiting begins before the press, or a request sent at once could be missed.
  const secondCheck = page.waitForRequest(/verifyownership/);
  await page.getByRole('button', { name: 'BACK', exact: true }).click();
  await secondCheck;
  assert.deepEqual(errors, []);
  await close();
});
