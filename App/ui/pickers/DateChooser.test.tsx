/*
 * Opens the date wheel by pressing its overlay, then confirms without turning it, so the draft
 * made from the date prop must come back as the same day.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Modal } from 'react-native';
import { DateChooser } from './DateChooser';

test('the wheel opens at its date, leaves the phone as it is held, and gives the day on DONE', () => {
  const onChoose = jest.fn();
  render(
    <DateChooser
      date="2026-03-09"
      onChoose={onChoose}
      onFocus={() => {}}
      onBlur={() => {}}
      accessibilityLabel="Date"
    />,
  );
  fireEvent.press(screen.getByLabelText('Date'));
  // The system's own default is the upright phone alone.
  expect(screen.UNSAFE_getByType(Modal).props.supportedOrientations).toContain('landscape');
  // Confirming clears the draft first, which takes the Modal away, then reports the day.
  fireEvent.press(screen.getByText('DONE'));
  expect(onChoose.mock.calls).toEqual([['2026-03-09']]);
  expect(screen.UNSAFE_queryByType(Modal)).toBeNull();
});
