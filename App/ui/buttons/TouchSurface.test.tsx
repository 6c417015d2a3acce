/*
 * Checks which second presses TouchSurface lets through, and how the shield is drawn. The presses
 * run through `getPressHandlers` into `pressOnce`, whose last tap and shielded tap are module
 * variables and so outlive a test. Time is faked, and places are given by hand, as nothing is laid
 * out here.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { GestureResponderEvent } from 'react-native';
import { LastPress } from '../../core/common/LastPress';
import { pressOnce, shieldLastTap, TapShield } from './TapShield';
import { TouchSurface } from './TouchSurface';

const at = (pageX: number, pageY: number) => ({ nativeEvent: { pageX, pageY } });

// No test presses right after another one.
let now = 0;
// Starting 1000 ms later than the test before makes any tap left over from it too old to count.
beforeEach(() => jest.useFakeTimers({ now: (now += 1000) }));

// The second touch at 105, 195 is 5 away from the first, within the 30 that the shield reaches;
// the one at 105, 295 is 95 away.
test.each([
  ['at once', at(105, 195), 150, 1, ''],
  ['later', at(105, 195), 450, 2, ''],
  ['elsewhere', at(105, 295), 150, 2, ''],
  ['by a key or a screen reader', { nativeEvent: {} }, 150, 2, ''],
  ['at once, where it leads back', at(105, 195), 150, 2, 'Back'],
])('what brings a page or a box, pressed again %s', (_name, touch, ms, count, label) => {
  // Acts like a handler that brings something to the front. `pressOnce` notes the tap before it
  // calls the handler, so there is one to shield, except for Back.
  const onPress = jest.fn(shieldLastTap);
  render(<TouchSurface role="button" accessibilityLabel={label} onPress={() => onPress()} />);
  const press = (event: object) => fireEvent.press(screen.getByRole('button'), event);
  press(at(100, 200));
  jest.advanceTimersByTime(ms);
  press(touch);
  expect(onPress).toHaveBeenCalledTimes(count);
});

const BUTTON = { left: 20, top: 180, right: 380, bottom: 220 };
const WINDOW = { left: 0, top: 0, right: 400, bottom: 800 };
const GONE = { left: 0, top: 0, right: 0, bottom: 0 };

// Both corners must move by more than 15. Growing leaves the top left one in place, while moving
// from 180 to 100 shifts both by 80. A width that falls to 0 counts as gone, unless it was 0
// before.
test.each([
  ['grown is pressed again at once', BUTTON, { ...BUTTON, bottom: 300 }, 2],
  ['moved away leaves its place alone', BUTTON, { ...BUTTON, top: 100, bottom: 140 }, 1],
  ['gone leaves its place alone', BUTTON, GONE, 1],
  ['covered the window and is gone does so too', WINDOW, GONE, 1],
  ['no place of its own, as a link within a text, is pressed again at once', GONE, GONE, 2],
])('what has %s', (_name, first, next, count) => {
  let place = first;
  const currentTarget = { getBoundingClientRect: () => place };
  const onPress = jest.fn();
  render(<TouchSurface role="button" onPress={onPress} />);
  const press = () =>
    fireEvent.press(screen.getByRole('button'), { ...at(100, 200), currentTarget });
  press();
  // The first press has measured `first`; the second one finds `next` and compares the two.
  place = next;
  jest.advanceTimersByTime(150);
  press();
  expect(onPress).toHaveBeenCalledTimes(count);
});

test('a finger that came down before the page had the focus presses for what it asks', () => {
  const wasFresh: boolean[] = [];
  render(<TouchSurface role="button" onPress={() => wasFresh.push(LastPress.isFresh())} />);
  LastPress.note();
  LastPress.endWithFocus();
  // The press notes itself before the handler runs, so the focus that came in between doesn't
  // count against it.
  fireEvent.press(screen.getByRole('button'), at(100, 200));
  expect(wasFresh).toEqual([true]);
});

test('the shield of a new frame outlasts the one before', () => {
  const { unmount } = render(<TapShield />);
  const { toJSON } = render(<TapShield />);
  // By now `draw` belongs to the second shield, and the first must leave it so.
  unmount();
  act(() => {
    pressOnce(at(100, 200) as GestureResponderEvent, shieldLastTap);
  });
  expect(toJSON()).toMatchObject({ props: { style: [{}, { left: 70, top: 170 }] } });
  act(() => jest.advanceTimersByTime(410));
  expect(toJSON()).toBeNull();
});
