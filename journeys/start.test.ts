/*
 * Checks the order of the requests at a first start, and that a reload goes on with the same
 * token.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openApp } from './openApp';

test('a first start loads the profile, then its shop, and remembers the visitor', async () => {
  const { page, getRequests, waitForRequest, findRequest, errors, close } = await openApp();
  await page.getByRole('tab', { name: 'Sell', exact: true }).waitFor();
  await waitForRequest('sellback/promote');

  // Taken once the promotion was asked for, which has to be the last request so far.
  const requests = getRequests();
  assert.equal(requests[0], 'GET sg/profile');
  assert.equal(requests[1], 'GET sg/configuration?platform=MBL&locale=sg');
  assert.ok(requests.at(-1)?.endsWith('sg/sellback/promote'), requests.join('\n'));
  const token = findRequest('configuration')?.headers().authorization;
  // The dot asks for at least one character, so an empty token fails.
  assert.match(token ?? '', /^Bearer ./);

  await page.reload();
  await page.waitForResponse(/configuration/);
  assert.equal(findRequest('profile')?.headers().authorization, token);
  assert.deepEqual(errors, []);
  await close();
});
