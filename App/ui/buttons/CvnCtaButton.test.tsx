/*
 * Checks when a press on CvnCtaButton reaches its handler: the length of the lock, its
 * independence from other buttons, and the events that end it early. Time is faked, so the locks
 * pass without waiting, and the count of handler calls tells which presses got through.
 */
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { LastPress } from '../../core/common/LastPress';
import { CtaModal } from '../boxes/CtaModal';
import { CvnCtaButton } from './CvnCtaButton';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['2000 ms unless said otherwise', undefined, [0, 500, 2100], 2],
  ['the time that the caller sets', 100, [0, 50, 150], 2],
  ['taps during the lock do not prolong it', 1000, [0, 900, 1100], 2],
])('ignores taps for %s', (_rule, clickLockTime, taps, accepted) => {
  const onPress = jest.fn();
  render(<CvnCtaButton buttonText="PAY" clickLockTime={clickLockTime} onPress={onPress} />);
  let now = 0;
  for (const time of taps) {
    // `taps` holds times from the start, while the clock moves by steps: 0, 500 and 2100 become
    // steps of 0, 500 and 1600.
    act(() => jest.advanceTimersByTime(time - now));
    now = time;
    fireEvent.press(screen.getByText('PAY'));
  }
  expect(onPress).toHaveBeenCalledTimes(accepted);
});

test('buttons lock on their own, and a disabled one never acts', async () => {
  const user = userEvent.setup();
  const onPress = jest.fn();
  render(
    <>
      <CvnCtaButton buttonText="ONE" onPress={() => onPress('one')} />
      <CvnCtaButton buttonText="TWO" onPress={() => onPress('two')} />
      <CvnCtaButton buttonText="OFF" buttonDisabled onPress={() => onPress('off')} />
    </>,
  );
  // The second ONE falls within the lock of the first, which leaves TWO free.
  for (const text of ['ONE', 'OFF', 'TWO', 'ONE']) {
    await user.press(screen.getByText(text));
  }
  expect(onPress.mock.calls).toEqual([['one'], ['two']]);
});

test('whoever comes back to the page, or closes an error box, can press at once', () => {
  const onPress = jest.fn();
  const draw = (isFailing: boolean) => (
    <>
      <CvnCtaButton buttonText="PAY" onPress={onPress} />
      <CtaModal isOpen={isFailing} messages="Sold out" />
    </>
  );
  const { rerender } = render(draw(false));
  const press = () => fireEvent.press(screen.getByText('PAY'));
  press();
  LastPress.endWithFocus();
  press();
  // 1900 is still within the 2000 ms of the second press, so the third one is ignored and the
  // count stays at 2.
  act(() => jest.advanceTimersByTime(1900));
  press();
  expect(onPress).toHaveBeenCalledTimes(2);
  // The clock stands still from here on, so the third call can't come from a lock that has run
  // out.
  rerender(draw(true));
  rerender(draw(false));
  press();
  expect(onPress).toHaveBeenCalledTimes(3);
});
