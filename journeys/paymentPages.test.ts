/*
 * Pays on the pages of other providers, which the app shows in a frame, and checks how it learns
 * the outcome when the shopper cancels, goes back or is quicker than the server. The tests answer
 * the provider's page, withhold or replace single answers, and end by comparing the numbers of
 * order posts and confirmations.
 */
import assert from 'node:assert/strict';
import { describe, test } from 'node:test';
import type { Route } from 'playwright-core';
import { answerWith } from './openApp';
import { NOT_PROCESSED, openCheckout, PAID } from './openCheckout';

const UNPAID = { Errors: [{ Code: 'CHK-1015', Message: 'This order has not been paid.' }] };

describe("paying on a provider's page", { concurrency: 3 }, () => {
  // PayPal asks for one confirmation after the cancelling, two that are refused below and one that
  // succeeds: 1 + 2 + 1 = 4. With 3, the cancelling asks for none.
  for (const [way, confirmations, hasTransaction] of [
    ['PayPal', 4, true],
    ['Wallets', 4, false],
    ['Pace', 3, true],
    ['Rely', 3, false],
  ] as const) {
    test(`${way}: cancelled, then paid, which the server hears after the shopper`, async () => {
      const shop = await openCheckout();
      await shop.toPayment();
      await shop.choose(way);
      if (way === 'Pace') {
        const pages = shop.page.frameLocator('iframe[title="Pace"]');
        await pages.first().getByText('Learn more').click();
        await shop.page.getByRole('dialog').frameLocator('iframe').getByText('Close').click();
      }
      await shop.reviewAndPay();
      await shop.answer('Cancel');
      await shop.see(NOT_PROCESSED);
      await shop.press('OK');
      // Not while the order is posted: the browser would say nothing of that request.
      await shop.page.route('**/confirmation?*', answerWith(400, UNPAID), { times: 2 });
      await shop.press('CONFIRM & PAY');
      await shop.answer('Pay now');
      await shop.see(PAID);
      assert.equal(
        shop.findRequest('confirmation')?.url().includes('transactionNo'),
        hasTransaction,
      );
      // One post for each press of CONFIRM & PAY.
      await shop.finish({ posts: 2, confirmations });
    });
  }

  test('whoever has paid and goes back before the provider leads them sees the result', async () => {
    const shop = await openCheckout();
    await shop.toPayment();
    await shop.choose('PayPal');
    // The provider takes the money, and its answer never comes. Not while the order is posted: the
    // browser would say nothing of that request.
    const payment = new Promise<Route>((hold) => void shop.page.route('**/pay/finish?*', hold));
    await shop.reviewAndPay();
    await shop.answer('Pay now');
    // Carries out the payment on the server, while the provider's page keeps waiting.
    await (await payment).fetch();
    await shop.press('Back');
    await shop.see(PAID);
    await shop.finish({ posts: 1, confirmations: 1 });
  });

  test("the browser's back button works on after a page has closed", async () => {
    const shop = await openCheckout();
    await shop.toPayment();
    await shop.choose('PayPal');
    await shop.reviewAndPay();
    await shop.answer('Cancel');
    // The frame must be gone first, so that going back acts on the app's own history and leads to
    // the choice of payment.
    await shop.page.locator('iframe').waitFor({ state: 'detached' });
    await shop.press('OK');
    await shop.page.evaluate(() => history.back());
    await shop.page.getByText('CONFIRM & PAY').waitFor({ state: 'detached' });
    await shop.see('Credit or debit card');
    await shop.finish({ posts: 1, confirmations: 1 });
  });
});
