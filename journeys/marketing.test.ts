/*
 * Breaks the content of a marketing page in several ways and checks that the app then shows the
 * site's own page in a frame, from which the way back still works.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { answerWith, changeAnswer, openApp } from './openApp';
import { findButtons, press } from './steps';

const CONTENT = /CVN_STATIC_SCREENS/;
/**
 * Gives a function that fits `prepare`, with the answer already chosen.
 */
const withAnswer = (status: number, body: unknown) => (page: Page) =>
  page.route(CONTENT, answerWith(status, body));

/**
 * The keys name the tests; those that are whole numbers come first, so 401 and 500 run before the
 * rest. The text 'null' is sent as it is and is valid JSON without a list in it, while the wrong
 * types have an empty entry beside one with misshapen fields.
 */
const TROUBLES: Record<string, (page: Page) => Promise<unknown>> = {
  'no connection': (page) => page.route(CONTENT, (route) => route.abort()),
  '500': withAnswer(500, {}),
  '401': withAnswer(401, {}),
  'no list': withAnswer(200, 'null'),
  'wrong types': withAnswer(200, { Items: [null, { Url: 'authenticity', Title: {}, Image: [] }] }),
  'a profile without a language': (page) =>
    changeAnswer(page, /\/profile$/, (profile) => ({ ...profile, CorvaneLanguage: null })),
};

for (const [name, prepare] of Object.entries(TROUBLES)) {
  test(`a marketing page falls back on the site's own: ${name}`, async () => {
    const { page, errors, close } = await openApp({ path: '/mkt/authenticity', prepare });
    await page.locator('iframe[src$="/mkt/authenticity"]').waitFor();
    // Also holds when there is no spinner at all, so the frame is awaited first.
    await page.getByRole('progressbar').waitFor({ state: 'hidden' });
    await press(page, 'Back');
    await findButtons(page, 'Search').waitFor();
    assert.deepEqual(errors, []);
    await close();
  });
}
