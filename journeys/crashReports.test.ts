/*
 * Provokes faults in the running app and reads what its crash client sent to the marketplace's
 * /crash-reports. A reporter puts a random key into the page's main script, then asks for the
 * reports until one with that key and the expected message turns up. The key keeps tests that run
 * side by side from taking each other's reports. Its giveKey has to be in place before the page
 * loads, which is why it is handed over as prepare. The tests then check what a report tells and
 * which secrets it leaves out.
 */
import assert from 'node:assert/strict';
import { randomBytes } from 'node:crypto';
import { describe, test } from 'node:test';
import { setTimeout as pause } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { openMeTab } from './accountSteps';
import { createMember, openApp } from './openApp';
import { openCheckout } from './openCheckout';
import { MARKETPLACE } from './ports';

interface Report {
  context: string;
  severity: string;
  user: { id?: string; email?: string };
  request: { url: string };
  exceptions: { message: string }[];
  breadcrumbs: { name: string; type: string; metaData: Record<string, string> }[];
}

const CLIENT = /\/startBrowserClient-[^/]*\.js/;
const ANALYTICS = /\/startAnalytics-[^/]*\.js/;

/**
 * Asks again 100 ms after each answer until it is truthy, for up to 30 seconds. An empty or false
 * answer counts as "not yet", and an error thrown by find ends the wait at once.
 */
async function waitUntil<Found>(what: string, find: () => Promise<Found | undefined>) {
  for (const end = Date.now() + 30000; Date.now() < end; await pause(100)) {
    const found = await find();
    if (found) {
      return found;
    }
  }
  throw new Error('Waited in vain for ' + what);
}

/** The journeys' build has no keys: this page gets one, by which its reports are found again. */
function createReporter() {
  const key = randomBytes(16).toString('hex');
  // Grows with each finished request of the page, so scripts that came before waitForStart was
  // called count as well.
  const loaded = new Set<string>();
  return {
    // Gives back the promise of the route, so whoever awaits it knows that the main script can't
    // slip past unchanged.
    giveKey: (page: Page) =>
      page
        .on('requestfinished', (request) => loaded.add(request.url()))
        .route(/\/index-[^/]*\.js/, async (route) => {
          const response = await route.fetch();
          // If the script doesn't hold this exact text, the body stays as it was, no report bears
          // the key, and waitForReport runs into its time limit.
          const body = (await response.text()).replace(
            'bugsnagApiKey:""',
            `bugsnagApiKey:"${key}"`,
          );
          // Status and headers are those of the fetched answer; only the body is replaced.
          await route.fulfill({ response, body });
        }),

    /** The client, and the usage reports, which tell it who the member is. */
    async waitForStart() {
      const isLoaded = (script: RegExp) => [...loaded].some((address) => script.test(address));
      await waitUntil('the scripts', async () => [CLIENT, ANALYTICS].every(isLoaded));
    },

    waitForReport: (message: string) =>
      waitUntil('a report of ' + message, async () => {
        const answer = await fetch(MARKETPLACE + '/crash-reports');
        // Entries with another key shrink to an empty list, and the rest are joined into one list
        // of events. The first with the message in its first exception is taken; undefined makes
        // waitUntil ask again.
        return ((await answer.json()) as { apiKey: string; events: Report[] }[])
          .flatMap(({ apiKey, events }) => (apiKey === key ? events : []))
          .find(({ exceptions }) => exceptions[0].message.includes(message));
      }),
  };
}

/**
 * Thrown from a timer, the error reaches the page as an uncaught one. Thrown directly, it would
 * reject this evaluate and fail the test instead.
 */
const crash = (page: Page) => page.evaluate('setTimeout(() => { throw new Error("Crashed") })');

/**
 * The latest matching crumb wins. The name is checked first, so metaData.url is read from API
 * crumbs alone.
 */
const findCrumb = ({ breadcrumbs }: Report, path: string) =>
  breadcrumbs.findLast(({ name, metaData }) => name === 'API' && metaData.url.includes(path));

