/*
 * Journeys through the me tab: editing the profile, switching the language and signing out. Each
 * opens the app afresh, works it by its visible texts, and then checks the page, the marketplace's
 * API or the browser's storage.
 */
import assert from 'node:assert/strict';
import { randomInt } from 'node:crypto';
import { test } from 'node:test';
import { openMeTab } from './accountSteps';
import { callApi, createMember } from './openApp';

test('a member edits the profile, and proves a new number with a code', async () => {
  const member = await createMember();
  const { fill, press, see, enterCode, errors, close } = await openMeTab({ member });
  // The upper bound is excluded, so this gives 70000000 to 79999999, clear of the numbers that
  // drawNumber gives out.
  const number = String(randomInt(70_000_000, 80_000_000));
  await press('Hi, Clara Whitmore');
  await fill('First Name', 'Clarissa');
  await fill('Contact Number', number);
  await press('SAVE PROFILE');
  await see('+65 ' + number);
  await enterCode();
  await see('Hi, Clarissa Whitmore');
  // Asks the API too, since the page alone could show a number that was never saved.
  const profile = await callApi<{ TelephoneNumber: string }>(member, 'GET', 'profile');
  assert.equal(profile.TelephoneNumber, number);
  assert.deepEqual(errors, []);
  await close();
});

for (const who of ['guest', 'member']) {
  test(`a ${who} switches the language, and the app starts again in it`, async () => {
    const member = who === 'member' ? await createMember() : undefined;
    const { page, press, choose, close } = await openMeTab({ member });
    await press(/^Language/);
    await choose('简体中文');
    // The wait starts before the press, or a quick restart could be over unnoticed.
    await Promise.all([page.waitForEvent('load'), press(/^(OK|确定|好)/)]);
    await page.getByRole('tab', { name: '我的账户' }).waitFor();
    await close();
  });
}

test('after a sign-out nothing of the member is left, not after a restart either', async () => {
  const member = await createMember();
  const { page, press, see, openTab, close } = await openMeTab({ member });
  await press('Sign Out');
  await see("Don't miss out!");
  await page.reload();
  await openTab('Me');
  await see("Don't miss out!");
  // Read after the reload, so it also covers what a fresh start writes.
  const stored = await page.evaluate(() => JSON.stringify(localStorage));
  assert.doesNotMatch(stored, new RegExp(`Whitmore|${member.email}|${member.token}`));
  await close();
});
