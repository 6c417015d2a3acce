/*
 * Steps that the account's journeys share, each driving a page to a certain form. Most of them
 * fill the form in but leave its last button unpressed and return it, so that the caller decides
 * when to press and what to watch meanwhile. Longer ways are built from shorter ones: the step for
 * a new password presses the button that the step for a forgotten number returned. Members are
 * created through the API where a form needs an account that exists.
 */
import { randomInt } from 'node:crypto';
import type { Page } from 'playwright-core';
import { buildDemoMember } from '../marketplace/data/members';
import { answerWith, createMember, endSession, openApp } from './openApp';
import { BUTTON_LOCK_MS, buildSteps, ONE_TIME_CODE, see } from './steps';

/**
 * Gives 60000000 to 69999999, eight digits, as the upper bound is excluded.
 */
export const drawNumber = () => String(randomInt(60_000_000, 70_000_000));

/** The app on its me tab, and the moves that the account's journeys are made of. */
export async function openMeTab(options?: Parameters<typeof openApp>[0]) {
  const app = await openApp(options);
  await app.openTab('Me');
  return {
    ...app,
    ...buildSteps(app.page),
    // Gives undefined if no request matches the path, and null for one sent without a body.
    getBody: (path: string) => app.findRequest(path)?.postDataJSON(),
  };
}

/**
 * Only the look into the requests is needed, so the result of openMeTab fits as well as that of
 * openApp.
 */
type Sent = Pick<Awaited<ReturnType<typeof openApp>>, 'findRequest'>;

/** Of whoever uses the app now. */
export const getToken = ({ findRequest }: Sent) =>
  findRequest('/api/')!.headers().authorization!.replace('Bearer ', '');

/**
 * Takes the token from a request that the app has sent, so it throws if the app has not called the
 * API yet.
 */
export const endOwnSession = (app: Sent) => endSession(getToken(app));

/* The steps below end with the button that sends their form. */

export async function fillSignIn(page: Page, member?: { email?: string; password: string }) {
  const { fill, getButton } = buildSteps(page);
  // Signing in needs an account that exists, so one is created unless the caller brings its own.
  const { email, password } = member ?? (await createMember());
  await fill('Email', email ?? '');
  await fill('Password', password);
  return getButton('SIGN IN');
}

/**
 * The drawn digits give each call an address of its own, as a fixed one would be taken after the
 * first registration.
 */
export async function fillRegistration(page: Page) {
  const { fill, press, getButton } = buildSteps(page);
  await press('Register');
  await fill('First Name', 'Ann');
  await fill('Last Name', 'Lee');
  await fill('Email', `ann${drawNumber()}@corvane.test`);
  await fill('Password', 'Secret12');
  return getButton('REGISTER');
}

/**
 * Goes as far as the typed code. REGISTER sends the number, so the puzzle has to be solved before
 * it, and VERIFY is left to the caller.
 */
export async function fillOneTimeCode(page: Page) {
  const { fill, press, getButton, slidePuzzlePiece } = buildSteps(page);
  await press('Register');
  await press('Mobile Number');
  await fill('Mobile Number', drawNumber());
  await slidePuzzlePiece();
  await press('REGISTER');
  await fill('Enter Code', ONE_TIME_CODE);
  return getButton('VERIFY');
}

export async function fillForgottenNumber(page: Page) {
  const { fill, press, getButton } = buildSteps(page);
  const { phone } = await createMember();
  await press('Mobile Number');
  await press('Forgot Password?');
  // The page before has a "Mobile Number" too, so the new page must be up before the field is
  // filled.
  await see(page, 'FORGOT PASSWORD');
  await fill('Mobile Number', phone?.Number ?? '');
  return getButton('RESET PASSWORD');
}

export async function fillResetPassword(page: Page) {
  const { fill, enterCode, getButton } = buildSteps(page);
  await (await fillForgottenNumber(page)).click();
  await enterCode();
  // Both pages name their button RESET PASSWORD; without this wait the caller could get the one
  // already pressed.
  await see(page, 'NEW PASSWORD');
  await fill('Password', 'open sesame');
  return getButton('RESET PASSWORD');
}

