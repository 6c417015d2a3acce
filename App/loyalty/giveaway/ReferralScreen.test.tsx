/*
 * Runs the connected referral screen against a fake server and a player store, with the clock set
 * to noon on 22 September 2019. openGiveaway prepares the answers, renders the screen and gives it
 * focus, which starts the first load; the tests then press their way through sign-in, copying,
 * redemption and the countdown. Two tables check the wording of the time left and which blocks
 * appear for a campaign's state and date. Timers are fake, so a tick comes only when a test lets
 * time pass.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import type { CampaignResource } from '../../core/common/types/Campaign';
import { copyText } from '../../core/platform/clipboard';
import { fakeServer, reply, unreadableReply } from '../../core/testing/fakeServer';
import { createPlayerStore, late, pass, press, signIn } from '../../Games/player.testing';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { describeTimeLeft } from './logic/countdown';
import { ReferralScreen } from './ReferralScreen';

jest.mock('../../core/platform/clipboard', () => ({ copyText: jest.fn(async () => undefined) }));

const APOLOGY = /^Oops! Looks like something is wrong/;
/**
 * Expires nine seconds after the tests' noon where local time is eight hours ahead of UTC:
 * 04:00:09Z is 12:00:09 there.
 */
const REWARD = {
  Status: 'Available',
  Type: 'UserReferral',
  Amount: 80,
  RewardEarnedBy: 'Mei',
  ExpiresAt: '2019-09-22T04:00:09Z',
};
const CAMPAIGN = {
  IsAvailable: true,
  CampaignEndsAt: '2019-09-30T12:00:00',
  CampaignHardCap: 300,
  InitialReward: 50,
  TotalAwarded: 80,
  TotalAvailable: 80,
  UrlToken: 'MINE',
  Rewards: [REWARD],
};
/**
 * The 80 has been redeemed, yet its reward stays in the list, so the history still has a line.
 */
const SPENT = { ...CAMPAIGN, TotalSpent: 80, TotalAvailable: 0 };

interface Server {
  info?: unknown;
  click?: unknown;
  redeem?: unknown;
}

/**
 * With the route's token T1, a member's first load is the click, while a guest's is the plain info
 * request. Focus is awaited because the load starts there and not on mounting.
 */
async function openGiveaway(
  { info, click = { Resource: CAMPAIGN }, redeem }: Server,
  isSignedIn = true,
) {
  const requests = fakeServer({
    'GET sg/campaign/mdg': info,
    'POST sg/campaign/mdg/click': click,
    'POST sg/campaign/mdg/redeem': redeem,
  });
  const route = { name: 'referralScreen', info: { id: 'mdg', token: 'T1' } } as const;
  const page = renderScreen(ReferralScreen, route, createPlayerStore({ isSignedIn }));
  await page.focus();
  // Reads the requests when called, so bodies sent after the opening are included.
  return { ...page, getBodies: () => requests.map(({ body }) => body) };
}

const getTab = (name: string) => screen.getByRole('tab', { name });

beforeEach(() => jest.useFakeTimers({ now: new Date(2019, 8, 22, 12) }));
afterEach(() => jest.restoreAllMocks());

test('a guest signs in, and finds the reward, the history and a link of their own', async () => {
  const { testStore, navigator, focus, getBodies } = await openGiveaway(
    {
      info: { Resource: { ...CAMPAIGN, Rewards: [] } },
      click: late({ Resource: CAMPAIGN, SuccessMessage: 'Welcome.' }),
    },
    false,
  );
  expect(getTab('HISTORY')).toBeDisabled();
  await press('SIGN IN');
  await signIn(testStore);
  // Back from the login, the screen gets focus again, but its first load has ended and it asks for
  // nothing more. The two bodies are the guest's info request, which has none, and the member's
  // click.
  navigator.back();
  await focus();
  await pass(1000);
  expect(getBodies()).toEqual([undefined, { token: 'T1' }]);
  expect(screen.getByText('HOORAY!')).toBeTruthy();
  await press('Close');
  expect(getTab('HISTORY')).toBeSelected();
  expect(screen.getByText('Mei has accepted your invite!')).toBeTruthy();
  expect(testStore.getState().campaign.data).toBeUndefined();

  const send = jest.spyOn(AnalyticsManager, 'send');
  // Refuses a single copy: the first press must leave analytics untouched, and the second goes
  // through.
  jest.mocked(copyText).mockRejectedValueOnce(new Error('The browser refused'));
  await press('Copy');
  expect(send).not.toHaveBeenCalled();
  await press('Copy');
  expect(screen.getByText('Copied')).toBeTruthy();
  expect(copyText).toHaveBeenCalledWith(
    expect.stringMatching(/\/sg\/game\/mdg\/MINE\?utm_source=int-whs2019&utm_medium=app$/),
  );
  expect(send).toHaveBeenCalledWith(ANALYTICS_EVENTS.CAMPAIGN_SHARE, { extraProps: 'clipboard' });
});

