import { test } from 'node:test';
import type { Route } from 'playwright-core';
import { answerWith, openApp } from './openApp';

/** Opens the shop while its products are answered in another way. */
async function openShop(answer: (route: Route) => Promise<void>) {
  const app = await openApp({ prepare: (page) => page.route(/\/browse\?/, answer) });
  await app.openTab('Shop');
  return app;
}

test('a refusal for want of a sign-in opens the sign-in', async () => {
  const { page, close } = await openShop(answerWith(401));
  await page.getByRole('tab').first().waitFor({ state: 'hidden' });
  await page.getByRole('button', { name: /Back|Close/ }).click();
  await page.getByRole('tab', { name: 'Shop', selected: true }).waitFor();
  await close();
});

test('a fault of the server is told in an alert', async () => {
  const { page, close } = await openShop(answerWith(500));
  const alert = page.getByText('Oops! Looks like something is wrong. Please try again in a while.');
  await alert.waitFor();
  await page.getByText('OK', { exact: true }).click();
  await alert.waitFor({ state: 'hidden' });
  await close();
});

test('a lost connection is told until the user has seen it', async () => {
  const { page, close } = await openShop((route) => route.abort());
  const message = page.getByText('No network found. Check your internet connection and try again.');
  await message.waitFor();
  await page.mouse.click(5, 5);
  await page.getByText('TRY AGAIN', { exact: true }).click();
  await message.waitFor({ state: 'hidden' });
  await close();
});

test('without a profile the app offers nothing but a new start', async () => {
  const { page, close } = await openApp({
    prepare: (newPage) => newPage.route(/\/profile$/, answerWith(503), { times: 1 }),
  });
  await page.getByText('Load Profile Error').waitFor();
  await page.mouse.click(5, 5);
  await page.getByText('Restart Now').click();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  await close();
});
