import { describe, test } from 'node:test';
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

  test('a saved card of that processor is charged without a question', async () => {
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
    await shop.reviewAndPay();
    await shop.see(PAID);
    await shop.finish({ posts: 2, confirmations: 1 });
  });
});
