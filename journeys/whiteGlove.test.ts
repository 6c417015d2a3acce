/*
 * Follows people who want to sell through the white-glove page, as a signed-in seller on each of
 * the devices and as a guest who has to sign in on the way. The seller's journeys fill in the form
 * and read the request that it posts, or narrow the list of brands. The guest's journeys start
 * from two addresses and check that signing in leads on to what was asked for, with the member's
 * email already in the form.
 */
import assert from 'node:assert/strict';
import { describe, test } from 'node:test';
import { createMember, openApp } from './openApp';
import { DEVICES, openAsSeller } from './openAsSeller';

// The tests are declared while the file loads, one group for each device, and up to three tests of
// a group run side by side. So each opens its own page and shares nothing with the others.
for (const [device, size] of DEVICES) {
  describe('on a ' + device, { concurrency: 3 }, () => {
    test('the white-glove page leads to a sent request', async () => {
      const { page, find, button, press, chooseAddress, finish } = await openAsSeller(
        size,
        '/sg/sell/white-glove',
      );
      await button('START SELLING').first().click();
      await page.getByLabel('Description of Items').fill('Two bags & a watch');
      await find('Pick Up').click();
      await chooseAddress();
      for (const field of [/Select Date/, /Select Time/]) {
        await press(field);
        // Counting starts at 0, so this takes the second entry of either list; for the time that
        // is the "10am - 1pm" expected below.
        await page.getByRole('option').nth(1).click();
        await press('DONE');
        if (field.source.includes('Date')) {
          await page.waitForResponse(/account\/sell$/);
        }
      }
      // The wait starts before the press, because a request that was sent earlier than the wait
      // would not be noticed.
      const posted = page.waitForRequest(/forms\/white-glove\/sg/);
      await press('SUBMIT');
      // The body is read as form fields. The ampersand in the description shows that the app
      // encodes it: left bare, it would end the field after "Two bags ".
      const fields = new URLSearchParams((await posted).postData() ?? '');
      assert.equal(fields.get('entry.1005'), 'Two bags & a watch');
      assert.match(fields.get('entry.1101') ?? '', /^\d\d\/\d\d\/\d\d$/);
      assert.equal(fields.get('entry.1102'), '10am - 1pm');
      assert.match(fields.get('entry.1103') ?? '', /^Clara Whitmore\n5 Battery Walk\n/);
      await find('FORM SENT').waitFor();
      await press('Close');
      await find('WHITE GLOVE FORM').waitFor({ state: 'hidden' });
      await finish();
    });

    test('the accepted brands narrow as the seller types', async () => {
      const { page, find, press, finish } = await openAsSeller(size, '/sg/sell/white-glove');
      await press('SEE ALL');
      await find('Search Designer').click();
      await page.getByPlaceholder('Search Designer').fill('MORAN');
      // "MORAN" is found inside "Valmorane" whatever the case, but not in "Ostrelle", so one has
      // to go while the other stays.
      await find('Ostrelle').waitFor({ state: 'hidden' });
      await find('Valmorane').waitFor();
      await finish();
    });
  });
}

for (const [path, shown] of [
  ['/sg/sell/white-glove', 'Pick Up'],
  ['/sg/account/sell', '#3001'],
]) {
  test(`a guest who signs in on the way from ${path} goes on as the member`, async () => {
    const { email, password } = await createMember();
    const { page, errors, close } = await openApp({ path });
    // Only the form has a button to press before the sign-in appears, and only the form has fields
    // to check afterwards.
    const isForm = shown === 'Pick Up';
    if (isForm) {
      await page.getByRole('button', { name: 'START SELLING' }).first().click();
    }
    await page.getByPlaceholder('Email', { exact: true }).fill(email);
    await page.getByPlaceholder('Password', { exact: true }).fill(password);
    await page.getByRole('button', { name: 'SIGN IN', exact: true }).click();
    await page.getByText(shown, { exact: true }).waitFor();
    if (isForm) {
      assert.equal(await page.getByLabel('Email Address').inputValue(), email);
      await page.getByRole('button', { name: 'SUBMIT' }).click();
      await page.getByText('Please select your collection method').waitFor();
    }
    assert.deepEqual(errors, []);
    await close();
  });
}
