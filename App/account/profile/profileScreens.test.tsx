/*
 * Drives the profile's screens against a fake server and checks what they show, which routes they
 * open and which bodies they send. `startAs` prepares a store for a given profile with prepared
 * answers, the local helpers `open` and `send` render a screen on that store, and the tests then
 * type and press as a user would. Biometrics, system alerts and the restart are mocked, so the
 * tests set the sensor and read the alerts from the recorded calls.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { fetchBiometryType } from '../../core/platform/biometrics';
import { DeviceStore } from '../../core/platform/DeviceStore';
import { restartApp } from '../../core/platform/overTheAir';
import { showAlert } from '../../core/platform/systemAlert';
import { dispatchLoadProfileAction } from '../../core/store/dispatchLoadProfileAction';
import { ProfileActions } from '../../core/store/ProfileActions';
import { reply } from '../../core/testing/fakeServer';
import type { RouteProps } from '../../shell/routes/RouteProps';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { FailureBoxes } from '../../shell/tabs/FailureBoxes';
import { ANN, GUEST, pause, press, refuse, startAs, type } from '../account.testing';
import { askForRestart } from '../logic/askForRestart';
import { ChangePasswordScreen } from './ChangePasswordScreen';
import { buildShortcutRows } from './logic/buildShortcutRows';
import { ProfileDetailScreen } from './ProfileDetailScreen';
import { ProfileScreen } from './ProfileScreen';
import { QrCodeScreen } from './QrCodeScreen';
import { switchLanguage } from './requests/switchLanguage';

jest.mock('../../core/platform/biometrics');
jest.mock('../../core/platform/systemAlert');
// The factory replaces the whole module, so a restart is merely counted.
jest.mock('../../core/platform/overTheAir', () => ({ restartApp: jest.fn() }));

/** Does what the code's screen does with a verified code. */
async function handBackCode(view: ReturnType<typeof renderScreen<RouteProps>>) {
  // The code's screen itself is not used. Its route carries the `updateOTP` callback, which is
  // called directly, and only then does the navigator go back, so the waiting screen has the code
  // when it is on top again.
  const top = view.getRoutes().at(-1);
  expect(top?.name).toBe('verifyMobileNumber');
  await act(async () => {
    // The `expect` above has already failed for another route; this check only narrows the type so
    // that `updateOTP` can be read.
    if (top?.name === 'verifyMobileNumber') {
      top.updateOTP?.('123456');
    }
    view.navigator.back();
  });
}

