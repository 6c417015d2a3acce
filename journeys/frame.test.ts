/*
 * These journeys hold the frame around the pages to its behaviour: double taps, Back, code that
 * comes late or not at all, menus and sheets, a turned tablet and a notch. Each test opens an app
 * of its own, directly or through openListing, and closes it at the end. Failing or altered
 * answers are set up in the prepare callback. Many checks are plain waits: a locator that doesn't
 * reach its state in time fails the test without an assertion.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { APP } from './ports';
import { fillBag } from './bagSteps';
import { answerWith, changeAnswer, createMember, openApp, PHONE, TABLET } from './openApp';
import { openRoute } from './openRoute';
import { buildSteps } from './steps';

const back = (page: Page) => page.getByRole('button', { name: 'Back', exact: true });
const product = (page: Page) => page.getByRole('link', { name: /SGD/ }).first();

/**
 * Returns once the number of items is shown, so a test starts on a listing that has its answer.
 * The options are spread last, so a caller can add a size or replace the path.
 */
async function openListing(options: Parameters<typeof openApp>[0] = {}) {
  const app = await openApp({ path: '/sg/women', ...options });
  await app.page.getByText('TAP HERE').click();
  await app.page.getByText(/^[\d,]+ Items$/).waitFor();
  return app;
}

test('a double tap opens a product once, and so does the Enter key', async () => {
  const { page, close } = await openListing();
  await product(page).hover();
  // Raw mouse presses at a fixed point don't wait for an element as a locator's click does. The
  // second one lands on whatever is there 30 ms after the first is released, even if the screen
  // has begun to change.
  await page.mouse.click(30, 300, { clickCount: 2, delay: 30 });
  await page.getByRole('tab', { name: 'Home' }).waitFor({ state: 'hidden' });
  await page.getByText(/^[\d,]+ Items$/).waitFor({ state: 'hidden' });
  // One step back has to reach the listing. Had the product opened twice, a second product page
  // would still hide the Home tab.
  await page.goBack();
  await page.getByRole('tab', { name: 'Home' }).waitFor();

  await product(page).press('Enter');
  await page.getByRole('tab', { name: 'Home' }).waitFor({ state: 'hidden' });
  await close();
});

test('a screen whose code is late has a bar and a spinner; one that is gone for good restarts the app', async () => {
  let answer = () => {};
  // A promise runs its function at once, so answer is already the resolver by the time the test
  // calls it.
  const isAnswered = new Promise<void>((resolve) => (answer = resolve));
  const { page, close } = await openApp({
    path: '/sg/women',
    prepare: (opened) =>
      opened.route(/ProductListingScreen-/, async (route) => {
        // Holds the screen's code back until the bar and the spinner have been seen; only then
        // does it turn out to be missing.
        await isAnswered;
        await route.fulfill({ status: 404 });
      }),
  });
  await back(page).waitFor();
  await page.getByRole('progressbar').waitFor();
  answer();
  await page.getByRole('button', { name: 'TRY AGAIN' }).waitFor();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  // The wait for the load starts together with the click, since a load that came before the wait
  // would be missed. It also proves that the button restarts the whole page.
  await Promise.all([
    page.waitForEvent('load'),
    page.getByRole('button', { name: 'TRY AGAIN' }).click(),
  ]);
  await close();
});

test('a start that failed says so, and goes on to its launch link', async () => {
  const { page, getRequests, close } = await openApp({
    path: '/sg/women',
    // Only the first request fails, so TRY AGAIN gets the real answer.
    prepare: (opened) => opened.route(/CVN_HOME_PAGE/, answerWith(502), { times: 1 }),
  });
  await page.getByText(/Looks like something is wrong/).waitFor();
  await page.getByRole('button', { name: 'TRY AGAIN' }).click();
  await page.getByText(/^[\d,]+ Items$/).waitFor();
  // Counted over both attempts: trying again must not ask for the profile a second time.
  assert.equal(getRequests().filter((request) => request === 'GET sg/profile').length, 1);
  await close();
});

test('fields of the wrong type leave the home page standing', async () => {
  const { page, close } = await openApp({
    prepare: async (opened) => {
      await changeAnswer(opened, /\/profile$/, (profile) => ({ ...profile, CorvaneLanguage: 7 }));
      // The title stays a proper string, so that there is something to wait for, while the colours
      // and the link's text have the wrong types.
      await changeAnswer(opened, /CVN_HOME_PAGE/, (content) => ({
        ...content,
        HeroBanners: [{ Title: 'Still here', TitleFontColor: 255, ButtonColor: {}, LinkText: 1 }],
      }));
    },
  });
  await page.getByText(/Still here/i).waitFor();
  await page.getByRole('link', { name: /Women/i }).first().waitFor();
  await close();
});

test('the title closes the menu that it opened, and no sheet is found open on return', async () => {
  const { page, close } = await openListing();
  const title = page.getByRole('heading', { name: 'WOMEN' });
  await title.click();
  await page.getByRole('dialog').waitFor();
  await title.click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // Opened a third time, so that the menu is open when Search leads away from the page.
  await title.click();
  await page.getByRole('button', { name: 'Search', exact: true }).click();
  // A role locator passes over hidden elements by default. Without includeHidden, a sheet left
  // open in a page that is merely hidden would count as gone.
  await page.getByRole('dialog', { includeHidden: true }).waitFor({ state: 'detached' });
  await close();
});

