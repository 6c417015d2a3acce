/*
 * Checks three rules as tables of cases: how near the slot a piece must land, which server errors
 * each view shows, and which username an Apple credential yields.
 */
import { CAPTCHA_TARGET, isInSlot } from './captchaRules';
import { readAppleIdentity } from './readAppleIdentity';
import { getShownErrors } from './signInRules';

// A threshold of 0.01 puts the slot between 7.425 and 7.575, with both ends outside. A share of
// 0.995 lands at 7.4625, which is inside.
test.each([
  [0.98, false],
  [0.99, false],
  [0.995, true],
  [1, true],
  [1.01, false],
])('a piece let go at %d of the way to the slot solves the captcha: %s', (share, isSolved) => {
  expect(isInSlot(CAPTCHA_TARGET * share, 0.01)).toBe(isSolved);
});

test.each([
  [{ Code: 'ATH-1002' }, true, true],
  [{ Code: 'PRO-1017' }, true, false],
  [{ Code: 'PRO-1037' }, false, true],
  [{ Code: 'Validation', Field: 'profile.Password' }, false, true],
  [{ Code: 'Validation', Field: 'profile.Other' }, false, false],
])('%j shows at the sign-in: %s, at the registration: %s', (entry, atSignIn, atRegistration) => {
  const isShown = (loginView: boolean) =>
    getShownErrors([{ ...entry, Message: 'No' }], loginView).length > 0;
  expect([isShown(true), isShown(false)]).toEqual([atSignIn, atRegistration]);
});

// The full name wins over the token's address, and a missing or unreadable token gives an empty
// username instead of throwing.
test.each([
  [{ fullName: 'Ann Lee', identityToken: 'a.eyJlbWFpbCI6ImFAYiJ9.c' }, 'Ann Lee'],
  [{ identityToken: 'a.eyJlbWFpbCI6ImFAYiJ9.c' }, 'a@b'],
  [{ identityToken: 'no token' }, ''],
  [{}, ''],
])("Apple's %j signs in as '%s'", (credential, username) => {
  expect(readAppleIdentity(credential).username).toBe(username);
});
