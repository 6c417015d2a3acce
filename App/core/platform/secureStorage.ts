import * as SecureStore from 'expo-secure-store';
import type { TextStorage } from './keyValueStorage';

/** Texts that the system keeps enciphered: the API token and the quick sign-in credentials. */
export const secureStorage: TextStorage = {
  getItem: (key) => SecureStore.getItemAsync(key),
  setItem: (key, text) => SecureStore.setItemAsync(key, text),
  removeItem: (key) => SecureStore.deleteItemAsync(key),
};
