/*
 * Checks that the second half of a double tap presses nothing that has just appeared under the
 * finger. Each entry of TAPS tells how to reach a button, how to know that the page has answered,
 * and what then lies at the same place. One loop turns the entries into tests: it stops the page's
 * clock, taps once, and moves time on by hand to just before and just after the end of the pause.
 * The tests at the end cover the opposite, second taps that have to work.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import type { Locator, Page } from 'playwright-core';
import { fillOneTimeCode } from './accountSteps';
import { fillBag, withCredits } from './bagSteps';
import { openNewProfiles } from './browser';
import { chooseSavedCard } from './checkoutSteps';
import { createMember, openApp, PHONE } from './openApp';
import { openRoute } from './openRoute';
import { fillForm, HUB, openForm } from './sellSteps';
import { findButtons, findText, press, see } from './steps';

openNewProfiles();

/**
 * The test calls find, taps what it gives, then waits for isAnswered. The box is measured once, so
 * find has to return a target that no longer moves.
 */
interface Tap {
  path: string;
  isGuest?: boolean;
  /** From the launch link to what is tapped. */
  find: (page: Page) => Promise<Locator> | Locator;
  /** Waits until something else has come. */
  isAnswered: (page: Page) => Promise<unknown>;
  /** What lies under the finger then. */
  beneath: RegExp;
  /** For how long it takes no press; behind Back only until the page has come. */
  ms?: number;
}

/**
 * The name read by find is kept for isAnswered, so find has to run first. Once the cross with that
 * name is gone, the next piece has moved up and its own cross lies under the finger.
 */
function removeFirst(path: string): Tap {
  let name = '';
  return {
    path,
    find: async (page) => {
      const cross = page.getByRole('button', { name: /^Remove, / }).first();
      name = (await cross.getAttribute('aria-label'))!;
      return cross;
    },
    isAnswered: (page) => findButtons(page, name).waitFor({ state: 'detached' }),
    beneath: /^Remove, /,
  };
}

/** The watch's button is pressed where it will stand: not before its page has slid in. */
async function startRound(page: Page) {
  await press(page, 'Play Now');
  const start = findButtons(page, 'START');
  for (let isInPlace = false; !isInPlace;) {
    // Measured anew until the middle of the button is less than a pixel from the middle of the
    // phone. With x at 100 and a width of 190, the middle is at 195.
    const { x, width } = (await start.boundingBox())!;
    isInPlace = Math.abs(x + width / 2 - PHONE.width / 2) < 1;
  }
  await press(page, 'START');
}

/**
 * The keys complete the test names, after "tapped twice, ".
 */
