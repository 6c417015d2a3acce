import { randomUUID } from 'node:crypto';
import type { Page } from 'playwright-core';
import { fillSignIn } from './accountSteps';
import type { Member } from './openApp';
import { BUTTON_LOCK_MS, buildSteps, pressFirst } from './steps';

/** What a shopper does and looks for between the bag and the payment's result. */
export function getMoves(page: Page) {
  const frame = page.frameLocator('iframe[title="Payment"]');
  const { see, press } = buildSteps(page);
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

  return {
    frame,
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
  };
}

/** From a product's page to the checkout, with the sign-in that a guest meets on the way. */
export async function checkOutAsGuest(page: Page, member: Member) {
  const { press, see } = buildSteps(page);
  await page.getByRole('radio', { name: 'EU 41' }).first().click();
  await press('ADD TO BAG');
  await page.getByRole('button', { name: 'Increase quantity' }).waitFor();
  await press('ADD TO BAG');
  await press(/VIEW SHOPPING BAG/);
  await press(/^CHECKOUT/);
  await (await fillSignIn(page, member)).click();
  // Nobody signs in this fast.
  await page.waitForTimeout(BUTTON_LOCK_MS);
  await press('CHECKOUT (1 Item)');
  await see('SHIPPING DETAILS');
}

/** From the bag to the payment step with the saved card chosen. Gives the button that saves it. */
export async function chooseSavedCard(page: Page) {
  const { press, toPayment, choose } = getMoves(page);
  await press(/^CHECKOUT/);
  await toPayment();
  await choose(/1111/);
  return page.getByRole('button', { name: 'NEXT' });
}

/** From the bag to the payment step with a bank's plan chosen. Gives the button that saves it. */
export async function chooseInstalments(page: Page) {
  const { press, toPayment, choose, pick } = getMoves(page);
  await press(/^CHECKOUT/);
  await toPayment();
  await choose('Instalments by your bank');
  await pick(/Select Bank/, 'Merlion Bank');
  await pick(/Select Instalment/, '12 months');
  return page.getByRole('button', { name: 'NEXT' });
}

/** From the bag to the review. Gives the button that pays. */
export async function reviewOrder(page: Page) {
  await (await chooseSavedCard(page)).click();
  await getMoves(page).agree();
  return page.getByRole('button', { name: 'CONFIRM & PAY' });
}

/** For a member without an e-mail address. Gives the button that saves the typed one. */
export async function enterEmail(page: Page) {
  await getMoves(page).press(/^CHECKOUT/);
  await page.getByPlaceholder('Email Address').fill(`${randomUUID()}@corvane.test`);
  return page.getByRole('button', { name: 'SAVE' });
}

/** From the bag to the addresses that the order can be sent to. */
export async function openAddresses(page: Page) {
  const { press } = getMoves(page);
  await press(/^CHECKOUT/);
  await press('Select or add a new address');
}

/** From the bag to a filled address form. Gives the button that saves it. */
export async function enterAddress(page: Page) {
  await openAddresses(page);
  await getMoves(page).press('Add a new address');
  await page.getByLabel('Full Name').fill('Clara Whitmore');
  await page.getByLabel('Address 1').fill('9 Harbour Terrace');
  await page.getByLabel('Postal Code').fill('258421');
  await page.getByLabel('Contact Number').fill('8123-4567');
  return page.getByRole('button', { name: 'SAVE ADDRESS' });
}

async function openAddressBook(page: Page) {
  await page.getByRole('tab', { name: 'Me', exact: true }).click();
  await pressFirst(page, /address/i);
}

/** From any tab to the changed form of the first address. Gives the button that saves it. */
export async function editAddress(page: Page) {
  await openAddressBook(page);
  await pressFirst(page, 'Edit Address');
  await page.getByLabel('Address 1').fill('9 Harbour Terrace');
  return page.getByRole('button', { name: 'SAVE ADDRESS' });
}

/** From any tab to the question before the first address goes. Gives the button that deletes it. */
export async function askToDeleteAddress(page: Page) {
  await openAddressBook(page);
  await getMoves(page).press('EDIT');
  await pressFirst(page, /^Remove/);
  return page.getByRole('button', { name: 'Delete', exact: true });
}
