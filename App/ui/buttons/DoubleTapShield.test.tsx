/*
 * Presses a button, redraws the content without one of its parts, and looks for the square of
 * LastTapShield at the place of the press, then again 400 ms later.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { LastPress } from '../../core/common/LastPress';
import { LastTapShield, useForgetTap } from './DoubleTapShield';
import { TouchSurface } from './TouchSurface';

/**
 * Its removal runs the cleanup of `useForgetTap`, which drops the last tap.
 */
function Page({ children }: { children: ReactNode }) {
  useForgetTap();
  return children;
}

const finger = { nativeEvent: { pageX: 100, pageY: 200 } };
/**
 * Puts the last touch 500 ms after the tap; it needs the fake clock, so it runs within the test.
 */
const scrollLater = () => {
  jest.advanceTimersByTime(500);
  LastPress.note();
};
const enterKey = { nativeEvent: {} };
/**
 * The keys let React keep the element that stays and unmount just the other.
 */
const cross = <TouchSurface key="cross" role="button" onPress={() => undefined} />;
const next = <TouchSurface key="next" accessibilityLabel="Next" onPress={() => undefined} />;

test.each([
  ['a row that its cross removes', finger, [cross, next], [next], true],
  ['a row that goes by itself', finger, [cross, next], [cross], false],
  ['a row that a key removes', enterKey, [cross, next], [next], false],
  ['a page that its button leaves', finger, [<Page key="page">{cross}</Page>, next], [next], false],
  ['a row that is scrolled away', finger, [cross, next], [next], false, scrollLater],
])('what comes in the place of %s', (_name, tap, before, after, isShielded, scroll = () => {}) => {
  jest.useFakeTimers();
  const draw = (content: ReactNode) => (
    <>
      {content}
      <LastTapShield />
    </>
  );
  const { rerender, toJSON } = render(draw(before));
  fireEvent.press(screen.getByRole('button'), tap);
  scroll();
  rerender(draw(after));
  // The square is 60 wide around the finger: 100 - 30 = 70 and 200 - 30 = 170. The search needs
  // `left` right before `top` in the style.
  const isUp = () => JSON.stringify(toJSON()).includes('"left":70,"top":170');
  expect(isUp()).toBe(isShielded);
  act(() => jest.advanceTimersByTime(400));
  expect(isUp()).toBe(false);
});
