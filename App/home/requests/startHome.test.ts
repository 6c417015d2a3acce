/*
 * Runs the start of the app against a fake server and checks the order of requests, the callbacks
 * between them and where a failure ends the chain. The helper `start` lays a test's answers over
 * the usual ones, dispatches `startHome` on a new store and returns the outcome, the noted steps
 * and the requests sent. Device storage and the API client outlive a single start, so tests clear
 * what they would otherwise pass on.
 */
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ApiClient } from '../../core/api/ApiClient';
import { AppVersion } from '../../core/platform/AppVersion';
import { DeviceStore } from '../../core/platform/DeviceStore';
import { keyValueStorage } from '../../core/platform/keyValueStorage';
import { createTestStore } from '../../core/testing/createTestStore';
import { fakeServer, reply } from '../../core/testing/fakeServer';
import { reportAppUpdate, startHome } from './startHome';

const PROFILE = 'GET sg/profile';
const CONFIGURATION = 'GET sg/configuration?platform=MBL&locale=sg';
const MENU = 'GET sg/cms?contentType=CVN_SITE_CHROME&platform=MBL';
const HOME = 'GET sg/cms?contentType=CVN_HOME_PAGE&countryCode=SG&platform=MBL';
const PROMOTION = 'GET sg/sellback/promote';

const ANSWERS = {
  [PROFILE]: {
    Locale: 'sg',
    CountryId: 1,
    CountryIsoCode: 'SG',
    CurrencyIsoCode: 'sgd',
    ApiToken: 'tok1',
  },
  [CONFIGURATION]: { Countries: [{ Id: 1, IsoCode: 'SG' }] },
  [MENU]: { Menu: [] },
  [HOME]: { HeroBanners: [] },
  [PROMOTION]: {},
};

/** Runs the start and notes, between the requests, what the screen was told. */
async function start(answers: Record<string, unknown> = {}) {
  const steps: string[] = [];
  const store = createTestStore();
  const requests = fakeServer({ ...ANSWERS, ...answers });
  // The last path is read when the callback runs, not when it is made. "content after" the home
  // request therefore shows that the promotion had not been asked for yet.
  const note = (step: string) => () =>
    steps.push(`${step} after ${requests.map(({ path }) => path).at(-1)}`);
  const outcome = await store
    .dispatch(
      startHome({
        onPreviewRead: () => undefined,
        onContent: note('content'),
        resumePayment: ({ orderId }) => steps.push('payment of ' + orderId),
        openLaunchLink: note('launch link'),
      }),
    )
    .then(
      () => 'done',
      () => 'failed',
    );
  // The start doesn't wait for its background work. One turn of the timer lets the promotion
  // request go out before the list is read.
  await new Promise((resolve) => setTimeout(resolve));
  const sent = requests
    .map(({ method, path }) => `${method} ${path}`)
    .filter((request) => !request.includes('translation'));
  return { outcome, steps, sent, requests };
}

// A token left from another test would show in the first request's header, which must be empty,
// and a stored version could make a start report an update.
beforeEach(async () => {
  ApiClient.clearAPIToken();
  await keyValueStorage.removeItem('stored-app-versions');
});

test('profile, configuration, menu and content come in turn, and the launch link after them', async () => {
  const { outcome, steps, sent, requests } = await start();
  expect(outcome).toBe('done');
  expect(sent).toEqual([PROFILE, CONFIGURATION, MENU, HOME, PROMOTION]);
  expect(requests[0].headers.Authorization).toBe('');
  expect(requests.at(-1)?.headers.Authorization).toBe('Bearer tok1');
  // The noted paths carry no method, so the four characters of "GET " are cut off before
  // comparing.
  expect(steps).toEqual([`content after ${HOME.slice(4)}`, `launch link after ${HOME.slice(4)}`]);
  expect(await DeviceStore.loadCart()).toEqual({ currency: 'SGD' });
});

test('a charge that was cut off with the app is taken up after the profile, by its own member', async () => {
  const isMember = { ...ANSWERS[PROFILE], AuthenticationStatus: 'Authenticated' };
  await DeviceStore.saveCharge('CV-1', { orderId: 9, intentId: 'pi_1' });
  const startAs = (ExternalId: string) => start({ [PROFILE]: { ...isMember, ExternalId } });
  // The charge was saved for CV-1. CV-2 gets just content and launch link, while CV-1 gets the
  // payment first and then the same two steps as an ordinary start.
  expect((await startAs('CV-2')).steps).toHaveLength(2);
  expect((await startAs('CV-1')).steps).toEqual(['payment of 9', ...(await start()).steps]);
});

test.each([
  ['profile', PROFILE, [PROFILE]],
  ['content', HOME, [PROFILE, CONFIGURATION, MENU, HOME]],
])('a failed %s ends the start: no launch link, no promotion', async (_name, request, sent) => {
  // Arrays are compared whole here, so one more request, such as the promotion, would fail the
  // test.
  const result = await start({ [request]: reply(500) });
  expect(result).toMatchObject({ outcome: 'failed', steps: [], sent });
});

// The menu's promise is not awaited by the start, so its failure can't end the chain.
test('without a menu the start goes on', async () => {
  expect((await start({ [MENU]: reply(500) })).outcome).toBe('done');
});

test('a test build asks the server that it was pointed at, from the first request on', async () => {
  const setAPIUrl = jest.spyOn(ApiClient, 'setAPIUrl').mockImplementation(() => undefined);
  await DeviceStore.setConsApiUrl('SIT');
  const requests = fakeServer(ANSWERS);
  // Checks at the moment of the call that no request has gone out yet. If one had, the expectation
  // would throw inside the start and reject the dispatch.
  setAPIUrl.mockImplementation(() => expect(requests).toHaveLength(0));
  await createTestStore()
    .dispatch(
      startHome({
        onPreviewRead: jest.fn(),
        onContent: jest.fn(),
        resumePayment: jest.fn(),
        openLaunchLink: jest.fn(),
      }),
    )
    .finally(() => DeviceStore.removeItem('cons-api-url'));
  expect(setAPIUrl).toHaveBeenCalledWith('SIT');
});

test('an update is reported once, and a first start is none', async () => {
  const send = jest.spyOn(AnalyticsManager, 'send').mockImplementation(() => undefined);
  AppVersion.setAppVersion('4.2.0');
  await reportAppUpdate();
  // Version and label are joined by a space, which stays when there is no label. The first call
  // found nothing stored and the second found the same text, so neither sends.
  expect(await DeviceStore.getStoredVersion()).toBe('4.2.0 ');
  await reportAppUpdate();
  expect(send).not.toHaveBeenCalled();

  // Only the label changes, yet "4.2.0 v7" differs from the stored "4.2.0 ". The first call
  // reports and stores it, and the second finds it equal.
  AppVersion.setLabel('v7');
  await reportAppUpdate();
  await reportAppUpdate();
  expect(send.mock.calls).toEqual([['APP_UPDATED', { extraProps: { version: '4.2.0 v7' } }]]);
});
