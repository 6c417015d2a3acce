import type { Page } from 'playwright-core';
import { buildSteps } from './steps';

export const HUB = '/account/sellback';

export const showSubmitted = (page: Page) =>
  page.getByRole('tab', { name: 'SUBMITTED ITEMS' }).click();

/** The sells load whichever tab shows, so the news of their failure may cover the tab already. */
export const showSubmittedUnderCover = (page: Page) =>
  page.getByText('SUBMITTED ITEMS').dispatchEvent('click');

export async function openOffer(page: Page) {
  await showSubmitted(page);
  await page.getByRole('link', { name: 'New offer' }).click();
}

export async function openForm(page: Page) {
  await page.getByRole('checkbox').first().click();
  await buildSteps(page).press('SELL BACK 1 ITEM(S)');
}

/** From the catalogue to the form for its first piece, or for another. */
export async function pickFromCatalogue(page: Page, position = 0) {
  const { press } = buildSteps(page);
  await page.getByRole('link', { name: 'SELL UP TO' }).nth(position).click();
  await press(/^SELL TO /);
  await page.getByRole('radio', { name: /^Mint/ }).click();
  await press('SELL NOW');
}

/* These end before the press that changes something, and give its button. */

export async function askToAccept(page: Page) {
  const { press, getButton } = buildSteps(page);
  await openOffer(page);
  await press('ACCEPT');
  return getButton('CONFIRM');
}

export async function askToCancelOnTablet(page: Page) {
  const { press, getButton } = buildSteps(page);
  await showSubmitted(page);
  await page.getByRole('tab', { name: 'DETAILS' }).click();
  await press('CANCEL SELL');
  return getButton('CONFIRM');
}

export async function fillForm(page: Page) {
  await openForm(page);
  await page.getByRole('radio', { name: 'Send In' }).click();
  await page.getByRole('checkbox', { name: /I have read and agreed/ }).click();
  return buildSteps(page).getButton('SELL NOW');
}
