/*
 * Runs the game's home, score and share screens against a fake server and a test store, and checks
 * what the player sees, where presses lead and what is sent. The home tests go through `openHome`,
 * which serves one answer on both campaign endpoints and records the request bodies. The score and
 * share tests put the campaign straight into the store. Time is faked, so late answers arrive when
 * a test lets time pass.
 */
import { screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { ANALYTICS_EVENTS } from '../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../core/analytics/AnalyticsManager';
import type { CampaignResource } from '../core/common/types/Campaign';
import { fakeServer, reply } from '../core/testing/fakeServer';
import { renderScreen } from '../shell/screen/renderScreen.testing';
import { ShareButton } from '../ui/sharing/ShareButton';
import { GameHistoryScreen } from './GameHistoryScreen';
import { GameHomeScreen } from './GameHomeScreen';
import { GameShareScreen } from './GameShareScreen';
import { createPlayerStore, late, pass, press, signIn } from './player.testing';

/**
 * A campaign in progress, with 3 rounds left and a cap of 200. The tests spread changes over it to
 * reach the other cases.
 */
const CAMPAIGN = { CampaignId: 7, IsAvailable: true, CampaignHardCap: 200, AttemptsRemaining: 3 };

beforeEach(() => jest.useFakeTimers());
// Also puts back `Platform.OS`, which the sharing test replaces.
afterEach(() => jest.restoreAllMocks());

describe('the home of the game', () => {
  // `answer` may be a value or a function; the tests with several answers pass a function that
  // yields the next one at each request.
  async function openHome(answer: unknown, isSignedIn = true) {
    const requests = fakeServer({
      'GET sg/campaign/x': answer,
      'POST sg/campaign/x/click': answer,
    });
    const route = { name: 'gameHome', type: '', info: { id: 'x', token: 'T1' } } as const;
    const home = renderScreen(GameHomeScreen, route, createPlayerStore({ isSignedIn }));
    await home.focus();
    // A function, so that a test reads the requests made up to that moment and not those at
    // opening.
    return { ...home, getBodies: () => requests.map(({ body }) => body) };
  }

  test("a guest's token is sent at the sign-in, which happens over the page", async () => {
    const { testStore, navigator, focus, getBodies } = await openHome(
      { Resource: CAMPAIGN },
      false,
    );
    expect(screen.getByText('SGD 200')).toBeTruthy();
    await press('Register');
    // `loginView: false` tells the registration apart from a plain sign-in.
    expect(navigator.getNextRoute()).toMatchObject({ name: 'login', loginView: false });
    await signIn(testStore);
    // The guest's first request has no body; the token goes out with the second, before the page
    // is focused again.
    expect(getBodies()).toEqual([undefined, { token: 'T1' }]);
    navigator.back();
    await focus();
    expect(screen.getByText('How To Play?')).toBeTruthy();
  });

  test("a member's token is sent and the visit reported once, however often the page is seen", async () => {
    const send = jest.spyOn(AnalyticsManager, 'send');
    // The delayed answer lets the second focus come while the first request is still open, and the
    // third comes after the 1000 ms.
    const { focus, getBodies } = await openHome(late({ Resource: CAMPAIGN }));
    await focus();
    await pass(1000);
    await focus();
    // One body for three focuses: neither the pending request nor the finished one is repeated.
    expect(getBodies()).toEqual([{ token: 'T1' }]);
    expect(send.mock.calls).toEqual([[ANALYTICS_EVENTS.CAMPAIGN, { extraProps: 'x' }]]);
  });

  // Playing leads to the game while a round may be left, and an unknown number of attempts counts
  // as such. It leads to the share page at 0 attempts, or once the total awarded reaches the cap,
  // here 200 of 200. The numeric id 7 becomes the string '7' in the route.
  test.each<[CampaignResource, object]>([
    [{}, { name: 'game', campaignId: '7' }],
    [{ AttemptsRemaining: undefined }, { name: 'game' }],
    [{ IsAvailable: false, Rewards: [{}] }, { name: 'game' }],
    [{ AttemptsRemaining: 0 }, { name: 'gameShare' }],
    [{ TotalAwarded: 200 }, { name: 'gameShare' }],
  ])('with %j, playing leads to %j', async (changes, route) => {
    // A change set to undefined still overrides the base value, which is how the second row
    // removes the attempts.
    const { getRoutes } = await openHome({ Resource: { ...CAMPAIGN, ...changes } });
    await press('Play Now');
    expect(getRoutes().at(-1)).toMatchObject(route);
  });

  // An empty answer, a resource that isn't an object and an unavailable campaign whose rewards
  // aren't a list all end on the same page. With a list of rewards, as in the table above, an
  // unavailable campaign can still be opened.
  test.each([{}, { Resource: 'gone' }, { Resource: { IsAvailable: false, Rewards: 'none' } }])(
    'the answer %j comes too late',
    async (answer) => {
      const { switchTab } = await openHome(answer);
      await press('Start Shopping');
      expect(switchTab).toHaveBeenCalledWith('shop');
    },
  );

  test('a failure is tried again on request and at the next focus; a refusal is shown and leads back', async () => {
    // Used up in order: the opening, the press on TRY AGAIN and the next focus take one each.
    const answers = [reply(503), reply(503), reply(400, { Errors: [{ Message: 'Not here.' }] })];
    const { focus, getRoutes } = await openHome(() => answers.shift());
    await press('TRY AGAIN');
    await focus();
    expect(screen.getByText('Not here.')).toBeTruthy();
    await press('Close');
    // One route is left after closing, so the refusal leaves no extra page behind.
    expect(getRoutes()).toHaveLength(1);
  });

  test('a sign-in that the server asked for leads to the rules, and sends the token once', async () => {
    const refusal = reply(401, { Errors: [{ Message: 'Sign in first.' }] });
    // `late` returns a function, which is called here because the array must hold the answer
    // itself.
    const answers = [refusal, late({ Resource: CAMPAIGN })()];
    const { testStore, focus, getBodies } = await openHome(() => answers.shift(), false);
    // The sign-in and the focus follow each other before the delayed answer is in, so both could
    // start a request; the bodies below show that one was sent.
    await signIn(testStore);
    await focus();
    await pass(1000);
    expect(screen.getByText('How To Play?')).toBeTruthy();
    expect(getBodies()).toEqual([undefined, { token: 'T1' }]);
  });
});

test('the score shows the winnings with their dates', () => {
  // The 50 spent and 1200 available make up the 1250 awarded. The one reward supplies the date,
  // the reading and the expiry expected below.
  const campaign = {
    TotalSpent: 50,
    TotalAvailable: 1200,
    TotalAwarded: 1250,
    CampaignHardCap: 2000,
    CampaignEndsAt: '2019-11-29',
    Rewards: [
      {
        Status: 'Available',
        Type: 'UserReferral',
        Amount: 1200,
        Info: 9050,
        RewardedAt: '2019-12-05',
        ExpiresAt: '2019-12-06',
      },
    ],
  };
  renderScreen(GameHistoryScreen, { name: 'gameHistory' }, createPlayerStore({ campaign }));
  // The period runs from the campaign's end to the reward's expiry, and the reading 9050 is
  // written as "09:050s".
  for (const text of [
    'The timer has stopped!',
    'You have winnings to spend from 29 Nov to 6 Dec 2019.',
    '5 December 2019',
    "You've achieved 09:050s",
    'Expires: 6 December 2019',
    'Start Shopping',
  ]) {
    expect(screen.getByText(text)).toBeTruthy();
  }
  // 1200 is both the available total and the amount of the single reward, hence two matches.
  expect(screen.getAllByText('SGD 1,200')).toHaveLength(2);
});

// 'sheet' stands for a button without an app of its own. In China these are weibo, wechat, qq and
// the last one, with email between them.
test.each([
  ['SG', 'android', 'facebook whatsapp instagram email sheet'],
  ['SG', 'ios', 'facebook whatsapp email sheet'],
  ['CN', 'ios', 'sheet sheet sheet email sheet'],
] as const)('sharing in %s on %s offers %s', async (country, platform, targets) => {
  const testStore = createPlayerStore({ country, campaign: CAMPAIGN });
  const { focus } = renderScreen(GameShareScreen, { name: 'gameShare' }, testStore);
  // The sharing block isn't there before the first focus, so the platform can still be replaced
  // before its targets are chosen.
  expect(screen.queryByText('Share to')).toBeNull();
  jest.replaceProperty(Platform, 'OS', platform);
  await focus();
  const buttons = screen.UNSAFE_getAllByType(ShareButton).map(({ props }) => props);
  expect(buttons.map((it) => (it.isForSpecificApp ? it.social : 'sheet')).join(' ')).toBe(targets);
  for (const { social, message, url } of buttons) {
    // The greeting tells WhatsApp's text from the common one, and both must name the campaign's
    // cap.
    expect(message).toMatch(social === 'whatsapp' ? /^Hi!.*SGD 200/ : /^Hey!.*SGD 200/);
    expect(url).toContain('/sg/game/7?');
  }
});
