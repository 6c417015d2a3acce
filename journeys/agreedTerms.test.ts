/*
 * Checks that a member never pays on terms other than those on the page. Each journey brings the
 * checkout to the point of paying, then changes the bag, address, card or credits behind the
 * page's back, through the API or an abandoned payment. A press on outdated terms must bring up a
 * notice and send no order; after it the page must show the new terms. Where the journey goes on
 * to pay, the sum shown is compared with the order's.
 */
import assert from 'node:assert/strict';
import { describe, test } from 'node:test';
import type { Order, OrderList } from '../App/core/common/types/Order';
import { PIECES, withCredits } from './bagSteps';
import { callApi, PHONE, TABLET } from './openApp';
import { openCheckout, PAID } from './openCheckout';
import { seeInView } from './steps';

type Shop = Awaited<ReturnType<typeof openCheckout>>;

/**
 * Anchored at the start only, so the rest of the notice may vary.
 */
const CHANGED = /^The details have changed/;

/**
 * Chooses the saved card ending in 1111 and agrees to the terms, stopping short of CONFIRM & PAY.
 * A tablet chooses the card in a panel closed by SAVE, a phone on a payment step left by NEXT.
 */
async function toReview(shop: Shop, isTablet: boolean) {
  if (isTablet) {
    await shop.press('Select payment method');
  } else {
    await shop.toPayment();
  }
  await shop.choose(/1111/);
  await shop.press(isTablet ? 'SAVE' : 'NEXT');
  await shop.agree();
}

/** The page says this sum, and it is what the latest order costs. */
async function payAsShown(shop: Shop, pay: () => Promise<unknown>) {
  // The sum is asked for before paying, while the checkout still exists. A total of 12500 has to
  // stand on the page as "SGD 12,500".
  const { Totals } = await callApi<{ Totals: { Total: number } }>(shop.member, 'GET', 'checkout');
  await seeInView(shop.page, `SGD ${Totals.Total.toLocaleString('en')}`);
  await pay();
  await shop.see(PAID);
  // The first order in the list is taken as the latest, so nothing else may order for this member
  // meanwhile.
  const { Orders } = await callApi<OrderList>(shop.member, 'GET', 'orders');
  const order = await callApi<Order>(shop.member, 'GET', `orders/${Orders?.[0].Id}`);
  assert.equal(order.GrandTotal, Totals.Total);
}

describe('a press pays for what the page says', { concurrency: 3 }, () => {
  for (const [device, size] of Object.entries({ phone: PHONE, tablet: TABLET })) {
    test(`on a ${device}, when another device adds a piece meanwhile`, async () => {
      const shop = await openCheckout({ size });
      await toReview(shop, size === TABLET);
      // Goes straight to the API, as another device would, so the open page still shows the old
      // total.
      await callApi(shop.member, 'POST', 'basket', { ProductId: PIECES[1].id });
      await shop.press('CONFIRM & PAY');
      await shop.see(CHANGED);
      // Checked while the notice is up, since the payment that follows does post an order.
      assert.equal(shop.orderPosts.length, 0);
      await shop.press('OK');
      await payAsShown(shop, () => shop.press('CONFIRM & PAY'));
      await shop.finish({ posts: 1, confirmations: 1 });
    });
  }

  test('after the bank was left, when the unpaid order holds the credits', async () => {
    // The first attempt creates an order that holds the credits, and going back leaves it unpaid.
    // The second attempt must still charge the sum that the page shows.
    const shop = await openCheckout({ usesCredits: true, member: withCredits(500) });
    await shop.toPayment();
    await shop.choose('Credit or debit card');
    await shop.typeCard('4000000000003220');
    await shop.reviewAndPay();
    await shop.frame.getByText('Confirm', { exact: true }).waitFor();
    await shop.press('Back');
    await payAsShown(shop, async () => {
      await shop.press('CONFIRM & PAY');
      await shop.answer('Confirm');
    });
    // The two attempts post more than once between them, but only one payment may be confirmed.
    await shop.finish({ posts: 3, confirmations: 1 });
  });

  test('on the card page, when the price rises while the card is typed', async () => {
    const shop = await openCheckout();
    await shop.toPayment();
    await shop.choose('Card on a secure page');
    await shop.reviewAndPay();
    await shop.frame.getByLabel('Card number').fill('4111111111111111');
    await shop.frame.getByLabel('Expiry').fill('12/39');
    await shop.frame.getByLabel('CVC').fill('737');
    // The page of the card is filled in by now, so the change falls between typing and Pay Now.
    await callApi(shop.member, 'POST', 'basket', { ProductId: PIECES[1].id });
    await shop.frame.getByRole('button', { name: /Pay Now/ }).click();
    await shop.see(CHANGED);
    await shop.press('OK');
    await shop.see('2 Items');
    await shop.finish({ posts: 0, confirmations: 0 });
  });

  // Each row gives the name, the API path, the choice sent there, and the text by which the page
  // shows it after the notice.
  for (const [name, path, choice, shown] of [
    ['address', 'checkout/shippingaddress', { AddressId: 9002 }, '5 Battery Walk'],
    ['card', 'checkout/paymentmethod', { PaymentMethodId: 'paypal' }, 'PayPal'],
  ] as const) {
    test(`when another ${name} is chosen in another tab`, async () => {
      const shop = await openCheckout();
      await toReview(shop, false);
      await callApi(shop.member, 'PUT', path, choice);
      await shop.press('CONFIRM & PAY');
      await shop.see(CHANGED);
      await shop.press('OK');
      await shop.see(shown);
      await shop.finish({ posts: 0, confirmations: 0 });
    });
  }
});
