/*
 * Steps through a member's orders: payment by transfer, messages, certificates and returns. Most
 * begin on the list of orders, where `openOrder` presses the last text with the wanted status, so
 * they depend on an order in that state. The steps for a return build on each other, from
 * `startReturn` through `chooseItems` to `returnItems`. Where a step gives a button, the last
 * press is left to the caller, who can first set up an answer or leave the form open.
 */
import type { Page } from 'playwright-core';
import type { Order } from '../App/core/common/types/Order';
import { openRoute } from './openRoute';
import { buildSteps, press, pressFirst } from './steps';

/**
 * `position` counts from 0. The options must be gone before it returns, or a second pick could
 * press one in the list that is just closing.
 */
export async function pick(page: Page, field: RegExp, position: number) {
  await press(page, field);
  await page.getByRole('option').nth(position).click();
  await press(page, 'DONE');
  await page.getByRole('option').first().waitFor({ state: 'hidden' });
}

/** From the list of orders, as all the steps below. */
export const openOrder = (page: Page, status: string) =>
  page.getByText(status, { exact: true }).last().click();

/**
 * The order has to be one with a parcel on its way, and the first of its shipments is tracked.
 */
export async function trackParcel(page: Page) {
  await openOrder(page, 'Partly delivered');
  await page.getByRole('button', { name: 'TRACK SHIPMENT' }).first().click();
}

/** Gives the button that sends it. */
export async function fillInTransfer(page: Page) {
  const { fill, getButton } = buildSteps(page);
  await openOrder(page, 'Awaiting payment');
  await fill('Bank Transfer Reference Number', 'TRX-2041');
  await fill('Name/Payer’s Initials', 'CW');
  return getButton('CONFIRM TRANSFER');
}

/** Gives the button that sends it. */
export async function writeToBoutique(page: Page) {
  await openOrder(page, 'Partly delivered');
  // More than one MESSAGE button may show on the order, and the first is taken.
  await pressFirst(page, 'MESSAGE');
  await page.getByRole('dialog').getByRole('textbox').fill('When will it ship?');
  return buildSteps(page).getButton('SEND');
}

export async function openCertificate(page: Page) {
  // Starts listening before the press, since the answer could otherwise come before anyone waits
  // for it. The pattern ends after the order's id, so 'api/sg/orders/12' fits and the list of
  // orders doesn't.
  const answer = page.waitForResponse(/api\/\w+\/orders\/[^/]+$/);
  await openOrder(page, 'Partly delivered');
  const { Id: orderId, Boutiques: [boutique] = [] } = (await (await answer).json()) as Order;
  // Takes the first item of the first shipment. An order without shipments would throw here.
  const [{ Id: itemId, ProductId: productId }] = boutique.Shipments![0].Items!;
  const ids = { orderId, orderMerchantId: boutique.Id, productId, itemId };
  // The certificate's page is opened from the front page's navigator, with the four ids read from
  // the answer.
  await openRoute(page, { name: 'productCertificate', ...ids });
}

/**
 * Gives the button that pays, unpressed.
 */
export async function findInstalment(page: Page) {
  await openOrder(page, 'Paid in part');
  return buildSteps(page).getButton('PAY');
}

export async function viewReturn(page: Page) {
  await openOrder(page, 'Return requested');
  await page.getByRole('link', { name: 'View Details' }).first().click();
}

/** Gives the button that downloads it. */
export async function findAirWaybill(page: Page) {
  await viewReturn(page);
  return buildSteps(page).getButton('DOWNLOAD AIR WAYBILL');
}

export async function startReturn(page: Page) {
  await openOrder(page, 'Partly delivered');
  // Matches the button only while it can be pressed, so a disabled one beside it is passed over.
  await page.getByRole('button', { name: 'RETURN ITEM(S)', disabled: false }).click();
}

export async function chooseItems(page: Page, count = 1) {
  await startReturn(page);
  // Every item gets another reason and the first option is never used: row 0 takes option 1, row 1
  // takes option 2. The list of reasons must therefore have at least `count` + 1 options.
  for (let row = 0; row < count; row++) {
    await page.getByRole('checkbox').nth(row).click();
    await pick(page, /^What is your reason/, row + 1);
  }
  await press(page, 'NEXT');
}

/** To the last step of a return, with the policy ticked. */
export async function returnItems(page: Page, count: number) {
  await chooseItems(page, count);
  // The refund comes after the items and before the policy, and NEXT leads from one step to the
  // other.
  await page.getByRole('radio', { name: /Store credits/ }).click();
  await press(page, 'NEXT');
  await page.getByRole('checkbox', { name: /^I agree/ }).click();
}

/** Gives the button that sends it. */
export async function fillInSendIn(page: Page) {
  await returnItems(page, 1);
  await page.getByRole('radio', { name: 'Send In' }).click();
  return buildSteps(page).getButton('SUBMIT');
}

/**
 * Ends with the address chosen and sends nothing.
 */
export async function changePickUpAddress(page: Page) {
  await returnItems(page, 1);
  await page.getByRole('radio', { name: 'Pick Up' }).click();
  await press(page, 'Select or add a new address');
  await press(page, 'USE THIS ADDRESS');
}

/** From a tablet's first page. */
export async function openOrderPanes(page: Page) {
  // `exact` matters: without it 'Me' would match the Home tab as well, because the letters occur
  // in its name.
  await page.getByRole('tab', { name: 'Me', exact: true }).click();
  await page.getByText('Orders', { exact: true }).click();
}
