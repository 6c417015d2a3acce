/*
 * Drives the screens of the mobile registration against a fake server: proving the number with a
 * one-time code, linking it to an account, and completing a new registration. A test gives
 * `startAs` the answers by method and path, renders one screen with its route, then types and
 * presses as a user would. It reads the outcome from the texts on the screen, the stack of routes
 * and the bodies that were sent. The timers are fake, and `wait` moves them on.
 */
import { act, screen } from '@testing-library/react-native';
import { reply } from '../../core/testing/fakeServer';
import type { RouteProps } from '../../shell/routes/RouteProps';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { GUEST, press, refuse, startAs, type } from '../account.testing';
import { LinkAccountScreen } from './LinkAccountScreen';
import { MobileRegistrationCompletionScreen } from './MobileRegistrationCompletionScreen';
import { VerifyMobileNumberScreen } from './VerifyMobileNumberScreen';

/**
 * The same number in two shapes: as the routes carry it here, and below as the request bodies must
 * have it.
 */
const PHONE = { phoneNumber: '12345', phoneCountryCode: '65', isoCode: 'SG' };
const SENT_PHONE = { CountryIsoCode: 'SG', PhoneNumber: { Number: '12345', CountryCode: '65' } };

/**
 * Runs inside `act` so that React has applied what the timers set off before the next check looks
 * at the screen.
 */
const wait = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('the one-time code', () => {
  test('can be sent again after three minutes, which starts the screen over', async () => {
    const { testStore, getBodies } = await startAs(GUEST, {
      'POST sg/profile/verifyotp': refuse('PRO-1036', 'Wrong code'),
      'POST sg/profile/sendregistrationotp': {},
    });
    renderScreen(VerifyMobileNumberScreen, { name: 'verifyMobileNumber', ...PHONE }, testStore);
    type('Enter Code', '111');
    await press('VERIFY');
    screen.getByText('Wrong code');
    screen.getByText(/03:00$/);
    // The count starts at 180 seconds. One second later it shows 02:59, 178 more leave 00:01, and
    // the last one brings the link.
    await wait(1);
    screen.getByText(/02:59$/);
    await wait(178);
    screen.getByText(/00:01$/);
    await wait(1);
    await press('Resend Verification Code?');

    expect(getBodies('profile/sendregistrationotp')).toEqual([SENT_PHONE]);
    screen.getByText(/03:00$/);
    expect(screen.queryByText('Wrong code')).toBeNull();
    expect(screen.getByLabelText('Enter Code').props.value).toBe('');
  });

  // In the last case the screen goes back instead of on, which leaves 'home' on top. Only there is
  // `updateOTP` called, once and with the code as its one argument.
  test.each([
    [{}, 'linkAccount', []],
    [{ isResettingPassword: true }, 'setPassword', []],
    [{ isResettingPassword: true, shouldGoBackAndPresentOTP: true }, 'home', [['123456']]],
  ])('with %j leads to %s', async (flow, next, handedBack) => {
    const { testStore } = await startAs(GUEST, { 'POST sg/profile/verifyotp': {} });
    const updateOTP = jest.fn();
    const route: RouteProps<'verifyMobileNumber'> = {
      name: 'verifyMobileNumber',
      ...PHONE,
      ...flow,
      updateOTP,
    };
    const { getRoutes } = renderScreen(VerifyMobileNumberScreen, route, testStore);
    type('Enter Code', '123456');
    await press('VERIFY');
    expect(getRoutes().at(-1)?.name).toBe(next);
    expect(updateOTP.mock.calls).toEqual(handedBack);
  });
});

