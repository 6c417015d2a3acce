/*
 * Follows the app through a change of who is using it: a guest who signs in, a member whose
 * password no longer holds, and one member after another on the same page. The guest journeys
 * check that a heart or a bag outlasts the sign-in. The last group fills the app with one member's
 * data, leaves in one of three ways, signs in a newcomer and searches pages and requests for
 * traces of the first.
 */
import assert from 'node:assert/strict';
import { describe, test } from 'node:test';
import type { Page, Route } from 'playwright-core';
import { checkOutAsGuest } from './checkoutSteps';
import { fillSignIn } from './accountSteps';
import { fillBag } from './bagSteps';
import { MEMBER_PAGES } from './memberPages';
import { answerWith, callApi, createMember, type Member, openApp } from './openApp';
import { openRoute } from './openRoute';
import { buildSteps, press, see } from './steps';

const LOAFERS = '/sg/loafers-1200196';

const chooseSize = (page: Page) => page.getByRole('radio', { name: 'EU 41' }).first().click();

test("a guest's heart waits through a sign-in whose token is refused, and is given by the next", async () => {
  const member = await createMember({ wishlist: [] });
  const { page, getRequests, errors, close } = await openApp({ path: LOAFERS });
  const { press, see, getButton } = buildSteps(page);
  await chooseSize(page);
  await press('Add to favourites');
  const signIn = await fillSignIn(page, member);
  // Refuses the profile only once, so the same form, sent again with Enter, gets through without
  // the route being removed.
  await page.route(/\/profile$/, answerWith(401), { times: 1 });
  // Marks where the list of requests stands, so that the check below sees only what came after the
  // press: neither the heart nor a checkout may go out while the token is refused.
  const before = getRequests().length;
  await signIn.click();
  await see(/something is wrong/);
  assert.equal(await page.getByLabel('Email', { exact: true }).inputValue(), member.email);
  assert.doesNotMatch(getRequests().slice(before).join(), /wishlist|checkout/);

  await page.getByLabel('Password', { exact: true }).press('Enter');
  await getButton('Remove from favourites').waitFor();
  // The wishlist began empty, so its one item is the heart given as a guest.
  assert.equal((await callApi<unknown[]>(member, 'GET', 'wishlist/items')).length, 1);
  assert.deepEqual(errors, []);
  await close();
});

test("a guest's bag waits for the sign-in, and goes on to the checkout", async () => {
  const member = await createMember({ basket: [] });
  const { page, errors, close } = await openApp({ path: LOAFERS });
  await checkOutAsGuest(page, member);
  assert.deepEqual(errors, []);
  await close();
});

test('a member whose password was changed elsewhere signs in with the new one, and goes on', async () => {
  const member = await createMember();
  const { page, openTab, errors, close } = await openApp({ member });
  const { press, see, fill, getButton } = buildSteps(page);
  await openTab('Me');
  await MEMBER_PAGES.Me.profile(page);
  const password = 'changed elsewhere';
  const change = { OldPassword: member.password, Password: password };
  // Sent without the page, so the app goes on with what it held before and has to find out by
  // itself.
  await callApi(member, 'POST', 'profile/setpassword', change);

  await openTab('Home');
  await press('Forgot Password?');
  await getButton('RESET PASSWORD').waitFor();
  await fill('Email', member.email);
  await press('RESET PASSWORD');
  await see('EMAIL SENT');
  await press('Back');
  const signIn = await fillSignIn(page, { ...member, password });
  await signIn.click();
  await signIn.waitFor({ state: 'detached' });
  await openTab('Me');
  assert.equal(await page.getByLabel('First Name').inputValue(), 'Clara Jane');
  assert.deepEqual(errors, []);
  await close();
});

/** Of the member who leaves: names and addresses, typed texts, the card and the gift card's code. */
const TRACES =
  /.{0,30}(Clara|Whitmore|Nassim|Battery Walk|4111 1111|ABCDE-?FGHIJ|shipped today).{0,30}/;

