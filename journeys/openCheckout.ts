import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { isInStock, PRODUCTS } from '../marketplace/data/products';
import { DENOMINATIONS } from '../marketplace/data/vouchers';
import type { Account } from '../marketplace/state';
import { callApi, createMember, openApp } from './openApp';

const PIECE = PRODUCTS.filter(
  (product) => isInStock(product) && product.price > 1000 && !product.isPreOrder,
)[100];

export const PAID = 'THANK YOU FOR YOUR ORDER';
export const NOT_PROCESSED = 'Your payment was not processed.';

interface CheckoutOptions {
  member?: Partial<Account>;
  usesCredits?: boolean;
  buysGiftCard?: boolean;
  size?: { width: number; height: number };
  prepare?: (page: Page) => Promise<unknown>;
}

/** Opens the checkout of a member with one piece in the bag, and gives a shopper's moves. */
export async function openCheckout({
  member: changes,
  usesCredits,
  buysGiftCard,
  ...options
}: CheckoutOptions = {}) {
  const member = await createMember({ wishlist: [], orders: [], sales: [], ...changes });
  const ProductId = buysGiftCard ? DENOMINATIONS[0].productId : PIECE.id;
  await callApi(member, 'POST', 'basket', { ProductId });
  if (usesCredits) {
    await callApi(member, 'PUT', 'checkout/credits', {});
  }
  const app = await openApp({ member, path: '/cart', ...options });
  const { page } = app;
  const frame = page.frameLocator('iframe[title="Payment"]');
  const orderPosts: Record<string, unknown>[] = [];
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().endsWith('/checkout')) {
      orderPosts.push(request.postDataJSON());
    }
  });

  const see = (text: string | RegExp) =>
    page.getByText(text, { exact: true }).filter({ visible: true }).first().waitFor();
  const press = (name: string | RegExp) =>
    page.getByRole('button', { name, exact: true }).last().click();
  const agree = () =>
    page
      .getByRole('checkbox', { name: /^I have read/ })
      .first()
      .check();
  const toPayment = async () => {
    await see('SHIPPING DETAILS');
    await press('NEXT');
    await see('Credit or debit card');
  };
  await press(/^CHECKOUT/);

  return {
    ...app,
    member,
    frame,
    orderPosts,
    see,
    press,
    agree,
    toPayment,
    choose: (name: string | RegExp) => page.getByRole('radio', { name }).first().click(),
    pick: async (field: RegExp, row: string) => {
      await press(field);
      await page.getByRole('option', { name: row }).click();
      await page.getByRole('option', { name: row, selected: true }).waitFor();
      await press('DONE');
    },
    typeCard: async (number: string) => {
      await page.getByLabel('Card Number').fill(number);
      await page
        .getByLabel('Expiry Date')
        .fill('12' + String(new Date().getFullYear() + 2).slice(2));
      await page.getByLabel('Security Code').fill('737');
      await page.getByLabel('Cardholder Name').fill('Clara Tan');
    },
    /** From the payment step to the order. */
    reviewAndPay: async () => {
      await press('NEXT');
      await agree();
      await press('CONFIRM & PAY');
    },
    /** On a provider's page. */
    answer: (text: string | RegExp) => frame.getByText(text, { exact: true }).click(),
    /** Checks how often an order was posted and confirmed, and that nothing broke on the way. */
    finish: async (expected: { posts: number; confirmations: number }) => {
      const confirmations = app.getRequests().filter((line) => line.includes('/confirmation?'));
      assert.deepEqual({ posts: orderPosts.length, confirmations: confirmations.length }, expected);
      assert.deepEqual(app.errors, []);
      await app.close();
    },
  };
}
