/*
 * Drives the drawn host through the real queue: two alerts raised together and a third raised by a
 * button's handler must appear one at a time, in the order they were raised.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { showAlert } from '../../core/platform/systemAlert.web';
import { SystemDialogHost } from './SystemDialogHost';

test('alerts wait for each other, and a button may bring up the next one', () => {
  render(<SystemDialogHost />);
  const onPress = jest.fn(() => showAlert('THIRD'));
  act(() => {
    showAlert('FIRST', 'Restart?', [{ text: 'Later' }, { text: 'Now', onPress }]);
    showAlert('SECOND');
  });
  expect(screen.queryByText('SECOND')).toBeNull();
  fireEvent.press(screen.getByText('Now'));
  expect(onPress).toHaveBeenCalledTimes(1);
  // Neither alert brings buttons, so both are answered with the OK that the host fills in.
  for (const title of ['SECOND', 'THIRD']) {
    expect(screen.getByText(title)).toBeTruthy();
    fireEvent.press(screen.getByText('OK'));
  }
  expect(screen.queryByText('OK')).toBeNull();
});
