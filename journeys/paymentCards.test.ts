/*
 * Drives card payments through the app in a browser and checks that one purchase ends as one paid
 * order, whatever interrupts it. A test opens a shop, walks to the payment step and pays in the
 * processor's frame. Many then disturb one moment: a request is held or aborted, the network goes,
 * the page reloads, the session ends or a second tab joins in. Such interceptions have to be in
 * place before the press that sends the request, so the order of the steps matters. The closing
 * step compares what the page sent with what was expected, and often also reads the member's
 * orders straight from the server.
 */
import assert from 'node:assert/strict';
import { describe, test } from 'node:test';
import type { Route } from 'playwright-core';
import { Deferred } from '../App/core/common/Deferred';
import type { Basket } from '../App/core/common/types/Basket';
import type { OrderList } from '../App/core/common/types/Order';
import { fillSignIn } from './accountSteps';
import { fillBag, PIECES } from './bagSteps';
import { getMoves } from './checkoutSteps';
import { answerWith, callApi, createMember, endSession, openApp, PHONE } from './openApp';
import { NOT_PROCESSED, openCheckout, PAID } from './openCheckout';
import { openRoute } from './openRoute';
import { SAVING_DATA } from './pages';
import { APP } from './ports';
import { fillForm, HUB } from './sellSteps';

const CARD = '4111111111111111';
/**
 * With this number the bank's question appears, and the payment stands still until Confirm or
 * Decline is pressed. With the one above, the tests go straight on to the result.
 */
const CHECKED_CARD = '4000000000003220';

/**
 * The small helpers ask for just the part of a shop they use, so `payWith` also takes what
 * `getMoves` gives, and `hold` what `openApp` gives.
 */
type Shop = Awaited<ReturnType<typeof openCheckout>>;

/** Presses twice, as a shopper in a hurry does. */
async function payWith({ frame }: Pick<Shop, 'frame'>, number: string) {
  // The fill waits for its field to appear, so callers may come here right after `reviewAndPay`.
  await frame.getByLabel('Card number').fill(number);
  await frame.getByLabel('Expiry').fill('12/39');
  await frame.getByLabel('CVC').fill('737');
  await frame.getByRole('button', { name: /Pay Now/ }).dblclick();
}

/** From the bag to the processor's page for a new card. */
async function openSecurePage() {
  const shop = await openCheckout({
    prepare: async (page) => {
      // An init script takes effect from the next load on and runs again at each reload, ahead of
      // the page's own scripts.
      await page.addInitScript(SAVING_DATA);
      // The processor's page may get a process of its own, which is only watched from its beginning.
      await page.route('**/pay/**', (route) => route.fallback());
    },
  });
  await shop.toPayment();
  await shop.choose('Card on a secure page');
  await shop.reviewAndPay();
  return shop;
}

/**
 * The first request to the address with these words goes nowhere before the journey lets it. Completes
 * once the page is watched, with what waits for that request.
 */
async function hold({ page }: Pick<Shop, 'page'>, address: string | RegExp, words = '') {
  // Whoever takes the route from here must settle it with `fallback` or `abort`. A `fetch` alone
  // leaves the page waiting.
  const held = new Deferred<Route>();
  let isHeld = false;
  await page.route(address, (route) => {
    // A request without a body has null for its post data, which would break `includes`. The flag
    // lets a repeat of the held request pass, so the app's second attempt reaches the server.
    if (isHeld || !(route.request().postData() ?? '').includes(words)) {
      return route.fallback();
    }
    isHeld = true;
    held.resolve(route);
  });
  // A function is given, not the promise itself: an async function would wait for a returned
  // promise, and `await hold(...)` would then stand still until a request that the caller has yet
  // to cause.
  return () => held.promise;
}

/** For the app, so much time has passed. */
const turnClock = ({ page }: Shop, minutes: number) =>
  page.evaluate(`{ const { now } = Date; Date.now = () => now() + ${minutes} * 60000; }`);

/** Pays, and keeps word of it from the server. Gives what lets it through. */
async function loseCharge(shop: Shop) {
  // The `$` keeps the pattern to addresses that end here, so requests to longer paths are left
  // alone.
  const check = /\/checkout$/;
  // The post that makes the order has the same address but does not carry this field, so the order
  // exists on the server while word of its charge is lost.
  await shop.page.route(check, (route) =>
    route.request().postData()?.includes('"Card3DSId"') ? route.abort() : route.fallback(),
  );
  await payWith(shop, CARD);
  await shop.see('TRACK ORDER');
  // Without a handler, `unroute` drops whatever was registered for this pattern. The app's next
  // attempt then gets through by itself; nothing is sent again from here.
  return () => shop.page.unroute(check);
}

