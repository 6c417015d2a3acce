/*
 * Plays whole rounds without a screen: `createRound` builds the entities, gives them to a real
 * FrameLoop with Update and Click, and hands it each frame by hand. Taps go in as touch records;
 * the outcome is read from the collected events and from the entities, which the systems change in
 * place. The flashing's state in Update outlives a round, so it passes from test to test. The last
 * test leaves the loop aside and checks only which picture a bead gets.
 */
import { getBeadMode } from '../renderers/Beads';
import { Click } from './Click';
import { buildEntities, type RoundInputs, type TouchRecord } from './entities';
import { FrameLoop } from './FrameLoop';
import { GAME_EVENTS, type GameEvent } from './gameCodes';
import { Update } from './Update';

const { TIMER_START, TIMER_STOP, TIMER_TIMES_UP, TIMER_DISABLE } = GAME_EVENTS;

/** The button's centre is at (200, 600) of the page. */
function createRound(inputs: Partial<RoundInputs> = {}) {
  let nextFrame: FrameRequestCallback | undefined;
  // Starts on a fraction, so that whole readings cannot come from a round clock.
  let now = 0.3;
  jest.spyOn(globalThis, 'requestAnimationFrame').mockImplementation((callback) => {
    nextFrame = callback;
    return 1;
  });
  // After a cancel `run` finds no callback and calls nothing.
  jest.spyOn(globalThis, 'cancelAnimationFrame').mockImplementation(() => (nextFrame = undefined));

  const events: GameEvent[] = [];
  const entities = buildEntities(
    { width: 400, height: 1000, top: 40 },
    { gameLife: 3, isHasGetAll: false, footerText: '', gameLifeTitle: '', ...inputs },
  );
  const loop = new FrameLoop(entities, {
    systems: [Update, Click],
    draw: () => undefined,
    onEvent: (event) => events.push(event),
  });
  loop.start();

  const run = (frames: number, delta: number) => {
    for (let frame = 0; frame < frames; frame++) {
      nextFrame?.((now += delta));
    }
  };
  const touch = (type: TouchRecord['type'], pageX = 200, pageY = 600) =>
    loop.addTouch({ type, event: { pageX, pageY } });
  // Both touches wait for the same frame, which by default takes no time, so such a tap leaves the
  // watch where it is.
  const tap = (delta = 0) => {
    touch('start');
    touch('end');
    run(1, delta);
  };
  return { ...entities, loop, events, run, touch, tap };
}

afterEach(() => jest.restoreAllMocks());

// 99 frames read 9:900; the tap's own 100 ms make 10:000, which Update lets pass before Click
// stops it. With one frame more, the tap's frame reads 10:100.
test.each([
  ['a stop at 10:000 counts', 99, { type: TIMER_STOP, time: 10000 }],
  ['a frame later the time is up', 100, { type: TIMER_TIMES_UP, time: 10100 }],
])('%s, and further taps do nothing', (_name, frames, ending) => {
  const { tap, run, events } = createRound();
  tap();
  run(frames, 100);
  tap(100);
  tap(100);
  expect(events).toEqual([{ type: TIMER_START }, ending]);
});

test('fractional frames give whole milliseconds, and a second drops its overshoot', () => {
  const { tap, run, events, digit } = createRound();
  tap();
  run(59, 16.7);
  expect(digit.value).toEqual({ second: 0, millisecond: 986 });
  // This frame passes 1000, and `advanceWatch` sets the milliseconds to 0; the next 16.7 ms then
  // read as 17.
  run(1, 16.7);
  expect(digit.value).toEqual({ second: 1, millisecond: 0 });
  tap(16.7);
  expect(events[1]).toEqual({ type: TIMER_STOP, time: 1017 });
});

test('neither the time nor the touches of a pause count', () => {
  const { tap, run, loop, digit, events } = createRound();
  tap();
  run(3, 100);
  loop.stop();
  tap(60_000);
  loop.start();
  // 300 ms before the pause and 100 after it: only one of these two frames adds to the watch.
  run(2, 100);
  expect(digit.value).toEqual({ second: 0, millisecond: 400 });
  expect(events).toHaveLength(1);
});

test('from second 7 the digits hide and the ground flashes ever faster; then the reading blinks', () => {
  const { tap, run, digit, background, beads } = createRound();
  const countFlashes = () =>
    Array.from({ length: 20 }).filter(() => {
      const before = background.backgroundColor;
      run(1, 50);
      return before !== background.backgroundColor;
    }).length;
  tap();
  // 6:950, one frame short of hiding. A bead needs 163.9 ms, so four frames of 50, and the excess
  // is dropped: 139 / 4 gives level 34.
  run(139, 50);
  expect([digit.isVisible, background.backgroundColor, beads.level]).toEqual([true, undefined, 34]);
  // The gap is at least 300, 150 and 100 ms in seconds 7, 8 and 9, so a flash comes every 6, 3 and
  // 2 frames.
  expect([countFlashes(), countFlashes(), countFlashes()]).toEqual([4, 7, 10]);
  expect(digit.isVisible).toBe(false);

  tap();
  expect(background.backgroundColor).toBe('#181818');
  // The round ended at 9:950 with the digits hidden and `tickTimer` at 950: 50 ms more show them
  // at once, and 500 ms later they go again.
  const seen = [50, 450, 50].map((delta) => (run(1, delta), digit.isVisible));
  expect(seen).toEqual([true, true, false]);
});

// Where the finger lifts decides. The button is 75 by 80, so it reaches to 237.5 and 640; 560 is
// exactly its upper edge and counts as outside.
test.each([
  ['from outside onto the button', [0, 0], [237, 639], 1],
  ['off the button', [200, 600], [200, 700], 0],
  ['to the edge of the button', [200, 600], [200, 560], 0],
])('a touch that slides %s', (_name, from, to, starts) => {
  const { touch, run, events, toggleButton } = createRound();
  touch('start', ...from);
  touch('end', ...to);
  run(1, 16);
  expect(events).toHaveLength(starts);
  expect(toggleButton.touch?.type).toBe('end');
});

test.each([{ gameLife: 0 }, { isHasGetAll: true }])('with %p every tap is refused', (inputs) => {
  const { tap, events, digit } = createRound(inputs);
  tap();
  tap();
  expect(events).toEqual([{ type: TIMER_DISABLE }, { type: TIMER_DISABLE }]);
  expect(digit.isCounting).toBe(false);
});

test.each([
  [0, 'off off off off off'],
  [1, 'lit glowing off off off'],
  [43, 'lit lit lit redGlowing off'],
  [61, 'lit lit lit redLit redLit'],
])('the ring at level %i', (level, modes) => {
  expect([0, 1, 42, 43, 59].map((bead) => getBeadMode(bead, level)).join(' ')).toBe(modes);
});
