/*
 * Leads a Playwright page through the forms for a seller's pieces. Apart from the request for a
 * sale, the flows start from an open list, where a piece is found by its number. The return form
 * is built in stages, opening, day and time, and each stage calls the one before. The form fillers
 * stop short of sending, so a caller can set up its waits before it clicks the button it gets.
 */
import type { Page } from 'playwright-core';
import { findButtons, findText } from './steps';

export async function scrollToListEnd(page: Page) {
  await findText(page, '#3001').hover();
  await page.mouse.wheel(0, 5000);
}

export async function openPayout(page: Page) {
  await findButtons(page, /^#3003/).click();
  await findButtons(page, 'CHOOSE HOW TO BE PAID').click();
}

export async function openReturn(page: Page) {
  await findButtons(page, /^#3005/).click();
  await findButtons(page, 'RETURN MY ITEM').click();
}

export async function chooseReturnDate(page: Page) {
  await openReturn(page);
  await page.getByRole('radio', { name: /collect/i }).click();
  const date = page.getByLabel('Select date');
  // The field's own earliest day is taken, so the date stays valid whenever the journey runs.
  // Without a min the field is emptied.
  await date.fill((await date.getAttribute('min')) ?? '');
}

// Each of the following fills in a seller's form, and gives the button that sends it.

export async function fillRequestForm(page: Page) {
  await findButtons(page, 'START SELLING').first().click();
  await findText(page, /^Drop Off/).click();
  const choose = async (field: RegExp) => {
    await findButtons(page, field).click();
    await page.getByRole('option').nth(1).click();
    await findButtons(page, 'DONE').click();
  };
  // The wait starts together with the choice, so an answer that comes while the date is being
  // chosen isn't missed. The time is chosen only after it.
  await Promise.all([page.waitForResponse(/account\/sell$/), choose(/Select Date/)]);
  await choose(/Select Time/);
  return findButtons(page, 'SUBMIT');
}

export async function acceptOffer(page: Page) {
  await findButtons(page, /^#3001/).click();
  await findButtons(page, 'ACCEPT').first().click();
  return findButtons(page, 'CONFIRM');
}

export async function counterOffer(page: Page) {
  await findButtons(page, /^#3001/).click();
  await findButtons(page, 'COUNTER OFFER').click();
  await page.getByLabel(/desired selling price/).fill('900');
  // The button pressed above has the same name, so the last one in the document is taken.
  return findButtons(page, 'COUNTER OFFER').last();
}

export async function lowerPrice(page: Page) {
  await findButtons(page, /^#3002/).click();
  await findButtons(page, 'CHANGE PRICE').click();
  const field = page.getByLabel('New Selling Price');
  // Ten below whatever the field holds: 250 becomes 240.
  await field.fill(String(Number(await field.inputValue()) - 10));
  return findButtons(page, 'UPDATE PRICE');
}

export async function choosePayout(page: Page) {
  await openPayout(page);
  await page.getByRole('radio').first().click();
  return findButtons(page, 'SET PAYMENT METHOD');
}

export async function arrangeReturn(page: Page) {
  await chooseReturnDate(page);
  await findText(page, '10am - 1pm').waitFor();
  return findButtons(page, 'SUBMIT');
}
