/*
 * Plays several starts of the code within one test. Each startCode call loads the module afresh,
 * so its variables are lost, while mockStored lies outside it and lasts as the device's storage
 * would.
 */
import { Linking } from 'react-native';
import type * as launchAddress from './launchAddress';

const mockStored = new Map<string, string>();

jest.mock('./keyValueStorage', () => ({
  keyValueStorage: {
    getItem: async (key: string) => mockStored.get(key) ?? null,
    setItem: async (key: string, text: string) => void mockStored.set(key, text),
    removeItem: async (key: string) => void mockStored.delete(key),
  },
}));

/** The code starts in a process that a link has started. */
function startCode() {
  let code!: typeof launchAddress;
  jest.isolateModules(() => {
    code = jest.requireActual('./launchAddress');
  });
  return code;
}

test('a launch link that was followed is gone for every restart, and for no later launch', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('vovedevara://sg/men');
  let code = startCode();
  expect(await code.fetchLaunchAddress()).toBe('vovedevara://sg/men');
  await code.prepareRestart();

  code = startCode();
  expect(await code.fetchLaunchAddress()).toBe('vovedevara://sg/men');
  code.forgetLaunchAddress();
  // Two rounds, because the fetch that answers null also removes the stored mark: the second
  // prepareRestart has to write it again.
  for (let restarts = 0; restarts < 2; restarts += 1) {
    await code.prepareRestart();
    code = startCode();
    expect(await code.fetchLaunchAddress()).toBeNull();
  }
  // No prepareRestart came before this start, so no mark is stored and the link counts again.
  expect(await startCode().fetchLaunchAddress()).toBe('vovedevara://sg/men');
});
