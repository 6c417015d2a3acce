/*
 * Prepares a member with one article in the bag, opens the app on the cart and goes on to the
 * checkout. The preparation goes through the API before the app starts, so the cart shows it on
 * its first load. The result joins what `openApp` gives with the moves from `getMoves`, and
 * `finish` compares the orders posted with the confirmations asked for.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { DENOMINATIONS } from '../marketplace/data/vouchers';
import type { AccountSeed } from '../marketplace/state';
import { PIECES } from './bagSteps';
import { getMoves } from './checkoutSteps';
import { callApi, createMember, openApp } from './openApp';

export const PAID = 'THANK YOU FOR YOUR ORDER';
export const NOT_PROCESSED = 'Your payment was not processed.';

interface CheckoutOptions {
  /**
   * Changes to the member's account, laid over the empty lists that `openCheckout` starts from.
   */
  member?: AccountSeed;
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
  // `changes` comes last, so a journey that needs orders or sales can put them back.
  const member = await createMember({ wishlist: [], orders: [], sales: [], ...changes });
  const ProductId = buysGiftCard ? DENOMINATIONS[0].productId : PIECES[0].id;
  await callApi(member, 'POST', 'basket', { ProductId });
  // Needs the basket filled above to apply to the purchase.
  if (usesCredits) {
    await callApi(member, 'PUT', 'checkout/credits', {});
  }
  const app = await openApp({ member, path: '/cart', ...options });
  const { page } = app;
  // Has to listen before the first move, or an early order could go uncounted.
  const orderPosts: Record<string, unknown>[] = [];
  page.on('request', (request) => {
    // The address must end here, so a longer one such as 'checkout/credits' doesn't count as an
    // order.
    if (request.method() === 'POST' && request.url().endsWith('/checkout')) {
      orderPosts.push(request.postDataJSON());
    }
  });

  const moves = getMoves(page);
  await moves.press(/^CHECKOUT/);

  return {
    ...app,
    ...moves,
    member,
    orderPosts,
    /** Checks how often an order was posted and confirmed, and that nothing broke on the way. */
    finish: async (expected: { posts: number; confirmations: number }) => {
      const confirmations = app.getRequests().filter((line) => line.includes('/confirmation?'));
      // Both numbers are compared as one object, so a failure shows them together: an order posted
      // twice and confirmed once differs from one of each.
      assert.deepEqual({ posts: orderPosts.length, confirmations: confirmations.length }, expected);
      assert.deepEqual(app.errors, []);
      await app.close();
    },
  };
}
