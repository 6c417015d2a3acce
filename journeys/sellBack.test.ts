/*
 * Walks members through selling pieces back: filling the form, accepting or cancelling an offer,
 * and signing out in between. Each test creates a member, opens the app for it and checks what the
 * page shows, and in many cases also what was sent. Some replace or hold back an answer of the
 * marketplace, before the app starts or midway, to bring about a changed value or a late reply.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import type { SellBackInitialisation } from '../App/core/common/types/SellBack';
import { changeAnswer, createMember, openApp, TABLET } from './openApp';
import { DEVICES } from './openAsSeller';
import { APP } from './ports';
import { fillForm, HUB, openOffer, showSubmitted } from './sellSteps';
import { BUTTON_LOCK_MS, buildSteps } from './steps';

const CHANGED = /^The details have changed in the meantime/;

/**
 * A text can stand in the document more than once, so hidden copies are dropped and the last
 * visible one is taken. A string has to match the whole text, while `exact` has no effect on a
 * regular expression, which needs its own `^` and `$`.
 */
const find = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).last();

/**
 * Takes the option at index 1, the second in the list, and returns only when the list is hidden,
 * so the caller's next press cannot land on a sheet that is still closing.
 */
async function chooseFirst(page: Page, field: string) {
  await page.getByRole('button', { name: field }).click();
  await page.getByRole('option').nth(1).click();
  await find(page, 'DONE').click();
  await page.getByRole('listbox').waitFor({ state: 'hidden' });
}

async function agreeAndSell(page: Page) {
  await page.getByRole('checkbox', { name: /I have read and agreed/ }).click();
  await find(page, 'SELL NOW').click();
  await find(page, 'SELL SUBMITTED').waitFor();
}

