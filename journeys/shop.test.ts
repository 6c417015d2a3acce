/*
 * Scrolls, sorts and reopens the product lists while some of their requests fail, come late or are
 * refused, to check that a list recovers and does not mix up its pages. `openShop` hands its
 * routes to the app before it starts, goes to the Shop tab and gives back the app with a reader of
 * its list requests. `scrollToEnd` then makes the list ask for further pages. Tests that begin at
 * a link call `openApp` themselves.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { answerWith, openApp, TABLET } from './openApp';

/**
 * Requests are compared with this as whole strings, so the order of the parameters counts.
 */
const FIRST_PAGE =
  'GET sg/browse?path=/allproducts&sortBy=Created&sortDesc=true&pageSize=24&pageNumber=1';

async function openShop(prepare?: (page: Page) => Promise<unknown>) {
  const app = await openApp({ prepare });
  await app.openTab('Shop');
  await app.page.getByText('BROWSE ALL').waitFor();
  // The requests are read and filtered at each call, so a test can call this again after every
  // step.
  return { ...app, getListRequests: () => app.getRequests().filter((path) => /browse/.test(path)) };
}

/** The hint that points at the menu, once for each new visitor. */
const closeHint = (page: Page) => page.getByText('TAP HERE').click();

/** Turns the wheel over the list until it has no more to show. */
async function scrollToEnd(page: Page) {
  // The wheel acts on what lies under the pointer, so the pointer has to be over the list first.
  await page.mouse.move(200, 500);
  // Twelve turns of 1,500 pixels go down by up to 18,000. The short pauses, and the longer one at
  // the end, leave the list time to draw and to ask for its next page.
  for (let turn = 0; turn < 12; turn += 1) {
    await page.mouse.wheel(0, 1500);
    await page.waitForTimeout(60);
  }
  await page.waitForTimeout(400);
}

test('a page that failed is asked for again at the next end of the list', async () => {
  let failures = 0;
  const { page, getListRequests, errors, close } = await openShop((opened) =>
    opened.route(/pageNumber=2/, (route) => {
      // Counts each request for page 2: the first gets a 503, and any later one goes through.
      failures += 1;
      return failures === 1 ? answerWith(503)(route) : route.continue();
    }),
  );
  await page.getByText('6,000 Items').waitFor();
  await closeHint(page);
  assert.deepEqual(getListRequests(), [FIRST_PAGE]);

  const secondPage = FIRST_PAGE.replace('pageNumber=1', 'pageNumber=2');
  await scrollToEnd(page);
  // The wheel kept turning after the failure, yet page 2 was asked for just once: the list does
  // not repeat a failed request while it stays at its end.
  assert.deepEqual(getListRequests(), [FIRST_PAGE, secondPage]);
  // A small turn back leaves the end of the list, so that the next scroll arrives there anew and
  // sets off the second try.
  await page.mouse.wheel(0, -100);
  await scrollToEnd(page);
  // Once page 2 has loaded, the same scroll may already ask for page 3, so only the first three
  // requests are compared.
  assert.deepEqual(getListRequests().slice(0, 3), [FIRST_PAGE, secondPage, secondPage]);

  await page.getByLabel('Back to top').click();
  await page.getByText('6,000 Items').waitFor();
  await page.getByLabel('Back to top').waitFor({ state: 'detached' });
  assert.deepEqual(errors, []);
  await close();
});

test('the button leads to the top of the list past cells that were never drawn', async () => {
  const { page, close } = await openApp({ path: '/sg/women', size: TABLET });
  await page.getByText('TAP HERE').click();
  // The browser cuts 1e7 down to the end of each box, so the list jumps over its cells instead of
  // scrolling past them. As a string, the code runs in the page and needs no browser types here.
  const jumpToEnd = () =>
    page.evaluate(`for (const box of document.querySelectorAll('div')) box.scrollTop = 1e7`);
  // A longer list can be jumped through again after each page that loads, hence the repeated jumps
  // with half a second between them.
  for (let jump = 0; jump < 12; jump += 1) {
    await jumpToEnd();
    await page.waitForTimeout(500);
  }
  await page.getByLabel('Back to top').click();
  await page.getByLabel('Back to top').waitFor({ state: 'detached' });
  await close();
});

