import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { toQR } from 'toqr';
import type { Order, OrderList } from '../App/core/common/types/Order';
import { callApi, createMember, openApp, type Member } from './openApp';

async function buildCertificateLink(member: Member) {
  const { Orders = [] } = await callApi<OrderList>(member, 'GET', 'orders');
  const { Id } = Orders.find(({ Status }) => Status === 'Delivered')!;
  const { Boutiques = [] } = await callApi<Order>(member, 'GET', `orders/${Id}`);
  const [item] = Boutiques[0].Shipments![0].Items!;
  const path = `orders/${Id}/merchant/${Boutiques[0].Id}/product/${item.ProductId}/item/${item.Id}`;
  return { link: 'https://shop.test/sg/account/' + path, title: item.Title! };
}

/** The page's camera looks at a QR code. */
async function holdCodeBeforeCamera(page: Page, text: string) {
  await page.context().grantPermissions(['camera']);
  await page.addInitScript(`
    const modules = ${JSON.stringify([...toQR(text)])};
    const side = Math.sqrt(modules.length);
    navigator.mediaDevices.getUserMedia = async () => {
      const canvas = document.createElement('canvas');
      canvas.width = canvas.height = (side + 16) * 8;
      const pen = canvas.getContext('2d');
      setInterval(() => {
        pen.fillStyle = 'white';
        pen.fillRect(0, 0, canvas.width, canvas.height);
        pen.fillStyle = 'black';
        modules.forEach((isDark, at) => {
          if (isDark) pen.fillRect(((at % side) + 8) * 8, (Math.floor(at / side) + 8) * 8, 8, 8);
        });
      }, 100);
      return canvas.captureStream();
    };`);
}

/** No page leads to the reader yet, so the journey asks the navigator of the page that shows. */
async function openReader(page: Page) {
  await page.getByText('ORDERS', { exact: true }).evaluate((title) => {
    const [, drawn] = Object.entries(title).find(([key]) => key.startsWith('__reactFiber'))!;
    let part = drawn;
    while (!part.memoizedProps?.navigator) {
      part = part.return;
    }
    part.memoizedProps.navigator.go({ name: 'scanQr' });
  });
}

test('a code that the camera reads opens its certificate, also a second time', async () => {
  const member = await createMember();
  const { link, title } = await buildCertificateLink(member);
  const { page, getRequests, errors, close } = await openApp({
    member,
    path: '/account/orders',
    prepare: (blank) => holdCodeBeforeCamera(blank, link),
  });
  const countChecks = () => getRequests().filter((path) => path.includes('verifyownership')).length;
  await page.getByText('Partly delivered').waitFor();
  await openReader(page);
  await page.getByText('STATUS: VERIFIED').waitFor();
  await page.getByText(title).filter({ visible: true }).waitFor();
  assert.equal(countChecks(), 1);

  const secondCheck = page.waitForRequest(/verifyownership/);
  await page.getByRole('button', { name: 'BACK', exact: true }).click();
  await secondCheck;
  assert.deepEqual(errors, []);
  await close();
});
