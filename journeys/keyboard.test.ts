/*
 * Drives the app by keys and checks where the focus lands: in sheets and notices, on the way to a
 * product and back, and on a checkbox. `tabTo` walks with the Tab key as a person would, while
 * `press` on a locator focuses the element first and serves where the way there isn't the point.
 * Focus moves some time after a key, so `waitForFocus` waits for it instead of looking once.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { fillBag } from './bagSteps';
import { lowerPrice } from './consignmentSteps';
import { createMember, openApp } from './openApp';
import { findButtons } from './steps';

/**
 * Holds when the target itself has the focus, not when something inside it has.
 */
const waitForFocus = (target: Locator) => target.and(target.page().locator(':focus')).waitFor();

/**
 * Presses Tab before it looks, so a target that already has the focus is left and must be reached
 * again on the way round. It gives up after 80 presses, which keeps a focus trap from running
 * forever.
 */
async function tabTo(page: Page, target: Locator) {
  await target.waitFor();
  for (let stop = 0; stop < 80; stop++) {
    await page.keyboard.press('Tab');
    if (await target.evaluate((element) => element === document.activeElement)) {
      return;
    }
  }
  assert.fail('The tab key does not get there');
}

test('a sheet keeps the focus, closes on Escape and gives the focus back past its spinner', async () => {
  const { page, errors, close } = await openApp({ member: await createMember() });
  const pill = findButtons(page, /^Coupons, /);
  await tabTo(page, pill);
  await page.keyboard.press('Enter');
  const sheet = page.getByRole('dialog', { name: /EXCLUSIVE/ });
  await waitForFocus(sheet);
  // Four steps forward and three back. The locator finds descendants of the sheet alone, so the
  // count falls to 0 when the focus leaves it, and also if it returns to the sheet itself.
  for (const key of ['Tab', 'Tab', 'Tab', 'Tab', 'Shift+Tab', 'Shift+Tab', 'Shift+Tab']) {
    await page.keyboard.press(key);
    assert.equal(await sheet.locator(':focus').count(), 1);
  }
  await page.keyboard.press('Escape');
  await sheet.waitFor({ state: 'detached' });
  await waitForFocus(pill);
  assert.deepEqual(errors, []);
  await close();
});

test('from a tab to a product and back, without a finger', async () => {
  const { page, errors, close } = await openApp();
  await tabTo(page, page.getByRole('tab', { name: 'Shop' }));
  await page.keyboard.press('Space');
  const hint = findButtons(page, /^TAP HERE/);
  // Nobody tabs here: opening the tab must move the focus to the hint by itself.
  await waitForFocus(hint);
  await page.keyboard.press('Enter');
  await hint.waitFor({ state: 'detached' });

  const product = page.getByRole('link', { name: /SGD/ }).first();
  await tabTo(page, product);
  await page.keyboard.press('Enter');
  await findButtons(page, 'Share').waitFor();
  await findButtons(page, 'BROWSE ALL').waitFor({ state: 'hidden' });
  await tabTo(page, findButtons(page, 'Back'));
  await page.keyboard.press('Enter');
  // The locator is looked up anew, so the first product with a price must be the same place in the
  // list that the journey left.
  await waitForFocus(product);
  assert.deepEqual(errors, []);
  await close();
});

test('a sheet whose field takes the focus at once gives it back as well', async () => {
  const { page, close } = await openApp({
    member: await createMember(),
    path: '/productId/1200209',
  });
  const opener = findButtons(page, 'MAKE OFFER');
  // `press` focuses the button before it sends the key, so the opener is where the focus has to
  // return.
  await opener.press('Enter');
  // Here the focus goes straight to the text field, not to the dialog as in the sheet of coupons.
  await waitForFocus(page.getByRole('dialog').getByRole('textbox'));
  await page.keyboard.press('Escape');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await waitForFocus(opener);
  await close();
});

for (const key of ['Enter', 'Space']) {
  test(`${key} closes a notice that has no button`, async () => {
    const { page, close } = await openApp({ member: await createMember(), path: '/account/sell' });
    // `lowerPrice` gives the element that takes the key. The same key then closes the notice, so
    // one press must not count for both.
    await (await lowerPrice(page)).press(key);
    // Without this wait the second press could still go to the element that had the focus before
    // the notice.
    await waitForFocus(page.getByRole('dialog', { name: /PRICE\sUPDATED/ }));
    await page.keyboard.press(key);
    // Closing the notice takes the price field beneath it away as well.
    await page.getByLabel('New Selling Price').waitFor({ state: 'detached' });
    await close();
  });
}

test('the space key ticks a coupon', async () => {
  const member = await createMember();
  // The bag is filled before the app opens, so that the cart has a piece when it first loads.
  await fillBag(member);
  const { page, close } = await openApp({ member, path: '/cart' });
  await findButtons(page, 'Have a coupon?').press('Enter');
  await page.getByRole('checkbox', { name: /SALON10/ }).press('Space');
  await page.getByRole('checkbox', { name: /SALON10/, checked: true }).waitFor();
  await close();
});