/** Three minutes pass in a second. */
export async function waitForResend(page: Page) {
  const reset = await fillForgottenNumber(page);
  // Only intervals set from here on run fast, so this comes before the press. One-second ticks are
  // asked for every millisecond; browsers hold repeated timers to about 4 ms, so 180 ticks take
  // some 0.7 seconds. Other intervals keep their pace.
  await page.evaluate(`{
    const repeat = setInterval;
    window.setInterval = (tick, ms) => repeat(tick, ms === 1000 ? 1 : ms);
  }`);
  await reset.click();
  return buildSteps(page).getButton('Resend Verification Code?');
}

/**
 * Registers by number first, then enters the address of a member who exists already, which is what
 * brings up the offer to link the two.
 */
export async function fillAddressToLink(page: Page) {
  const { fill, getButton } = buildSteps(page);
  const { email } = await createMember();
  await (await fillOneTimeCode(page)).click();
  await fill('Email Address', email);
  return getButton('LINK IT NOW');
}

export async function fillPasswordToLink(page: Page) {
  const link = await fillAddressToLink(page);
  // The first press checks the address and brings up the password field; the second, left to the
  // caller, sends the password.
  await link.click();
  await page.getByRole('textbox', { name: 'Password', exact: true }).fill('corvane');
  // The same button has just checked the address.
  await page.waitForTimeout(BUTTON_LOCK_MS);
  return link;
}

export async function fillNewPassword(page: Page) {
  const { fill, press, getButton } = buildSteps(page);
  await press('Change Password');
  await fill('Current Password', 'corvane');
  await fill('New Password', 'open sesame');
  await fill('Confirm New Password', 'open sesame');
  return getButton('CHANGE PASSWORD');
}

export async function checkGiftCode(page: Page) {
  const { fill, press, getButton } = buildSteps(page);
  // A real code can be redeemed only once, and journeys run side by side.
  const RedemptionValue = { Currency: 'SGD', Amount: 100 };
  // Set before the code is sent. It answers any request whose address contains this start of the
  // code typed below, so the code and the pattern must change together.
  await page.route(/vouchers\/ABCDE/, answerWith(200, { RedemptionValue }));
  await press(/^Credits/);
  await press(/^HAVE AN E-GIFT CARD/);
  await fill('Enter unique code', 'ABCDEFGHIJKLMNO');
  await press('REDEEM NOW');
  return getButton('CONFIRM');
}

/** No other order stands above that of the cards. */
export const WITH_GIFT_CARDS = {
  orders: buildDemoMember(0).orders?.filter((order) => JSON.stringify(order).includes('GIFTC-')),
  returns: [],
};

/** From the list of orders. */
export async function openGiftCards(page: Page) {
  await page.getByRole('tab', { name: 'Me', selected: true }).waitFor();
  // An order's date shows that the list has loaded; before that there is no card to click.
  await page
    .getByText(/^Order Date/)
    .first()
    .waitFor();
  // The words can occur more than once in the page, so hidden matches are dropped and the last
  // visible one is taken.
  await page
    .getByText(/E-Gift Card/i)
    .filter({ visible: true })
    .last()
    .click();
  await buildSteps(page).press('VIEW E-GIFT CARD');
}

export async function askToRedeemCard(page: Page) {
  const { press, getButton } = buildSteps(page);
  await openGiftCards(page);
  await press('REDEEM');
  return getButton('CONFIRM');
}

/**
 * Starts from the list of orders. SHARE names both the button that opens the form and the one that
 * sends it; the latter is returned.
 */
export async function fillSharing(page: Page) {
  const { fill, press, getButton } = buildSteps(page);
  await openGiftCards(page);
  await press('SHARE');
  await fill('Recipient’s Email:', 'mei@corvane.test');
  return getButton('SHARE');
}