const TAPS: Record<string, Tap> = {
  'the choice of an address does not sell the piece': {
    path: HUB,
    find: async (page) => {
      await openForm(page);
      await page.getByRole('radio', { name: /Pick Up/ }).click();
      await findText(page, 'Select or add a new address').click();
      return findButtons(page, 'USE THIS ADDRESS');
    },
    isAnswered: (page) => see(page, 'SELL NOW'),
    beneath: /^SELL NOW$/,
  },
  'SELL NOW leaves the result to be read': {
    path: HUB,
    find: fillForm,
    isAnswered: (page) => see(page, 'SELL SUBMITTED'),
    beneath: /^SELL MORE ITEMS$/,
  },
  'a code does not skip the question for an account': {
    path: '/account/credits',
    isGuest: true,
    find: fillOneTimeCode,
    isAnswered: (page) => see(page, 'LINK ACCOUNT'),
    beneath: /^LINK IT NOW$/,
  },
  '"Remove Card" does not answer its own question': {
    path: '/cart',
    find: async (page) => {
      await chooseSavedCard(page);
      return findButtons(page, 'Remove Card');
    },
    isAnswered: (page) => see(page, 'OK'),
    beneath: /^OK$/,
  },
  'APPLY tries a refused coupon once': {
    path: '/cart',
    find: async (page) => {
      await press(page, 'Have a coupon?');
      await page.getByText('USE YOUR COUPON').click();
      await page.getByLabel('USE YOUR COUPON').fill('NOSUCH');
      return findButtons(page, 'APPLY');
    },
    isAnswered: (page) => page.getByRole('alert').waitFor(),
    beneath: /^APPLY$/,
  },
  '"START SHOPPING" opens no product': {
    path: '/cart',
    isGuest: true,
    find: (page) => findButtons(page, 'START SHOPPING'),
    // On a first visit the hint may lie over the products, so beneath allows for either.
    isAnswered: (page) => page.getByRole('link', { name: /SGD/ }).first().waitFor(),
    beneath: /SGD|TAP HERE/,
  },
  '"TAP HERE" opens no product': {
    path: '/sg/women',
    isGuest: true,
    find: async (page) => {
      await page.getByText(/SGD/).first().waitFor();
      return findButtons(page, /^TAP HERE/);
    },
    isAnswered: (page) => findButtons(page, /^TAP HERE/).waitFor({ state: 'detached' }),
    beneath: /SGD/,
  },
  'the place beside a box opens no product': {
    path: '/sg/women',
    isGuest: true,
    find: async (page) => {
      await page.getByText('TAP HERE').click();
      await page.getByLabel('refine-sortBy-img').click();
      // What stands before the box under the same parent, the surface beside it. It has to be a
      // single element, since hover refuses several.
      return page.getByRole('dialog').locator('xpath=preceding-sibling::*');
    },
    isAnswered: (page) => page.getByRole('dialog').waitFor({ state: 'detached' }),
    beneath: /SGD/,
  },
  'UPDATE saves a size and puts nothing into the bag': {
    path: '/account/wishlist',
    find: async (page) => {
      // A first size moves the button down, another one doesn't.
      const saved = page.getByRole('radio', { checked: true }).first();
      await saved.locator('xpath=following::*[@role="radio"][1]').click();
      return findButtons(page, 'UPDATE');
    },
    isAnswered: async (page) => {
      // The button and the box go separately, and both have to be gone before the page below is
      // looked at.
      await page.getByText('UPDATE', { exact: true }).waitFor({ state: 'detached' });
      await page.getByRole('dialog').waitFor({ state: 'detached' });
    },
    beneath: /^ADD TO BAG$/,
  },
  'STOP leaves the result to be read': {
    path: '/game/speeddeals',
    find: async (page) => {
      await startRound(page);
      return findButtons(page, 'STOP');
    },
    isAnswered: (page) => see(page, 'Play Again'),
    beneath: /^Play Again$/,
  },
  '"Play Again" spends no round': {
    path: '/game/speeddeals',
    find: async (page) => {
      // A round has to be played to its end first, since "Play Again" comes with the result.
      await startRound(page);
      await press(page, 'STOP');
      return findButtons(page, 'Play Again');
    },
    isAnswered: (page) => findButtons(page, 'START').waitFor(),
    beneath: /^START$/,
  },
  'CONFIRM redeems nothing yet': {
    path: '/',
    find: async (page) => {
      await openRoute(page, { name: 'referralScreen', info: { id: 'mdg' } });
      await see(page, 'HOORAY!');
      // Closes the greeting, which would otherwise lie over the button pressed next.
      await page.keyboard.press('Escape');
      await press(page, 'REDEEM IN-STORE');
      return findButtons(page, 'CONFIRM');
    },
    isAnswered: (page) => see(page, 'YES'),
    beneath: /^YES$/,
  },
  'a cross removes one piece from the bag': removeFirst('/cart'),
  'a cross removes one piece from the favourites': removeFirst('/account/wishlist'),
  'NEXT leads on by one page': {
    path: '/cart',
    find: async (page) => {
      await press(page, /^CHECKOUT/);
      await see(page, 'SHIPPING DETAILS');
      return findButtons(page, 'NEXT');
    },
    isAnswered: (page) => see(page, 'Credit or debit card'),
    beneath: /^NEXT$/,
  },
  'Back leads back by one page, and soon by another': {
    path: '/sg/women',
    find: async (page) => {
      await page.getByText('TAP HERE').click();
      await page.getByRole('link', { name: /SGD/ }).first().click();
      await findButtons(page, 'ADD TO BAG').waitFor();
      return findButtons(page, 'Back').last();
    },
    isAnswered: (page) => page.getByText(/^[\d,]+ Items$/).waitFor(),
    beneath: /^Back$/,
    ms: 250,
  },
};

/** The name of what a finger would press there. */
const readPlace = (page: Page, place: { x: number; y: number }) =>
  page.evaluate(({ x, y }) => {
    const button = document.elementFromPoint(x, y)?.closest<HTMLElement>('[role], a, button');
    return button?.ariaLabel ?? button?.innerText;
  }, place);