/** One press has made one order, which is paid, and its processor charges each order once. */
async function expectOnePurchase(
  { member, orderPosts, errors, close }: Shop,
  orders: readonly string[] = ['PaymentTaken'],
) {
  // Later posts for an order carry its OrderId, so those without one count the orders this page
  // has made. A shopper who checks out the same piece again while its charge is unknown must still
  // leave this at 1.
  assert.equal(orderPosts.filter(({ OrderId }) => OrderId == null).length, 1);
  const { Orders } = await callApi<{ Orders: { Status: string }[] }>(member, 'GET', 'orders');
  // Compared by position, so the order of the list counts: where a failed order is expected too,
  // the paid one, made later, stands first.
  assert.deepEqual(
    Orders.map(({ Status }) => Status),
    orders,
  );
  assert.deepEqual(errors, []);
  await close();
}

// Up to three of these tests run at the same time, so each opens a shop of its own and they share
// no variables that change.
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
    const shop = await openSecurePage();
    await shop.answer('Cancel');
    await shop.see(NOT_PROCESSED);
    await shop.press('OK');
    await shop.press('CONFIRM & PAY');
    await shop.frame.getByRole('checkbox').check();
    await payWith(shop, '4000000000000002');
    await shop.see('Your card was declined.');
    await shop.press('OK');
    await shop.press('CONFIRM & PAY');
    await payWith(shop, CHECKED_CARD);
    await shop.answer('Confirm');
    await shop.see('Visa ending in 3220');
    await shop.finish({ posts: 3, confirmations: 1 });
  });

  for (const [name, minutesAtTheBank] of [
    ['at once', 0],
    ['after a long time at the bank', 5],
  ] as const) {
    test(`going back ${name} while a card is charged waits for the answer`, async () => {
      const shop = await openSecurePage();
      await payWith(shop, CHECKED_CARD);
      const confirm = shop.frame.getByText('Confirm', { exact: true });
      await confirm.waitFor();
      // With 5, `Date.now` runs 5 * 60000 = 300000 ms ahead from here on, while timers keep their
      // pace. With 0 nothing changes. A reload would undo it.
      await turnClock(shop, minutesAtTheBank);
      // Held before Confirm is pressed, since that press is what sends the charge.
      const held = await hold(shop, '**/pay/stripe/charge');
      await confirm.click();
      const route = await held();
      await shop.frame.getByText('PROCESSING PAYMENT').waitFor();
      await shop.page.evaluate('history.back()');
      // Going back takes effect later than the call returns. Without the pause the frame would be
      // counted before the app had a chance to close it, and the check would prove nothing.
      await shop.page.waitForTimeout(500);
      await shop.page.evaluate('history.back()');
      await shop.page.waitForTimeout(500);
      assert.equal(await shop.page.locator('iframe').count(), 1);
      await route.fallback();
      await shop.see(PAID);
      await shop.finish({ posts: 2, confirmations: 1 });
    });
  }

  test('a charge that is never answered is asked about when the shopper goes back', async () => {
    const shop = await openSecurePage();
    const held = await hold(shop, '**/pay/stripe/charge');
    await payWith(shop, CARD);
    const route = await held();
    // The server gets the charge and answers the test, while the page still waits for its own
    // answer.
    await route.fetch();
    // The first two questions about the payment are told that it is still processing, and the
    // third reaches the server. The app has to keep asking to learn the result.
    await shop.page.route(
      '**/pay/stripe/intent?*',
      answerWith(200, { paymentIntent: { status: 'processing' } }),
      { times: 2 },
    );
    // Here the clock moves after the charge has left. In the tests above it moves before, so there
    // the charge itself is still young when the shopper goes back.
    await turnClock(shop, 1);
    await shop.page.evaluate('history.back()');
    await shop.see(PAID);
    // Aborted after the result is seen, so the app can't have taken the failed request as its cue.
    await route.abort();
    await expectOnePurchase(shop);
  });

  for (const [name, address, words] of [
    ['charge', '**/pay/stripe/charge'],
    ['card check', /\/checkout$/, '"Card3DSId":"pi_'],
    ['confirmation', /\/confirmation\?/],
  ] as const) {
    for (const hasArrived of [false, true]) {
      const moment = hasArrived ? 'after' : 'before';
      test(`the connection goes for five seconds ${moment} the ${name} arrives: paid once`, async () => {
        const shop = await openSecurePage();
        const context = shop.page.context();
        const held = await hold(shop, address, words);
        await payWith(shop, CARD);
        const route = await held();
        // Fetching first means that the server has acted and just its answer is lost. Otherwise
        // the server has heard nothing, and the app's repeat is the first to arrive.
        if (hasArrived) {
          await route.fetch();
        }
        // The network goes before the request fails. The other way round, a quick repeat could
        // slip through while still online.
        await context.setOffline(true);
        await route.abort();
        await shop.page.waitForTimeout(5000);
        // `count` does not wait, so this looks at the screen as it is after the five seconds: no
        // error may show while the app is still trying.
        assert.equal(await shop.page.getByText(/not processed|OOPS|No network/).count(), 0);
        await context.setOffline(false);
        await shop.see(PAID);
        await expectOnePurchase(shop);
      });
    }
  }

  test('an app that is ended while a card is charged tells at the next start that it was paid', async () => {
    const shop = await openSecurePage();
    const held = await hold(shop, '**/pay/stripe/charge');
    await payWith(shop, CARD);
    // The charge reaches the server, but the app is reloaded before it hears of it and can rely
    // just on what it has stored or can ask for.
    await (await held()).fetch();
    await shop.page.reload();
    await shop.see(PAID);
    await shop.page.reload();
    // The start page must be there before the count below, which would also be 0 on a page that is
    // still loading. The result may be told at one start, not at each.
    await shop.page.getByText('The New Season').first().waitFor();
    assert.equal(await shop.page.getByText(PAID).count(), 0);
    await expectOnePurchase(shop);
  });

  for (const [name, address, words] of [
    ['card check', /\/checkout$/, '"Card3DSId":"pi_'],
    ['confirmation', /\/confirmation\?/],
  ] as const) {
    test(`a session that ends before the ${name}: paid once the member has signed in`, async () => {
      const shop = await openSecurePage();
      const held = await hold(shop, address, words);
      await payWith(shop, CARD);
      const route = await held();
      // The session ends while the request is held, so it reaches the server with a token that no
      // longer counts.
      await endSession(shop.member.token);
      await route.fallback();
      await (await fillSignIn(shop.page, shop.member)).click();
      await shop.see(PAID);
      // The refused request is sent again after the sign-in. For the card check that makes 2 + 1 =
      // 3 posts and one confirmation, for the confirmation 2 posts and 1 + 1 = 2.
      const isSentTwice = name === 'card check';
      await shop.finish({ posts: isSentTwice ? 3 : 2, confirmations: isSentTwice ? 1 : 2 });
    });
  }

  test('whoever steps back from that sign-in learns that they have paid once they sign in after all', async () => {
    const shop = await openSecurePage();
    const held = await hold(shop, /\/checkout$/, '"Card3DSId":"pi_');
    await payWith(shop, CARD);
    const route = await held();
    await endSession(shop.member.token);
    await route.fallback();
    // Fills the form but leaves the button it gives unpressed, so the shopper goes back while
    // still signed out.
    await fillSignIn(shop.page, shop.member);
    await shop.page.evaluate('history.back()');
    await shop.see('YOUR BAG IS EMPTY');
    await openRoute(shop.page, { name: 'login' });
    await (await fillSignIn(shop.page, shop.member)).click();
    await shop.openTab('Home');
    await shop.see(PAID);
    await shop.finish({ posts: 3, confirmations: 1 });
  });

  test('while nobody knows of a charge, the same piece is not charged again', async () => {
    const shop = await openSecurePage();
    const findCharge = await loseCharge(shop);
    await shop.press('Close');
    await shop.press(/^CHECKOUT/);
    await shop.toPayment();
    // CARD ends in 1111, so this picks the card that was just used.
    await shop.choose(/1111/);
    await shop.reviewAndPay();
    // The second attempt must wait here: the first charge is still unknown to the server, and
    // `findCharge` has yet to let word of it through.
    await shop.see('PROCESSING PAYMENT');
    await findCharge();
    await shop.see(PAID);
    await expectOnePurchase(shop);
  });

  test('while nobody knows of a charge, another piece is bought', async () => {
    const shop = await openSecurePage();
    const findCharge = await loseCharge(shop);
    // The piece in the bag is exchanged for another directly on the server, which makes this a
    // different purchase from the one whose charge is unknown.
    const { Boutiques } = await callApi<Basket>(shop.member, 'GET', 'basket');
    await callApi(shop.member, 'DELETE', `basket/${Boutiques?.[0].Items?.[0].Id}`);
    await callApi(shop.member, 'POST', 'basket', { ProductId: PIECES[1].id });
    await shop.press('Close');
    await shop.press(/^CHECKOUT/);
    await shop.toPayment();
    await shop.choose(/1111/);
    await shop.reviewAndPay();
    await shop.see(PAID);
    const readOrders = async () =>
      (await callApi<OrderList>(shop.member, 'GET', 'orders')).Orders ?? [];
    // The first order is missing from the list while its payment is unknown, so the new one stands
    // alone. It becomes two once the first is confirmed.
    const [second, ...others] = await readOrders();
    assert.deepEqual([second.Status, others], ['PaymentTaken', []]);
    await shop.see(`#${second.Id}`);
    await findCharge();
    // The posts are kept in the order they were sent, so the first with an OrderId belongs to the
    // first purchase.
    const first = shop.orderPosts.find(({ OrderId }) => OrderId);
    await shop.waitForRequest(`/confirmation?orderId=${first?.OrderId}`);
    assert.equal((await readOrders()).length, 2);
    // Word of the older order must not replace the result that the shopper is looking at.
    await shop.see(`#${second.Id}`);
    assert.deepEqual(shop.errors, []);
    await shop.close();
  });

  for (const [name, isLeft, orders] of [
    ['waits for', false, ['PaymentTaken']],
    ['takes the place of one that was left at', true, ['PaymentTaken', 'PaymentFailed']],
  ] as const) {
    test(`a second tab ${name} the bank's question in the first: paid once`, async () => {
      const shop = await openSecurePage();
      await payWith(shop, CHECKED_CARD);
      // The first tab must have come as far as the bank's question before the second starts, or
      // there would be nothing to wait for or to replace.
      await shop.frame.getByText('Confirm', { exact: true }).waitFor();
      const tab = await shop.page.context().newPage();
      await tab.setViewportSize(PHONE);
      await tab.goto(APP + '/cart');
      const second = getMoves(tab);
      await second.press(/^CHECKOUT/);
      await second.toPayment();
      await second.choose(/1111/);
      if (isLeft) {
        // A plain file at the app's own address: the tab stays open, but the app and its payment
        // page in it are gone.
        await shop.page.goto(APP + '/fonts/OFL.txt');
      }
      await second.reviewAndPay();
      if (!isLeft) {
        await second.see('PROCESSING PAYMENT');
        await shop.answer('Confirm');
        await shop.see(PAID);
      }
      await second.see(PAID);
      await expectOnePurchase(shop, orders);
    });
  }

  for (const [way, answer] of [
    ['Card on a secure page', 'Confirm'],
    ['PayPal', 'Pay now'],
  ]) {
    test(`a sell that comes through during a payment is told over it: ${way}`, async () => {
      const member = await createMember();
      await fillBag(member);
      const app = await openApp({ member, path: HUB });
      const moves = getMoves(app.page);
      const submit = await fillForm(app.page);
      const held = await hold(app, /sellback\/sales$/);
      await submit.click();
      const route = await held();
      await app.page.evaluate('history.back()');
      // The form has to be gone before the next route opens, so that the sale is answered while
      // the shopper is elsewhere.
      await submit.waitFor({ state: 'detached' });
      await openRoute(app.page, { name: 'cart' });
      await moves.press(/^CHECKOUT/);
      await moves.toPayment();
      await moves.choose(way);
      await moves.reviewAndPay();
      if (way !== 'PayPal') {
        await payWith(moves, CHECKED_CARD);
      }
      // The provider's question must be on the screen before the sale is let through, or its
      // message would not come over a payment.
      await moves.frame.getByText(answer, { exact: true }).waitFor();
      await route.fallback();
      await moves.see('SELL SUBMITTED');
      await moves.press('OK');
      // Closing the message must leave the payment beneath it as it was, ready to be answered.
      await moves.answer(answer);
      await moves.see(PAID);
      assert.deepEqual(app.errors, []);
      await app.close();
    });
  }

  const openWithSavedCard = async () => {
    const card = {
      Id: 'pm_saved',
      BinNumber: '',
      CardLastFourDigits: '4242',
      ExpiryMonth: '3',
      ExpiryYear: '2039',
      PaymentMethodId: 'visa',
    };
    // The member has the card from the start, and it is then chosen by its last four digits.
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
    // The server carries out the charge, and the page sees a failed connection. With `times: 1` a
    // repeat goes through untouched.
    const loseAnswer = async (route: Route) => {
      await route.fetch();
      await route.abort();
    };
    await shop.page.route('**/pay/stripe/charge', loseAnswer, { times: 1 });
    await shop.reviewAndPay();
    await shop.see(PAID);
    // The same counts as for the undisturbed saved card above: the lost answer costs no further
    // post of the order.
    await shop.finish({ posts: 2, confirmations: 1 });
  });
});
