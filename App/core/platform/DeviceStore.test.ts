/*
 * Checks what the device store keeps and gives back, with AsyncStorage for plain records and a map
 * in place of the secure store. The tests look into both directly to see where a value lies, and
 * plant records or failures that the store must cope with. Both are emptied before each test, but
 * the store's module is loaded once, so its queue and its note of an unread token carry over from
 * one test to the next.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { AppState } from 'react-native';
import * as SecureStore from 'expo-secure-store';
import { DeviceStore, DeviceStoreKey } from './DeviceStore';
import type { SellToUsEntry, SellToUsItem } from './sellToUsPicks';

jest.mock('expo-secure-store');

const secrets = new Map<string, string>();

beforeEach(async () => {
  await AsyncStorage.clear();
  secrets.clear();
  // Failures that a test queues with a "Once" mock go before these defaults, and must be used up
  // there, or they would hit a later test.
  jest.mocked(SecureStore.getItemAsync).mockImplementation(async (key) => secrets.get(key) ?? null);
  jest.mocked(SecureStore.setItemAsync).mockImplementation(async (key, text) => {
    secrets.set(key, text);
  });
  jest.mocked(SecureStore.deleteItemAsync).mockImplementation(async (key) => {
    secrets.delete(key);
  });
});

describe('the saved user', () => {
  const user = { Locale: 'sg', ApiToken: 'T1' };

  test('comes back with the token, which never lies in plain text', async () => {
    await DeviceStore.saveUser(user);
    expect(await AsyncStorage.getItem('saved-user-data')).toBe('{"Locale":"sg"}');
    expect(await DeviceStore.loadUser()).toEqual(user);
    await DeviceStore.saveUser(null);
    expect(await DeviceStore.loadUser()).toBeNull();
    expect(secrets.size).toBe(0);
  });

  test('of an older version keeps the token of its record', async () => {
    await DeviceStore.saveUser(user);
    // The secure store still holds T1, so this shows that a token inside the record wins over it.
    await AsyncStorage.setItem('saved-user-data', '{"ApiToken":"old"}');
    expect(await DeviceStore.loadUser()).toEqual({ ApiToken: 'old' });
  });

  test('never gets the token of somebody else', async () => {
    await DeviceStore.saveUser(user);
    // Writing T2 fails after the record for hk was stored; T1 has to go then, or hk would be
    // loaded with the token of sg.
    jest.mocked(SecureStore.setItemAsync).mockRejectedValueOnce(new Error('locked'));
    await DeviceStore.saveUser({ Locale: 'hk', ApiToken: 'T2' });
    expect(await DeviceStore.loadUser()).toEqual({ Locale: 'hk' });
  });

  test('waits for a phone that gives its secrets only when somebody looks', async () => {
    await DeviceStore.saveUser(user);
    jest.mocked(SecureStore.getItemAsync).mockRejectedValueOnce(new Error('locked'));
    AppState.currentState = 'background';
    const listen = jest.spyOn(AppState, 'addEventListener');
    const loading = DeviceStore.loadUser();
    // Asked for while the load still waits: if it ran now, the guest's token would replace T1
    // before the second attempt to read it.
    const saving = DeviceStore.saveUser({ Locale: 'sg', ApiToken: 'guest' });
    // A timer runs after the pending promises, so by now the load has failed once and is listening
    // for the app's state.
    await new Promise((resolve) => setTimeout(resolve));
    expect(secrets.get('api-token')).toBe('T1');
    listen.mock.lastCall?.[1]('active');
    // Must stay active for the next test too, whose second read waits for this state.
    AppState.currentState = 'active';
    expect(await loading).toEqual(user);
    await saving;
  });

  test('whose token can never be read gives way to a member, and to no guest', async () => {
    await DeviceStore.saveUser(user);
    const failure = new Error('broken');
    // Two failures, because the store tries a second time once the app is in front; only when that
    // fails too does it note the token as unread.
    jest
      .mocked(SecureStore.getItemAsync)
      .mockRejectedValueOnce(failure)
      .mockRejectedValueOnce(failure);
    expect(await DeviceStore.loadUser()).toEqual({ Locale: 'sg' });
    await DeviceStore.saveUser({ Locale: 'hk', ApiToken: 'guest' });
    // The guest was not stored at all: both the record and T1 are as before, and this time the
    // token can be read.
    expect(await DeviceStore.loadUser()).toEqual(user);
    const member = { ApiToken: 'M', AuthenticationStatus: 'Authenticated' };
    await DeviceStore.saveUser(member);
    expect(await DeviceStore.loadUser()).toEqual(member);
  });

  test('that no longer parses is nobody', async () => {
    // The parse error ends in the queue's catch, which gives undefined, where an absent record
    // gives null.
    await AsyncStorage.setItem('saved-user-data', '{"Loc');
    expect(await DeviceStore.loadUser()).toBeUndefined();
  });
});

test('the quick sign-in takes its password along when it is switched off', async () => {
  const credentials = { username: 'clara@corvane.test', password: 'corvane' };
  DeviceStore.setLoginCredentials(credentials);
  // The credentials' write was not awaited; it comes first because both calls share one queue.
  await DeviceStore.setFingerprintLogin(true);
  expect(await DeviceStore.getLoginCredentials()).toEqual(credentials);
  await DeviceStore.setFingerprintLogin(false);
  expect(await DeviceStore.isFingerprintLoginActive()).toBe(false);
  expect(secrets.size).toBe(0);
});

test('operations take effect in the order of the calls, also while the secure store is slow', async () => {
  // Only the first write is slow. Without the queue B would be stored at once and A 20 ms later,
  // leaving A as the token.
  jest.mocked(SecureStore.setItemAsync).mockImplementationOnce(async (key, text) => {
    await new Promise((resolve) => setTimeout(resolve, 20));
    secrets.set(key, text);
  });
  void DeviceStore.saveUser({ ApiToken: 'A' });
  void DeviceStore.saveUser({ ApiToken: 'B' });
  void DeviceStore.setLoginMethod('email');
  void DeviceStore.setLoginMethod('apple');
  const results = [DeviceStore.loadUser(), DeviceStore.getLoginLoginMethod()];
  expect(await Promise.all(results)).toEqual([{ ApiToken: 'B' }, 'apple']);
});

test('a marker counts as new until it was visited, whatever else is stored', async () => {
  const states = [await DeviceStore.isFirstTime('coach')];
  // Only the text "false" marks a visit, so a stored "true" still counts as new.
  await AsyncStorage.setItem('coach', 'true');
  states.push(await DeviceStore.isFirstTime('coach'));
  await DeviceStore.setVisited('coach');
  states.push(await DeviceStore.isFirstTime('coach'));
  expect(states).toEqual([true, true, false]);
});

describe('the picks of sell to us', () => {
  // The id is a text here and a number in the others: the merge must take "12" and 12 for the same
  // product, and keep the id as the stored pick or the server's entry has it.
  const mint = { ProductId: '12', Condition: 'Mint', isSelected: true };
  const other = { ProductId: 5, Condition: 'Good' };
  const fair = { ProductId: 12, Condition: 'Fair', isSelected: false };
  const entry = { SellbackId: 5, Item: { ProductId: 12 } };
  // The server's entry for product 12 once it has taken over the condition and selection of the
  // stored pick.
  const full = [{ SellbackId: 5, Item: { ProductId: 12, Condition: 'Mint', isSelected: true } }];

  test.each<[string, unknown, SellToUsItem | SellToUsEntry[], unknown]>([
    ['a first item', null, fair, [fair]],
    ['a first list', null, [entry], [entry]],
    ['a new product', [other], fair, [other, fair]],
    ['a second pick of a product', [other, mint], fair, [other, { ...fair, ProductId: '12' }]],
    [
      "a pick of one of the server's entries",
      full,
      fair,
      [{ SellbackId: 5, Item: { ...fair, ProductId: 12 } }],
    ],
    [
      "the server's entries, which take over what was picked",
      [mint],
      [entry, { SellbackId: 6, Item: { ProductId: 99 } }],
      full,
    ],
    ['entries for other products', [other], [entry], [other]],
  ])('%s', async (_name, stored, input, merged) => {
    if (stored) {
      await AsyncStorage.setItem(DeviceStoreKey.SellToUsProductData, JSON.stringify(stored));
    }
    await DeviceStore.saveSellToUs(input);
    expect(JSON.parse((await DeviceStore.getSellToUs())!)).toEqual(merged);
  });

  test('two picks at once are both kept, and a broken list is started anew', async () => {
    await AsyncStorage.setItem(DeviceStoreKey.SellToUsProductData, '[{');
    // Reading, merging and writing are one queued operation, so the second pick finds the first
    // already stored instead of overwriting it.
    await Promise.all([DeviceStore.saveSellToUs(other), DeviceStore.saveSellToUs(fair)]);
    expect(JSON.parse((await DeviceStore.getSellToUs())!)).toEqual([other, fair]);
  });
});
