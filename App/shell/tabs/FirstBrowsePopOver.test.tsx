/*
 * Follows the hint through a tap and two app versions; each step relies on what the earlier ones
 * stored.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { AppVersion } from '../../core/platform/AppVersion';
import { keyValueStorage } from '../../core/platform/keyValueStorage';
import { FirstBrowsePopOver } from './FirstBrowsePopOver';

const HINT = 'Shop our wide range of luxury items from events, boutiques and more!';

async function isShown() {
  render(<FirstBrowsePopOver />);
  // Lets the stored flag be read and the state updated before the query.
  await act(() => new Promise((resolve) => setTimeout(resolve, 0)));
  return screen.queryByText(HINT) !== null;
}

it('shows until its first tap, once for each version of the app', async () => {
  AppVersion.setAppVersion('5.2.0');
  expect(await isShown()).toBe(true);
  // The key was fixed when the hint appeared.
  AppVersion.setAppVersion('5.3.0');
  fireEvent.press(screen.getByText(HINT));
  expect(screen.queryByText(HINT)).toBeNull();
  // The tap doesn't wait for its write, so the stored value is polled.
  await waitFor(async () =>
    expect(await keyValueStorage.getItem('is-user-first-enter-5.2.0')).toBe('false'),
  );

  // 5.3.0 has a key of its own, still unvisited.
  expect(await isShown()).toBe(true);
  AppVersion.setAppVersion('5.2.0');
  expect(await isShown()).toBe(false);
});
