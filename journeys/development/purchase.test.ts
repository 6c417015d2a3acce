/*
 * Buys one product from start to finish, as a guest who signs in to a fresh account with an empty
 * basket on the way and pays by card. While the steps run, uncaught errors and console errors are
 * gathered, and the list has to be empty once the payment is confirmed.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { checkOutAsGuest, getMoves } from '../checkoutSteps';
import { createMember, openApp } from '../openApp';
import { PAID } from '../openCheckout';

/** The browser's own note of a refused request, such as that of a guest at the checkout. */
const REFUSAL = /^Failed to load resource/;

test('a newcomer buys a pair of loafers', async () => {
  const member = await createMember({ basket: [] });
  const complaints: string[] = [];
  const { page, close } = await openApp({
    path: '/sg/loafers-1200196',
    prepare: async (newPage) => {
      // Raises Playwright's limit of 30 seconds for each wait to two minutes, before the first
      // page is opened.
      newPage.setDefaultTimeout(120000);
      newPage.on('pageerror', (error) => complaints.push(String(error.stack)));
      newPage.on('console', (line) => {
        // Warnings and plain logs pass, and so do refused requests, which the browser itself notes
        // as errors.
        if (line.type() === 'error' && !REFUSAL.test(line.text())) {
          complaints.push(line.text());
        }
      });
    },
  });
  const { see, toPayment, choose, typeCard, reviewAndPay, answer } = getMoves(page);

  await checkOutAsGuest(page, member);
  await toPayment();
  await choose('Credit or debit card');
  await typeCard('4000000000003220');
  await reviewAndPay();
  await answer('Confirm');
  await see(PAID);
  assert.deepEqual(complaints, []);
  await close();
});
