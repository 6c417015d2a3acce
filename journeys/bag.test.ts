/*
 * Journeys through the shopping bag: its totals, its layout on a tablet, unpaid orders, late or
 * odd answers, and the editing of a line. Bags are mostly filled through the API before the app
 * opens at /cart, so that each journey starts at the behaviour it checks. Some hold back or
 * replace answers of the marketplace to reach states that a normal visit seldom meets.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Route } from 'playwright-core';
import type { AccountSeed } from '../marketplace/state';
import { fillBag, PIECES, WITH_UNPAID_ORDER, withCredits } from './bagSteps';
import { answerWith, callApi, changeAnswer, createMember, openApp, PHONE, TABLET } from './openApp';
import { pressFirst, see } from './steps';

/** A member with so many pieces in the bag. */
async function createShopper(pieces: number, changes: AccountSeed = {}) {
  // The wishlist starts out empty unless `changes` brings one, as the later spread wins.
  const member = await createMember({ wishlist: [], ...changes });
  await fillBag(member, pieces);
  return member;
}

const money = (amount: number) => `SGD ${amount.toLocaleString('en')}`;

for (const [device, size] of [
  ['phone', PHONE],
  ['tablet', TABLET],
] as const) {
  test(`the totals follow a coupon, credits and a move to the wishlist on a ${device}`, async () => {
    // 420 credits are less than either piece costs after the coupon, as PIECES all cost over 1000,
    // so they are used up in full at each step.
    const member = await createShopper(2, withCredits(420));
    const { page, errors, close } = await openApp({
      member,
      size,
      path: '/cart',
      // The marketplace's gift cards are for everybody, and good for one redemption.
      prepare: async (opened) => {
        // Answers addresses that end in the code itself; a longer path below it still reaches the
        // marketplace.
        const json = { RedemptionValue: { Currency: 'SGD', Amount: 100 } };
        await opened.route(/\/vouchers\/[\w-]+$/, answerWith(200, json));
      },
    });
    const [first, second] = PIECES;
    // A tenth off, with the discount rounded to whole dollars: 1255 gives 1255 - 126 = 1129.
    const afterCoupon = (amount: number) => amount - Math.round(amount / 10);
    await see(page, 'CHECKOUT (2 Items)');

    await pressFirst(page, 'Have a coupon?');
    await page.getByRole('checkbox', { name: /SALON10/ }).click();
    await pressFirst(page, 'APPLY');
    // The discount is taken from the sum of both pieces, not from each, as rounding twice could
    // differ by a dollar.
    await see(page, money(afterCoupon(first.price + second.price)));

    await page.getByRole('checkbox', { name: 'Use my credits' }).click();
    await see(page, money(afterCoupon(first.price + second.price) - 420));

    await pressFirst(page, 'MOVE TO WISHLIST');
    await see(page, 'CHECKOUT (1 Item)');
    // Coupon and credits stay on and are worked out anew for the piece that is left: one of 2000
    // would come to 2000 - 200 - 420 = 1380.
    await see(page, money(afterCoupon(second.price) - 420));
    // The passing message has to go before the later steps press anything.
    await page.getByText('MOVED TO WISHLIST').waitFor({ state: 'hidden' });
    const favourites = await callApi<{ Id: number }[]>(member, 'GET', 'wishlist/items');
    assert.deepEqual(
      favourites.map(({ Id }) => Id),
      [first.id],
    );

    await see(page, 'MOVE TO BAG');

    await pressFirst(page, /HAVE AN E-GIFT CARD/);
    await page.getByPlaceholder('Enter unique code').fill('ABCDEFGHIJKLMNO');
    await pressFirst(page, 'REDEEM NOW');
    await see(page, 'REDEEM SGD 100');
    await pressFirst(page, 'CONFIRM');
    await see(page, 'E-GIFT CARD REDEEMED');
    assert.deepEqual(errors, []);
    await close();
  });
}

test('the summary stays in sight beside a long bag on a tablet, and keeps the focus', async () => {
  const member = await createShopper(6);
  const { page, close } = await openApp({ member, size: TABLET, path: '/cart' });
  const button = page.getByRole('button', { name: /^CHECKOUT/ });
  await button.focus();
  // Taken before scrolling: if the summary moved along with the lines, the second box would
  // differ.
  const before = await button.boundingBox();
  const lines = page.getByRole('button', { name: /^Remove, / });
  await lines.nth(2).evaluate((line) => line.scrollIntoView());
  assert.deepEqual(await button.boundingBox(), before);

  await lines.last().evaluate((line) => line.scrollIntoView());
  // Nothing is clicked here. Enter reaches the checkout only if the button kept its focus while
  // the lines scrolled by.
  await page.keyboard.press('Enter');
  await see(page, 'SHIPPING');
  await close();
});

