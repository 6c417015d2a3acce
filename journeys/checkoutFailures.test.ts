/*
 * Takes the checkout through what can go wrong around the order: a refusal, a card field left
 * empty, a server that fails, a shopper who goes back too early, and a frame that leaves for
 * another site. The server's part is changed by routes on the page, put in place before the press
 * that meets them. Finish is then told how many posts and confirmations to expect, which depends
 * on how far the order came.
 */
import { describe, test } from 'node:test';
import type { Page, Route } from 'playwright-core';
import { answerWith } from './openApp';
import { openCheckout, PAID } from './openCheckout';
import { seeInView } from './steps';

/**
 * The method decides, not the address alone: a POST gets the refusal and the rest falls through,
 * so the checkout can still be loaded up to that point.
 */
const refuseOrders = (status: number, json: object) => (page: Page) =>
  page.route(/\/checkout$/, (route) =>
    route.request().method() === 'POST' ? answerWith(status, json)(route) : route.fallback(),
  );

/** Keeps the first such request from the server until the journey lets it go on. */
const hold = ({ page }: { page: Page }, address: RegExp, method: string) =>
  new Promise<Route>((resolve) => {
    void page.route(address, (route) =>
      route.request().method() === method ? resolve(route) : route.fallback(),
    );
  });

describe('a checkout that goes wrong', { concurrency: 2 }, () => {
  // When the server explains the error, its text is shown and the way leads back to the checkout;
  // an empty answer gives the general text and leads to the bag.
  for (const [json, message, button, page] of [
    [{ Errors: [{ Code: 'Validation', Message: 'No.' }] }, 'No.', 'BACK TO CHECKOUT', 'Remarks'],
    [{}, /something is wrong/, 'BACK TO CART', /^CHECKOUT \(/],
  ] as const) {
    test(`a refused order leads ${button}`, async () => {
      const shop = await openCheckout({ prepare: refuseOrders(502, json) });
      await shop.toPayment();
      await shop.choose(/1111/);
      await shop.reviewAndPay();
      await shop.see(message);
      await shop.press(button);
      await shop.page.getByText('CONFIRM & PAY').waitFor({ state: 'detached' });
      await shop.see(page);
      await shop.finish({ posts: 1, confirmations: 0 });
    });
  }

  test("a card's last field is brought into view when only that is missing", async () => {
    const shop = await openCheckout();
    await shop.toPayment();
    await shop.choose('Credit or debit card');
    await shop.typeCard('4111111111111111');
    await shop.page.getByLabel('Cardholder Name').clear();
    // Moves the page away from the card's fields first; otherwise the message could be in view
    // without any scrolling by the app.
    await shop.page.getByText('SUMMARY').last().scrollIntoViewIfNeeded();
    await shop.press('NEXT');
    await seeInView(shop.page, 'Please enter Cardholder Name');
    await shop.finish({ posts: 0, confirmations: 0 });
  });

  test('a checkout that cannot be loaded for the review says so', async () => {
    const shop = await openCheckout();
    await shop.toPayment();
    await shop.choose(/1111/);
    // Set only after the payment step is reached, so the checkout loads at first and fails on the
    // way to the review.
    await shop.page.route(/\/checkout$/, answerWith(502, ''));
    await shop.press('NEXT');
    await shop.see(/something is wrong/);
    await shop.press('BACK TO CART');
    await shop.see(/^CHECKOUT \(/);
    await shop.finish({ posts: 0, confirmations: 0 });
  });

  for (const [name, request, method] of [
    ['posted', /\/checkout$/, 'POST'],
    ['confirmed', /\/confirmation\?/, 'GET'],
  ] as const) {
    test(`going back while the order is ${name} waits for it, and shows its result`, async () => {
      const shop = await openCheckout();
      await shop.toPayment();
      await shop.choose(/1111/);
      await shop.press('NEXT');
      await shop.agree();
      // Started before the press but awaited after it: awaiting it here would wait for a request
      // that nothing has sent yet.
      const held = hold(shop, request, method);
      await shop.press('CONFIRM & PAY');
      const route = await held;
      await shop.page.evaluate(() => history.back());
      await shop.page.getByText('CONFIRM & PAY').waitFor({ state: 'detached' });
      await shop.page.getByRole('dialog', { name: 'Loading' }).waitFor();
      await route.fallback();
      await shop.see(PAID);
      await shop.finish({ posts: 1, confirmations: 1 });
    });
  }

  test('an order that is refused after the shopper went back is still told', async () => {
    const shop = await openCheckout();
    await shop.toPayment();
    await shop.choose(/1111/);
    await shop.press('NEXT');
    await shop.agree();
    const posted = hold(shop, /\/checkout$/, 'POST');
    await shop.press('CONFIRM & PAY');
    const route = await posted;
    await shop.page.goBack();
    await shop.page.getByText('CONFIRM & PAY').waitFor({ state: 'detached' });
    // The held request gets its answer only now that the review is gone, so the message must show
    // without that page.
    await answerWith(400, { Errors: [{ Code: 'CHK-1', Message: 'Just sold.' }] })(route);
    await shop.see('Just sold.');
    await shop.finish({ posts: 1, confirmations: 0 });
  });

  test("a stranger's page in the frame can't have the order confirmed", async () => {
    const shop = await openCheckout();
    await shop.toPayment();
    await shop.choose('Credit or debit card');
    await shop.typeCard('4000000000003220');
    await shop.page.route('**/pay/card-check', (route) =>
      route.fulfill({
        contentType: 'text/html',
        body: '<script>location = "http://stranger.test/"</script>',
      }),
    );
    // This page tells its parent that the payment is confirmed. No confirmation may follow,
    // although the order was posted, and Back must lead to the review again.
    await shop.page.route('http://stranger.test/', (route) =>
      route.fulfill({
        contentType: 'text/html',
        body: '<script>parent.postMessage("confirmed___1", "*")</script><p>Posted</p>',
      }),
    );
    await shop.reviewAndPay();
    await shop.answer('Posted');
    await shop.press('Back');
    await shop.see('CONFIRM & PAY');
    await shop.finish({ posts: 1, confirmations: 0 });
  });
});