/**
 * The lists are empty and the name shares nothing with TRACES, so whatever the pattern finds after
 * the change can't be the newcomer's own.
 */
const NEWCOMER = {
  firstName: 'Bruno',
  lastName: 'Keller',
  ...{ addresses: [], cards: [], creditMoves: [], notifications: [], orders: [], returns: [] },
  sales: [],
};

/** Everything that the app holds on the page, covered or not. */
const readPages = (page: Page) =>
  page.evaluate(() =>
    [
      document.getElementById('root')!.textContent,
      ...[...document.querySelectorAll('input, textarea')].map((field) =>
        field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement
          ? field.value
          : '',
      ),
    ].join('\n'),
  );

interface Leaving {
  page: Page;
  member: Member;
  openTab: (name: string) => Promise<void>;
}

/** The ways in which a member leaves. Each ends where the next one can sign in. */
const LEAVINGS: Record<string, (app: Leaving) => Promise<unknown>> = {
  'who has signed out': async ({ page }) => {
    await openRoute(page, { name: 'profile' });
    await press(page, 'Sign Out');
    await press(page, 'SIGN IN');
  },
  'whom the server takes for a guest': async ({ page, openTab }) => {
    // The token is blanked on its way out while the app still holds it, so the server sees a
    // guest. The route ends after two requests, so that it doesn't go on blanking the newcomer's
    // token.
    const askAsGuest = (route: Route) =>
      route.continue({ headers: { ...route.request().headers(), authorization: '' } });
    await page.route(/\/profile$/, askAsGuest, { times: 2 });
    await openTab('Home');
    await openTab('Me');
    await press(page, 'SIGN IN');
  },
  'whose password was changed elsewhere': async ({ member, openTab }) => {
    const change = { OldPassword: member.password, Password: 'changed elsewhere' };
    await callApi(member, 'POST', 'profile/setpassword', change);
    await openTab('Home');
  },
};

describe('nothing is left to the next member of one', { concurrency: 3 }, () => {
  for (const [name, leave] of Object.entries(LEAVINGS)) {
    test(name, async () => {
      const [member, next] = await Promise.all([createMember(), createMember(NEWCOMER)]);
      await fillBag(member);
      const app = await openApp({ member });
      const { page, openTab, errors, close } = app;
      for (const [tab, pages] of Object.entries(MEMBER_PAGES)) {
        await openTab(tab);
        for (const open of Object.values(pages)) {
          await open(page);
        }
        // Most of these pages hide the tab bar.
        await openRoute(page, { name: 'profile' });
      }
      // Shows that the pattern does find the first member's data while it is there. Without this,
      // a pattern that no longer fitted the pages would pass all the checks below.
      assert.match(await readPages(page), TRACES);

      await leave({ page, member, openTab });
      const signIn = await fillSignIn(page, next);
      const sent: string[] = [];
      // Listening starts once the form is filled but before it is sent, so the sign-in and what
      // follows are recorded, address and body together. A request without a body adds nothing
      // after its address.
      page.on('request', (request) => sent.push(request.url() + (request.postData() ?? '')));
      await signIn.click();
      await signIn.waitFor({ state: 'detached' });
      for (const [tab, shown] of [
        ['Home', 'The New Season'],
        ['Bag', 'SHOPPING BAG'],
        ['Sell', 'SELL SERVICE'],
        ['Me', 'Bruno Keller'],
        // Anybody may see the product, but not what was being written about it.
        ['Shop', 'MAKE OFFER'],
      ]) {
        await openTab(tab);
        await see(page, shown);
        // Compares the match itself with undefined, so that a failure prints the trace with up to
        // 30 characters on either side, and the tab it was found on.
        assert.equal(TRACES.exec(await readPages(page))?.[0], undefined, tab);
      }
      assert.equal(TRACES.exec(sent.join('\n'))?.[0], undefined);
      assert.deepEqual(errors, []);
      await close();
    });
  }
});
