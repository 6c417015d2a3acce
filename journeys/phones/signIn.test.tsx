import { fireEvent } from '@testing-library/react-native';
import { press, seeButton, seeLabel, seeText, startApp } from './startApp';

test("a guest meets the system's slider at the registration, and signs in", async () => {
  startApp();
  await press(seeLabel('Me'));
  await press(seeButton('REGISTER'));
  await press(seeButton('Mobile Number'));
  await seeLabel('Puzzle piece');

  await press(seeText('Sign In'));
  fireEvent.changeText(await seeLabel('Mobile Number'), '9123 4567');
  fireEvent.changeText(await seeLabel('Password'), 'corvane');
  await press(seeButton('SIGN IN'));
  await seeText('Hi, Mei Tanaka');
});
