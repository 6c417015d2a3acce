import assert from 'node:assert/strict';
import { availableParallelism } from 'node:os';
import { describe, test } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import { errors as browserErrors, type Page } from 'playwright-core';
import { Deferred } from '../App/core/common/Deferred';
import { expectManyStarts } from './browser';
import { fillSignIn } from './accountSteps';
import { createMember, endSession } from './openApp';
import { type Answerer, interceptRequests } from './interceptRequests';
import { startVisit, type Visit, VISITS } from './pages';

expectManyStarts();

const APOLOGY = /something is wrong|No network found/;
const SIGN_IN = /Forgot Password/i;
/** A screen's transition, with some room. */
const TRANSITION_MS = 500;

const answerWith = (status: number, body: string) => () => Promise.resolve({ status, body });

/** The marketplace's own answer, with every single value changed. */
const withValues =
  (change: (value: unknown) => unknown): Answerer =>
  async (askServer) => {
    const own = await askServer();
    // A hosted form's page or a document has no values to change.
    if (!own.isJson) {
      return own;
    }
    const json: unknown = JSON.parse(own.body, (_name, value: unknown) =>
      typeof value === 'object' ? value : change(value),
    );
    return { ...own, body: JSON.stringify(json) };
  };

interface Fault {
  name: string;
  answer: Answerer;
  /** Nonsense may pass for a page with little on it; a failure has to be told. */
  isFailure?: boolean;
  says?: RegExp;
}

/** A proxy's, during maintenance. */
const WEB_PAGE: Fault = {
  name: 'a web page',
  answer: answerWith(200, '<html>Back soon</html>'),
  isFailure: true,
};

const FAULTS: Fault[] = [
  {
    name: 'no connection',
    answer: () => Promise.resolve(undefined),
    isFailure: true,
    says: APOLOGY,
  },
  { name: '500', answer: answerWith(500, '{}'), isFailure: true, says: APOLOGY },
  { name: '502', answer: answerWith(502, '<html>Bad Gateway</html>'), isFailure: true },
  WEB_PAGE,
  { name: '401', answer: answerWith(401, '{}'), isFailure: true, says: SIGN_IN },
  ...['{}', '[]', 'null'].map((body) => ({ name: body, answer: answerWith(200, body) })),
  { name: 'wrong types', answer: withValues((value) => (typeof value === 'string' ? 7 : 'text')) },
  { name: 'records for values', answer: withValues(() => ({})) },
  { name: 'no values', answer: withValues(() => null) },
];

/** Nobody watches these visits: their pages are laid out and take presses, but aren't painted. */
const UNPAINTED = `{
  const sheet = new CSSStyleSheet();
  sheet.replaceSync('html { opacity: 0 } [role=progressbar] * { animation: none !important }');
  document.adoptedStyleSheets = [sheet];
}`;

const seen = (page: Page, text: RegExp) => page.getByText(text).filter({ visible: true });

/** Makes the visit with its request answered here, and holds the page to what is always true. */
async function answerVisit(visit: Visit, answer: Answerer, check: (page: Page) => Promise<void>) {
  const writes: string[] = [];
  const stepsTaken = new Deferred();
  const asked = new Deferred();
  const { page, errors, close } = await startVisit(visit, async (opened) => {
    await opened.addInitScript(UNPAINTED);
    await interceptRequests(opened, visit.request, async (sent, askServer, hasToken) => {
      if (!sent.startsWith('GET')) {
        // A refused request for signing in goes out once more without the token.
        writes.push(`${hasToken ? 'With' : 'Without'} token: ${sent}`);
      }
      // Under way while a second tap comes, unless the steps themselves wait for the answer.
      await Promise.race([stepsTaken.promise, setTimeout(2000)]);
      asked.resolve();
      return answer(askServer);
    });
  });
  stepsTaken.resolve();
  try {
    await Promise.race([
      asked.promise,
      page.waitForEvent('close').catch(() => {
        throw new browserErrors.TimeoutError('Not sent');
      }),
    ]);
    await check(page);
    assert.deepEqual(errors, []);
    const boxes = seen(page, /^(OOPS!|Error!)$/).and(page.locator('[role*=dialog] *'));
    assert.ok((await boxes.count()) <= 1, 'Two error boxes');
    assert.equal(
      new Set(writes.map((sent) => sent.split(':')[0])).size,
      writes.length,
      'Sent twice: ' + writes[0],
    );
  } finally {
    await close();
  }
}

/** Gives the page the time to do something wrong with an answer; its spinners must end. */
async function settle(page: Page, answered: Promise<void>, milliseconds = 300) {
  await answered;
  await page.waitForTimeout(milliseconds);
  await page.getByRole('progressbar').first().waitFor({ state: 'hidden' });
}