test('a load that fails without a message ends in the apology, and leads back', async () => {
  const { getRoutes } = await openGiveaway({ click: reply(503) });
  expect(screen.getByText(APOLOGY)).toBeTruthy();
  await press('Close');
  expect(getRoutes()).toHaveLength(1);
});

test.each([
  [{ Resource: SPENT }, 'SUCCESSFULLY REDEEMED', /^You've redeemed/, 'SGD 0'],
  [reply(400, { Errors: [{ Message: 'Not today.' }] }), 'OOPS!', 'Not today.', 'SGD 80'],
  [reply(503), 'OOPS!', APOLOGY, 'SGD 80'],
  [unreadableReply, 'OOPS!', APOLOGY, 'SGD 80'],
])('a redemption is sent once; the answer %j shows under %s', async (answer, title, text, left) => {
  const { getBodies } = await openGiveaway({ redeem: late(answer) });
  await press('REDEEM IN-STORE');
  await press('CONFIRM');
  // Lets time pass, because the modal shields its last step from the tap that opened it.
  await pass(500);
  const yes = screen.getByText('YES');
  // Both presses come before the answer does, so the second meets a redemption under way.
  fireEvent.press(yes);
  fireEvent.press(yes);
  await pass(1000);
  // Leaves out the click that opened the page.
  expect(getBodies().slice(1)).toEqual([{ campaignId: 'mdg' }]);
  expect([screen.queryByText(title), screen.queryByText(text)]).not.toContain(null);
  await press('Close');
  // Only the accepted redemption brings a new campaign, with 0 left; the failures keep the old one
  // and its 80.
  expect(screen.getAllByText(left)).not.toHaveLength(0);
  expect(screen.queryByLabelText('Loading')).toBeNull();
});

test('without winnings there is nothing to redeem, and the countdown aims at the end', async () => {
  await openGiveaway({ click: { Resource: SPENT } });
  await press('REDEEM IN-STORE');
  expect(screen.queryByText('CONFIRM')).toBeNull();
  // The reward's expiry at 12:00:09 is passed over, as nothing is left to spend. From noon on the
  // 22nd to noon on the 30th is 8 days.
  expect(screen.getByText('8 days 00:00:00')).toBeTruthy();
});

test("the countdown runs to the winnings' expiry, and closes the giveaway there", async () => {
  await openGiveaway({});
  expect(screen.getByText('0 day 00:00:09')).toBeTruthy();
  // After eight ticks exactly 1000 ms remain, which isn't yet less than a second. The ninth tick
  // leaves 0 and ends the countdown.
  await pass(8000);
  expect(screen.getByText('0 day 00:00:01')).toBeTruthy();
  await pass(1000);
  expect(screen.getByText('The sharing hours are over!')).toBeTruthy();
  expect(screen.getByText('22 September 2019, 12:00 PM SGT')).toBeTruthy();
  expect(getTab('HOW IT WORKS')).toBeDisabled();
});

test.each([
  [29, '1 day 05:00:00'],
  [30 * 24, '30 days 00:00:00'],
  [40 * 24, '1 month'],
  [400 * 24, '1 year'],
  [800 * 24, '2 years'],
])('%i hours read %s', (hours, text) => {
  expect(describeTimeLeft(hours * 3_600_000)).toBe(text);
});

/**
 * Each name stands for a text that gives its block away. Strings must match a whole text, the
 * pattern only a part. The expected lists below have to follow this order.
 */
const PARTS = {
  link: 'Copy',
  happy: "Looks like you're a happy shopper!",
  maximum: "You've reached the maximum amount.",
  redeem: 'REDEEM IN-STORE',
  online: 'SHOP ONLINE',
  shopping: 'START SHOPPING',
  note: /minimum net spend of SGD 500/,
  late: "You're just a little too late!",
};

test.each<[CampaignResource, number, string]>([
  [{}, 19, 'link redeem note'],
  [{ TotalAwarded: 300 }, 21, 'link maximum redeem online note'],
  [{ TotalAwarded: 300, TotalSpent: 300 }, 19, 'happy shopping'],
  [{ IsAvailable: false }, 19, 'online note'],
  [{ IsAvailable: false, Rewards: [] }, 21, 'shopping late'],
])('with %j, on %i September, the page has: %s', async (changes, day, parts) => {
  // The day is set before opening, so that the first render already goes by it.
  jest.setSystemTime(new Date(2019, 8, day));
  await openGiveaway({ click: { Resource: { ...CAMPAIGN, ...changes } } });
  const shown = Object.entries(PARTS).filter(([, text]) => screen.queryByText(text));
  expect(shown.map(([name]) => name).join(' ')).toBe(parts);
});
