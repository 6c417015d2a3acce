/*
 * Drives the home screen against a fake server that records requests, covering the notification
 * bell, the launch link, returns to the screen or the foreground, and links that verify an e-mail
 * address. open() renders the screen with a fake shell and waits for its text; tests then press
 * the bell, call the screen's hooks or call the AppState listener. Where only new requests matter,
 * their number is noted after open().
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { ApiClient } from '../core/api/ApiClient';
import { DeviceStore } from '../core/platform/DeviceStore';
import { AppActions } from '../core/store/AppActions';
import { GlobalAppEmitter, GlobalAppEvent } from '../core/store/GlobalAppEmitter';
import { PendingCharges } from '../core/store/PendingCharges';
import { ProfileActions } from '../core/store/ProfileActions';
import { fakeServer, reply } from '../core/testing/fakeServer';
import { renderWithStore } from '../core/testing/render';
import type { SceneProps, ScreenInstance } from '../shell/screen/SceneProps';
import { HomeScreen } from './HomeScreen';

/**
 * Answers are keyed by method and path together, while recorded requests hold the two apart. That
 * is why tests cut off "GET " or compare endings.
 */
const HOME = 'GET sg/cms?contentType=CVN_HOME_PAGE&countryCode=SG&platform=MBL';
const MENU = 'GET sg/cms?contentType=CVN_SITE_CHROME&platform=MBL';
const UNREAD = 'GET sg/profile/notifications/unread';
const VERIFY = 'POST sg/profile/verifyemail';

const ANSWERS = {
  'GET sg/profile': {
    AuthenticationStatus: 'Authenticated',
    Locale: 'sg',
    CountryId: 1,
    CountryIsoCode: 'SG',
    UnreadNotificationCount: 3,
    Coupons: ['SAVE50'],
  },
  'GET sg/configuration?platform=MBL&locale=sg': { Countries: [{ Id: 1, IsoCode: 'SG' }] },
  [MENU]: { Menu: [] },
  [HOME]: { HeroBanners: [{ Title: 'The New Season' }] },
};

// The locale is set on ApiClient itself, not in a test's store, so it is cleared between tests.
beforeEach(() => ApiClient.setProfileLocale(undefined));

/**
 * A test's answers replace the defaults with the same key. The route comes last among the props,
 * so it can also replace parts of the fake shell, such as navigator. The words mark the end of
 * loading; a page whose content fails needs others.
 */
async function open(
  answers: Record<string, unknown> = {},
  route: object = {},
  words = 'The New Season',
) {
  const requests = fakeServer({ ...ANSWERS, ...answers });
  const go = jest.fn();
  const sceneProps = {
    navigator: { go },
    // Catches the hooks that the screen registers, so that tests can call them as the shell would.
    // It must not run before instance is declared below, and rendering comes after that.
    pushMountedScreen: (_name: string, screenInstance: ScreenInstance) => {
      instance = screenInstance;
    },
    popMountedScreen: () => undefined,
    isActiveScene: () => true,
    showTab: () => undefined,
  } as unknown as SceneProps;
  let instance: ScreenInstance = {};
  const { testStore } = renderWithStore(<HomeScreen name="home" {...sceneProps} {...route} />);
  await waitFor(() => screen.getByText(words, { includeHiddenElements: true }));
  return { go, requests, testStore, instance };
}

test('the bell shows what is unread, and what is seen no longer counts', async () => {
  await open({ [UNREAD]: [{ Title: 'Order: shipped today', MobileUrlLink: '/account/orders' }] });
  fireEvent.press(screen.getByLabelText('Notifications, 3'));
  expect(await screen.findByText('VIEW ALL')).toBeTruthy();
  expect(screen.queryByLabelText('Notifications, 3')).toBeNull();
});

test('with nothing unread the bell leads to all notifications', async () => {
  const { go } = await open({ [UNREAD]: [] });
  fireEvent.press(screen.getByLabelText('Notifications, 3'));
  await waitFor(() => expect(go).toHaveBeenCalledWith({ name: 'notificationList' }));
});

