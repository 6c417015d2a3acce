/*
 * Plays a seller's dealings with pieces given for sale: haggling, rejecting, choosing a payout and
 * asking for a return, run for each of the listed devices, followed by journeys that need one size
 * only. openAsSeller opens the page and gives the helpers, and a number such as #3001 picks the
 * request to work on. What the app sent is read back with getBodies, and each journey ends with
 * finish.
 */
import assert from 'node:assert/strict';
import { describe, test } from 'node:test';
import type { SellRequestDetail } from '../App/core/common/types/SellRequest';
import { scrollToListEnd } from './consignmentSteps';
import { changeAnswer, PHONE, TABLET } from './openApp';
import { DEVICES, openAsSeller } from './openAsSeller';

for (const [device, size] of DEVICES) {
  describe('on a ' + device, { concurrency: 3 }, () => {
    test('an offer is countered and accepted, then the price is lowered', async () => {
      const { page, find, button, press, getBodies, finish } = await openAsSeller(
        size,
        '/sg/account/sell',
      );
      await press(/^#3001/);
      // Keeps only the digits, so a price of SGD 4200 becomes 4200. The later figures are reckoned
      // from it, so the journey doesn't depend on a fixed price.
      const offered = Number((await find(/^Selling Price: SGD/).innerText()).replace(/\D/g, ''));
      await press('COUNTER OFFER');
      // Typed key by key and with a fraction: from 4200 the field gets 4300.50, yet the request
      // compared below must carry 4300. The page then shows 4250, halfway between the two prices.
      await page.getByLabel(/desired selling price/).pressSequentially(`${offered + 100}.50`);
      await press('COUNTER OFFER');
      await find(/OFFER\sUPDATED/).click();
      await page.getByLabel(/desired selling price/).waitFor({ state: 'detached' });
      await find(`Selling Price: SGD ${offered + 50}`).waitFor();
      await button('ACCEPT').first().click();
      await press('CONFIRM');

      await press('CHANGE PRICE');
      await page.getByLabel('New Selling Price').fill(String(offered));
      // Must show before the new price is sent: 4200 gives 3150, while 4201 gives 3150.75, rounded
      // to 3151.
      await find(`SGD ${Math.round(offered * 0.75)}`).waitFor();
      await press('UPDATE PRICE');
      await find(/PRICE\sUPDATED/).click();
      await page.getByLabel('New Selling Price').waitFor({ state: 'detached' });
      await find(`SGD ${offered}`).waitFor();
      // Compares the kind and the price of the three updates in the order they were sent. The
      // second field is read only where the first is null or absent; a 0 is kept as it stands.
      assert.deepEqual(
        getBodies('update_request').map((body) => [
          body.action_code,
          body.new_selling_price ?? body.consignment_selling_price,
        ]),
        [
          ['act_nego_user_reoffer', offered + 100],
          ['act_nego_accept', 0],
          ['act_change_price', offered],
        ],
      );
      await finish();
    });

    test('an offer is rejected as it was asked about, or not at all', async () => {
      const { page, find, press, getBodies, finish } = await openAsSeller(size, '/sg/account/sell');
      await press(/^#3001/);
      await press('REJECT ALL OFFERS');
      // The price changes between the question and its answer. The first offer is replaced by a
      // copy at 9000 and the others stay; an answer without offers passes unchanged.
      await changeAnswer<SellRequestDetail>(page, /account\/sell$/, (answer) => {
        const [offer, ...offers] = answer.sell_offers ?? [];
        const sell_offers = [{ ...offer, direct_selling_price: 9000 }, ...offers];
        return offer ? { ...answer, sell_offers } : answer;
      });
      await press('CONFIRM');
      await find(/^The details have changed in the meantime/).waitFor();
      // Nothing may be sent for a price the seller hasn't seen. The second try, once 9000 is
      // shown, accounts for the single request counted below.
      assert.deepEqual(getBodies('update_request'), []);
      await press('Close');
      await find('SGD 9000').waitFor();
      await press('REJECT ALL OFFERS');
      await press('CONFIRM');
      await find('RETURN MY ITEM').waitFor();
      assert.equal(getBodies('update_request').length, 1);
      await finish();
    });

    test('the payout of a sold piece is chosen', async () => {
      const { page, find, press, finish } = await openAsSeller(size, '/sg/account/sell');
      if (size === TABLET) {
        await find('DETAILS').waitFor();
      }
      await find('#3003').click();
      if (size === PHONE) {
        await press('CHOOSE HOW TO BE PAID');
      }
      await find('Cash').click();
      await press(/Bank transfer/);
      await page.getByRole('option', { name: 'Cheque' }).click();
      await press('DONE');
      await page.getByRole('button', { name: /Cheque/ }).waitFor();
      await page.getByLabel('Payment Information').fill('Payable to: Clara');
      await press('SET PAYMENT METHOD');
      await find('PAYMENT CONFIRMED').waitFor();
      await press('Close');
      await find(/payment by Cheque\.[^]*Payable to: Clara/).waitFor();
      await finish();
    });

    test('an unsold piece is sent home', async () => {
      const { page, find, press, chooseAddress, finish } = await openAsSeller(
        size,
        '/sg/account/sell',
      );
      if (size === TABLET) {
        await find('DETAILS').waitFor();
      }
      await find('#3005').click();
      await press('RETURN MY ITEM');
      await find('By courier').click();
      await chooseAddress();
      const date = page.getByLabel('Select date');
      // Takes the earliest day that the field itself allows, so the journey doesn't age with the
      // calendar.
      await date.fill((await date.getAttribute('min')) ?? '');
      await find('10am - 1pm').waitFor();
      await press('SUBMIT');
      await find('RETURN REQUESTED').waitFor();
      await press('Close');
      await find('5 Battery Walk, Level 21, 049910').waitFor();
      await finish();
    });
  });
}

test('the next page of requests is asked at the end of the list, and not before', async () => {
  const { page, find, getBodies, finish } = await openAsSeller(PHONE, '/sg/account/sell');
  await find('#3010').waitFor();
  const getPages = () => getBodies('get_all_requests').map((body) => body.page);
  // Checked before scrolling, because a list that asked for page 2 at once would still pass the
  // later check.
  assert.deepEqual(getPages(), [1]);
  await scrollToListEnd(page);
  await find('#3011').waitFor();
  assert.deepEqual(getPages(), [1, 2]);
  await finish();
});

test("a tablet scrolls to what is wrong with the payout's high field", async () => {
  const { page, find, button, press, finish } = await openAsSeller(TABLET, '/sg/account/sell');
  await find('DETAILS').waitFor();
  await find('#3003').click();
  await find('Cash').click();
  await page.getByLabel('Payment Information').fill('');
  await press('SET PAYMENT METHOD');
  // Being rendered isn't enough, as the message could lie behind the button. This waits until it
  // ends above the button's top edge: with that edge at 560, a message ending at 500 passes and
  // one ending at 580 doesn't.
  await page.waitForFunction(
    ([text, bar]) => text!.getBoundingClientRect().bottom < bar!.getBoundingClientRect().top,
    [
      await find('Please input your Payment Information').elementHandle(),
      await button('SET PAYMENT METHOD').elementHandle(),
    ],
  );
  await finish();
});

test('the keyboard moves the price and follows a link within a text', async () => {
  const { page, find, press, finish } = await openAsSeller(TABLET, '/sg/account/sell');
  await find('DETAILS').waitFor();
  await find('#3002').click();
  await press('CHANGE PRICE');
  const field = page.getByLabel('New Selling Price');
  const current = Number(await field.inputValue());
  await page.getByRole('slider').press('ArrowLeft');
  // One key press moves the price by exactly one, and the field must follow the slider.
  assert.equal(await field.inputValue(), String(current - 1));
  await press('Close');
  await field.waitFor({ state: 'detached' });
  await find('Read More').press('Enter');
  await find('SELL SERVICE').waitFor();
  await finish();
});