test('cancelling an unpaid order gives its credits back to the bag', async () => {
  const member = await createShopper(1, WITH_UNPAID_ORDER);
  const { page, getRequests, close } = await openApp({ member, path: '/cart' });
  await see(page, 'No credits available');
  await pressFirst(page, 'Help, Credits');
  // The double click stands for an impatient member; the count below allows a single request to
  // abandon the order.
  await page.getByRole('button', { name: 'CANCEL ORDER' }).dblclick();
  await see(page, 'ORDER CANCELLATION');
  await pressFirst(page, 'Close');
  // The end of the text that gives the credits: the 150 that the order held can be used again.
  await see(page, '150)');
  assert.equal(getRequests().filter((request) => request.endsWith('/abandon')).length, 1);
  await close();
});

test('a slow load at focus does not bring back a line that was removed meanwhile', async () => {
  const { page, openTab, close } = await openApp({ member: await createShopper(2), path: '/cart' });
  await see(page, 'CHECKOUT (2 Items)');
  await openTab('Home');
  // Set after the first load, so it catches the one that the return to the tab sets off. The
  // request hangs until the route is fulfilled. The pattern ends at /basket, so requests to paths
  // below it go through.
  const slowLoad = new Promise<Route>((resolve) => void page.route(/\/basket$/, resolve));
  await page.getByRole('tab', { name: /^Bag/ }).click();
  const route = await slowLoad;
  // Fetched while both pieces are still in the bag, so this answer is out of date once a line is
  // removed.
  const response = await route.fetch();

  await pressFirst(page, /^Remove, /);
  await see(page, 'CHECKOUT (1 Item)');
  // Waited for from before the answer is let go, so that its arrival can't be missed.
  const answered = page.waitForResponse(/\/basket$/);
  await route.fulfill({ response });
  await (await answered).finished();
  // count() looks once and doesn't wait. Opening the help first gives the app time to draw the old
  // answer, should it wrongly do so.
  await pressFirst(page, 'Help, Shipping');
  await see(page, 'SHIPPING');
  assert.equal(await page.getByText('CHECKOUT (1 Item)').count(), 1);
  await close();
});

test('a basket that makes little sense is drawn as far as it goes', async () => {
  // Has a title that can be found on the page, while other fields are of kinds that a list or an
  // object would not be.
  const line = { Id: 1, ProductTitle: 'Odd piece', Variants: 'S', Discounts: 7, Designer: null };
  const { page, errors, close } = await openApp({
    member: await createShopper(1),
    path: '/cart',
    // Puts nulls, empty objects and plain values where lists and records belong. The one line with
    // a title must still be drawn, and without an error.
    prepare: (opened) =>
      changeAnswer(opened, /\/basket$/, () => ({
        Boutiques: [null, { Items: {} }, { Items: [null, { ...line, Price: {} }] }],
        Totals: null,
        Discounts: [null, { Code: {} }],
        AppliedCampaigns: 'none',
        GiftVouchers: { Variants: [{}] },
        ValidationMessages: [{}],
      })),
  });
  await see(page, 'Odd piece');
  assert.deepEqual(errors, []);
  await close();
});

test("EDIT changes a line's size on the product page, and every way out ends in the bag", async () => {
  const member = await createShopper(0);
  // Starts from one variant so that the change to another, 12001963 for EU 43, can be told apart
  // in the request.
  await callApi(member, 'POST', 'basket', { ProductId: 1200196, VariantId: 12001961 });
  const { page, findRequest, errors, close } = await openApp({ member, path: '/cart' });
  // Looks inside the dialog only, as the product page has an UPDATE button and size choices of its
  // own.
  const inSheet = (role: 'button' | 'radio', name: string) =>
    page.getByRole('dialog').getByRole(role, { name, exact: true });

  await pressFirst(page, 'EDIT');
  await inSheet('radio', 'EU 43').click();
  await inSheet('button', 'UPDATE').click();
  await see(page, 'BAG UPDATED');
  assert.deepEqual(findRequest('basket/')?.postDataJSON(), { VariantId: 12001963, Quantity: 1 });
  await pressFirst(page, 'VIEW SHOPPING BAG');
  await see(page, 'Size: EU 43');
  // Until the product page has left the document, its texts and links could be taken for those of
  // the bag.
  await page.getByText('Drop a Hint').waitFor({ state: 'detached' });

  // The second way in is the link of the line itself, and it must open with the size saved before
  // already chosen.
  await page.getByRole('link', { name: /Loafers/ }).click();
  await page.getByRole('radio', { name: 'EU 43', checked: true }).waitFor();
  await pressFirst(page, 'UPDATE');
  await inSheet('button', 'UPDATE').click();
  await pressFirst(page, 'VIEW SHOPPING BAG');
  await page.getByText('Drop a Hint').waitFor({ state: 'detached' });
  // Still one item: the update changed the line and added no second one.
  await see(page, 'CHECKOUT (1 Item)');
  assert.deepEqual(errors, []);
  await close();
});
