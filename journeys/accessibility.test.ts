import assert from 'node:assert/strict';
import { describe, test } from 'node:test';
import axe from 'axe-core';
import type { Page } from 'playwright-core';
import { expectManyStarts } from './browser';
import { PHONE, TABLET } from './openApp';
import { startVisit, type Visit, VISITS } from './pages';

expectManyStarts();

async function readPage(page: Page) {
  await page.waitForLoadState('networkidle');
  await page.getByRole('progressbar').first().waitFor({ state: 'hidden' });
  // In a low window, as on a phone on its side or under a large zoom, short texts scroll too.
  const { width } = page.viewportSize() ?? PHONE;
  await page.setViewportSize({ width, height: 400 });
  await page.evaluate(axe.source);
  // The brand's greys and gold are what they are, and pages of other sites are not ours to mend.
  return page.evaluate<axe.AxeResults>(
    "axe.run({ iframes: false, rules: { 'color-contrast': { enabled: false } } })",
  );
}

async function findViolations(visit: Visit) {
  const { page, waitForRequest, close } = await startVisit(visit);
  await waitForRequest('CVN_HOME_PAGE');
  // A visit may end in a restart of the app, which cuts the first reading short.
  const { violations } = await readPage(page).catch(() => readPage(page));
  await close();
  return violations
    .filter(({ impact }) => impact === 'critical' || impact === 'serious')
    .map(({ id, nodes }) => `${id}: ${nodes[0].html.slice(0, 300)}`);
}

/** What no request of its own leads to. */
const FURTHER_VISITS: Visit[] = [
  {
    name: 'consigned piece, history',
    path: '/sg/account/sell',
    request: /get_request_details/,
    steps: (page) => page.getByRole('tab', { name: 'HISTORY' }).click(),
    size: TABLET,
  },
];

describe('a screen reader and a keyboard', { concurrency: 2 }, () => {
  for (const visit of [...VISITS, ...FURTHER_VISITS]) {
    test(`${visit.name}: nothing stands in the way of a screen reader or a keyboard`, async () => {
      // The way to a request may be another one on the other kind of device.
      const sizes = visit.steps || visit.size ? [visit.size] : [PHONE, TABLET];
      const found = await Promise.all(sizes.map((size) => findViolations({ ...visit, size })));
      assert.deepEqual(found.flat(), []);
    });
  }
});
