/*
 * Renders the empty page, presses its contact line and compares the addresses handed to
 * `Linking.openURL` with the expected patterns.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import { EmptyView } from './EmptyView';

const TEXTS = { descriptionStart: 'Ask', descriptionEnd: 'us', descriptionLink: '+65 1234 5678' };

// Each row holds the contact type, the label drawn for it, whether the app is installed, and the
// addresses expected in order.
test.each([
  ['WhatsApp', 'WhatsApp', true, [/^https:\/\/wa\.me\/6512345678\?text=Hi%20Corvane/]],
  ['WHATSAPP', 'WHATSAPP', true, [/^https:\/\/wa\.me\//]],
  ['Line', 'LINE', true, [/^line:/]],
  ['Line', 'LINE', false, [/^https?:.*line/]],
  ['Phone', 'PHONE', true, [/^tel:\+65 1234 5678$/]],
])('a contact by %s reads %s (app there: %s)', async (contactType, label, hasApp, targets) => {
  GridLayout.isTablet = false;
  const openUrl = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true);
  // Web addresses can be opened in each case; other schemes only where the row says that the app
  // is there.
  jest.spyOn(Linking, 'canOpenURL').mockImplementation(async (url) => hasApp || /^http/.test(url));
  render(<EmptyView {...TEXTS} contactType={contactType} />);
  await act(async () => fireEvent.press(screen.getByText(label)));
  // Comparing the whole list of calls also fails on a second, unexpected opening.
  expect(openUrl.mock.calls).toEqual(targets.map((target) => [expect.stringMatching(target)]));
});

test('the contact line needs all its texts', () => {
  render(<EmptyView {...TEXTS} descriptionEnd="" contactType="WhatsApp" />);
  expect(screen.queryByText('WhatsApp')).toBeNull();
});
