/*
 * Walks the checkout from its delivery step to the result of the payment: by transfer, with
 * credits alone, with a new card, for a gift card, and on a tablet where one press runs all steps.
 * Each test opens its own shop with openCheckout, moves through it with the shop's helpers and
 * ends with finish, which is told how many posts and confirmations to expect. The helpers act on
 * the page as it stands, so they must be called in the order of the steps.
 */
import assert from 'node:assert/strict';
import { describe, test } from 'node:test';
import { withCredits } from './bagSteps';
import { TABLET } from './openApp';
import { openCheckout, PAID } from './openCheckout';
import { BUTTON_LOCK_MS } from './steps';

describe('the steps', { concurrency: 3 }, () => {
  test('a transfer is ordered with the delivery wishes, and closing its result shows the bag', async () => {
    const shop = await openCheckout();
    await shop.pick(/Anytime/, 'Weekdays, 7pm-10pm');
    await shop.page.getByLabel('Remarks').fill('Ring twice');
    await shop.toPayment();
    await shop.press('NEXT');
    await shop.see('Please select a payment method.');
    await shop.choose('Bank transfer');
    // NEXT was pressed a moment ago, so the second press waits out BUTTON_LOCK_MS first.
    await shop.page.waitForTimeout(BUTTON_LOCK_MS);
    await shop.press('NEXT');
    await shop.see('Ring twice');
    await shop.press('CONFIRM & PAY');
    await shop.see('Please agree to our Returns & Refunds policy.');
    await shop.page.getByRole('link', { name: /Returns & Refunds/ }).press('Enter');
    await shop.see('RETURN POLICY');
    await shop.press('Back');
    await shop.page.getByRole('checkbox', { name: /^I have read/ }).press('Space');
    // Three quick clicks stand for an impatient shopper. The count of one post at the end holds
    // only if the other two order nothing.
    await shop.page
      .getByRole('button', { name: 'CONFIRM & PAY' })
      .click({ clickCount: 3, delay: 60 });

    await shop.see('ORDER RECEIVED');
    await shop.see('Account No.');
    // Taking the wishes out first lets the rest be compared whole, so a field too many fails as
    // surely as a wrong one.
    const [{ DeliveryInstructions, ...order }] = shop.orderPosts;
    assert.deepEqual(order, { PhoneNumber: `+65 ${shop.member.phone?.Number}`, Channel: 'ADR' });
    assert.match(
      JSON.stringify(DeliveryInstructions),
      /"RequestedTime":"Weekdays, 7pm-10pm","Instructions":"Ring twice"/,
    );

    await shop.press("It's Alright");
    await shop.press('SUBMIT FEEDBACK');
    assert.equal((await shop.waitForRequest('feedback')).postDataJSON().Message, '');
    await shop.page.getByRole('dialog').first().waitFor({ state: 'hidden' });
    await shop.press('Close');
    await shop.page.getByRole('tab', { name: 'Bag', selected: true }).waitFor();
    await shop.finish({ posts: 1, confirmations: 1 });
  });

  test('credits alone need no way of paying', async () => {
    const shop = await openCheckout({ member: withCredits(90000), usesCredits: true });
    await shop.see('SHIPPING DETAILS');
    await shop.press('NEXT');
    await shop.see('BILLING ADDRESS');
    // Without a radio button on the page, no way of paying is being offered.
    assert.equal(await shop.page.getByRole('radio').count(), 0);
    await shop.reviewAndPay();
    await shop.see('Store credits');
    await shop.finish({ posts: 1, confirmations: 1 });
  });

  test('a new card reaches the server enciphered, and nothing else at all', async () => {
    const shop = await openCheckout();
    const seen: string[] = [];
    // Both listeners are set before the card is typed; set later, they would miss what the typing
    // itself logs or sends.
    shop.page.on('console', (line) => seen.push(line.text()));
    shop.page.on('request', (request) => seen.push(request.url() + request.postData()));
    await shop.toPayment();
    await shop.choose('Credit or debit card');
    await shop.typeCard('5555555555594444');
    const number = shop.page.getByLabel('Card Number');
    await number.focus();
    // The field should now read 5555 5555 5559 4444, and position 14 lies just behind the 9.
    // Backspace takes the 9, x must leave nothing, and 5 fills the gap, so the cursor has to keep
    // its place while the digits are regrouped.
    await number.evaluate((input: HTMLInputElement) => input.setSelectionRange(14, 14));
    for (const key of ['Backspace', 'x', '5']) {
      await number.press(key);
    }
    assert.equal(await number.inputValue(), '5555 5555 5555 4444');
    await shop.reviewAndPay();
    await shop.see('Mastercard ending in 4444');
    seen.push(
      await shop.page.evaluate(() =>
        JSON.stringify([localStorage, sessionStorage, history.state, location.href]),
      ),
    );
    // Looks for the first twelve digits, spaced or not, and for the security code as a quoted
    // value. The last four digits are no part of the pattern, since the review shows them.
    assert.doesNotMatch(seen.join(), /5555 ?5555 ?5555|"737"/);
    await shop.finish({ posts: 1, confirmations: 1 });
  });

  test('gift cards need a billing address, which is added without the list', async () => {
    const shop = await openCheckout({ member: { addresses: [] }, buysGiftCard: true });
    await shop.choose(/1111/);
    await shop.press('Add a new address');
    await shop.page.getByPlaceholder(/^Unit, floor/).fill('18 Nassim Crescent');
    await shop.page.getByRole('textbox').first().fill('Clara Whitmore');
    await shop.page.getByLabel('Postal Code').fill('258421');
    await shop.page.getByPlaceholder('Contact Number').fill('8123-4567');
    await shop.press('SAVE ADDRESS');
    await shop.see('BILLING ADDRESS');
    await shop.see('18 Nassim Crescent');
    await shop.reviewAndPay();
    await shop.see(PAID);
    await shop.finish({ posts: 1, confirmations: 1 });
  });

  test('on a tablet one press runs all steps, once the payment is saved', async () => {
    const shop = await openCheckout({ size: TABLET });
    await shop.press('Select payment method');
    await shop.choose('Instalments by your bank');
    await shop.press('CONFIRM & PAY');
    await shop.see('Please select & save a payment option.');
    await shop.pick(/Select Bank/, 'Merlion Bank');
    await shop.pick(/Select Instalment/, '12 months');
    await shop.press('SAVE');
    // Choosing another way of paying and then cancelling must leave the saved plan as it was.
    await shop.press('Change');
    await shop.choose('PayPal');
    await shop.press('CANCEL');
    await shop.see('Merlion Bank (Instant Approval)');
    await shop.agree();
    await shop.page.waitForTimeout(BUTTON_LOCK_MS);
    await shop.press('CONFIRM & PAY');
    await shop.answer('Pay now');
    await shop.see(PAID);
    // The row reads 12 months, but the request must carry the number 12.
    assert.deepEqual(shop.findRequest('tenureplan')?.postDataJSON(), { TenurePlanLength: 12 });
    await shop.finish({ posts: 1, confirmations: 1 });
  });
});
