import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { fillSignIn } from './accountSteps';
import { answerWith, callApi, createMember, openApp } from './openApp';
import { buildSteps } from './steps';

const LOAFERS = '/sg/loafers-1200196';

const chooseSize = (page: Page) => page.getByRole('radio', { name: 'EU 41' }).first().click();

test("a guest's heart waits through a sign-in whose token is refused, and is given by the next", async () => {
  const member = await createMember({ wishlist: [] });
  const { page, getRequests, errors, close } = await openApp({ path: LOAFERS });
  const { press, see, getButton } = buildSteps(page);
  await chooseSize(page);
  await press('Add to favourites');
  const signIn = await fillSignIn(page, member);
  await page.route(/\/profile$/, answerWith(401), { times: 1 });
  const before = getRequests().length;
  await signIn.click();
  await see(/something is wrong/);
  assert.equal(await page.getByLabel('Email', { exact: true }).inputValue(), member.email);
  assert.doesNotMatch(getRequests().slice(before).join(), /wishlist|checkout/);

  await page.getByLabel('Password', { exact: true }).press('Enter');
  await getButton('Remove from favourites').waitFor();
  assert.equal((await callApi<unknown[]>(member, 'GET', 'wishlist/items')).length, 1);
  assert.deepEqual(errors, []);
  await close();
});

test("a guest's bag waits for the sign-in, and goes on to the checkout", async () => {
  const member = await createMember({ basket: [] });
  const { page, errors, close } = await openApp({ path: LOAFERS });
  const { press, see } = buildSteps(page);
  await chooseSize(page);
  await press('ADD TO BAG');
  await page.getByRole('button', { name: 'Increase quantity' }).waitFor();
  await press('ADD TO BAG');
  await press(/VIEW SHOPPING BAG/);
  await press(/^CHECKOUT/);
  await (await fillSignIn(page, member)).click();
  // The button rests for a while after a press, and nobody signs in this fast.
  await page.waitForTimeout(2000);
  await press('CHECKOUT (1 Item)');
  await see('SHIPPING DETAILS');
  assert.deepEqual(errors, []);
  await close();
});

test("a sign-out closes the member's pages in every tab", async () => {
  const member = await createMember();
  const { page, openTab, errors, close } = await openApp({ member });
  const { press, see } = buildSteps(page);
  await press(/^Notifications/);
  await press('VIEW ALL');
  await see('NOTIFICATIONS');
  await openTab('Me');
  await press('Hi, Clara Whitmore');
  await press('SAVE PROFILE');
  await see('ACCOUNT');
  await press('Sign Out');
  await see("Don't miss out!");
  // Covered pages count too.
  const everything = (await page.locator('#root').textContent()) ?? '';
  assert.equal(/.{0,40}(Clara|EDIT PROFILE|shipped today).{0,40}/.exec(everything)?.[0], undefined);
  await openTab('Home');
  await see('SHOP NOW');
  assert.deepEqual(errors, []);
  await close();
});
