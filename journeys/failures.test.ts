/*
 * Replaces answers of the server with refusals, faults and lost connections, and checks what the
 * user is told and how many boxes tell it. The simple cases open the shop or the app with one kind
 * of request changed. The later ones replay a visit from VISITS and change the answer to the very
 * request that the visit is about. Routes are set before the page loads, so the first request
 * already meets them. A box that comes too much may come late, so those tests wait a while before
 * they count.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page, Route } from 'playwright-core';
import { answerWith, openApp } from './openApp';
import { startVisit, VISITS } from './pages';

/** Opens the shop while its products are answered in another way. */
async function openShop(answer: (route: Route) => Promise<void>) {
  const app = await openApp({ prepare: (page) => page.route(/\/browse\?/, answer) });
  await app.openTab('Shop');
  return app;
}

test('a refusal for want of a sign-in opens the sign-in', async () => {
  const { page, close } = await openShop(answerWith(401));
  // The tabs vanish once the sign-in covers the page.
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
  // A click in the corner, beside the message, mustn't close it; the button pressed next has to be
  // still there.
  await page.mouse.click(5, 5);
  await page.getByText('TRY AGAIN', { exact: true }).click();
  await message.waitFor({ state: 'hidden' });
  await close();
});

test('without a profile the app offers nothing but a new start', async () => {
  const { page, close } = await openApp({
    // Only the first request for the profile fails, so the restart below can succeed.
    prepare: (newPage) => newPage.route(/\/profile$/, answerWith(503), { times: 1 }),
  });
  await page.getByText('Load Profile Error').waitFor();
  await page.mouse.click(5, 5);
  await page.getByText('Restart Now').click();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  await close();
});

/** The shell's alert for a fault of the server is due after 700 ms. */
async function readOnlyBox(page: Page) {
  await page.getByRole('dialog').first().waitFor();
  // The wait goes half a second beyond that time, so a second box would be there to be counted.
  await page.waitForTimeout(1200);
  // Boxes that are in the document but hidden don't count.
  const boxes = page.locator('[role=dialog]').filter({ visible: true });
  assert.equal(await boxes.count(), 1);
  return boxes.innerText();
}

test('a configuration lost with the connection brings the offer to restart and no other box', async () => {
  const { page, close } = await openApp({
    prepare: (newPage) => newPage.route(/\/configuration/, (route) => route.abort()),
  });
  await page.getByText('Load Profile Error').waitFor();
  assert.match(await readOnlyBox(page), /Restart Now/);
  await close();
});

// The second text is what the page shows at the end, the third the request by which it loads its
// data anew after the change.
for (const [name, success, reload] of [
  ['account: redeeming a code', 'E-GIFT CARD REDEEMED', /credits\/history/],
  ["account: redeeming an order's card", 'E-GIFT CARD REDEEMED', /orders\/\w+\/vouchers/],
  ['account: sharing a gift card', 'E-GIFT CARD SHARED', /orders\/\w+\/vouchers/],
] as const) {
  test(`${name}: a success isn't followed by an apology`, async () => {
    const visit = VISITS.find((each) => each.name === name);
    assert.ok(visit);
    let isChanged = false;
    let failure: Promise<unknown> | undefined;
    const { page, close } = await startVisit(visit, (opened) => {
      // The wait begins before the visit opens its page, so the fault can't come unnoticed. It is
      // awaited further down, which proves that the reload really failed.
      failure = opened.waitForResponse((response) => response.status() === 500);
      return opened.route(/\/api\//, (route) => {
        const request = route.request();
        // Method, address and body in one line, so a single pattern can tell requests to the same
        // address apart. Without a body the line ends in "null".
        const sent = `${request.method()} ${request.url()} ${request.postData()}`;
        if (visit.request.test(sent)) {
          isChanged = true;
          return answerWith(200, {})(route);
        }
        // Before the change the same address has to work, or the visit couldn't get as far as its
        // form. Other requests fall back to the routes set earlier, or to the server.
        return isChanged && reload.test(sent) ? answerWith(500)(route) : route.fallback();
      });
    });
    await page.getByText(success).waitFor();
    await page.getByRole('dialog').getByLabel('Close').last().click();
    await failure;
    // Leaves time for an apology to appear; counting at once would pass too early.
    await page.waitForTimeout(1200);
    assert.equal(await page.getByText('Error!').count(), 0);
    await close();
  });
}

for (const name of ['checkout order', 'sell request', 'sell offer accepted']) {
  test(`${name}: the server's own words about its fault are the only box`, async () => {
    const visit = VISITS.find((each) => each.name === name);
    assert.ok(visit);
    // The message in the body has to take the place of the general words for a fault, not come on
    // top of them.
    const fault = answerWith(500, { Errors: [{ Code: 'Busy', Message: 'Back at noon.' }] });
    const { page, close } = await startVisit(visit, (opened) =>
      opened.route(/\/api\//, (route) => {
        const request = route.request();
        const sent = `${request.method()} ${request.url()} `;
        // Only the request that the visit is about fails; the ones leading up to it go through.
        return visit.request.test(sent) ? fault(route) : route.fallback();
      }),
    );
    await page.getByText('Back at noon.').waitFor();
    assert.match(await readOnlyBox(page), /Back at noon/);
    await close();
  });
}
