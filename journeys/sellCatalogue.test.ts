/*
 * Takes pieces from the sell catalogue to a submitted sell, and checks what becomes of a pick when
 * something comes between: a lost answer, an ended session, a guest's sign-in or texts that fail
 * to load. The tests press their way to the form, some through the shared `pickFromCatalogue`, and
 * then compare the page with the requests sent or with the sells that the marketplace holds.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { SellBackSaleList } from '../App/core/common/types/SellBack';
import { fillSignIn } from './accountSteps';
import { callApi, createMember, endSession, openApp } from './openApp';
import { APP } from './ports';
import { pickFromCatalogue } from './sellSteps';
import { BUTTON_LOCK_MS, buildSteps } from './steps';

test('a catalogue piece is priced by its condition, kept as a pick, and submitted', async () => {
  const { page, openTab, findRequest, errors, close } = await openApp({
    member: await createMember(),
  });
  const { getButton, press } = buildSteps(page);
  await openTab('Sell');
  await press('GET AN OFFER');
  await page.getByRole('link', { name: 'SELL UP TO' }).first().click();
  await press(/^SELL TO /);
  await page.getByRole('radio', { name: /^Mint/ }).click();
  // The value stands on the page as digits and a star, say 250*. The star is cut off because the
  // button looked for below carries the bare number.
  const value = (await page.getByText(/^\d+\*$/).innerText()).replace('*', '');
  await press('SELL NOW');

  await press('SELL MORE ITEMS');
  await press('SELL TO US NOW');
  await getButton(`SELL TO US ${value}`).waitFor();
  await press('SELL TO US 1 ITEM(S)');
  await page.getByRole('radio', { name: 'Send In' }).click();
  await page.getByRole('checkbox', { name: /I have read and agreed/ }).click();
  await press('SELL NOW');
  await page.getByText('SELL SUBMITTED').waitFor();
  // The chosen condition is the end of the id that is sent, so this shows that the grade went
  // along with the piece.
  assert.match(findRequest('sellback/sales')?.postDataJSON().SellbackIds[0], /-Mint$/);

  await press('Close');
  await page.getByRole('tab', { name: 'SELL TO US', selected: true }).waitFor();
  await page.getByText('NO ITEMS YET').filter({ visible: true }).waitFor();
  assert.deepEqual(errors, []);
  await close();
});

test('a sell whose answer is lost is made once, and its piece is not offered again', async () => {
  // The member starts without sells, so the counts of 1, 2 and 3 below are exactly the sells made
  // in this test.
  const member = await createMember({ sales: [] });
  const { page, findRequest, errors, close } = await openApp({
    member,
    path: '/sell/catalog',
    prepare: (opened) =>
      opened.route(/sellback\/sales$/, async (route) => {
        // The request first reaches the marketplace, which makes the sell, and only the answer is
        // kept from the page. The route stays for the whole test, so the app has to arrive at SELL
        // SUBMITTED without ever getting an answer from this address.
        await route.fetch();
        await route.abort();
      }),
  });
  const { press, see } = buildSteps(page);
  const countSells = async () =>
    (await callApi<SellBackSaleList>(member, 'GET', 'sellback/sales')).Items?.length;
  const sendIn = page.getByRole('radio', { name: 'Send In' });
  const sell = async () => {
    await sendIn.click();
    await page.getByRole('checkbox', { name: /I have read and agreed/ }).click();
    await press('SELL NOW');
  };
  // Waits out the lock that follows a press, since the button would not take another one before.
  const pressAgain = () => page.waitForTimeout(BUTTON_LOCK_MS).then(() => press('SELL NOW'));
  const loseAnswer = async () => {
    await sell();
    await see(/^No network found/);
    await press('TRY AGAIN');
  };
  await pickFromCatalogue(page);
  await loseAnswer();
  await pressAgain();
  await see('SELL SUBMITTED');
  assert.equal(await countSells(), 1);

  await page.goto(APP + '/sell/catalog');
  await pickFromCatalogue(page);
  await loseAnswer();
  await press('Back');
  // The form and the page before it both have a SELL NOW button. The form must be gone first, or
  // the next press could hit the wrong one.
  await sendIn.waitFor({ state: 'detached' });
  await pressAgain();
  await sell();
  await see('SELL SUBMITTED');
  // Two presses in two visits to the form add one sell, from 1 to 2: leaving the form after a lost
  // answer must not lead to a second sell of the same piece.
  assert.equal(await countSells(), 2);

  await page.goto(APP + '/sell/catalog');
  await pickFromCatalogue(page);
  await loseAnswer();
  await page.goto(APP + '/sell/catalog');
  await pickFromCatalogue(page, 1);
  await sendIn.waitFor();
  // Here the page was loaded anew after the loss and a different piece was picked. The conditions
  // are a lone Mint, so the piece already sold is not offered along with it.
  assert.match(findRequest('/initialise')?.url() ?? '', /conditions=Mint$/);
  assert.equal(await countSells(), 3);
  assert.deepEqual(errors, []);
  await close();
});

for (const who of ['the seller', 'another member']) {
  test(`a sell that asked for a sign-in is not made because ${who} signs in`, async () => {
    const seller = await createMember({ sales: [] });
    const next = who === 'the seller' ? seller : await createMember({ sales: [] });
    const { page, getRequests, errors, close } = await openApp({
      member: seller,
      path: '/sell/catalog',
    });
    const { press, see } = buildSteps(page);
    await pickFromCatalogue(page);
    await page.getByRole('radio', { name: 'Send In' }).click();
    await page.getByRole('checkbox', { name: /I have read and agreed/ }).click();
    // The session ends when the form is already filled, so it is the press on SELL NOW that brings
    // up the sign-in.
    await endSession(seller.token);
    await press('SELL NOW');
    await (await fillSignIn(page, next)).click();
    await page.getByLabel('Password', { exact: true }).waitFor({ state: 'detached' });
    // A request that must not happen cannot be waited for, so a second is given in which a sell
    // made by the sign-in itself would show.
    await page.waitForTimeout(1000);
    // The dots of the pattern stand for the slashes in `sg/sellback/sales`.
    assert.doesNotMatch(getRequests().join(), /POST sg.sellback.sales/);
    // The same seller needs just one more press, with nothing filled in again, so the form has to
    // outlast the sign-in.
    if (next === seller) {
      await press('SELL NOW');
      await see('SELL SUBMITTED');
    }
    assert.deepEqual(errors, []);
    await close();
  });
}

test("a guest's pick from a search goes on after the sign-in, and the catalogue hears of it", async () => {
  const member = await createMember();
  const { page, errors, close } = await openApp({ path: '/sell/catalog' });
  const { press, fill, see } = buildSteps(page);
  await page.getByRole('link', { name: 'SELL UP TO' }).first().waitFor();
  await press('Search');
  await page.getByPlaceholder('Search your product in Sell Catalog').fill('tote');
  await page.keyboard.press('Enter');
  // The catalogue has links of the same kind. Its heading must be hidden before a link is chosen,
  // or the pick might not come from the search.
  await page.getByRole('heading', { name: 'SELL CATALOG' }).waitFor({ state: 'hidden' });
  await page
    .getByRole('link', { name: /^SELL UP TO.* Tote/ })
    .first()
    .click();
  await press(/^SELL TO /);
  await fill('Email', member.email);
  await fill('Password', member.password);
  await press('SIGN IN');
  await page.getByRole('radio', { name: /^Mint/ }).click();
  await press('SELL NOW');
  await press('SELL MORE ITEMS');
  await see('SELL TO US NOW');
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
  // From here the texts can be loaded, but the app has to ask for them again, which coming back to
  // the tab should bring about.
  await page.unroute(content);
  await openTab('Home');
  await openTab('Sell');
  await page.getByText('Grade it').waitFor();

  const { getButton, press } = buildSteps(page);
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 1500);
  await press('Back to top');
  await getButton('Back to top').waitFor({ state: 'hidden' });
  const filters = page.getByRole('button', { name: /^DESIGNERS/ });
  assert.equal(await filters.count(), 2);
  assert.deepEqual(errors, []);
  await close();
});
