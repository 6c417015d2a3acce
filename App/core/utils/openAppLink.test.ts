/*
 * Checks which address reaches Linking.openURL for a link, and that none does when the link is
 * refused. An intent link is rebuilt from its scheme and target; one that names a component keeps
 * its "intent:" address, which the list of refused schemes then stops.
 */
import { Linking } from 'react-native';
import { openAppLink } from './openAppLink';

test.each([
  ['bankapp://pay?id=1', 'bankapp://pay?id=1'],
  ['intent://pay?id=1#Intent;scheme=wallet;package=com.wallet;end', 'wallet://pay?id=1'],
  ['intent://pay#Intent;scheme=wallet;component=com.wallet/.Secret;end', undefined],
  ['intent://pay#Intent;scheme=wallet;SEL;component=com.wallet/.Secret;end', undefined],
  ['intent://pay#Intent;scheme=file;end', undefined],
  ['intent://pay#Intent;scheme=intent;end', undefined],
  ['intent:#Intent;action=android.settings.SETTINGS;end', undefined],
  ['JavaScript:alert(1)', undefined],
  ['file:///data/secret', undefined],
])('opens %s as %s', async (link, opened) => {
  // The spy may outlive a row, so calls recorded earlier are dropped before the exact list is
  // compared.
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  expect(await openAppLink(link)).toBe(opened !== undefined);
  expect(open.mock.calls).toEqual(opened ? [[opened]] : []);
});

test('shows the page for those who lack the app', async () => {
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  // The app's address uses up this one rejection; the page then gets the resolved default.
  open.mockRejectedValueOnce(new Error('no activity found'));
  const page = 'https://wallet.example/get?a=1';
  const fallback = 'S.browser_fallback_url=' + encodeURIComponent(page);
  expect(await openAppLink(`intent://pay#Intent;scheme=wallet;${fallback};end`)).toBe(true);
  expect(open.mock.calls).toEqual([['wallet://pay'], [page]]);
});