test("a tablet's sheet of orders goes with the page, and turning it keeps the back arrow free", async () => {
  const { page, close } = await openListing({ size: TABLET });
  await page.getByRole('button', { name: /SORT/i }).click();
  await page.getByRole('radio').first().waitFor();
  await page.getByRole('button', { name: 'Search', exact: true }).click();
  await page.getByRole('dialog', { includeHidden: true }).waitFor({ state: 'detached' });
  await page.getByText(/^[\d,]+ Items$/).waitFor({ state: 'hidden' });
  await page.goBack();
  await page.getByRole('tab', { name: 'Home' }).waitFor();

  await page.setViewportSize({ width: 768, height: 1024 });
  // The click waits until the arrow itself would receive the pointer, so anything lying over it
  // after the turn makes the test time out.
  await back(page).click();
  await page.getByText(/^[\d,]+ Items$/).waitFor({ state: 'detached' });
  await close();
});

test('a shop that could not load is not lost to the outlet', async () => {
  const { page, openTab, close } = await openApp({
    // Only the first request for all products fails. The return to Shop asks again and must show
    // the shop's own count, not stay with the outlet.
    prepare: (opened) => opened.route(/browse\?path=\/allproducts/, answerWith(503), { times: 1 }),
  });
  await openTab('Shop');
  await page.getByText('TAP HERE').click();
  await page.getByText('SHOP OUTLET').click();
  await page.getByText('SHOP OUTLET').waitFor({ state: 'hidden' });
  await openTab('Shop');
  await page.getByText('6,000 Items').waitFor();
  await close();
});

test('a launch link opens when the app is reached by its address in the network', async () => {
  const { page, close } = await openApp();
  // The same server under another host name is another origin to the browser, so nothing that the
  // first start stored there is at hand.
  await page.goto(APP.replace('localhost', '127.0.0.1') + '/sg/women');
  await page.getByText(/^[\d,]+ Items$/).waitFor();
  await close();
});

test('a double tap that brings up a spinner or a box selects no text', async () => {
  const member = await createMember();
  await fillBag(member);
  const { page, close } = await openApp({
    member,
    path: '/cart',
    // The request is left unanswered, so that its spinner stays.
    prepare: (opened) => opened.route(/checkout\/credits/, () => {}),
  });
  for (const target of [
    page.getByRole('button', { name: 'Help, Shipping' }),
    page.getByRole('checkbox', { name: 'Use my credits' }),
  ]) {
    await target.click();
    await page.getByRole('dialog').waitFor();
    // The click above was the first of the pair. This is the second press at the same point, now
    // with the dialog up, and the selection is read while the button is still down.
    await page.mouse.down({ clickCount: 2 });
    assert.equal(await page.evaluate(() => String(getSelection())), '');
    await page.mouse.up({ clickCount: 2 });
    await page.keyboard.press('Escape');
  }
  await page.mouse.dblclick(5, 100);
  assert.equal(await page.evaluate(() => String(getSelection())), '');
  await close();
});

test('a notch at the side cuts no page off, and taps meet what is drawn', async () => {
  const notch = { left: 59, right: 59 };
  // A phone on its side: its height becomes the width.
  const sideways = { width: PHONE.height, height: PHONE.width };
  const { page, close } = await openApp({
    member: await createMember(),
    path: '/game/speeddeals',
    size: sideways,
    prepare: async (opened) => {
      const device = await opened.context().newCDPSession(opened);
      await device.send('Emulation.setSafeAreaInsetsOverride', { insets: notch });
    },
  });
  const { press, getButton } = buildSteps(page);
  await press('Play Now');
  await press('START');
  await getButton('STOP').waitFor();
  await press('STOP');

  // The function runs inside the page and can't see the test's variables, so the limits are handed
  // over as an argument. On a screen 800 wide they would be 59 and 741. At least two visible
  // matches are required, because every() is also true of an empty list.
  const waitUntilInside = (selector: string, text: string) =>
    page.waitForFunction(
      ([wanted, words, { left, right }]) => {
        const boxes = [...document.querySelectorAll(wanted)]
          .filter((each) => each.checkVisibility({ visibilityProperty: true }))
          .filter((each) => each.textContent.includes(words))
          .map((each) => each.getBoundingClientRect());
        return boxes.length > 1 && boxes.every((box) => box.left >= left && box.right <= right);
      },
      [selector, text, { left: notch.left, right: sideways.width - notch.right }] as const,
    );
  await openRoute(page, { name: 'login' });
  await waitUntilInside('input', '');
  await openRoute(page, { name: 'productListing', fetchOptions: { path: '/women' } });
  await waitUntilInside('[role=link]', 'SGD');
  const { x, width } = (await page.getByRole('link', { name: /SGD/ }).nth(1).boundingBox())!;
  // The right edge lies 12 pixels inside the notch's margin, which shows that the row is laid out
  // in the narrowed width.
  assert.equal(x + width, sideways.width - notch.right - 12, 'the second product ends its row');
  await close();
});