beforeEach(() => {
  jest.useFakeTimers();
  // Some tests read `showAlert` calls by index and count restarts, so the recorded calls must
  // start empty each time.
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

describe('the me tab', () => {
  // Each line holds the country, the tablet flag, the Macau flag and the expected rows, with the
  // labels of a row joined by spaces. The Macau user in HK keeps White Glove but has no Sell.
  test.each([
    ['SG', false, false, ['Wishlist Orders Credits', 'White Glove Sell Addresses']],
    ['SG', true, false, ['Wishlist Orders Credits Addresses White Glove Sell']],
    ['HK', false, true, ['Wishlist Orders Credits', 'White Glove Addresses']],
    ['JP', false, false, ['Wishlist Orders Credits', 'Addresses']],
  ])(
    'has its shortcuts in %s (tablet: %s, Macau: %s)',
    (countryCode, isTablet, IsMacauUser, rows) => {
      const built = buildShortcutRows({ countryCode, isTablet, profile: { IsMacauUser } });
      expect(built.map((cells) => cells.map(({ label }) => label).join(' '))).toEqual(rows);
    },
  );

  // Sensor and login method are set before the screen is rendered and focused, so that it finds
  // them there. The token request accepts only the password `right`.
  async function open(sensor: 'Fingerprint' | 'FaceID', method: 'email' | 'apple') {
    jest.mocked(fetchBiometryType).mockResolvedValue(sensor);
    const { testStore } = await startAs(ANN, {
      'POST sg/token': ({ body }: { body: { password: string } }) =>
        body.password === 'right' ? { access_token: 'ann' } : refuse('ATH-1000', 'Wrong'),
    });
    await DeviceStore.setLoginMethod(method);
    await DeviceStore.setFingerprintLogin(false);
    const view = renderScreen(ProfileScreen, { name: 'profile' }, testStore);
    await view.focus();
    return view;
  }

  // Each pair breaks one condition alone: Face ID with an e-mail login, then a fingerprint sensor
  // with a login by Apple.
  test.each([
    ['FaceID', 'email'],
    ['Fingerprint', 'apple'],
  ] as const)('offers no quick sign-in for %s and %s', async (sensor, method) => {
    await open(sensor, method);
    expect(screen.queryByText('Fingerprint Login')).toBeNull();
  });

  test('stores a password only once it is proved, and asks again after a manual sign-in', async () => {
    const view = await open('Fingerprint', 'email');
    const switchOn = () =>
      fireEvent(screen.getByLabelText('Fingerprint Login'), 'valueChange', true);
    switchOn();
    type('Password', 'wrong');
    await press('SUBMIT');
    screen.getByText('Wrong');
    // `false` is what the device store gives while no credentials are stored, so the refused
    // password has left no trace.
    expect(await DeviceStore.getLoginCredentials()).toBe(false);

    await pause();
    type('Password', 'right');
    await press('SUBMIT');
    await press('OK');
    await pause();
    expect(await DeviceStore.getLoginCredentials()).toEqual({
      username: 'ann@x.io',
      password: 'right',
    });
    expect(screen.getByLabelText('Fingerprint Login').props.value).toBe(true);

    // Takes the part of a manual sign-in: the setting goes off in the store, behind the screen's
    // back, and the new focus lets the screen notice. The password box must then open empty,
    // without the `right` typed before.
    await DeviceStore.setFingerprintLogin(false);
    await view.focus();
    switchOn();
    expect(screen.getByLabelText('Password').props.value).toBe('');
  });

  test('restarts for a language only when that is saved', async () => {
    // A promise runs its executor at once, so `finishSaving` already holds the real resolver when
    // the alert's button is pressed. The test can thus press first and let the saving end later.
    let finishSaving: (value?: unknown) => void = () => undefined;
    askForRestart(new Promise((resolve) => (finishSaving = resolve)));
    // The third argument of `showAlert` is the list of buttons, and the first of them is pressed
    // here.
    await act(async () => jest.mocked(showAlert).mock.calls[0][2]?.[0].onPress?.());
    expect(restartApp).not.toHaveBeenCalled();
    await act(async () => finishSaving());
    expect(restartApp).toHaveBeenCalledTimes(1);

    // This is the second alert, hence index 1 below. The count of restarts must stay at one,
    // because this saving fails.
    askForRestart(Promise.reject(new Error('Not saved')));
    await act(async () => jest.mocked(showAlert).mock.calls[1][2]?.[0].onPress?.());
    expect(restartApp).toHaveBeenCalledTimes(1);
  });

  // A refusal with words of its own shows exactly those, which is why the first pattern is
  // anchored at both ends. An answer with a bare status falls back to the general message.
  test.each([
    [refuse('', 'Closed for tonight', 500), /^Closed for tonight$/],
    [reply(500), /something is wrong/],
    [reply(503), /something is wrong/],
  ])('says so in one box when a language is not saved (%#)', async (answer, words) => {
    const { testStore } = await startAs(ANN, { 'PUT sg/profile': answer });
    // Mounted along with the switch so that a second box for the same failure would show up in the
    // calls.
    render(<FailureBoxes />);
    await act(async () => testStore.dispatch(switchLanguage('English')));
    await pause();
    // The question about the restart comes first, and everything after it is a failure. Comparing
    // with a list of one entry is what proves that there is a single box.
    const [restart, ...failures] = jest.mocked(showAlert).mock.calls.map((each) => each[1]);
    expect(restart).toMatch(/restart the app/);
    expect(failures).toEqual([expect.stringMatching(words)]);
  });
});

describe("the profile's form", () => {
  // Passes on what `renderScreen` gives and adds `getBodies`, with which the tests read the bodies
  // sent to a path.
  async function open(profile: object, answers: Record<string, unknown>) {
    const { testStore, getBodies } = await startAs(profile, answers);
    return {
      ...renderScreen(ProfileDetailScreen, { name: 'profileDetail' }, testStore),
      getBodies,
    };
  }

  test('sends nothing without a name', async () => {
    const { getBodies } = await open(ANN, {});
    type('First Name', '');
    type('Last Name', '');
    await press('SAVE PROFILE');
    screen.getByText('Please input your first name');
    // `checkNames` reports one name at a time, so the last name stays unmentioned although it is
    // empty too.
    expect(screen.queryByText('Please input your last name')).toBeNull();
    expect(getBodies('profile')).toEqual([]);
  });

  // One field has no entry in `ProfileField` and the other has one. `getByText` throws on two
  // matches, so the message must appear in exactly one place either way.
  test.each(['profile.IdentityNumber', 'profile.FirstName'])(
    'says once what is wrong with %s',
    async (field) => {
      await open(ANN, { 'PUT sg/profile': refuse('PRO-1000', 'Not valid', 400, field) });
      await press('SAVE PROFILE');
      screen.getByText('Not valid');
    },
  );

  test("a guest's gaps are never saved over the data of the member who has signed in", async () => {
    const member = { ...ANN, LastName: '', IdentityNumber: 'S1', Gender: 'Female' };
    const view = await open(GUEST, { 'GET sg/profile': member, 'PUT sg/profile': reply(400) });
    type('First Name', 'Annie');
    type('Last Name', 'Lim');
    type('Email Address', 'other@x.io');
    // Loads the member into the store while the guest's form is still open, without going through
    // a sign-in screen.
    await act(async () => {
      await view.testStore.dispatch(
        ProfileActions.ActionCreator.loadProfile(dispatchLoadProfileAction),
      );
    });
    await press('SAVE PROFILE');
    expect(view.getBodies('profile')).toMatchObject([
      {
        FirstName: 'Ann',
        LastName: 'Lim',
        EmailAddress: 'ann@x.io',
        IdentityNumber: 'S1',
        Gender: 'Female',
        PhoneNumber: { Number: '81234567', CountryCode: '65' },
      },
    ]);
  });

  test('whoever has signed in over it finds the pickers at what is their own', async () => {
    const PhoneNumber = { Number: '123456', CountryCode: '60', CountryIsoCode: 'MY' };
    const member = { ...ANN, Language: 'ms', PhoneNumber };
    const view = await open({ ...GUEST, Language: 'en' }, { 'GET sg/profile': member });
    await act(async () => {
      await view.testStore.dispatch(
        ProfileActions.ActionCreator.loadProfile(dispatchLoadProfileAction),
      );
    });
    // Each picker is opened and closed with DONE, with nothing chosen. The button keeps its words
    // only if the picker started at the member's own value and not at the guest's.
    for (const field of ['Choose a country, +60', 'Language Preference, Melayu']) {
      await press(field);
      await press('DONE');
      await pause();
      screen.getByRole('button', { name: field });
    }
  });

  test('links a first address once, also for a member without a number', async () => {
    // The first save fails after the address has been linked, and the second succeeds. Pressing
    // again must repeat the save but not the link.
    const answers = [reply(400), {}];
    const view = await open(
      { ...ANN, Email: '', PhoneNumber: null },
      { 'POST sg/profile/linkemail': {}, 'PUT sg/profile': () => answers.shift() },
    );
    type('Email Address', 'new@x.io');
    await press('SAVE PROFILE');
    screen.getByText(/something is wrong/);
    await pause();
    await press('SAVE PROFILE');
    // Without a number, `PhoneNumber` carries the dialling code alone.
    expect(view.getBodies('profile/linkemail')).toEqual([
      { EmailAddress: 'new@x.io', CountryIsoCode: 'SG', PhoneNumber: { CountryCode: '65' } },
    ]);
    expect(view.getBodies('profile')).toHaveLength(2);
    expect(view.getRoutes().at(-1)?.name).toBe('profile');
  });

  test('sends a code with the number that it proves, and with no other', async () => {
    // The answers are used up in this order: a code is asked for, the number is refused as taken,
    // and the last save simply fails.
    const answers = [refuse('PRO-1042', 'Confirm'), refuse('PRO-1041', 'Taken'), reply(400)];
    const view = await open(ANN, { 'PUT sg/profile': () => answers.shift() });
    // The hyphen is gone by the time the number is sent: the second body has 9111.
    type('Contact Number', '9-111');
    await press('SAVE PROFILE');
    await handBackCode(view);
    screen.getByText('Taken');
    await press('OK');
    await pause();
    type('Contact Number', '9222');
    await press('SAVE PROFILE');

    // The first body goes out before there is a code, and the second carries it for 9111. The
    // third holds 9222, which the code doesn't prove, so `findCode` finds nothing for it.
    const [first, second, third] = view.getBodies('profile');
    expect(first).not.toHaveProperty('Challenge');
    expect(second).toMatchObject({ Challenge: '123456', PhoneNumber: { Number: '9111' } });
    expect(third).not.toHaveProperty('Challenge');
  });
});

describe('changing the password', () => {
  // Fills in the three boxes and presses the button, on a server that accepts everything.
  // `getChanges` is a function so that a request sent after the call, once a code is handed back,
  // is seen as well.
  async function send(loginMethod: 'Email' | 'Phone', [current, next, again]: string[]) {
    const { testStore, getBodies } = await startAs(ANN, {
      'POST sg/profile/resetpassword': {},
      'POST sg/profile/setpassword': { Resource: 'new' },
    });
    const phone = { phoneCountryCode: '65', phoneNumber: '8123', isoCode: 'SG' };
    const view = renderScreen(
      ChangePasswordScreen,
      { name: 'changePassword', loginMethod, ...phone },
      testStore,
    );
    type('Current Password', current);
    type('New Password', next);
    type('Confirm New Password', again);
    await press('CHANGE PASSWORD');
    return { ...view, getChanges: () => getBodies('profile/setpassword') };
  }

  // A new password of spaces alone is refused like a missing one, and the repetition must match in
  // upper and lower case too.
  test.each([
    [['', '', ''], /wrong password/],
    [['old', ' ', ' '], /match your new password/],
    [['old', 'new', 'New'], /match your new password/],
  ])('%j is not sent', async (passwords, message) => {
    const { getChanges } = await send('Email', passwords);
    screen.getByText(message);
    expect(getChanges()).toEqual([]);
  });

  test('trims the new one, as the sign-in will', async () => {
    const { getChanges, getRoutes } = await send('Email', ['old ', ' a b ', ' a b ']);
    // The old password goes out as typed, with its trailing space. Only the ends of the new one
    // are trimmed; the space inside `a b` stays.
    expect(getChanges()).toEqual([{ OldPassword: 'old ', Password: 'a b' }]);
    expect(getRoutes()).toHaveLength(1);
  });

  test('waits for the code of a member who signs in by mobile number', async () => {
    const view = await send('Phone', ['old', 'new', 'new']);
    // Nothing may be sent before the code is there; afterwards the same change goes out with it.
    expect(view.getChanges()).toEqual([]);
    await handBackCode(view);
    expect(view.getChanges()).toMatchObject([{ Challenge: '123456', IdentityProvider: 'Phone' }]);
    expect(view.getRoutes()).toHaveLength(1);
  });
});

// The slash and the question mark are encoded, so the id remains a single file name inside
// `member_qrcode` and can't start a query.
test("a member's id can't lead the QR code's address elsewhere", () => {
  renderScreen(QrCodeScreen, { name: 'qrCode', code: '../a?b' });
  expect(screen.getByLabelText('QR code').props.source.uri).toMatch(
    /\/member_qrcode\/\.\.%2Fa%3Fb\.png$/,
  );
});
