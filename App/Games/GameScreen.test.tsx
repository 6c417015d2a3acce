/*
 * Plays rounds on the mounted game screen against a fake server, with fake timers and mocked audio
 * players. openGame mounts the screen on a store that already has a campaign, tapButton touches
 * the play field, and pass moves the clock. The tests then look at the bodies sent, at which
 * sounds play and at the route on top. Animation frames run on 20 ms timers, which makes the
 * reported times exact.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus, Dimensions } from 'react-native';
import type { CampaignResource } from '../core/common/types/Campaign';
import { keyValueStorage } from '../core/platform/keyValueStorage';
import { fakeServer, reply, unreadableReply } from '../core/testing/fakeServer';
import { renderScreen } from '../shell/screen/renderScreen.testing';
import { GameScreen } from './GameScreen';
import { createPlayerStore, late, pass, press } from './player.testing';

/** The ticking, the end of time and the win. */
let mockSounds: { playing: boolean; volume: number }[] = [];
// Jest moves this call above the imports and lets its factory use outer variables only if their
// names begin with mock. Players are kept in the order of their creation, and the tests rely on
// that order to tell the three sounds apart.
jest.mock('expo-audio', () => ({
  createAudioPlayer: () => {
    const player = {
      playing: false,
      volume: 1,
      play: () => void (player.playing = true),
      pause: () => void (player.playing = false),
      seekTo: async () => undefined,
      remove: () => undefined,
      addListener: () => ({ remove: () => undefined }),
    };
    mockSounds.push(player);
    return player;
  },
}));

const CAMPAIGN = { CampaignId: 7, CampaignHardCap: 200, AttemptsRemaining: 3 };
/**
 * The answer to a reported round: 2 of the 3 attempts are left, and a reward of 20 has been added.
 */
const WON = { Resource: { ...CAMPAIGN, AttemptsRemaining: 2, Rewards: [{ Amount: 20 }] } };

/**
 * One flag for each sound, so [true, false, false] means that only the ticking is heard.
 */
const getPlaying = () => mockSounds.map(({ playing }) => playing);

async function openGame(answer: unknown, campaign: CampaignResource = CAMPAIGN) {
  const requests = fakeServer({ 'POST sg/campaign/7/useraction': answer });
  // Clearing the earlier calls makes calls[0] below the first listener added from here on, which
  // is the one setAppState drives.
  const listen = jest.mocked(AppState.addEventListener).mockClear();
  const route = { name: 'game', campaignId: 7 } as const;
  const game = renderScreen(GameScreen, route, createPlayerStore({ campaign }));
  // Gives the stored mute choice time to be read; until then the screen shows a loading indicator
  // and there is no field to tap.
  await pass(50);
  return {
    ...game,
    getBodies: () => requests.map(({ body }) => body),
    getTop: () => game.getRoutes().at(-1)?.name,
    setAppState: (state: AppStateStatus) => act(() => listen.mock.calls[0][1](state)),
  };
}

/**
 * The field takes raw touches, so the tap is given as a position: the middle of the width and, in
 * a window 1000 high, 0.56 * 1000 + 64 = 624 from the top. The 20 ms afterwards let one frame run.
 */
async function tapButton() {
  const { width, height } = Dimensions.get('window');
  const changedTouches = [{ pageX: width / 2, pageY: 0.56 * height + 64 }];
  fireEvent(screen.getByTestId('playField'), 'responderEnd', { nativeEvent: { changedTouches } });
  await pass(20);
}

beforeEach(async () => {
  await AsyncStorage.clear();
  jest.useFakeTimers();
  // Has to follow useFakeTimers, which puts its own requestAnimationFrame in place. The id
  // returned is that of the timer, so cancelling a frame below comes down to clearTimeout.
  jest
    .spyOn(globalThis, 'requestAnimationFrame')
    .mockImplementation((frame) => Number(setTimeout(() => frame(Date.now()), 20)));
  jest.spyOn(globalThis, 'cancelAnimationFrame').mockImplementation((id) => clearTimeout(id ?? 0));
  mockSounds = [];
});

test('a stopped round is reported and celebrated, and the next begins with the rounds left', async () => {
  const { getBodies } = await openGame(WON);
  await tapButton();
  expect(getPlaying()).toEqual([true, false, false]);
  await pass(1200);
  await tapButton();
  // The first tap lets 20 ms pass and the wait adds 1200, so the second tap stops the watch at
  // 1220.
  expect(getBodies()).toEqual([{ metadata: { time: 1220 } }]);
  expect(getPlaying()).toEqual([false, false, true]);
  expect(screen.getByText('SGD 20')).toBeTruthy();
  expect(screen.getByTestId('confetti', { includeHiddenElements: true })).toBeTruthy();

  await press('Play Again');
  // The watch is back at zero, and the rounds come from the server's answer, 2 instead of 3.
  expect(['START', '000', 'x2'].map((text) => screen.queryByText(text))).not.toContain(null);
});

