import assert from 'node:assert/strict';
import { describe, test } from 'node:test';
import type { Route } from 'playwright-core';
import { NOT_PROCESSED, openCheckout, PAID } from './openCheckout';

const CHECKED_CARD = '4000000000003220';

describe('paying by card', { concurrency: 3 }, () => {
  test('the bank checks the holder: declined first, then confirmed', async () => {
    const shop = await openCheckout();
    await shop.toPayment();
    await shop.choose('Credit or debit card');
    await shop.typeCard(CHECKED_CARD);
    await shop.reviewAndPay();
    await shop.answer('Decline');
    await shop.see('Your bank could not confirm that it is you.');
    await shop.press('OK');
    await shop.press('CONFIRM & PAY');
    await shop.answer('Confirm');
    await shop.see(PAID);
    await shop.finish({ posts: 4, confirmations: 1 });
  });

  test("a new card on the processor's page: cancelled, declined, then paid", async () => {
    const shop = await openCheckout();
    const payWith = async (number: string) => {
      await shop.press('OK');
      await shop.press('CONFIRM & PAY');
      await shop.frame.getByLabel('Card number').fill(number);
      await shop.frame.getByLabel('Expiry').fill('12/39');
      await shop.frame.getByLabel('CVC').fill('737');
      await shop.frame.getByRole('button', { name: /Pay Now/ }).dblclick();
    };
    await shop.toPayment();
    await shop.choose('Card on a secure page');
    await shop.reviewAndPay();
    await shop.answer('Cancel');
    await shop.see(NOT_PROCESSED);
    await payWith('4000000000000002');
    await shop.see('Your card was declined.');
    await payWith(CHECKED_CARD);
    await shop.answer('Confirm');
    await shop.see('Visa ending in 3220');
    await shop.finish({ posts: 3, confirmations: 1 });
  });

  test('going back while a card is charged waits for the answer', async () => {
    const shop = await openCheckout();
    await shop.toPayment();
    await shop.choose('Card on a secure page');
    await shop.reviewAndPay();
    await shop.frame.getByLabel('Card number').fill('4111111111111111');
    await shop.frame.getByLabel('Expiry').fill('12/39');
    await shop.frame.getByLabel('CVC').fill('737');
    const held = new Promise<Route>(
      (hold) => void shop.page.route('**/pay/stripe/charge', hold, { times: 1 }),
    );
    await shop.frame.getByRole('button', { name: /Pay Now/ }).click();
    const route = await held;
    await shop.frame.getByText('PROCESSING PAYMENT').waitFor();
    await shop.page.getByRole('button', { name: 'Back', exact: true }).last().click();
    await shop.page.evaluate(() => history.back());
    await shop.page.waitForTimeout(500);
    assert.equal(await shop.frame.getByText('PROCESSING PAYMENT').isVisible(), true);
    await route.fallback();
    await shop.see(PAID);
    await shop.finish({ posts: 2, confirmations: 1 });
  });

  const openWithSavedCard = async () => {
    const card = {
      Id: 'pm_saved',
      BinNumber: '',
      CardLastFourDigits: '4242',
      ExpiryMonth: '3',
      ExpiryYear: '2039',
      PaymentMethodId: 'visa',
    };
    const shop = await openCheckout({ member: { cards: [card] } });
    await shop.toPayment();
    await shop.choose(/4242/);
    return shop;
  };

  test('a saved card of that processor is charged without a question', async () => {
    const shop = await openWithSavedCard();
    await shop.reviewAndPay();
    await shop.see(PAID);
    await shop.finish({ posts: 2, confirmations: 1 });
  });

  test('a charge whose answer is lost is confirmed all the same', async () => {
    const shop = await openWithSavedCard();
    const loseAnswer = async (route: Route) => {
      await route.fetch();
      await route.abort();
    };
    await shop.page.route('**/pay/stripe/charge', loseAnswer, { times: 1 });
    await shop.reviewAndPay();
    await shop.see(PAID);
    await shop.finish({ posts: 2, confirmations: 1 });
  });
});