test('a failed request opens nothing and keeps the count', async () => {
  const { go, requests } = await open({ [UNREAD]: reply(500) });
  fireEvent.press(screen.getByLabelText('Notifications, 3'));
  await waitFor(() => expect(requests.at(-1)?.path).toBe(UNREAD.slice(4)));
  // So far the request is only known to be sent. This lets its answer be handled, without which
  // the checks that nothing happened could pass too early.
  await act(async () => undefined);
  expect(go).not.toHaveBeenCalled();
  expect(screen.getByLabelText('Notifications, 3')).toBeTruthy();
});

test("a failure that the shell doesn't tell is told here", async () => {
  await open({ [UNREAD]: reply(502) });
  fireEvent.press(screen.getByLabelText('Notifications, 3'));
  expect(await screen.findByText(/Looks like something is wrong/)).toBeTruthy();
});

// The empty answer would lead to the notification list, as above, if the scene were active.
test('an answer that finds the shopper elsewhere opens nothing and keeps the count', async () => {
  const { go, requests } = await open({ [UNREAD]: [] }, { isActiveScene: () => false });
  fireEvent.press(screen.getByLabelText('Notifications, 3'));
  await waitFor(() => expect(requests.at(-1)?.path).toBe(UNREAD.slice(4)));
  await act(async () => undefined);
  expect(go).not.toHaveBeenCalled();
  expect(screen.getByLabelText('Notifications, 3')).toBeTruthy();
});

// The charge is saved under the profile's ExternalId before the screen opens, and the age within
// that id keeps the rows apart. A fresh charge holds the launch link back; one that is 7,200,000
// ms old lets it through.
test.each([
  ['of the last hour', 0, 0],
  ['that nobody could settle since', 2 * 60 * 60 * 1000, 1],
])('the launch link and a charge %s', async (_name, age, opened) => {
  const charge = { orderId: 9, intentId: 'pi_1', chargedAt: Date.now() - age };
  await DeviceStore.saveCharge('CV-' + age, charge);
  const handleDeepLink = jest.fn();
  const goWhenSettled = jest.fn();
  await open(
    { 'GET sg/profile': { ...ANSWERS['GET sg/profile'], ExternalId: 'CV-' + age } },
    { initUrl: '/bags', routing: { handleDeepLink }, navigator: { goWhenSettled } },
  );
  expect(goWhenSettled).toHaveBeenCalledTimes(1);
  expect(handleDeepLink).toHaveBeenCalledTimes(opened);
  PendingCharges.cutOff();
});

test('back in the foreground the content is asked for again, the profile not', async () => {
  // Spying has to start before the screen is rendered, or its listener would go unrecorded. The
  // one registered last is taken for the screen's.
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { requests } = await open({});
  const before = requests.length;
  const [, listener] = listen.mock.calls.at(-1) ?? [];
  await act(async () => listener?.('active'));
  expect(requests.slice(before).map(({ method, path }) => `${method} ${path}`)).toEqual([HOME]);
});

test('a shop that has opened again shows itself on return to the foreground, to a guest too', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { testStore } = await open({ 'GET sg/profile': { Locale: 'sg', CountryIsoCode: 'SG' } });
  const { forceAppUpdate } = AppActions.ActionCreator;
  // The closed shop is set up by two actions; the profile is copied so that only holdingPage
  // differs.
  act(() => {
    testStore.dispatch(forceAppUpdate({ title: 'WE ARE CLOSED' }));
    const data = { ...testStore.getState().profile.data, holdingPage: true };
    testStore.dispatch({ type: ProfileActions.ActionType.FETCH_PROFILE_SUCCESS, data });
  });
  expect(screen.getByText('WE ARE CLOSED')).toBeTruthy();
  await act(async () => listen.mock.calls.at(-1)?.[1]('active'));
  expect(screen.queryByText('WE ARE CLOSED')).toBeNull();
  expect(screen.getByText('The New Season', { includeHiddenElements: true })).toBeTruthy();
  // The lower part of the page would be drawn after the test.
  screen.unmount();
});

