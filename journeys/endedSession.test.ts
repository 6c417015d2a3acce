/*
 * Takes away the server's knowledge of a session while the app is open, and follows what the user
 * then meets. Guests can sign in, register or go on; members who go on as guests aren't asked
 * again by the tabs; a closed sign-in comes back at the next press that needs one. The order
 * matters throughout: the page is first brought to the state under test, then endOwnSession is
 * called, and only then comes the step that runs into the refusal. Most tests end by checking that
 * no errors were gathered.
 */
import assert from 'node:assert/strict';
import { describe, test } from 'node:test';
import type { Page } from 'playwright-core';
import { Deferred } from '../App/core/common/Deferred';
import { endOwnSession, fillRegistration, fillSignIn, getToken, openMeTab } from './accountSteps';
import { fillBag } from './bagSteps';
import { openFilter, scrollToPage } from './findingSteps';
import { answerWith, createMember, openApp } from './openApp';
import { buildSteps, press, see } from './steps';

/**
 * Without getBody, the type also fits an app put together from openApp and buildSteps, as one
 * group below does.
 */
type App = Omit<Awaited<ReturnType<typeof openMeTab>>, 'getBody'>;

const pressFirstQuote = (page: Page) =>
  page.getByRole('link', { name: 'SELL UP TO' }).first().click();

describe('a guest whom the server no longer knows', () => {
  const WAYS: Record<string, (app: App) => Promise<unknown>> = {
    'signs in': async ({ page, see }) => {
      await (await fillSignIn(page)).click();
      await see('Hi, Clara Whitmore');
    },
    registers: async ({ page, see }) => {
      await (await fillRegistration(page)).click();
      await see('EMAIL SENT');
    },
    'has a forgotten password replaced': async ({ press, fill, see, getButton }) => {
      await press('Forgot Password?');
      await getButton('RESET PASSWORD').waitFor();
      // A fresh member, so the address is one that the server knows.
      await fill('Email', (await createMember()).email);
      await press('RESET PASSWORD');
      await see('EMAIL SENT');
    },
  };
  for (const [name, take] of Object.entries(WAYS)) {
    test(name, async () => {
      const app = await openMeTab();
      await app.press('SIGN IN');
      // The sign-in page is already open, so the loss of the session is met by the way under test
      // and not by the press that leads there.
      await endOwnSession(app);
      await take(app);
      assert.deepEqual(app.errors, []);
      await app.close();
    });
  }
});

