/*
 * Checks that the app copes when a script that it loads separately is late or fails: the table of
 * Japanese texts, and the usage reports. Routes set in `prepare` hold back or abort the script
 * before the app can ask for it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as pause } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { changeAnswer, openApp } from './openApp';

/**
 * Matches by the start of the file's name, whatever follows the dash: "/ja-x1.js" fits.
 */
const JAPANESE_TABLE = /\/ja-[^/]*\.js/;
const ANALYTICS = /\/startAnalytics-[^/]*\.js/;

/**
 * With `times: 1` the route is used up by the first request, and the next one reaches the server.
 */
function failOnce(page: Page, address: RegExp) {
  return page.route(address, (route) => route.abort(), { times: 1 });
}

/**
 * The keys complete the titles of the tests below.
 */
const troubles = {
  'comes late': (page: Page) =>
    page.route(JAPANESE_TABLE, (route) => pause(2500).then(() => route.continue())),
  'fails once': (page: Page) => failOnce(page, JAPANESE_TABLE),
};

for (const [trouble, cause] of Object.entries(troubles)) {
  test(`a launch link's page has the member's language though the table ${trouble}`, async () => {
    let wasAsked = false;
    const { page, errors, close } = await openApp({
      path: '/sg/privacy-policy',
      prepare: async (newPage) => {
        // Once true it stays true. Without this check the test would pass untroubled if the
        // script's name no longer fitted the pattern.
        newPage.on('request', (request) => (wasAsked ||= JAPANESE_TABLE.test(request.url())));
        await changeAnswer(newPage, /\/profile$/, (user) => ({ ...user, YappnLanguage: 'ja' }));
        await cause(newPage);
      },
    });
    await page.getByRole('heading', { name: 'プライバシーポリシー' }).waitFor();
    assert.ok(wasAsked);
    assert.deepEqual(errors, []);
    await close();
  });
}

test('the usage reports are asked for again after a failed download', async () => {
  const { page, errors, close } = await openApp({
    prepare: (newPage) => failOnce(newPage, ANALYTICS),
  });
  // An aborted request gets no response, so the one awaited here belongs to a later attempt.
  assert.ok((await page.waitForResponse(ANALYTICS)).ok());
  assert.deepEqual(errors, []);
  await close();
});
