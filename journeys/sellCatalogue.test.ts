import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { createMember, openApp } from './openApp';

const getButton = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

test('a catalogue piece is priced by its condition, kept as a pick, and submitted', async () => {
  const { page, openTab, findRequest, errors, close } = await openApp({
    member: await createMember(),
  });
  await openTab('Sell');
  await getButton(page, 'GET AN OFFER').click();
  await page.getByRole('link', { name: 'SELL UP TO' }).first().click();
  await getButton(page, /^SELL TO /).click();
  await page.getByRole('radio', { name: /^Mint/ }).click();
  const value = (await page.getByText(/^\d+\*$/).innerText()).replace('*', '');
  await getButton(page, 'SELL NOW').click();

  await getButton(page, 'SELL MORE ITEMS').click();
  await getButton(page, 'SELL TO US NOW').click();
  await getButton(page, `SELL TO US ${value}`).waitFor();
  await getButton(page, 'SELL TO US 1 ITEM(S)').click();
  await page.getByRole('radio', { name: 'Send In' }).click();
  await page.getByRole('checkbox', { name: /I have read and agreed/ }).click();
  await getButton(page, 'SELL NOW').click();
  await page.getByText('SELL SUBMITTED').waitFor();
  assert.match(findRequest('sellback/sales')?.postDataJSON().SellbackIds[0], /-Mint$/);

  await getButton(page, 'Close').click();
  await page.getByRole('tab', { name: 'SELL TO US', selected: true }).waitFor();
  await page.getByText('NO ITEMS YET').filter({ visible: true }).waitFor();
  assert.deepEqual(errors, []);
  await close();
});

test('the catalogue shows without its texts, asks for them again, and pins its filters', async () => {
  const content = /CVN_SELL_SERVICES_APPS/;
  const { page, openTab, errors, close } = await openApp({
    prepare: (page) => page.route(content, (route) => route.fulfill({ status: 503, json: {} })),
    path: '/sell/catalog',
  });
  await page.getByRole('link', { name: 'SELL UP TO' }).first().waitFor();
  await page.unroute(content);
  await openTab('Home');
  await openTab('Sell');
  await page.getByText('Grade it').waitFor();

  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 1500);
  await getButton(page, 'Back to top').click();
  await getButton(page, 'Back to top').waitFor({ state: 'hidden' });
  const filters = page.getByRole('button', { name: /^DESIGNERS/ });
  assert.equal(await filters.count(), 2);
  assert.deepEqual(errors, []);
  await close();
});
