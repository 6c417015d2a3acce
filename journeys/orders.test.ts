/*
 * Journeys through a member's orders in a real browser: filtering by year, tracking, a bank
 * transfer, instalments and the two panes on a tablet. Most of them create a member of their own
 * and read that member's orders through callApi first, so that the ids, years and amounts they
 * look for come from the marketplace and not from constants. They then drive the page, check that
 * it collected no errors and close the app. Where a payment is made, the result is read from the
 * page or asked of the marketplace again.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Order, OrderList } from '../App/core/common/types/Order';
import { withCredits } from './bagSteps';
import { callApi, createMember, openApp, TABLET } from './openApp';
import { openCheckout, PAID } from './openCheckout';
import { openOrderPanes } from './orderSteps';
import { MARKETPLACE } from './ports';
import { press, pressFirst, see } from './steps';

test('an order is opened from its year, and its parcel is tracked', async () => {
  const member = await createMember();
  const { Orders = [] } = await callApi<OrderList>(member, 'GET', 'orders');
  // The last entry counts as the oldest, so the list has to come newest first. With no orders at
  // all this is undefined, and the next line throws.
  const oldest = Orders.at(-1)!;
  // Read in UTC, the year does not depend on the machine: an order of 2023-12-31T20:00Z belongs to
  // 2023 even where the local clock already shows 2024.
  const year = String(new Date(oldest.CreatedAt!).getUTCFullYear());
  const { page, waitForRequest, errors, close } = await openApp({
    member,
    path: '/account/orders',
  });
  // The button that opens the choice of years is found by its label, the current year.
  await pressFirst(page, String(new Date().getFullYear()));
  await page.getByRole('option', { name: year }).click();
  await pressFirst(page, 'DONE');
  // The dates put the month first and take in both ends of the year: 2023 asks from 01-01-2023 to
  // 12-31-2023.
  await waitForRequest(`orders?request.startDate=01-01-${year}&request.endDate=12-31-${year}`);

  await page.getByText(`#${oldest.Id}`).click();
  await pressFirst(page, 'TRACK SHIPMENT');
  await see(page, 'Delivered and signed for');
  assert.deepEqual(errors, []);
  await close();
});

test('an order is in the list that had none before, and has stood in its tab since', async () => {
  const shop = await openCheckout({ member: withCredits(90000), usesCredits: true });
  await shop.see('SHIPPING DETAILS');
  await shop.press('Back');
  await shop.openTab('Me');
  await shop.page.getByText('Orders', { exact: true }).click();
  // The empty list has to be seen before the purchase. It stays open in its tab, and that same
  // screen must show the new order later.
  await shop.see('NO ORDERS');
  await shop.openTab('Bag');
  await shop.press(/^CHECKOUT/);
  await shop.see('SHIPPING DETAILS');
  await shop.press('NEXT');
  await shop.see('BILLING ADDRESS');
  await shop.reviewAndPay();
  await shop.see(PAID);
  const feedback = shop.page.getByRole('dialog').first();
  await feedback.getByRole('button', { name: 'Close' }).click();
  // The page under the dialog has a Close button too. Waiting until the dialog is gone keeps the
  // next press from landing on the wrong one.
  await feedback.waitFor({ state: 'hidden' });
  await shop.press('Close');
  // Only the tab is opened here, not Orders again, so the number must appear on the screen that
  // said NO ORDERS.
  await shop.openTab('Me');
  const { Orders: [order] = [] } = await callApi<OrderList>(shop.member, 'GET', 'orders');
  await shop.see(`#${order.Id}`);
  // Checkout was entered twice but paid once, hence one post and one confirmation.
  await shop.finish({ posts: 1, confirmations: 1 });
});

test('a bank transfer is confirmed, and an instalment is paid', async () => {
  const member = await createMember();
  const { Orders = [] } = await callApi<OrderList>(member, 'GET', 'orders');
  const findId = (status: string) => Orders.find(({ Status }) => Status === status)!.Id;
  const { page, errors, close } = await openApp({ member, path: '/account/orders' });

  await page.getByText(`#${findId('PaymentPending')}`).click();
  await page.getByLabel('Bank Transfer Reference Number').fill('TRX-2041');
  await page.getByLabel('Name/Payer’s Initials').fill('CW');
  await pressFirst(page, 'CONFIRM TRANSFER');
  await see(page, /^We have received your payment information/);
  // The message on the page does not show what was stored, so the order is fetched again and its
  // reference compared.
  const order = await callApi<Order>(member, 'GET', `orders/${findId('PaymentPending')}`);
  assert.equal(order.Payments?.[0].BankReferenceNumber, 'TRX-2041');

  await pressFirst(page, 'Back');
  await page.getByText(`#${findId('PaymentPartiallyTaken')}`).click();
  await pressFirst(page, 'PAY');
  const layby = await callApi<Order>(member, 'GET', `orders/${findId('PaymentPartiallyTaken')}`);
  // The first instalment still marked New is the one that PAY offers. The hosted page writes its
  // amount with separators, so 1250 is looked for as "1,250".
  const due = layby.LaybyPayments?.find(({ Status }) => Status === 'New')?.Amount?.Amount;
  const payment = page.frameLocator('iframe');
  await payment.getByText(`Amount: SGD ${due?.toLocaleString('en')}`, { exact: true }).waitFor();
  await payment.getByText('Pay now').click();
  // nth counts from 0, so this waits for a second PAID beside that of the instalment taken
  // earlier.
  await page.getByText('PAID', { exact: true }).nth(1).waitFor();
  assert.deepEqual(errors, []);
  await close();
});

test('an instalment whose answer was lost is not offered again', async () => {
  const member = await createMember();
  const { Orders = [] } = await callApi<OrderList>(member, 'GET', 'orders');
  const layby = Orders.find(({ Status }) => Status === 'PaymentPartiallyTaken');
  const { page, errors, close } = await openApp({ member, path: '/account/orders' });
  await page.getByText(`#${layby?.Id}`).click();
  await pressFirst(page, 'PAY');
  await page.route('**/pay/finish?*', async (route) => {
    // The request does reach the marketplace, which books the payment. Only the answer is withheld
    // from the browser, and the redirect in it is not followed.
    await route.fetch({ maxRedirects: 0 });
    await route.abort();
  });
  // Listening starts before the click, as a failure that came first would be missed.
  const isPaid = page.waitForEvent('requestfailed', (request) => request.url().includes('/finish'));
  await page.frameLocator('iframe').getByText('Pay now').click();
  await isPaid;
  await press(page, 'Back');
  await page.getByText('PAID', { exact: true }).nth(1).waitFor();
  assert.deepEqual(errors, []);
  await close();
});

