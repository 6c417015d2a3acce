/*
 * Presses the button of the info screen and compares the names of all open routes, once without a
 * hub among them and once with one.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { SellBackInfoScreen } from './SellBackInfoScreen';

test.each([
  ['a guest signs in first', false, ['home', 'sellBackInfo', 'login']],
  ['an open hub is returned to', true, ['home', 'sellBack']],
])('%s', (_name, hasHub, names) => {
  const { navigator, getRoutes } = renderScreen(SellBackInfoScreen, { name: 'sellBackInfo' });
  // Puts the hub beneath the info screen, so that there is one to go back to.
  if (hasHub) {
    navigator.replace({ name: 'sellBack' });
    navigator.go({ name: 'sellBackInfo' });
  }
  fireEvent.press(screen.getByText('SELL BACK NOW'));
  expect(getRoutes().map(({ name }) => name)).toEqual(names);
});
