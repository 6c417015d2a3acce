/*
 * Checks how the app moves between its pages: by the tab bar, by a second tap on Home and by the
 * browser's back button. The first journey holds back one answer to look at the app before its
 * country is known, the second runs on a clock that the test moves, and the third walks back
 * through the history until the app is left. Each opens and closes an app of its own.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Route } from 'playwright-core';
import { changeAnswer, createMember, openApp } from './openApp';
import { openNewProfiles } from './browser';

/** Nothing can be sold from there, so the fourth tab is another one. */
const INDONESIA = 6;

openNewProfiles();

test('the tab bar waits for the country and shows what waits for the member', async () => {
  // A promise runs its callback at once, so `hold` is already the resolver when `prepare` hands it
  // to the route. The empty function only stands in until then.
  let hold: (route: Route) => void = () => undefined;
  const heldConfiguration = new Promise<Route>((resolve) => (hold = resolve));
  const { page, close } = await openApp({
    prepare: async (newPage) => {
      await newPage.route(/\/configuration\?/, hold);
      await changeAnswer(newPage, /\/profile$/, (profile) => ({
        ...profile,
        CountryId: INDONESIA,
        AuthenticationStatus: 'Authenticated',
        BasketCount: 10,
        CreditsBalance: 20,
        UnreadNotificationCount: 3,
      }));
    },
  });
  // The promise resolves with the route itself, and the request stays unanswered until `continue`
  // is called. What is checked in between is therefore the state without a configuration.
  const configuration = await heldConfiguration;
  await page.getByLabel('Corvane').waitFor();
  assert.equal(await page.getByRole('tab').count(), 0);

  await configuration.continue();
  await page.getByRole('tab', { name: 'Favourites' }).waitFor();
  assert.equal(await page.getByRole('tab').count(), 5);
  await page.getByRole('tab', { name: 'Bag' }).getByText('10').waitFor();
  await page.getByRole('tab', { name: 'Me' }).locator('[style*="red-small-dot"]').waitFor();
  await page.getByRole('button', { name: 'Notifications, 3' }).waitFor();
  await close();
});

test('Home, tapped again, leads up and then to the first page, whose banners go on', async () => {
  const { page, openTab, close } = await openApp({
    path: '/preorder',
    // The clock has to be installed before the app starts its timers; otherwise `runFor` below
    // could not move them.
    prepare: (newPage) => newPage.clock.install(),
  });
  await page.getByText('PREORDER', { exact: true }).waitFor();
  await page.getByText(/^SGD/).nth(20).scrollIntoViewIfNeeded();
  await page.mouse.wheel(0, 3000);
  const banner = page.getByText('The New Season');
  assert.equal(await banner.isVisible(), false);

  await openTab('Home');
  await banner.waitFor({ timeout: 2000 });
  await openTab('Home');
  await page.clock.runFor(7000);
  // A banner has gone once its right edge is at or beyond the left edge of the window: one that is
  // 390 wide and starts at -390 ends at 0.
  const isGone = (element: Element) => element.getBoundingClientRect().right <= 0;
  await page.waitForFunction(isGone, (await banner.elementHandle()) as never, { timeout: 3000 });
  await close();
});

test("the browser's back button leads back, and leaves the app when pressed twice", async () => {
  const member = await createMember();
  const { page, close } = await openApp({ member, path: '/account/orders' });
  const orders = page.getByText('ORDERS', { exact: true });
  await orders.waitFor();
  await page.goBack();
  await orders.waitFor({ state: 'detached' });
  // This step back only brings the notice; the next one, made while the notice is up, reaches the
  // blank page from before the app.
  await page.goBack();
  await page.getByText('Tap again to quit APP').waitFor();
  await page.goBack();
  await page.waitForURL('about:blank');
  await close();
});
