/*
 * Drives the sign-in screen against a fake server and checks what it sends, what it shows and when
 * it lets the opener go on. `open` sets up the store, the answers and the screen, and returns the
 * probes the tests read. Biometrics, system alerts and Facebook are mocked. `onLoginSuccess` is
 * run as the screen goes away, so the tests unmount it themselves before they look for that call.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AppleAuthentication } from '../../core/platform/AppleAuthentication';
import { authenticate, fetchBiometryType } from '../../core/platform/biometrics';
import { DeviceStore } from '../../core/platform/DeviceStore';
import { logIn } from '../../core/platform/facebookLogin';
import { showAlert } from '../../core/platform/systemAlert';
import { reply } from '../../core/testing/fakeServer';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { ANN, GUEST, pause, press, refuse, startAs, type } from '../account.testing';
import { LoginScreen } from './LoginScreen';

// Jest lifts these calls above the imports, so `LoginScreen` gets the mocks as soon as it loads.
jest.mock('../../core/platform/biometrics');
jest.mock('../../core/platform/systemAlert');
jest.mock('../../core/platform/facebookLogin', () => ({
  hasFacebookLogin: true,
  logIn: jest.fn(),
  logOut: jest.fn(),
  fetchEmail: async () => undefined,
}));

async function open(answers: Record<string, unknown> = {}, profile: object = GUEST) {
  const { testStore, requests, getBodies } = await startAs(profile, answers);
  const onLoginSuccess = jest.fn();
  const view = renderScreen(LoginScreen, { name: 'login', onLoginSuccess }, testStore);
  // Two routes are the one beneath and the sign-in; a closed sign-in leaves a single one.
  const isOpen = () => view.getRoutes().length === 2;
  // `getGrants` is a function so that it reads the token requests at the moment of the check, not
  // those at opening.
  return { ...view, requests, onLoginSuccess, isOpen, getGrants: () => getBodies('token') };
}

// This forgets the calls but keeps the implementations: a `mockResolvedValue` lasts into later
// tests, and so does a `Once` value that was never used.
beforeEach(() => jest.clearAllMocks());
// Done here rather than in the test that uses fake timers, so that it also happens when that test
// fails.
afterEach(() => jest.useRealTimers());

test('a sign-in sends trimmed texts, loads the member, and lets the guest go on', async () => {
  const login = await open();
  type('Email', ' ann@x.io ');
  type('Password', 'open ');
  // The field keeps the trailing space, or a phrase of several words could not be typed. Trimming
  // takes place only when the form is sent.
  expect(screen.getByLabelText('Password').props.value).toBe('open ');
  type('Password', 'open sesame ');
  await press('SIGN IN');
  await waitFor(() => expect(login.isOpen()).toBe(false));

  expect(login.getGrants()).toEqual([
    { grant_type: 'password', username: 'ann@x.io', password: 'open sesame' },
  ]);
  const paths = login.requests.map(({ path }) => path);
  // Only the first two requests and the last are pinned; the ones between may change freely.
  expect([paths[0], paths[1], paths.at(-1)]).toEqual(['sg/token', 'sg/profile', 'sg/checkout']);
  // The route is gone but the component is still mounted, so the opener must not have been called
  // yet.
  expect(login.onLoginSuccess).not.toHaveBeenCalled();
  login.unmount();
  expect(login.onLoginSuccess).toHaveBeenCalledTimes(1);
});

test('whoever has a profile is signed in, also when the bag fails to load', async () => {
  // The bag is loaded last, after the profile, so its failure comes when the member is already
  // known.
  const login = await open({ 'GET sg/checkout': reply(500) });
  await press('SIGN IN');
  await waitFor(() => expect(login.isOpen()).toBe(false));
  login.unmount();
  expect(login.onLoginSuccess).toHaveBeenCalledTimes(1);
});

test('closing resumes nothing for a member whose token has expired', async () => {
  const login = await open({}, ANN);
  // No request for a token is made, so the session count stays the same. That keeps the callback
  // from running, although the store holds a member's profile.
  await press('Continue as Guest');
  login.unmount();
  expect(login.onLoginSuccess).not.toHaveBeenCalled();
});

test('another tier asks for a restart instead of going on', async () => {
  const login = await open({ 'GET sg/profile': { ...ANN, MemberType: 'Black' } });
  await press('SIGN IN');
  await waitFor(() => expect(login.isOpen()).toBe(false));
  login.unmount();
  // The alert comes from a timer that starts at the unmount, so it has to be waited for.
  await waitFor(() => expect(showAlert).toHaveBeenCalled());
  expect(login.onLoginSuccess).not.toHaveBeenCalled();
});

// The last column tells whether the server's own message appears. In the fourth row the token is
// granted and the profile load fails, which must keep the form open just like a refused password.
test.each([
  ['a listed code', { 'POST sg/token': refuse('ATH-1000', 'Wrong', 401) }, true],
  ['an unlisted code', { 'POST sg/token': refuse('XYZ-1', 'Wrong') }, false],
  ['errors that are no list', { 'POST sg/token': reply(400, { Errors: 'Wrong' }) }, false],
  ['a failed profile load', { 'GET sg/profile': refuse('ATH-1002', 'Wrong') }, true],
])('%s keeps the form', async (_name, answers, isShown) => {
  const login = await open(answers);
  type('Email', 'ann@x.io');
  await press('SIGN IN');
  await waitFor(() => expect(screen.queryByLabelText('Loading')).toBeNull());
  expect(screen.queryByText('Wrong') !== null).toBe(isShown);
  expect(screen.getByLabelText('Email').props.value).toBe('ann@x.io');
  expect(login.isOpen()).toBe(true);
});

// True means that the form apologises. `ATH-1000` with the text `Wrong` needs no apology, because
// that text is shown; with an empty text there is nothing to show, so the apology steps in. An
// answer of `{}` is no refusal, yet it counts as a failure too.
test.each([
  [reply(502), true],
  [reply(401), true],
  [{}, true],
  [reply(400), true],
  [refuse('XYZ-1', 'Wrong'), true],
  [refuse('XYZ-1', 'Wrong', 401), true],
  [refuse('ATH-1000', ''), true],
  [refuse('ATH-1000', 'Wrong'), false],
  [refuse('XYZ-1', 'Wrong', 500), false],
  [reply(500), false],
])(
  'the form apologises for what neither server nor shell explains: %j',
  async (answer, isShown) => {
    await open({ 'POST sg/token': answer });
    await press('SIGN IN');
    await waitFor(() => expect(screen.queryByLabelText('Loading')).toBeNull());
    expect(screen.queryByText(/something is wrong/) !== null).toBe(isShown);
  },
);

test('a registration whose e-mail fails says so, and then asks for the e-mail alone', async () => {
  jest.useFakeTimers();
  // Taken from the front, one for each e-mail request: the first fails, the second succeeds.
  const answers = [reply(503), { Resource: { Email: 'ann@x.io' } }];
  const login = await open({
    'POST sg/profile': ANN,
    'POST sg/profile/sendverifyemail': () => answers.shift(),
  });
  await press('Register');
  type('Email', 'ann@x.io');
  await press('REGISTER');
  await screen.findByText(/something is wrong/);

  await pause();
  await press('REGISTER');
  await screen.findByText('EMAIL SENT');
  // The body tells the registration from loads of the profile on the same path. There must be one,
  // although REGISTER was pressed twice.
  expect(login.requests.filter(({ body, path }) => body && path === 'sg/profile')).toHaveLength(1);
});

test('an answer that comes after the screen has gone closes no other screen', async () => {
  const login = await open();
  // Pressed without waiting, so that the answers are still on their way when the screen is left.
  fireEvent.press(screen.getByRole('button', { name: 'SIGN IN' }));
  login.navigator.back();
  login.unmount();
  login.navigator.go({ name: 'search' });
  await waitFor(() => expect(login.requests.at(-1)?.path).toBe('sg/checkout'));
  // Lets outstanding promises finish first. A late `back` would take away the search screen, and
  // without this pause it could come after the check.
  await act(async () => undefined);
  expect(login.getRoutes().at(-1)?.name).toBe('search');
});

test('Facebook and Apple sign in with their tokens', async () => {
  // The first press is cancelled and sends nothing, which is why three presses give two grants.
  jest.mocked(logIn).mockResolvedValueOnce(null);
  jest.mocked(logIn).mockResolvedValueOnce({ userID: '7', accessToken: 'fb' });
  jest.spyOn(AppleAuthentication, 'isFeatureActive').mockReturnValue(true);
  // Only the middle part of the token carries data. Its `ë` takes two bytes, which makes the first
  // `?` the fifteenth byte and the end of a group of three; it is encoded as `_`, where plain
  // Base64 has `/`. The address comes out right only if both UTF-8 and the URL alphabet are
  // handled.
  jest.spyOn(AppleAuthentication, 'requestAppleAuthentication').mockResolvedValue({
    identityToken: `a.${Buffer.from('{"email":"zoë??@x.io"}').toString('base64url')}.c`,
    fullNameData: { givenName: 'Zoë' },
  });
  const login = await open({ 'POST sg/token': reply(400) });
  await press('Facebook');
  await press('Facebook');
  await press('Apple');
  expect(login.getGrants()).toEqual([
    { grant_type: 'facebook', username: '7', password: 'fb' },
    { grant_type: 'apple', username: 'zoë??@x.io', password: expect.stringMatching(/^a\./) },
  ]);
});

test('a sign-in through Facebook that gives no token ends in words, unless it was cancelled', async () => {
  // The two outcomes are used up in order: null stands for a cancelled dialog and stays silent,
  // the rejection brings the apology.
  jest.mocked(logIn).mockResolvedValueOnce(null);
  jest.mocked(logIn).mockRejectedValueOnce(new Error('No access token'));
  await open();
  await press('Facebook');
  expect(screen.queryByText(/something is wrong/i)).toBeNull();
  await press('Facebook');
  screen.getByText(/something is wrong/i);
});

test('the quick sign-in is offered for its own method, until a form is sent by hand', async () => {
  jest.mocked(fetchBiometryType).mockResolvedValue('Fingerprint');
  jest.mocked(authenticate).mockResolvedValue(true);
  await DeviceStore.setFingerprintLogin(true);
  // The stored name is a mobile number, so focusing the e-mail field must not ask for a finger.
  DeviceStore.setLoginCredentials({ username: '+60 1234567', password: 'stored' });
  const login = await open({ 'POST sg/token': refuse('ATH-1000', 'Wrong') });

  await act(async () => fireEvent(screen.getByLabelText('Email'), 'focus'));
  expect(authenticate).not.toHaveBeenCalled();

  // Somebody else's finger.
  jest.mocked(authenticate).mockResolvedValueOnce(false);
  // The single false comes before the standing true, so this attempt is turned down and sends no
  // grant.
  await press('Mobile Number');
  expect(authenticate).toHaveBeenCalledTimes(1);
  expect(login.getGrants()).toEqual([]);

  // Leaving the method and coming back makes the offer again. This time the finger is accepted and
  // the stored password goes out without a press on the button.
  await press('Email');
  await press('Mobile Number');
  await screen.findByText('Wrong');
  // A refused quick sign-in leaves the setting on; only the form sent by hand below switches it
  // off, although the server refuses that one too.
  expect(await DeviceStore.isFingerprintLoginActive()).toBe(true);

  type('Password', 'typed');
  await press('SIGN IN');
  // The second grant has the stored number because the quick sign-in had filled in the form, and
  // only the password was typed over.
  expect(login.getGrants()).toEqual([
    { grant_type: 'mobile', username: '+60 1234567', password: 'stored' },
    { grant_type: 'mobile', username: '+60 1234567', password: 'typed' },
  ]);
  expect(await DeviceStore.isFingerprintLoginActive()).toBe(false);
});

test('China signs in by mobile number, registers by e-mail and knows no Facebook', async () => {
  await open({}, { ...GUEST, CountryId: 3, CountryName: 'China' });
  // The dialling code is there before any press, so the mobile form is the one that opens first.
  screen.getByText('+86');
  expect(screen.queryByText('Facebook')).toBeNull();
  await press('Register');
  // This field belongs to the e-mail registration, which shows that the switch left the mobile
  // method behind.
  screen.getByLabelText('First Name');
  expect(screen.queryByText('or register with')).toBeNull();
});
