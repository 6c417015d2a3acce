import assert from 'node:assert/strict';
import { describe, test } from 'node:test';
import type { Page, Route } from 'playwright-core';
import { answerWith, leavePicturesOut } from './openApp';
import { startVisit, type Visit, VISITS } from './pages';

leavePicturesOut();

const APOLOGY = /something is wrong|No network found/;
const SIGN_IN = /Forgot Password/i;

/** The marketplace's own answer, with every single value changed. */
const withValues = (change: (value: unknown) => unknown) => async (route: Route) => {
  const response = await route.fetch();
  // A hosted form answers with a page, which has no values to change.
  if (response.headers()['content-type']?.includes('html')) {
    return route.fulfill({ response });
  }
  const json: unknown = JSON.parse(await response.text(), (_name, value: unknown) =>
    typeof value === 'object' ? value : change(value),
  );
  await route.fulfill({ response, json });
};

interface Fault {
  name: string;
  answer: (route: Route) => Promise<void>;
  /** Nonsense may pass for a page with little on it; a failure has to be told. */
  isFailure?: boolean;
  says?: RegExp;
}

const FAULTS: Fault[] = [
  { name: 'no connection', answer: (route) => route.abort(), isFailure: true, says: APOLOGY },
  { name: '500', answer: answerWith(500, '{}'), isFailure: true, says: APOLOGY },
  { name: '502', answer: answerWith(502, '<html>Bad Gateway</html>'), isFailure: true },
  { name: '401', answer: answerWith(401, '{}'), isFailure: true, says: SIGN_IN },
  ...['{}', '[]', 'null'].map((body) => ({ name: body, answer: answerWith(200, body) })),
  { name: 'wrong types', answer: withValues((value) => (typeof value === 'string' ? 7 : 'text')) },
  { name: 'records for values', answer: withValues(() => ({})) },
  { name: 'no values', answer: withValues(() => null) },
];

const seen = (page: Page, text: RegExp) => page.getByText(text).filter({ visible: true });

async function meet(visit: Visit, fault: Fault) {
  const writes: string[] = [];
  let hasAnswered = () => {};
  const answered = new Promise<void>((resolve) => (hasAnswered = resolve));
  const { page, errors, close } = await startVisit(visit, (opened) =>
    opened.route(/^(?!.*\/(_expo|assets|images|fonts)\/)/, async (route) => {
      const request = route.request();
      const sent = `${request.method()} ${request.url()} ${request.postData() ?? ''}`.trim();
      if (request.method() === 'OPTIONS' || !visit.request.test(sent)) {
        return route.fallback();
      }
      if (request.method() !== 'GET') {
        writes.push(sent);
        // Under way while the second tap comes.
        await opened.waitForTimeout(300);
      }
      await fault.answer(route).catch(() => undefined);
      hasAnswered();
    }),
  );
  try {
    await Promise.race([answered, page.waitForEvent('close').catch(() => assert.fail('Not sent'))]);
    if (fault.isFailure) {
      const words = [fault.says ?? APOLOGY, visit.failure].flatMap((text) => text?.source ?? []);
      await seen(page, new RegExp(words.join('|'), 'i'))
        .first()
        .waitFor();
    }
    // The shell's alert comes 700 ms after a fault of the server.
    await page.waitForTimeout(fault.name === '500' ? 900 : 300);
    await page.getByRole('progressbar').first().waitFor({ state: 'hidden' });

    assert.deepEqual(errors, []);
    assert.ok(
      (await seen(page, /^(OOPS!|Error!)$/)
        .and(page.locator('[role*=dialog] *'))
        .count()) <= 1,
      'Two error boxes',
    );
    assert.ok(writes.length <= 1, 'Sent twice: ' + writes[0]);
    if (visit.never && fault.isFailure) {
      assert.equal(await seen(page, visit.never).count(), 0, 'A failure passes for an answer');
    }
  } finally {
    await close();
  }
}

for (const visit of VISITS) {
  describe(`${visit.name}: every fault ends in words and a way on`, { concurrency: 5 }, () => {
    for (const fault of FAULTS) {
      test(`${visit.name}: ${fault.name}`, () => meet(visit, fault));
    }
  });
}