describe('whoever goes on as a guest is asked no more', () => {
  for (const [tab, shown] of [
    ['Home', 'The New Season'],
    ['Bag', 'YOUR BAG IS EMPTY'],
  ]) {
    test('from ' + tab, async () => {
      const member = await createMember();
      await fillBag(member);
      const app = await openMeTab({ member });
      const { press, page, openTab } = app;
      await app.see('Hi, Clara Whitmore');
      await endOwnSession(app);
      await page.route(/profile$/, async (route) => {
        // The new profile comes 700 ms late, so the steps that follow also meet the time in which
        // the app has none.
        await page.waitForTimeout(700);
        await route.continue();
      });
      await openTab(tab);
      await press('Continue as Guest');
      await see(page, shown);
      await openTab('Me');
      await app.see(/^Don't miss out/);
      // A second visit to the same tab: the choice to be a guest has to hold beyond the first
      // page.
      await openTab(tab);
      await see(page, shown);
      // A sign-in that came again would need a moment.
      await page.waitForTimeout(1000);
      assert.equal(await page.getByText('Continue as Guest').count(), 0);

      // From here on the server fails instead of refusing. The page has to tell of the fault,
      // which also shows that the tab really asks again.
      await page.route(/basket$|CVN_HOME_PAGE/, answerWith(502));
      await openTab('Me');
      await openTab('Bag');
      await see(page, /something is wrong/);
      assert.deepEqual(app.errors, []);
      await app.close();
    });
  }
});

describe('what anybody may see goes on as a guest', () => {
  test('the next pages of a list', async () => {
    const app = await openApp({ path: '/sg/women' });
    const { page, errors, close } = app;
    await page.getByText('TAP HERE').click();
    await endOwnSession(app);
    await scrollToPage(page, 2);
    await press(page, 'Continue as Guest');
    // The page after the refused one has to load without another question.
    await scrollToPage(page, 3);
    assert.deepEqual(errors, []);
    await close();
  });

  test('a filter', async () => {
    const app = await openApp({ path: '/bags' });
    const { page, errors, close } = app;
    await openFilter(page);
    const designer = page.getByRole('checkbox', { name: 'Belmarque' });
    await designer.waitFor();
    await endOwnSession(app);
    // The refusal is met by this press, and the choice has to survive it: the results are shown
    // without ticking the box again.
    await designer.click();
    await press(page, 'Continue as Guest');
    await press(page, 'SHOW RESULTS');
    await see(page, 'Belmarque');
    assert.deepEqual(errors, []);
    await close();
  });
});

describe('whoever closes the sign-in is asked again at the next press', () => {
  // The guest's token is read from the requests sent so far, so the first one for the basket has
  // to be awaited. The bag is then filled behind the app's back, and going Home and back to Bag
  // makes it show the pieces.
  const fillOwnBag = async ({ findRequest, waitForRequest, openTab }: App) => {
    await waitForRequest('basket');
    await fillBag({ token: getToken({ findRequest }), locale: 'sg' });
    await openTab('Home');
    await openTab('Bag');
  };
  const WAYS: [press: RegExp, path: string, prepare: (app: App) => Promise<unknown>][] = [
    [/^CHECKOUT/, '/cart', fillOwnBag],
    [/^Sign in to use coupons/, '/cart', fillOwnBag],
    [/^SELL TO /, '/sell/catalog/bags', ({ page }) => pressFirstQuote(page)],
    [/^TRY AGAIN$/, '/account/orders', ({ press }) => press('Continue as Guest')],
  ];
  for (const [name, path, prepare] of WAYS) {
    // The pattern serves as the test's name too, written with its slashes.
    test(String(name), async () => {
      const opened = await openApp({ path });
      const app = { ...opened, ...buildSteps(opened.page) };
      await prepare(app);
      // One round would pass even if the button worked just once. Three show that closing the
      // sign-in leaves it ready for the next press.
      for (let times = 0; times < 3; times += 1) {
        await app.press(name);
        await app.press('Continue as Guest');
      }
      assert.deepEqual(app.errors, []);
      await app.close();
    });
  }
});

test('a page of members invites a guest, and loads once somebody has signed in', async () => {
  const { page, errors, close } = await openApp({ path: '/account/credits' });
  const { press, see } = buildSteps(page);
  await press('Continue as Guest');
  await see('Sign in to save, shop & view your orders.');
  await press('SIGN IN');
  await (await fillSignIn(page)).click();
  await see('AVAILABLE CREDITS');
  assert.deepEqual(errors, []);
  await close();
});

test('a refusal that comes late leaves the form as it was filled in', async () => {
  const member = await createMember();
  const app = await openMeTab({ member });
  const { page, fill, openTab } = app;
  await fillBag(member);
  await app.see('Hi, Clara Whitmore');
  const held = new Deferred();
  // Set before the session ends, so the bag's requests wait here and are refused only once the
  // form is being filled in.
  await page.route(/basket$|vouchers$/, async (route) => {
    await held.promise;
    await route.continue();
  });
  await endOwnSession(app);
  await openTab('Bag');
  await openTab('Home');
  await fill('Email', member.email);
  // The email is typed and the password isn't yet: now the late refusals arrive, and a second is
  // left for them to do harm.
  held.resolve();
  await page.waitForTimeout(1000);
  assert.equal(await page.getByLabel('Email', { exact: true }).inputValue(), member.email);
  await fill('Password', member.password);
  await page.keyboard.press('Enter');
  await see(page, 'The New Season');
  await openTab('Bag');
  // The bag filled at the start is there again after the sign-in, so the held refusals haven't
  // left the member a guest.
  await see(page, /^CHECKOUT/);
  assert.deepEqual(app.errors, []);
  await app.close();
});
