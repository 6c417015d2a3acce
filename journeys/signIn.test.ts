/*
 * Takes visitors through signing in, registering and replacing a password, by e-mail and by mobile
 * number. The helpers of the Me tab open the app and return the steps that fill, press and look,
 * along with the captcha, the code and the bodies sent. Most of the tests end at the greeting with
 * the member's name, and two also check what was sent.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { drawNumber, endOwnSession, openMeTab } from './accountSteps';
import { createMember, openApp, TABLET } from './openApp';
import { buildSteps } from './steps';

/** Through the captcha and the code, to where a verified number may be linked. */
async function verifyNewNumber(number: string) {
  const app = await openMeTab();
  await app.press('REGISTER');
  await app.press('Mobile Number');
  await app.fill('Mobile Number', number);
  // REGISTER needs a solved puzzle and a full number together. A slide of 150 misses with a good
  // number, then the piece fits but the number is 1234, and both times the button stays disabled.
  // With the number restored, it can be pressed.
  await app.slidePuzzlePiece(150);
  assert.equal(await app.getButton('REGISTER').isDisabled(), true);
  await app.slidePuzzlePiece();
  await app.fill('Mobile Number', '1234');
  assert.equal(await app.getButton('REGISTER').isDisabled(), true);
  await app.fill('Mobile Number', number);
  await app.press('REGISTER');
  await app.see('+65 ' + number);
  await app.enterCode();
  await app.see('LINK ACCOUNT');
  return app;
}

test('a link that needs a member goes on after the sign-in', async () => {
  const member = await createMember();
  const { page, errors, close } = await openApp({ path: '/account/credits' });
  const { fill, press, see } = buildSteps(page);
  // The blanks around the address, and the one after the password further down, are there on
  // purpose: the sign-in has to succeed in spite of them.
  await fill('Email', ` ${member.email} `);
  await fill('Password', 'wrong');
  await press('SIGN IN');
  await see('The e-mail address or the password is wrong.');
  await fill('Password', member.password + ' ');
  await page.keyboard.press('Enter');
  await see('AVAILABLE CREDITS');
  assert.deepEqual(errors, []);
  await close();
});

test('a guest registers by e-mail on a tablet, and the password is kept nowhere', async () => {
  const { page, fill, press, see, getBody, close } = await openMeTab({ size: TABLET });
  const email = `ann${drawNumber()}@corvane.test`;
  await press('REGISTER');
  // Typed key by key, because a field that trimmed its text at each key would turn this into
  // MaryAnn, which filling it in one go would not show.
  await page.getByLabel('First Name').pressSequentially('Mary Ann');
  await fill('Last Name', 'Lee');
  await fill('Email', email);
  await fill('Password', 'Secret12');
  await press('REGISTER');
  await see(email);
  assert.deepEqual(getBody('sendverifyemail'), { Email: email });
  await press('OK');
  await see('Hi, Mary Ann Lee');
  assert.doesNotMatch(await page.evaluate(() => JSON.stringify(localStorage)), /Secret12/);
  await close();
});

test('a guest registers by mobile number, with an address that has no account', async () => {
  const number = drawNumber();
  const app = await verifyNewNumber(number);
  const { fill, press, see, getBody, close } = app;
  await fill('Email Address', `ann${number}@corvane.test`);
  await press('LINK IT NOW');
  await fill('First Name', 'Ann');
  await fill('Last Name', 'Lee');
  await fill('Password', 'Secret12');
  await press('REGISTER');
  await see('Hi, Ann Lee');
  // The comparison is exact: the number goes out with its country code and a blank, and no other
  // field is sent.
  assert.deepEqual(getBody('/token'), {
    grant_type: 'mobile',
    username: '+65 ' + number,
    password: 'Secret12',
  });

  // Nothing of the way here is left in the tab, where it would pass for the next sign-in.
  await endOwnSession(app);
  await press(/^Credits/);
  await see('Continue as Guest');
  await close();
});

test('a forgotten password is replaced with a code, and the new one signs in', async () => {
  const { email, phone } = await createMember();
  const { fill, press, see, enterCode, close } = await openMeTab();
  await press('SIGN IN');
  await press('Mobile Number');
  await press('Forgot Password?');
  await see('FORGOT PASSWORD');
  await fill('Mobile Number', phone?.Number ?? '');
  await press('RESET PASSWORD');
  await enterCode();
  await see('NEW PASSWORD');
  await fill('Password', 'open sesame');
  await press('RESET PASSWORD');
  // The reset went by mobile number, but the new password is tried with the e-mail address, so it
  // must hold for the account itself.
  await fill('Email', email);
  await fill('Password', 'open sesame');
  await press('SIGN IN');
  await see('Hi, Clara Whitmore');
  await close();
});