test('on tablets the orders stand beside the chosen one', async () => {
  const member = await createMember();
  const { Orders = [] } = await callApi<OrderList>(member, 'GET', 'orders');
  const { page, openTab, waitForRequest, errors, close } = await openApp({ member, size: TABLET });
  await openTab('Me');
  await page.getByText('Orders', { exact: true }).click();
  // Nothing was chosen yet: on a tablet the first order is fetched for the second pane unasked.
  await waitForRequest(`orders/${Orders[0].Id}`);
  await see(page, 'TOTAL');

  await page.getByRole('button', { name: /Awaiting payment/ }).click();
  await see(page, 'CONFIRM TRANSFER');
  await page.getByRole('tab', { name: 'SHIPPING' }).click();
  await see(page, '18 Nassim Crescent');
  assert.deepEqual(errors, []);
  await close();
});

test('an instalment that was paid elsewhere is shown before the next one can be', async () => {
  const member = await createMember();
  const { Orders = [] } = await callApi<OrderList>(member, 'GET', 'orders');
  const layby = Orders.find(({ Status }) => Status === 'PaymentPartiallyTaken');
  const { page, getRequests, errors, close } = await openApp({ member, size: TABLET });
  await openOrderPanes(page);
  await press(page, /Paid in part/);
  await page.getByRole('tab', { name: 'PAYMENT' }).click();
  await see(page, 'PAY');
  const paid = page.getByText('PAID', { exact: true });
  // The count is taken before the payment made outside the app, so that exactly one more PAID can
  // be expected after it.
  const paidBefore = await paid.count();
  await fetch(`${MARKETPLACE}/pay/finish?order=${layby?.Id}&outcome=paid`, { redirect: 'manual' });
  await press(page, 'PAY');
  await see(page, /^The details have changed in the meantime/);
  assert.equal(await paid.count(), paidBefore + 1);
  // PAY must end in the notice about changed details, without a payment being started for the next
  // instalment.
  assert.ok(!getRequests().some((request) => request.includes('subsequentpayment')));
  assert.deepEqual(errors, []);
  await close();
});
