/*
 * Two journeys play the campaign's game from the launch link to the prizes, one as an invited
 * player who signs in on the way, one on a tablet with a single attempt. What the screen shows is
 * compared with the requests that the app sent, and for the friend with the server's own record.
 * The rounds run in real time, so each waits for the watch before it is stopped or left.
 */
import assert from 'node:assert/strict';
import { randomUUID } from 'node:crypto';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import type { CampaignInfo } from '../App/core/common/types/Campaign';
import { callApi, createMember, openApp, TABLET } from './openApp';
import { buildSteps } from './steps';

/**
 * Matches from 01:000 to 06:999. A watch at 00:950 doesn't match yet, so a round lasts at least a
 * second before the test goes on.
 */
const waitForWatch = (page: Page) =>
  page
    .getByRole('timer')
    .filter({ hasText: /^0[1-6]:\d{3}$/ })
    .waitFor();

async function tapWithFinger(page: Page, name: string) {
  const box = (await page.getByRole('button', { name }).boundingBox())!;
  const device = await page.context().newCDPSession(page);
  // Halfway across the button but only 6 pixels below its top edge, so the touch must count near
  // the border too. The end of the touch lists no points, as no finger is left.
  const touchPoints = [{ x: box.x + box.width / 2, y: box.y + 6 }];
  await device.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
  await device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test("a friend's link, the sign-in, rounds with mouse and finger, and the prizes", async () => {
  const inviteCode = randomUUID().slice(0, 8);
  const [friend, player] = await Promise.all([createMember({ inviteCode }), createMember()]);
  const app = await openApp({ path: `/game/speeddeals/${inviteCode}?utm_source=int-bf2019` });
  const { page } = app;
  const { press, fill, see } = buildSteps(page);
  // A function, because the request exists only after a round has been stopped.
  const getReportedTime = () => app.findRequest('/useraction')!.postDataJSON().metadata.time;

  await press('Sign In');
  // The invitation isn't reported for a guest; it goes out once the player has signed in.
  assert.equal(app.findRequest('/click'), undefined);
  await fill('Email', player.email);
  await fill('Password', player.password);
  await press('SIGN IN');
  await see('How To Play?');
  assert.deepEqual((await app.waitForRequest('/click')).postDataJSON(), { token: inviteCode });

  await press('Play Now');
  await press('START');
  await waitForWatch(page);
  await press('STOP');
  await see('SGD 5');
  const shown = (await page.getByRole('timer').textContent())!;
  // The watch shows seconds and milliseconds: 03:482 becomes 03482, and so 3482.
  assert.equal(getReportedTime(), Number(shown.replace(':', '')));

  await press('Play Again');
  await tapWithFinger(page, 'START');
  await waitForWatch(page);
  await tapWithFinger(page, 'STOP');
  await page.getByRole('dialog').getByText('x1').waitFor();
  await press('View My Score');
  await see('SGD 10');
  await see(`You've achieved ${shown}s`);

  const { Resource } = await callApi<CampaignInfo>(friend, 'GET', 'campaign/speeddeals');
  assert.equal(Resource?.AttemptsRemaining, 4);
  assert.deepEqual(app.errors, []);
  await app.close();
});

test('the last round is given up on a tablet, and the link is shared for another', async () => {
  // With one attempt, leaving the round uses up the last, and the counter shows x0.
  const campaign = { attempts: 1, winnings: [], spent: 0, isApplied: false };
  const app = await openApp({
    member: await createMember({ campaign, inviteCode: 'SPEEDY' }),
    size: TABLET,
    path: '/game/speeddeals?utm_source=int-bf2019&utm_medium=app',
    prepare: (page) => page.context().grantPermissions(['clipboard-read', 'clipboard-write']),
  });
  const { page } = app;
  const { getButton, press, see } = buildSteps(page);

  await press('Play Now');
  await press('Turn sound on');
  await getButton('Turn sound off').waitFor();
  await getButton('START').press('Enter');
  await waitForWatch(page);
  await press('Back');
  await press('YES - Go Back');
  await page.getByTestId('playField').waitFor({ state: 'detached' });
  await see('x0');
  assert.deepEqual(
    app.getRequests().filter((request) => request.includes('campaign')),
    ['GET sg/campaign/speeddeals', 'POST sg/campaign/speeddeals/useraction'],
  );

  // The button is locked for a while after its first press.
  while (!(await getButton(/Copy$/).isVisible())) {
    // The short timeout ends a press on the locked button soon, and the loop looks for Copy again.
    await getButton('Play Now')
      .click({ timeout: 500 })
      .catch(() => undefined);
  }
  await press(/Copy$/);
  await see('Copied');
  // The shared address carries the member's invite code and keeps the query of the launch link.
  assert.match(
    await page.evaluate(() => navigator.clipboard.readText()),
    /\/sg\/game\/speeddeals\/SPEEDY\?utm_source=int-bf2019&utm_medium=app$/,
  );
  assert.deepEqual(app.errors, []);
  await app.close();
});