test.each([
  ['fails', reply(400, { Errors: [{ Message: 'No.' }] }), 'No.'],
  ['makes no sense', unreadableReply, /something is wrong/],
])(
  'a round whose report %s wins nothing, and can be played again',
  async (_name, answer, words) => {
    await openGame(answer);
    await tapButton();
    await tapButton();
    expect(screen.queryByText(/You've won/)).toBeNull();
    expect(screen.queryByTestId('confetti')).toBeNull();
    expect(getPlaying()).toEqual([false, false, false]);
    expect(['START', 'x3', words].map((text) => screen.queryByText(text))).not.toContain(null);
    // Starting the next round takes the notice off the field.
    await tapButton();
    expect(screen.queryByText(words)).toBeNull();
  },
);

test('the exit question holds the watch and the ticking', async () => {
  const { getBodies } = await openGame(WON);
  await tapButton();
  await pass(500);
  await press('Back');
  await pass(20_000);
  expect(getPlaying()).toEqual([false, false, false]);
  await press('NO - Keep Playing');
  expect(getPlaying()).toEqual([true, false, false]);
  await tapButton();
  // Had the 20 seconds under the question counted, this would be above 20000.
  expect(getBodies()).toEqual([{ metadata: { time: 500 } }]);
});

test('a round is given up once, whatever happens before the answer, and the screen is left', async () => {
  const { getBodies, getTop, setAppState } = await openGame(late(reply(400)));
  await tapButton();
  // Leaves the watch just short of its end. If the round went on by mistake, it would run out
  // during the waits below and add a second body.
  await pass(9900);
  await press('Back');
  await press('YES - Go Back');
  await press('YES - Go Back');
  await press('NO - Keep Playing');
  setAppState('active');
  await pass(900);
  // The answer is still on its way, and the screen waits for it before it leaves.
  expect(getTop()).toBe('game');
  await pass(100);
  expect(getBodies()).toEqual([{ metadata: { time: 100001 } }]);
  expect(getTop()).toBe('home');
});

test('a round that ran out under the question is not given up as well', async () => {
  const { getBodies, getTop, setAppState } = await openGame(late(WON));
  await tapButton();
  await press('Back');
  setAppState('background');
  // The return sets the watch going again although the question is still open.
  setAppState('active');
  await pass(10_100);
  await press('YES - Go Back');
  // Only the round that ran out is reported; a forfeit would have added a body with 100001.
  expect(getBodies()).toEqual([{ metadata: { time: 10020 } }]);
  expect(getTop()).toBe('home');
});

test('the answer to a forfeit leaves a screen on top alone', async () => {
  const { navigator, focus, getTop } = await openGame(late(reply(401)));
  await tapButton();
  await press('Back');
  await press('YES - Go Back');
  navigator.go({ name: 'login' });
  await pass(1000);
  // The forfeit has been answered by now, but going back at this point would close the login
  // screen instead of the game.
  expect(getTop()).toBe('login');
  navigator.back();
  // With the focus back on the game, the delayed leaving takes place.
  await focus();
  expect(getTop()).toBe('home');
});

test('time in the background does not count; time that runs out loses the round', async () => {
  const { getBodies, setAppState } = await openGame(WON);
  await tapButton();
  setAppState('background');
  await pass(20_000);
  expect(getBodies()).toEqual([]);
  setAppState('active');
  await pass(10_100);
  expect(screen.getByText(/exceeded the time limit/)).toBeTruthy();
  // The second sound, the one for the end of time, has taken over from the ticking.
  expect(getPlaying()).toEqual([false, true, false]);
});

test('without rounds the button leads to sharing', async () => {
  const { getTop, getBodies } = await openGame(WON, { ...CAMPAIGN, AttemptsRemaining: 0 });
  await tapButton();
  expect([getTop(), getBodies()]).toEqual(['gameShare', []]);
});

// Only the exact text false turns the sound on. Any other text, or a storage that can't be read,
// leaves all three sounds at volume 0.
test.each([
  ['"false"', async () => 'false', 1],
  ['another text', async () => 'no', 0],
  ['unreadable', () => Promise.reject(new Error('locked')), 0],
])('the stored mute choice is %s', async (_name, read, volume) => {
  jest.spyOn(keyValueStorage, 'getItem').mockImplementationOnce(read);
  await openGame(WON);
  expect(mockSounds.map((sound) => sound.volume)).toEqual([volume, volume, volume]);
});

test('the sound comes on only once the choice is stored', async () => {
  await openGame(WON);
  // Only the first write fails; the second press reaches the storage again and is kept.
  jest.spyOn(keyValueStorage, 'setItem').mockRejectedValueOnce(new Error('full'));
  await press('Turn sound on');
  expect(mockSounds[0].volume).toBe(0);
  await press('Turn sound on');
  expect(mockSounds[0].volume).toBe(1);
  expect(await AsyncStorage.getItem('bf_game_muted')).toBe('false');
});