test('a new order starts the list again, and a late page of the old one is dropped', async () => {
  const { page, getListRequests, close } = await openShop((opened) =>
    opened.route(/Created.*pageNumber=2/, async (route) => {
      // Page 2 of the old order is held back for 1.5 seconds, so that it arrives when the new
      // order has been chosen.
      await new Promise((resolve) => setTimeout(resolve, 1500));
      await route.continue();
    }),
  );
  await page.getByText('6,000 Items').waitFor();
  await closeHint(page);
  // The wait starts before the scroll that causes the request, and is only awaited once the new
  // order is on show.
  const latePage = page.waitForResponse(/Created.*pageNumber=2/);
  await scrollToEnd(page);
  await page.getByLabel('refine-sortBy-img').click();
  await page.getByRole('radio', { name: 'New In', checked: true }).waitFor();
  await page.getByText('$ → $$$$', { exact: true }).click();
  await page.getByText('SGD 140').first().waitFor();
  await latePage;
  await scrollToEnd(page);
  // Requests 0 and 1 belong to the old order. The next two must be pages 1 and 2 of the new one,
  // so the late page has not moved its count. Dropping the part before the first `&` leaves the
  // order and the paging.
  assert.deepEqual(
    getListRequests()
      .slice(2, 4)
      .map((path) => path.split('&').slice(1).join('&')),
    ['sortBy=Prices&pageSize=24&pageNumber=1', 'sortBy=Prices&pageSize=24&pageNumber=2'],
  );
  await close();
});

test('a shop that could not load does so when its tab is tapped again', async () => {
  const { page, openTab, close } = await openShop((opened) =>
    opened.route(/browse/, (route) => route.abort(), { times: 1 }),
  );
  await page.getByText('TRY AGAIN', { exact: true }).click();
  await page.getByText('IT’S A MISMATCH!').waitFor();
  await closeHint(page);
  await openTab('Shop');
  await page.getByText('6,000 Items').waitFor();
  await close();
});

test('a list that asks for a sign-in does not ask again when that is closed', async () => {
  const { page, openTab, close } = await openApp({
    path: '/bags',
    prepare: (opened) => opened.route(/browse/, answerWith(401)),
  });
  await page.getByText(/Forgot Password/i).waitFor();
  await page.goBack();
  // A trial click waits until the text could be clicked but does not click it, which proves that
  // the sign-in no longer covers the list.
  await page.getByText('SHOP SALE').click({ trial: true });
  await openTab('Bag');
  await page.getByText('SHOP SALE').waitFor({ state: 'hidden' });
  await openTab('Home');
  await page.getByText('SHOP SALE').click({ trial: true });
  assert.equal(await page.getByText(/Forgot Password/i).count(), 0);
  await close();
});

test('an order that fails leaves the tab bar in reach, and the list comes back with it', async () => {
  const { page, openTab, close } = await openApp({
    path: '/bags',
    // Only one request sorted by price fails, so the list can load when the Home tab is opened
    // again.
    prepare: (opened) => opened.route(/sortBy=Prices/, answerWith(503), { times: 1 }),
  });
  await page.getByLabel('refine-sortBy-img').click();
  await page.getByText('$$$$ → $').click();
  await page.getByText('IT’S A MISMATCH!').waitFor();
  await openTab('Shop');
  await closeHint(page);
  await openTab('Home');
  await page.getByText('2,382 Items').waitFor();
  await close();
});

test('a link to an event that is over leads to the present ones, another dead link to the shop', async () => {
  const { page, openTab, close } = await openApp({
    path: '/summer-of-last-year',
    prepare: (opened) => opened.route(/browse/, answerWith(301)),
  });
  await page.getByText('EVENTS HAPPENING NOW').waitFor();
  await page.getByText('TAKE ME HOME').click();
  await openTab('Home');
  await close();

  const other = await openApp({ path: '/nowhere' });
  await other.page.getByText('SHOP SALE').click();
  await other.page.getByText(/^[\d,]+ Items$/).waitFor();
  // The dead link has left the stack, so there is no way back to it.
  assert.ok(other.findRequest('browse?path=/sale&pageSize=24&pageNumber=1'));
  await other.close();
});