describe('linking a number', () => {
  // Takes a guest through the first step, the check of the address, and returns readers for the
  // bodies sent and the route on top. The answers passed in decide how that check ends.
  async function checkAddress(answers: Record<string, unknown>) {
    const { testStore, getBodies } = await startAs(GUEST, answers);
    const view = renderScreen(
      LinkAccountScreen,
      { name: 'linkAccount', Otp: '123456', ...PHONE },
      testStore,
    );
    type('Email Address', 'ann@x.io');
    await press('LINK IT NOW');
    return { getBodies, getTop: () => view.getRoutes().at(-1)?.name };
  }

  // Only the 404 counts as an unknown address and leads on to the registration. A 401, a 503 and
  // an answer without a status stay on the screen with an apology; another status and a lost
  // connection stay without one.
  test.each([
    ['a refusal', reply(404), 'mobileRegCompletion', false],
    ['another status', { Status: 'Unknown' }, 'linkAccount', false],
    ['no status', {}, 'linkAccount', true],
    ['a 401', reply(401), 'linkAccount', true],
    ['a fault of the server', reply(503), 'linkAccount', true],
    [
      'a lost connection',
      () => {
        // `fetch` rejects with a `TypeError` when no answer arrives, so throwing one plays the
        // lost connection.
        throw new TypeError('Failed to fetch');
      },
      'linkAccount',
      false,
    ],
  ])('a check that ends in %s', async (_name, answer, top, apologises) => {
    const { getTop } = await checkAddress({ 'POST sg/profile/emailexists': answer });
    expect(getTop()).toBe(top);
    expect(screen.queryByText(/something is wrong/) !== null).toBe(apologises);
    // None of these endings has confirmed the address, so a password must not be asked for.
    expect(screen.queryByLabelText('Password')).toBeNull();
  });

  test('asks for an address where none is typed', async () => {
    const { testStore, getBodies } = await startAs(GUEST, {});
    const route = { name: 'linkAccount', Otp: '123456', ...PHONE } as const;
    const { getRoutes } = renderScreen(LinkAccountScreen, route, testStore);
    await press('LINK IT NOW');
    screen.getByText('Please input your email address.');
    // No request may go out for an empty address; the screen has to notice it first.
    expect(getBodies('profile/emailexists')).toEqual([]);
    expect(getRoutes().at(-1)?.name).toBe('linkAccount');
  });

  test('asks for the password of the checked address only, links and signs in', async () => {
    const { getBodies, getTop } = await checkAddress({
      'POST sg/profile/emailexists': { Status: 'Ok' },
      'POST sg/profile/linkphone': {},
    });
    // One letter less makes it a different address from the checked one, so the password field has
    // to go. Typing the checked address again brings the field back without another press.
    type('Email Address', 'ann@x.i');
    expect(screen.queryByLabelText('Password')).toBeNull();
    type('Email Address', 'ann@x.io');
    type('Password', 'Secret12');
    await wait(2);
    await press('LINK IT NOW');
    // The link sends the one-time code and the phone together with the address and password.
    expect(getBodies('profile/linkphone')).toEqual([
      { EmailAddress: 'ann@x.io', Password: 'Secret12', Otp: '123456', ...SENT_PHONE },
    ]);
    expect(getTop()).toBe('profile');
  });

  test('a sign-in that is refused after the link says why, and spends no second code', async () => {
    // Taken from the front, one for each request: the first sign-in is refused, the second gets
    // its token.
    const grants = [refuse('ATH-1010', 'Locked'), { access_token: 'ann' }];
    const { getBodies, getTop } = await checkAddress({
      'POST sg/profile/emailexists': { Status: 'Ok' },
      'POST sg/profile/linkphone': {},
      'POST sg/token': () => grants.shift(),
    });
    await wait(2);
    await press('LINK IT NOW');
    screen.getByText('Locked');
    await wait(2);
    await press('LINK IT NOW');
    // Two presses, but one link request. The number is already linked after the first, so the
    // second must repeat only the sign-in.
    expect(getBodies('profile/linkphone')).toHaveLength(1);
    expect(getTop()).toBe('profile');
  });
});

test('a registration without an address sends none; an expired code starts over', async () => {
  const { testStore, getBodies } = await startAs(GUEST, {
    'POST sg/profile': refuse('PRO-1036', 'Expired'),
  });
  const phoneCountry = { isoCode: 'SG', telpCountry: '65' };
  const { getRoutes } = renderScreen(
    MobileRegistrationCompletionScreen,
    { name: 'mobileRegCompletion', Otp: '123456', phoneCountry, phoneNumber: '12345' },
    testStore,
  );
  // The space after the name must be gone from the body checked below.
  type('First Name', 'Ann ');
  await press('REGISTER');
  // `toEqual` fails on an extra key that has a value, so this also proves that no address was
  // sent. The end of the invitation's code depends on tablet or phone, so only its start is
  // compared.
  expect(getBodies('profile')).toEqual([
    {
      FirstName: 'Ann',
      Challenge: '123456',
      IdentityProvider: 'Phone',
      InviteCode: expect.stringMatching(/^ios-/),
      ...SENT_PHONE,
    },
  ]);
  await press('TRY AGAIN');
  // A single route is left, so there is nothing beneath it to go back to.
  expect(getRoutes()).toHaveLength(1);
});
