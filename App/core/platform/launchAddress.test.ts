import { Linking } from 'react-native';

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
  let launch!: typeof import('./launchAddress');
  jest.isolateModules(() => {
    launch = jest.requireActual('./launchAddress');
  });
  return launch;
}

test('a launch link that was followed is gone for every restart, and for no later launch', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('vovedevara://sg/men');
  let code = startCode();
  expect(await code.fetchLaunchAddress()).toBe('vovedevara://sg/men');
  await code.keepFollowedMark();

  code = startCode();
  expect(await code.fetchLaunchAddress()).toBe('vovedevara://sg/men');
  code.forgetLaunchAddress();
  for (const _restart of [1, 2]) {
    await code.keepFollowedMark();
    code = startCode();
    expect(await code.fetchLaunchAddress()).toBeNull();
  }
  expect(await startCode().fetchLaunchAddress()).toBe('vovedevara://sg/men');
});
