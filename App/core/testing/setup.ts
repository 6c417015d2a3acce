// Development builds write faults at this level, and tests cause many.
console.debug = () => undefined;

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () =>
  jest.requireActual('@react-native-community/netinfo/jest/netinfo-mock.js'),
);
jest.mock('expo-secure-store', () => {
  // Sync and async calls share this map, so getItem finds what setItemAsync wrote. It lives as
  // long as the mocked module, so entries outlast a single test unless they are deleted.
  const entries = new Map<string, string>();
  return {
    getItem: jest.fn((key: string) => entries.get(key) ?? null),
    setItem: jest.fn((key: string, text: string) => void entries.set(key, text)),
    getItemAsync: jest.fn(async (key: string) => entries.get(key) ?? null),
    setItemAsync: jest.fn(async (key: string, text: string) => void entries.set(key, text)),
    deleteItemAsync: jest.fn(async (key: string) => void entries.delete(key)),
  };
});
// React Native's renderer takes a string as a host element of that name, so no native view is
// needed.
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
// Throws on import without its native module.
jest.mock('expo-audio', () => ({ createAudioPlayer: jest.fn() }));
