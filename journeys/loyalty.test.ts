/*
 * Follows the loyalty page on a phone as a guest and on a tablet as a member, and then checks that
 * pages which ask for a sign-in accept a refusal. `buildSteps` binds the usual moves to the page,
 * while `openTab` from `openApp` switches between tiers as well as between the app's own tabs,
 * because it finds both by the role of a tab.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { answerWith, createMember, openApp, TABLET } from './openApp';
import { buildSteps } from './steps';

const QUESTION = 'How long does my tier last?';
const ANSWER = 'For twelve months from the day on which you reached it.';

test('a guest looks through the tiers and the questions on a phone', async () => {
  const app = await openApp({ path: '/loyalty' });
  const { getButton, press, see } = buildSteps(app.page);
  const commission = 'Help: Lower white glove commission';

  await see('Free to join');
  await see('Corvane Member?');
  // The first tier shown doesn't have this benefit. Its help button appears with the tab of
  // SOLITAIRE below.
  assert.equal(await getButton(commission).count(), 0);
  await app.openTab('SOLITAIRE');
  await see('SGD 10,000');
  await press(commission);
  await see('WHITE GLOVE COMMISSION');
  await see('23% in place of 25%');
  await press('Close');

  // On the phone the questions are a page of their own behind this link; the tablet's journey
  // finds them without it.
  await app.page.getByRole('link', { name: 'To find out more, view our FAQs' }).click();
  await app.page.getByText(QUESTION).click();
  await see(ANSWER);
  assert.deepEqual(app.errors, []);
  await app.close();
});

test('a member compares the tiers on a tablet, with the questions below', async () => {
  const app = await openApp({ member: await createMember(), size: TABLET, path: '/loyalty' });
  const { getButton, press, see } = buildSteps(app.page);

  await see('Free to join');
  await see('By invitation');
  // A member has nothing to sign up for. `count` doesn't wait, so the two texts above must have
  // appeared first.
  assert.equal(await getButton('SIGN UP').count(), 0);
  await app.openTab('BLACK');
  await press('Help: Credits on every purchase');
  await see('3% of what you paid');
  await press('Close');
  await app.page.getByText(QUESTION).click();
  await see(ANSWER);

  await press('SHOP NOW TO QUALIFY');
  await app.page.getByRole('tab', { name: 'Shop', selected: true }).waitFor();
  assert.deepEqual(app.errors, []);
  await app.close();
});

// The address of a page with the request that sends it into the sign-in. `as const` keeps the
// pairs as tuples, so that `path` is typed as text and `request` as a pattern.
for (const [path, request] of [
  ['/loyalty', /CVN_HTML_LOYALTY/],
  ['/game/speeddeals', /campaign\/speeddeals/],
  ['/sg/sell/white-glove', /CVN_SELL_SERVICES_APPS/],
] as const) {
  test(`a guest who declines the sign-in that ${path} asked for isn't sent into it again`, async () => {
    // The route answers 401 as often as it is asked, so another request would bring the sign-in up
    // again.
    const app = await openApp({ path, prepare: (page) => page.route(request, answerWith(401)) });
    const { press, see } = buildSteps(app.page);
    const countRequests = () => app.getRequests().filter((sent) => request.test(sent)).length;
    await see(/Forgot Password/i);
    // Taken while the sign-in is open. The page may have asked more than once by then, so the
    // check below compares with this number and not with 1.
    const asked = countRequests();
    await press('Close');
    await app.page.getByText(/Forgot Password/i).waitFor({ state: 'detached' });
    await see('TRY AGAIN');
    // The page hears of its focus when the tab bar stands again.
    await app.page.waitForTimeout(500);
    assert.equal(countRequests(), asked);
    await app.close();
  });
}
