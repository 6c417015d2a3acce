/*
 * Tries the three ways to reach the boutique about one piece: a message, an offer and a private
 * viewing. Each form is opened from the product page, and the body of its request is compared with
 * what was typed. Empty input must be refused on the page first. The last test opens the same path
 * without a member, where no form may appear.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { createMember, openApp } from './openApp';
import { BUTTON_LOCK_MS, press } from './steps';

/** A pre-owned bag of SGD 5,350, open to offers and to a private viewing. */
const BAG = '1200209';
/**
 * The query must not get into the id: the requests below are expected to carry 1200209 alone.
 */
const path = `/productId/${BAG}?from=newsletter`;

test('a member writes to the boutique and makes an offer', async () => {
  const { page, findRequest, close } = await openApp({ member: await createMember(), path });
  await press(page, 'MESSAGE');
  // Sent while still empty, which has to raise an alert.
  await press(page, 'SEND');
  await page.getByRole('alert').waitFor();
  await page.getByPlaceholder('Type your message').fill('Hi');
  await press(page, 'SEND');
  await page.getByText('MESSAGE SENT').waitFor();
  assert.deepEqual(findRequest('conversations')?.postDataJSON(), {
    Type: 'Product',
    ReferenceId: BAG,
    Message: 'Hi',
  });
  await press(page, 'Close');

  await press(page, 'MAKE OFFER');
  await page.getByText('MY OFFER').waitFor();
  // Typed without choosing a field, so it arrives only if the offer's field has the focus. The
  // amount is sent as the number 4800.
  await page.keyboard.type('4800');
  await press(page, 'MAKE OFFER');
  await page.getByText('OFFER SUBMITTED').waitFor();
  assert.deepEqual(findRequest('negotiations')?.postDataJSON(), { ProductId: BAG, Amount: 4800 });
  // The field took the focus on its way in, and the page didn't go after it.
  assert.equal((await page.getByRole('heading', { name: /TOP HANDLE/ }).boundingBox())?.y, 8);
  await close();
});

test('a private viewing needs a number, of any country', async () => {
  const { page, findRequest, close } = await openApp({ member: await createMember(), path });
  await press(page, 'MAKE REQUEST');
  const number = page.getByRole('textbox', { name: 'Contact Number' });
  await number.fill('');
  await press(page, 'SUBMIT');
  await page.getByText('Please input your contact number.').waitFor();
  // Checked after the complaint is on the page, when a wrongly sent request would already have
  // been seen.
  assert.equal(findRequest('requestprivateview'), undefined);

  await number.fill('51234567');
  await press(page, 'Choose a country, +65');
  await page.getByText('+852').click();
  await page.getByRole('button', { name: /^done$/i }).click();
  await press(page, 'SUBMIT');
  await page.getByText('PRIVATE VIEWING REQUESTED').waitFor();
  assert.deepEqual(findRequest('requestprivateview')?.postDataJSON(), {
    id: BAG,
    Message: '',
    PhoneNumber: '+852 51234567',
    locale: 'sg',
  });

  // The next request starts from the member's own number, with its own code.
  await press(page, 'Close');
  await page.waitForTimeout(BUTTON_LOCK_MS);
  await press(page, 'MAKE REQUEST');
  await press(page, 'Choose a country, +65');
  // Confirms the list without choosing anything, which must leave +65 in place.
  await press(page, 'DONE');
  await page.getByRole('button', { name: 'Choose a country, +65' }).waitFor();
  await close();
});

test('a guest is led to the sign-in instead of the message form', async () => {
  const { page, close } = await openApp({ path });
  await press(page, 'MESSAGE');
  // Waits until the product page is out of sight, because count() doesn't wait and would find no
  // form too early.
  await page.getByText('Drop a Hint').waitFor({ state: 'hidden' });
  assert.equal(await page.getByPlaceholder('Type your message').count(), 0);
  await close();
});
