import type { Page } from 'playwright-core';

// Each fills in a seller's form, and gives the button that sends it.

const find = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).last();
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

export async function fillRequestForm(page: Page) {
  await button(page, 'START SELLING').first().click();
  await find(page, /^Drop Off/).click();
  const choose = async (field: RegExp) => {
    await button(page, field).click();
    await page.getByRole('option').nth(1).click();
    await button(page, 'DONE').click();
  };
  await Promise.all([page.waitForResponse(/account\/sell$/), choose(/Select Date/)]);
  await choose(/Select Time/);
  return button(page, 'SUBMIT');
}

export async function acceptOffer(page: Page) {
  await button(page, /^#3001/).click();
  await button(page, 'ACCEPT').first().click();
  return button(page, 'CONFIRM');
}

export async function counterOffer(page: Page) {
  await button(page, /^#3001/).click();
  await button(page, 'COUNTER OFFER').click();
  await page.getByLabel(/desired selling price/).fill('900');
  return button(page, 'COUNTER OFFER').last();
}

export async function lowerPrice(page: Page) {
  await button(page, /^#3002/).click();
  await button(page, 'CHANGE PRICE').click();
  const field = page.getByLabel('New Selling Price');
  await field.fill(String(Number(await field.inputValue()) - 10));
  return button(page, 'UPDATE PRICE');
}

export async function choosePayout(page: Page) {
  await button(page, /^#3003/).click();
  await button(page, 'CHOOSE HOW TO BE PAID').click();
  await page.getByRole('radio').first().click();
  return button(page, 'SET PAYMENT METHOD');
}

export async function arrangeReturn(page: Page) {
  await button(page, /^#3005/).click();
  await button(page, 'RETURN MY ITEM').click();
  await page.getByRole('radio', { name: /collect/i }).click();
  const date = page.getByLabel('Select date');
  await date.fill((await date.getAttribute('min')) ?? '');
  await find(page, '10am - 1pm').waitFor();
  return button(page, 'SUBMIT');
}