describe('crash reports', { concurrency: 3 }, () => {
  test('an unreadable answer is reported with the way to it, without token or gift code', async () => {
    const member = await createMember();
    const { giveKey, waitForStart, waitForReport } = createReporter();
    const { page, press, close } = await openMeTab({ member, prepare: giveKey });
    await waitForStart();
    await page.route(/\/vouchers\//, (route) =>
      route.fulfill({
        status: 502,
        headers: { 'access-control-allow-origin': '*' },
        body: 'No gateway for ' + route.request().url(),
      }),
    );
    await press(/^Credits/);
    await press(/^HAVE AN E-GIFT CARD/);
    await page.getByLabel('Enter unique code').pressSequentially('GIFTCQZQZQXWXWXKJKJK');
    await press('REDEEM NOW');

    const report = await waitForReport('/vouchers/- failed with status code : 502');
    assert.deepEqual([report.context, report.severity], ['Request', 'warning']);
    assert.ok(report.breadcrumbs.some(({ type }) => type === 'navigation'));
    assert.equal(findCrumb(report, '/vouchers/-')?.type, 'request');
    assert.equal(report.breadcrumbs.at(-1)?.name, 'API >= 300');
    assert.doesNotMatch(
      JSON.stringify(report),
      new RegExp(`QZQZQ|${member.token}|${member.email}`),
    );
    await close();
  });

  test('a crash after a card was saved names the member, and nothing of the card', async () => {
    const { giveKey, waitForStart, waitForReport } = createReporter();
    const shop = await openCheckout({ prepare: giveKey });
    await waitForStart();
    await shop.toPayment();
    await shop.choose('Credit or debit card');
    await shop.typeCard('5555555555554444');
    await shop.press('NEXT');
    await shop.agree();
    await crash(shop.page);

    const report = await waitForReport('Crashed');
    assert.equal(report.severity, 'error');
    assert.ok(report.user.id);
    assert.equal(findCrumb(report, 'checkout/savecard')?.metaData.body, '-');
    // The blank is optional, so the digits are found both as typed and in groups of four.
    assert.doesNotMatch(JSON.stringify(report), /5555 ?5555|adyenjs_|Clara Tan/);
    await shop.close();
  });

  test("a crash before the client has come is reported, without the launch link's token", async () => {
    const { giveKey, waitForReport } = createReporter();
    let letClientCome = () => {};
    // The executor runs at once, so letClientCome already is the real resolve when openApp starts.
    // Until it is called, the client's script is held back.
    const mayCome = new Promise<void>((resolve) => (letClientCome = resolve));
    const { page, waitForRequest, close } = await openApp({
      path: '/sg/women?token=SECRET',
      prepare: async (newPage) => {
        await giveKey(newPage);
        await newPage.route(CLIENT, (route) => mayCome.then(() => route.continue()));
      },
    });
    await waitForRequest('browse');
    await crash(page);
    // Timers of equal delay run in the order they were set, so the crash has been thrown by the
    // time this one resolves, and the client comes after it.
    await page.evaluate('new Promise((resolve) => setTimeout(resolve))');
    letClientCome();

    const report = await waitForReport('Crashed');
    assert.ok(report.breadcrumbs.some(({ name }) => name === 'Deeplink'));
    assert.doesNotMatch(JSON.stringify(report), /SECRET/);
    await close();
  });

  test('without a key the client is never fetched', async () => {
    const asked: string[] = [];
    const { page, close } = await openApp({
      prepare: async (newPage) => newPage.on('request', (request) => asked.push(request.url())),
    });
    // Begun before the crash, so the answer can't be missed. Its arrival shows that the page has
    // gone on to load its later scripts.
    const laterParts = page.waitForResponse(ANALYTICS);
    await crash(page);
    await laterParts;
    assert.doesNotMatch(asked.join(), /startBrowserClient|crash-reports/);
    await close();
  });
});
