/*
 * Sends items of an order back and checks the wizard's pages, its papers and the ways out of it.
 * Each test starts at a new member's orders, and the shared order steps lead from there into the
 * return. Two tests hold a request back with a pair of Deferreds: one tells that the request has
 * left the page, the other lets it go on. This puts going back or closing exactly in between,
 * without relying on how quick the server is.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ReturnRequest } from '../App/core/common/types/Order';
import { Deferred } from '../App/core/common/Deferred';
import { answerWith, createMember, openApp, TABLET } from './openApp';
import { chooseItems, fillInSendIn, findAirWaybill, pick, returnItems } from './orderSteps';
import { press, see } from './steps';

/** With some room. */
const TRANSITION_MS = 1000;

test('two items go back by pick-up, with their papers and the slip', async () => {
  const { page, findRequest, errors, close } = await openApp({
    member: await createMember(),
    path: '/account/orders',
  });
  await returnItems(page, 2);
  await page.getByRole('radio', { name: 'Pick Up' }).click();
  await pick(page, /^Pick Up Date/, 1);
  await pick(page, /^Pick Up Time/, 2);
  await press(page, 'SUBMIT');
  await page.getByText('RETURN REQUESTED', { exact: true }).waitFor();
  const { Items = [], Collection } = findRequest('requestreturn')!.postDataJSON() as ReturnRequest;
  // Two different reasons show that each item keeps its own; one reason used for both would give a
  // set of size 1.
  assert.equal(new Set(Items.map(({ ReasonId }) => ReasonId)).size, 2);
  assert.equal(Collection?.CollectionTime, '1pm - 6pm');

  for (const [name, path] of [
    ['DOWNLOAD AIR WAYBILL', '/airwaybill'],
    ['DOWNLOAD RETURNS INVOICE', '/invoice'],
  ]) {
    // Listens before the press, as the popup could open before a later listener is in place.
    const viewer = page.waitForEvent('popup');
    await press(page, name);
    await viewer;
    assert.equal((await findRequest(path)?.response())?.status(), 200);
  }

  await page.getByText('View Returns Invoice').click();
  await page.getByText('DESCRIPTION OF GOODS').waitFor();
  await press(page, 'Back');
  await page.getByText('DESCRIPTION OF GOODS').waitFor({ state: 'detached' });
  await press(page, 'Close');
  // The index counts from 0, so this waits for a second link to details.
  await page.getByRole('link', { name: 'View Details' }).nth(1).waitFor();
  assert.deepEqual(errors, []);
  await close();
});

test('who goes back in mid-request sees the return all the same, and no way leads into it again', async () => {
  const { page, getRequests, errors, close } = await openApp({
    member: await createMember(),
    path: '/account/orders',
  });
  const submit = await fillInSendIn(page);
  const asked = new Deferred();
  const released = new Deferred();
  // The handler stops between the two Deferreds: the request is made but doesn't reach the server
  // until released is resolved.
  await page.route(/requestreturn$/, async (route) => {
    asked.resolve();
    await released.promise;
    await route.continue();
  });
  await submit.click();
  await asked.promise;
  // The shopper leaves while the return is still unanswered. Once it is released, the result has
  // to appear without another press.
  await page.goBack();
  await see(page, 'REFUND METHOD');
  released.resolve();
  await see(page, 'RETURN REQUESTED');
  await page.goBack();
  await see(page, 'ORDER DETAILS');
  // Counts all POSTs of the visit, so a return sent twice would be noticed.
  assert.equal(getRequests().filter((sent) => sent.startsWith('POST')).length, 1);
  assert.deepEqual(errors, []);
  await close();
});

test('who closes a return while its refund methods load stays with the order', async () => {
  const { page, errors, close } = await openApp({
    member: await createMember(),
    path: '/account/orders',
  });
  const asked = new Deferred();
  const released = new Deferred();
  await page.route(/refundmethods/, async (route) => {
    asked.resolve();
    await released.promise;
    await route.continue();
  });
  await chooseItems(page);
  await asked.promise;
  // The wait begins before the release, or the answer could pass unseen.
  const answered = page.waitForResponse(/refundmethods/);
  await press(page, 'Close');
  // While the page still slides out.
  released.resolve();
  await answered;
  // The refund page's absence proves something only after a while: count() looks once, so the time
  // of a page change is waited out first.
  await page.waitForTimeout(TRANSITION_MS);
  assert.equal(await page.getByText('REFUND METHOD').count(), 0);
  await see(page, 'ORDER DETAILS');
  assert.deepEqual(errors, []);
  await close();
});

test('a page that comes in the place of a document is never opened as one', async () => {
  const { page, close } = await openApp({ member: await createMember(), path: '/account/orders' });
  // The status is 200 although the body is a web page, so the app has to look at more than the
  // status to say that there is no file.
  await page.route(/airwaybill$/, answerWith(200, '<html>Back in a minute</html>'));
  await (await findAirWaybill(page)).click();
  await see(page, /^No file found/);
  await press(page, 'OK');

  // The body begins like a PDF, but the header calls it HTML. The file that opens must still bear
  // the type application/pdf.
  await page.route(/invoice$/, (route) =>
    route.fulfill({
      headers: { 'Access-Control-Allow-Origin': '*', 'Content-Type': 'text/html' },
      body: '%PDF <script>localStorage.clear()</script>',
    }),
  );
  // Notes the address instead of opening a window. The closing 0 keeps the expression from ending
  // in a function, which Playwright would call at once.
  await page.evaluate('window.open = (address) => { window.opened = address; }; 0');
  await press(page, 'DOWNLOAD RETURNS INVOICE');
  await page.waitForFunction('window.opened');
  // Fetched within the page, where the noted address belongs, to read the type that the opened
  // file would have.
  const type = await page.evaluate(
    'fetch(opened).then((file) => file.headers.get("content-type"))',
  );
  assert.equal(type, 'application/pdf');
  await close();
});

test('a tablet that came by a link leaves the wizard for the order that it came from', async () => {
  const { page, errors, close } = await openApp({
    member: await createMember(),
    size: TABLET,
    path: '/account/orders',
  });
  await returnItems(page, 1);
  // Chosen by the space bar, so this also tries the radio button by keyboard.
  await page.getByRole('radio', { name: 'Send In' }).press('Space');
  await press(page, 'SUBMIT');
  await page.getByText('Pack your pieces').waitFor();
  await press(page, 'Close');
  await page.getByText('ORDER DETAILS', { exact: true }).waitFor();
  // The order's title alone isn't enough: the wizard's page has to be gone from the document as
  // well, not just covered.
  await page.getByText('ARRANGE FOR COLLECTION').waitFor({ state: 'detached' });
  assert.deepEqual(errors, []);
  await close();
});