test('nobody is told that the content could not be loaded anew', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  // The first load takes the content and the refresh takes the failure. The array found empty at
  // the end proves that the second request was sent, so the silence is not that of a refresh that
  // never ran.
  const answers = [ANSWERS[HOME], reply(500)];
  await open({ [HOME]: () => answers.shift() });
  const apologise = jest.fn();
  const subscription = GlobalAppEmitter.addListener(GlobalAppEvent.GLOBALERROR, apologise);
  await act(async () => listen.mock.calls.at(-1)?.[1]('active'));
  subscription.remove();
  expect([answers, apologise.mock.calls]).toEqual([[], []]);
  expect(screen.getByText('The New Season', { includeHiddenElements: true })).toBeTruthy();
});

test('a page that has nothing to show waits until it is seen before it asks again', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const covered = { isActiveScene: () => false };
  const { requests, instance } = await open({ [HOME]: reply(503) }, covered, 'TRY AGAIN');
  const before = requests.length;
  await act(async () => listen.mock.calls.at(-1)?.[1]('active'));
  expect(requests).toHaveLength(before);
  // Focus is told twice since the first may count as the opening visit. The check asks for more
  // requests, not for a certain number.
  await act(async () => instance.componentDidFocus?.());
  await act(async () => instance.componentDidFocus?.());
  expect(requests.length).toBeGreaterThan(before);
});

test.each([
  ['the first visit asks for nothing more', ['componentDidFocus'], []],
  // A launch link may lead away before the first focus is told.
  ['whoever comes back sees the present count', ['onLeave', 'componentDidFocus'], ['sg/profile']],
] as const)('%s', async (_name, hooks, sent) => {
  const { instance, requests } = await open();
  const before = requests.length;
  // Hooks run one at a time, each with its effects flushed, because their order matters: a focus
  // after a leave is a return.
  for (const hook of hooks) {
    await act(async () => instance[hook]?.());
  }
  expect(requests.slice(before).map(({ path }) => path)).toEqual(sent);
});

test('pages that need the profile stand while the present count is awaited', async () => {
  // The second profile answer never settles. The array found empty shows that it was asked for,
  // and isFetching must stay false meanwhile.
  const answers = [ANSWERS['GET sg/profile'], new Promise(() => undefined)];
  const { instance, testStore } = await open({ 'GET sg/profile': () => answers.shift() });
  await act(async () => instance.onLeave?.());
  await act(async () => instance.componentDidFocus?.());
  expect([answers, testStore.getState().profile.isFetching]).toEqual([[], false]);
});

test('a main menu that failed is asked for again on return', async () => {
  const { instance, requests } = await open({ [MENU]: reply(503) });
  await act(async () => instance.onLeave?.());
  await act(async () => instance.componentDidFocus?.());
  // One request comes from opening the screen and one from the return.
  expect(requests.filter(({ path }) => MENU.endsWith(path))).toHaveLength(2);
});

test.each([
  ['says so', { Resource: { IsEmailVerified: true } }, 'EMAIL VERIFIED'],
  ['shows the reason', reply(400, { Errors: [{ Message: 'Expired.' }] }), 'Expired.'],
  ['apologises without a reason', reply(400, {}), /something is wrong/],
])('a link that verifies an e-mail address %s', async (_name, answer, text) => {
  const url = '/verifyEmail/?verifyEmailToken=a1&utm_source=mail';
  const { requests } = await open({ [VERIFY]: answer }, { isFromDeeplink: true, url });
  // Only the token goes to the server; the link's other query parameter is left out.
  expect(requests.find(({ method }) => method === 'POST')?.body).toEqual({ Token: 'a1' });
  expect(await screen.findByText(text)).toBeTruthy();
  // The failure title goes with a reason from the server; success and the plain apology come
  // without it.
  expect(screen.queryByText('EMAIL VERIFICATION FAILED') !== null).toBe(text === 'Expired.');
});
