/*
 * Runs the remote configuration through several app starts that share the device's storage but no
 * memory. A faked fetch and clock decide what each start receives and whether the stored values
 * are still fresh.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import type { RemoteConfigManager as Manager } from './RemoteConfigManager';

const values = {
  latestAppVersion: '2.1.0',
  isForceUpdateApp: true,
  closed_stores: { list: ['SG'] },
};
const fetchMock = jest.fn();

/** A new process: what earlier ones fetched is only on the device. */
function start(): typeof Manager {
  let manager: typeof Manager | undefined;
  // A separate module registry gives each start its own module state.
  jest.isolateModules(() => {
    manager = jest.requireActual('./RemoteConfigManager').RemoteConfigManager;
  });
  manager!.init();
  return manager!;
}

const read = (manager: typeof Manager) =>
  Promise.all([
    manager.getLatestAppVersionAsync(),
    manager.isForceUpdateApp(),
    manager.getClosedStoresInfo(),
    manager.getCodepushConfig(),
  ]);

const settled = () => new Promise((resolve) => setTimeout(resolve, 20));

test('defaults serve until values have arrived, which then last four hours', async () => {
  globalThis.fetch = fetchMock;
  // Isolated modules would otherwise load a storage of their own, and nothing would last from one
  // start to the next.
  jest.doMock('@react-native-async-storage/async-storage', () => ({
    __esModule: true,
    default: AsyncStorage,
  }));
  // The default version 0 is read as text, and closed_stores has no default, hence the empty text.
  const defaults = ['0', false, '', '{"mode":"hidden"}'];
  const fetched = ['2.1.0', true, '{"list":["SG"]}', '{"mode":"hidden"}'];

  // A damaged record is no record.
  await AsyncStorage.setItem('remote-config', '{"fetchedAt":9999999999999}');
  fetchMock.mockRejectedValueOnce(new TypeError('offline'));
  const offline = start();
  await settled();
  expect(await read(offline)).toEqual(defaults);

  fetchMock.mockResolvedValueOnce({ ok: true, json: async () => null });
  const emptied = start();
  await settled();
  expect(await read(emptied)).toEqual(defaults);

  fetchMock.mockResolvedValue({ ok: true, json: async () => values });
  const first = start();
  await settled();
  expect(await read(first)).toEqual(fetched);

  const calls = fetchMock.mock.calls.length;
  const second = start();
  // Read without waiting first: the stored values must serve from the start.
  expect(await read(second)).toEqual(fetched);
  await settled();
  expect(fetchMock).toHaveBeenCalledTimes(calls);

  // 14400 seconds are the four hours of the cache, so the stored values have just expired.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 14400 * 1000);
  start();
  await settled();
  expect(fetchMock).toHaveBeenCalledTimes(calls + 1);

  // The device's clock was ahead, and is put right.
  clock.mockRestore();
  // The last fetch was stored under a time four hours ahead; such a record must not pass as fresh.
  start();
  await settled();
  expect(fetchMock).toHaveBeenCalledTimes(calls + 2);
});
