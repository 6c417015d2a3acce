import * as SecureStore from 'expo-secure-store';
import type { TextStorage } from './keyValueStorage';

/**
 * Texts that the system keeps enciphered: the API token and the quick sign-in credentials. An iPhone
 * gives them also while it is locked, once it was unlocked: a push message may start the app then.
 */
export const secureStorage: TextStorage = {
  getItem: (key) => SecureStore.getItemAsync(key),
  setItem: (key, text) =>
    SecureStore.setItemAsync(key, text, { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK }),
  removeItem: (key) => SecureStore.deleteItemAsync(key),
};
