/*
 * Covers the keyboard handling in two parts: the arithmetic of the modal's frame, with plain
 * numbers, and the class that listens to the keyboard, through a subclass that records its calls.
 * The second part replaces `Keyboard.addListener` and fires the captured listeners by hand.
 */
import { act, render } from '@testing-library/react-native';
import { Keyboard, Platform } from 'react-native';
import type { ModalFrame } from './calculateModalHeightWhenKeyboardUp';
import { calculateModalHeightWhenKeyboardUp } from './calculateModalHeightWhenKeyboardUp';
import { FitViewHeightWithKeyboardUp } from './FitViewHeightWithKeyboardUp';
import { NavBarHeight } from '../../core/common/styleTokens';

const keyboard = (height: number) =>
  ({ endCoordinates: { height } }) as Parameters<typeof calculateModalHeightWhenKeyboardUp>[0];

// The frame depends on the platform: off iOS the status bar and the bottom bar are taken from the
// room, on iOS the notch insets are.
beforeEach(() => {
  jest.replaceProperty(Platform, 'OS', 'android');
});

test('a modal is centred above the keyboard, and shrinks when it has no room', () => {
  const free = 2000 - 600 - NavBarHeight - 25;
  const getFrame = (contentHeight: number, bottomBar = 0) =>
    calculateModalHeightWhenKeyboardUp(keyboard(600), contentHeight, 2000, bottomBar);
  expect(getFrame(400)).toEqual({ top: NavBarHeight + (free - 400) / 2, height: 400 });
  // `free` is 1375 less the navigation bar, so 1400 can't fit. The frame then keeps the default
  // margin of 10 above and below, which makes it 20 lower than the room.
  expect(getFrame(1400)).toEqual({ top: NavBarHeight + 10, height: free - 20 });
  // A bottom bar of 49 comes off the room before the two margins do: 49 + 20 = 69.
  expect(getFrame(1400, 49)).toEqual({ top: NavBarHeight + 10, height: free - 69 });
});

test('only the active screen gives way to the keyboard, and its tab bar with it', () => {
  const listeners: Record<string, (event?: unknown) => void> = {};
  const remove = jest.fn();
  jest.spyOn(Keyboard, 'addListener').mockImplementation((event, listener) => {
    listeners[event] = listener as (event?: unknown) => void;
    return { remove } as never;
  });
  const calls: unknown[] = [];
  class Sheet extends FitViewHeightWithKeyboardUp(300) {
    override keyboardDidShow({ height }: ModalFrame) {
      calls.push(height);
    }
    override keyboardDidHide() {
      calls.push('hidden');
    }
    override render() {
      return null;
    }
  }
  // Read by the closure at each keyboard event, so the test can change the answer without drawing
  // the sheet again.
  let isActive = false;
  const { unmount } = render(
    <Sheet isActiveScene={() => isActive} showTab={(isShown) => calls.push(isShown)} />,
  );
  const toggle = () =>
    act(() => {
      listeners.keyboardDidShow(keyboard(200));
      listeners.keyboardDidHide();
    });
  toggle();
  expect(calls).toEqual([]);
  isActive = true;
  toggle();
  // The order matters: the tab bar goes before the sheet gets its frame, and is back before the
  // sheet hears that the keyboard is hidden. The height is the full 300 because the content fits.
  expect(calls).toEqual([false, 300, true, 'hidden']);
  unmount();
  // Once for each of the two subscriptions, show and hide.
  expect(remove).toHaveBeenCalledTimes(2);
});
