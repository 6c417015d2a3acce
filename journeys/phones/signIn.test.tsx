/*
 * Registers up to the solved puzzle, then signs in by mobile number instead; the REGISTER button
 * serves as the sign of whether the puzzle counts as solved.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { press, seeButton, seeLabel, seeText, startApp } from './startApp';

test('a guest slides the puzzle piece into its slot at the registration, and signs in', async () => {
  startApp();
  await press(seeLabel('Me'));
  await press(seeButton('REGISTER'));
  await press(seeButton('Mobile Number'));
  fireEvent.changeText(await seeLabel('Mobile Number'), '9123 4567');
  expect(screen.queryByRole('button', { name: 'REGISTER', disabled: false })).toBeNull();
  const piece = await seeLabel('Puzzle piece');
  // No real layout happens in this test, so the width is handed over by hand. The finger then goes
  // from 80 to 230, which is 150 of the 300 points.
  fireEvent(piece, 'layout', { nativeEvent: { layout: { width: 300 } } });
  fireEvent(piece, 'responderGrant', { nativeEvent: { pageX: 80, locationX: 60 } });
  fireEvent(piece, 'responderRelease', { nativeEvent: { pageX: 230 } });
  await seeButton('REGISTER');

  await press(seeText('Sign In'));
  fireEvent.changeText(await seeLabel('Mobile Number'), '9123 4567');
  fireEvent.changeText(await seeLabel('Password'), 'corvane');
  await press(seeButton('SIGN IN'));
  await seeText('Hi, Mei Tanaka');
});