for (const [name, { path, isGuest, find, isAnswered, beneath, ms = 400 }] of Object.entries(TAPS)) {
  test('tapped twice, ' + name, async () => {
    const member = isGuest ? undefined : await createMember();
    if (member) {
      // Three pieces, so that after one is removed another can move up under the finger.
      await fillBag(member, 3);
    }
    const { page, errors, close } = await openApp({
      member,
      path,
      // Installed before the page's scripts run, so that their timers follow this clock and can be
      // stopped.
      prepare: (opened) => opened.clock.install(),
    });
    const target = await find(page);
    await target.hover();
    const { x, y, width, height } = (await target.boundingBox())!;
    // A box at x 100 and y 300, 200 wide and 50 high, is tapped at 220, 320. The point is fixed
    // now, because the target may be gone later.
    const place = { x: x + 0.6 * width, y: y + 0.4 * height };
    // However busy the machine is, the two halves are as far apart as they should be.
    await page.clock.pauseAt(await page.evaluate(() => Date.now() + 3000));
    await page.mouse.click(place.x, place.y);
    let passed = 0;
    // The promise is made once and raced again in each round. A round gives the page up to 300 ms
    // of real time to answer; failing that, its clock moves on by 10 ms, up to 50 ms before the
    // end of the pause.
    for (const answer = isAnswered(page).then(() => true); passed < ms - 50; passed += 10) {
      if (await Promise.race([answer, setTimeout(300, false)])) {
        break;
      }
      await page.clock.runFor(10);
    }
    // Brings the page to 20 ms before the end of the pause, however long the answer took. With ms
    // 400 and an answer after 120, it runs 260 more and stands at 380.
    await page.clock.runFor(ms - passed - 20);
    assert.equal(await readPlace(page, place), undefined);
    // From 380 to 420 in the same example, 20 ms past the end: now the button has to be there and
    // take a press.
    await page.clock.runFor(40);
    assert.match((await readPlace(page, place)) ?? '', beneath);
    assert.deepEqual(errors, []);
    await close();
  });
}

test('tapped twice, "Use my credits" is ticked and not', async () => {
  const member = await createMember(withCredits(420));
  await fillBag(member);
  const { page, close } = await openApp({
    member,
    path: '/cart',
    prepare: (opened) => opened.clock.install(),
  });
  const find = (checked: boolean) => page.getByRole('checkbox', { name: /credits/i, checked });
  // hover waits until the box stands still, so the measured place stays right for both clicks.
  await find(false).hover();
  const { x, y, width, height } = (await find(false).boundingBox())!;
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 3000));
  await page.mouse.click(x + width / 2, y + height / 2);
  await find(true).waitFor();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.clock.runFor(200);
  // Only 200 ms after the first click, within the time for which the new buttons above take no
  // press: a tick box has to follow both.
  await page.mouse.click(x + width / 2, y + height / 2);
  await find(false).waitFor();
  await close();
});

test('tapped twice under the first hint, a tab opens', async () => {
  const { page, close } = await openApp({
    path: '/sg/women',
    prepare: (opened) => opened.clock.install(),
  });
  await page.getByText('TAP HERE').waitFor();
  const { x, y, width, height } = (await page
    .getByRole('tab', { name: 'Me', exact: true })
    .boundingBox())!;
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 3000));
  await page.mouse.click(x + width / 2, y + height / 2);
  await page.getByText('TAP HERE').waitFor({ state: 'detached' });
  await page.clock.runFor(200);
  // The first click went to the hint and closed it; the second, at the same place, has to reach
  // the tab.
  await page.mouse.click(x + width / 2, y + height / 2);
  await page.getByRole('tab', { name: 'Me', exact: true, selected: true }).waitFor();
  await close();
});

test('tapped twice, a tab leads to its first page', async () => {
  const { page, openTab, close } = await openApp({
    member: await createMember(),
    path: '/account/orders',
    prepare: (opened) => opened.clock.install(),
  });
  await see(page, 'ORDERS');
  await openTab('Home');
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 3000));
  await openTab('Me');
  await page.clock.runFor(200);
  await openTab('Me');
  // The page that follows needs running timers again, which the paused clock would hold back.
  await page.clock.resume();
  await findButtons(page, 'Hi, Clara Whitmore').waitFor();
  await close();
});
