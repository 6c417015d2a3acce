import type { Page } from 'playwright-core';
import { press, see } from './steps';

/** From a listing. */
export async function openSearch(page: Page) {
  await see(page, /\d Items$/);
  await press(page, 'Search');
}

export async function typeSearchText(page: Page) {
  await openSearch(page);
  await see(page, 'TOP DESIGNERS');
  await page.getByRole('textbox').fill('bag');
}

export const openFilter = (page: Page) => press(page, /^DESIGNERS.*All$/);

export async function filterByDesigner(page: Page) {
  await openFilter(page);
  await page.getByRole('checkbox', { name: 'Belmarque' }).click();
  await press(page, 'SHOW RESULTS');
}

/** Turns the wheel over a list until it asks for that page of it. */
export async function scrollToPage(page: Page, number: number) {
  await see(page, /\d Items$/);
  const request = page.waitForRequest((sent) => sent.url().includes('pageNumber=' + number));
  let isOver = false;
  const end = () => (isOver = true);
  void request.then(end, end);
  await page.mouse.move(200, 400);
  while (!isOver) {
    await page.mouse.wheel(0, 1500);
    await page.waitForTimeout(100);
  }
  await request;
}

export const scrollToNextPage = (page: Page) => scrollToPage(page, 2);

/** Among the favourites. Gives the button that saves the size. */
export async function pickOtherSize(page: Page) {
  await page.getByRole('radio', { checked: false, disabled: false }).first().click();
  return page.getByRole('button', { name: 'UPDATE' });
}

/** Gives the button that sends the message. */
export async function writeToBoutique(page: Page) {
  await press(page, 'MESSAGE');
  await page.getByRole('textbox').fill('Do you ship to Penang?');
  return page.getByRole('dialog').getByRole('button', { name: /^(SEND|SUBMIT)/ });
}
