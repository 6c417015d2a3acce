/*
 * One member passes through the whole life of two e-gift cards: finding them in an order, sending
 * one by e-mail and redeeming the other. The code read from the page early on is needed again
 * after the reload, and the final credits are compared between the server, the credits page and
 * the Me tab.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { OrderList } from '../App/core/common/types/Order';
import { openMeTab } from './accountSteps';
import { callApi, createMember } from './openApp';

test('a buyer shares one e-gift card and redeems the other by its code', async () => {
  // Starts without any credit moves, so the total at the end comes from the redeemed card.
  const member = await createMember({ creditMoves: [] });
  const { page, press, fill, see, openTab, getBody, errors, close } = await openMeTab({ member });
  const { Orders = [] } = await callApi<OrderList>(member, 'GET', 'orders');
  const order = Orders.find((entry) => JSON.stringify(entry).includes('E-Gift Card'));
  await press('Orders');
  await page.getByText(`#${order?.Id}`).click();
  await press('VIEW E-GIFT CARD');
  await see('E-GIFT CARD DETAILS');
  const code = await page
    .getByText(/^GIFTC-/)
    .first()
    .innerText();

  await press('SHARE');
  await fill('Recipient’s Email:', 'mei@corvane.test');
  await press('SHARE');
  await see('E-GIFT CARD SHARED');
  await page.getByRole('dialog').getByLabel('Close').click();
  await press(/^GIFTC-/);
  await see('mei@corvane.test');

  await page.reload();
  await openTab('Me');
  await press(/^Credits/);
  await press(/^HAVE AN E-GIFT CARD/);
  // Typed key by key without its dashes, yet the request checked below must carry the code with
  // them.
  await page.getByLabel('Enter unique code').pressSequentially(code.replaceAll('-', ''));
  await press('REDEEM NOW');
  await press('CONFIRM');
  await page.getByRole('dialog', { name: 'E-GIFT CARD REDEEMED' }).getByLabel('Close').click();
  const { TotalCredits } = await callApi<{ TotalCredits: number }>(
    member,
    'GET',
    'credits/history',
  );
  assert.equal(TotalCredits, 200);
  await see(String(TotalCredits));
  await press('Back');
  await page.getByRole('tab', { name: 'Me', selected: true }).waitFor();
  // The anchors accept 200 or SGD 200, but not 1200.
  await see(new RegExp(`^(SGD )?${TotalCredits}$`));
  assert.deepEqual(getBody('vouchers/redeem'), { Code: code });
  assert.deepEqual(errors, []);
  await close();
});