function meet(visit: Visit, fault: Fault) {
  const answered = new Deferred();
  const answer: Answerer = (askServer) => fault.answer(askServer).finally(answered.resolve);
  return answerVisit(visit, answer, async (page) => {
    if (fault.isFailure) {
      const words = [fault.says ?? APOLOGY, visit.failure].flatMap((text) => text?.source ?? []);
      await seen(page, new RegExp(words.join('|'), 'i'))
        .first()
        .waitFor();
    }
    // The shell's alert comes 700 ms after a fault of the server.
    await settle(page, answered.promise, fault.name === '500' ? 900 : 300);
    if (visit.never && fault.isFailure) {
      assert.equal(await seen(page, visit.never).count(), 0, 'A failure passes for an answer');
    }
  });
}

/** The shopper presses Back while the request is under way. */
function answerLate(
  visit: Visit,
  answerer: Answerer = (askServer) => askServer(),
  check?: (page: Page) => Promise<void>,
) {
  const movedOn = new Deferred();
  const answered = new Deferred();
  const answer: Answerer = (askServer) =>
    movedOn.promise.then(() => answerer(askServer)).finally(answered.resolve);
  return answerVisit(visit, answer, async (page) => {
    await page.waitForTimeout(TRANSITION_MS);
    await page.evaluate('history.back()');
    await page.waitForTimeout(TRANSITION_MS);
    movedOn.resolve();
    await settle(page, answered.promise, TRANSITION_MS);
    await check?.(page);
  });
}

/** Whoever has asked for a change hears that it wasn't made: once, wherever the answer finds them. */
function refuseLate(visit: Visit) {
  const words = { Errors: [{ Code: 'Busy', Message: 'Back at noon.' }] };
  return answerLate(visit, answerWith(500, JSON.stringify(words)), async (page) => {
    // A hosted form says nothing that could be passed on.
    const told = seen(page, /Back at noon|form failed/);
    await told.first().waitFor();
    // The shell's alert would come 700 ms after a fault of the server.
    await page.waitForTimeout(900);
    assert.equal(await told.count(), 1);
  });
}

/** Hearts are set again after the sign-in; any other change waits for another press. */
const REPEATED = /^GET|wishlist|account\/sell .*get_|campaign.*click/;

/** A start makes a guest of its own, two need no session, and the last has no address to sign in with. */
const WITHOUT_SESSION = [
  ...['configuration', 'profile at start', 'e-mail verification'],
  ...['short link to share', 'white-glove request', 'checkout e-mail'],
];

/** Weeks later: the server knows the member no longer, who signs in and goes on. */
async function outliveSession(visit: Visit) {
  const member = await createMember(visit.account);
  await visit.before?.(member);
  const sent: string[] = [];
  let hasEnded = false;
  const { page, errors, close } = await startVisit({ ...visit, member }, async (opened) => {
    await opened.addInitScript(UNPAINTED);
    await interceptRequests(opened, visit.request, async (request, askServer) => {
      sent.push(request);
      if (!hasEnded) {
        hasEnded = true;
        await endSession(member.token);
      }
      return askServer();
    });
  });
  try {
    const signIn = await fillSignIn(page, member);
    await signIn.click();
    await signIn.waitFor({ state: 'detached' });
    await settle(page, Promise.resolve(), 1000);
    const text = await page.locator('body').innerText();
    assert.doesNotMatch(text, /something is wrong|MISMATCH|OOPS|Please sign in/);
    assert.equal(sent.length > 1, REPEATED.test(sent[0]), sent.join('\n'));
    assert.deepEqual(errors, []);
  } finally {
    await close();
  }
}

/** A visit spends a part of its time waiting. */
const concurrency = Math.ceil(1.5 * availableParallelism());

describe('every fault ends in words and a way on', { concurrency }, () => {
  for (const visit of VISITS) {
    for (const fault of FAULTS.filter((each) => each !== WEB_PAGE || !visit.isAnsweredByPage)) {
      test(`${visit.name}: ${fault.name}`, () => meet(visit, fault));
    }
    test(`${visit.name}: a late answer`, () => answerLate(visit));
    if (!visit.isGuest && !WITHOUT_SESSION.includes(visit.name)) {
      test(`${visit.name}: an ended session`, () => outliveSession(visit));
    }
    if (/^\^\(?(POST|PUT|DELETE)/.test(visit.request.source)) {
      test(`${visit.name}: a late refusal`, () => refuseLate(visit));
    }
  }
});