test('a bought piece is picked up from another address and shows among the submitted', async () => {
  const { page, findRequest, errors, close } = await openApp({
    member: await createMember(),
    path: HUB,
  });
  await page.getByRole('checkbox').first().click();
  await find(page, 'SELL BACK 1 ITEM(S)').click();
  await page.getByRole('radio', { name: /Pick Up/ }).click();
  await find(page, 'Select or add a new address').click();
  await find(page, /5 Battery Walk/).click();
  await page.getByRole('button', { name: /USE .*ADDRESS/i }).click();
  const getBarTop = async () => (await page.getByLabel('Help').last().boundingBox())?.y;
  // The Help button serves as a mark: its top is measured before the two sheets open and again
  // after they close, and the values must be equal.
  const barTop = await getBarTop();
  await chooseFirst(page, 'Pick Up Date');
  await chooseFirst(page, 'Pick Up Time');
  assert.equal(await getBarTop(), barTop, 'The sheets have shifted the page');
  await agreeAndSell(page);
  await find(page, /^5 Battery Walk, Level 21/).waitFor();
  assert.equal(findRequest('sellback/sales')?.postDataJSON().Shipment.PhoneNumber, '+65 81234567');

  // The number is read from the page with its `#`, because it is not known beforehand, and later
  // picks this very sell out of the list.
  const number = await find(page, /^#\d+$/).innerText();
  await find(page, 'VIEW DETAILS').click();
  await find(page, 'We will be collecting this item from you soon.').waitFor();
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await page.getByRole('link', { name: number }).getByText('Waiting for your piece').waitFor();
  assert.deepEqual(errors, []);
  await close();
});

test('two pieces are sent in from Australia', async () => {
  const { page, findRequest, errors, close } = await openApp({
    member: await createMember({ locale: 'au' }),
    path: HUB,
    // Only the items of the answer are replaced. With the ids 101 and 102 fixed here, the texts
    // further down, #101,#102 and #101,102, are known in advance.
    prepare: (page) =>
      changeAnswer<{ Resource: object }>(page, /sellback\/sales$/, ({ Resource }) => ({
        Resource: { ...Resource, Items: [{ Id: 101 }, { Id: 102 }] },
      })),
  });
  await page.getByRole('checkbox').nth(0).click();
  await page.getByRole('checkbox').nth(1).click();
  await find(page, 'SELL BACK 2 ITEM(S)').click();
  await agreeAndSell(page);
  const { Shipment } = findRequest('sellback/sales')?.postDataJSON() ?? {};
  // The keys come in the order in which they were sent, and the comparison is exact, so an address
  // or a pick-up time in the shipment would fail it. Without any request `Shipment` is undefined
  // and `Object.keys` throws, which fails the test too.
  assert.deepEqual(Object.keys(Shipment), ['ShipmentType', 'PhoneNumber', 'Instructions']);
  await find(page, '#101,#102').waitFor();
  await find(page, /sell ID #101,102$/).waitFor();

  await find(page, 'VIEW DETAILS').click();
  await page.getByRole('tab', { name: 'SUBMITTED ITEMS', selected: true }).waitFor();
  assert.deepEqual(errors, []);
  await close();
});

test('a new offer is accepted, and its row knows', async () => {
  const { page, errors, close } = await openApp({ member: await createMember(), path: HUB });
  await openOffer(page);
  await find(page, 'ACCEPT').click();
  await find(page, 'CONFIRM').click();
  await find(page, 'Payout Amount:').waitFor();
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await page.getByRole('link', { name: /#30011.*Credits paid/ }).waitFor();
  assert.deepEqual(errors, []);
  await close();
});

for (const [device, size] of DEVICES) {
  test(`on a ${device} a new offer is accepted as it was asked about, or not at all`, async () => {
    const member = await createMember();
    const { page, getRequests, errors, close } = await openApp({ member, size, path: HUB });
    const { press, see } = buildSteps(page);
    if (size === TABLET) {
      await showSubmitted(page);
      await press(/New offer/);
      await page.getByRole('tab', { name: 'DETAILS' }).click();
    } else {
      await openOffer(page);
    }
    await press('ACCEPT');
    // The amount changes only after ACCEPT, so the question on the page still names the old one
    // when CONFIRM is pressed.
    await changeAnswer(page, /sales\/30011$/, (sale) => ({ ...sale, CreditAmount: 225 }));
    await press('CONFIRM');
    await see(CHANGED);
    // The first CONFIRM must stop at the news of the change; a PUT here would mean that the offer
    // was accepted at an amount the member never saw.
    assert.ok(!getRequests().some((request) => request.startsWith('PUT')));
    await press('Close');
    await see('225');
    await press('ACCEPT');
    // `waitForRequest` is called before the press, so even a request that leaves at once is
    // caught.
    await Promise.all([page.waitForRequest(/isAccept=true/), press('CONFIRM')]);
    assert.deepEqual(errors, []);
    await close();
  });
}

test('a piece whose value has changed is sold at the next press, with all that was entered', async () => {
  const { page, getRequests, errors, close } = await openApp({
    member: await createMember(),
    path: HUB,
  });
  const { press, see } = buildSteps(page);
  const submit = await fillForm(page);
  // The quote is swapped after the form was filled, so the value on the page is outdated at the
  // first press. Every item is then worth 610.
  await changeAnswer<SellBackInitialisation>(page, /sales\/initialise/, (quote) => ({
    ...quote,
    Items: quote.Items?.map((item) => ({ ...item, CreditAmount: 610 })),
  }));
  await submit.click();
  await see(CHANGED);
  assert.ok(!getRequests().includes('POST sg/sellback/sales'));
  await press('OK');
  await see('610');
  // A press too soon after the last one would fall into the button's lock. Nothing is entered
  // again before the second press, so it can only succeed if the form has kept the choice and the
  // agreement.
  await page.waitForTimeout(BUTTON_LOCK_MS);
  await submit.click();
  await see('SELL SUBMITTED');
  assert.deepEqual(errors, []);
  await close();
});

test('a sign-out closes the hub in its tab, and the next sign-in fills it again', async () => {
  const member = await createMember();
  // Starts one page before the hub, so that the hub is opened by a press and lies in the Sell tab
  // while the member signs out in another.
  const { page, openTab, errors, close } = await openApp({ member, path: '/sell/sellback' });
  const { press, fill, see } = buildSteps(page);
  await press('SELL BACK NOW');
  await page.getByRole('checkbox').first().waitFor();
  await openTab('Me');
  await press('Sign Out');
  await see("Don't miss out!");

  await openTab('Sell');
  assert.equal(await page.getByText(/#30011|Willow 30 Tote/).count(), 0);

  // Loading the address as a guest leads to the sign-in first, and the hub has to follow it
  // without a further press.
  await page.goto(APP + '/account/sellback');
  await fill('Email', member.email);
  await fill('Password', member.password);
  await press('SIGN IN');
  await see(/^Willow 30 Tote/);
  assert.deepEqual(errors, []);
  await close();
});

test('on tablets the highlighted sell is the one that is shown and cancelled', async () => {
  let release = () => {};
  // The executor runs at once, so `release` is already the promise's resolver when a request for
  // sell 30011 starts to wait on it. After the release, later requests for that sell pass without
  // delay.
  const released = new Promise<void>((resolve) => (release = resolve));
  const { page, getRequests, errors, close } = await openApp({
    member: await createMember(),
    size: TABLET,
    path: HUB,
    prepare: (page) =>
      page.route(/sales\/30011$/, (route) => released.then(() => route.continue())),
  });
  await showSubmitted(page);
  await page.getByRole('button', { name: '#30011' }).click();
  await page.getByRole('button', { name: '#30012' }).click();
  await page.getByRole('tab', { name: 'DETAILS' }).click();
  // The wait is set up before the release. The answer for 30011 thus arrives when 30012 is already
  // highlighted, and if it took over the details, the cancel below would go to the wrong sell.
  const lateAnswer = page.waitForEvent('requestfinished', (sent) => sent.url().endsWith('30011'));
  release();
  await lateAnswer;

  await find(page, 'CANCEL SELL').click();
  await find(page, 'CONFIRM').click();
  await page.getByRole('button', { name: /#30012.*Cancelled/ }).waitFor();
  // The whole list of PUTs is compared, so a second cancel fails the test as much as one for
  // 30011.
  assert.deepEqual(
    getRequests().filter((request) => request.startsWith('PUT')),
    ['PUT sg/sellback/sales/30012/cancel'],
  );

  await page.getByRole('tab', { name: 'DETAILS' }).click();
  await find(page, 'SUBMIT AGAIN').click();
  await page.getByRole('tab', { name: 'SELL BACK', selected: true }).waitFor();
  await find(page, 'NOW').waitFor();
  assert.deepEqual(errors, []);
  await close();
});
