import { Linking, Platform } from 'react-native';
import { CorvaneNative } from './CorvaneNative';
import { keyValueStorage } from './keyValueStorage';

/** Stands in the storage only while the code starts anew. */
const FOLLOWED_KEY = 'is-launch-link-followed';

let isFollowed = false;

/**
 * The address that started the app, if one did. The system gives it again each time that the code
 * starts anew in the same process, but a link counts once.
 */
export async function fetchLaunchAddress(): Promise<string | null> {
  isFollowed = (await keyValueStorage.getItem(FOLLOWED_KEY)) !== null;
  if (isFollowed) {
    await keyValueStorage.removeItem(FOLLOWED_KEY);
    return null;
  }
  return Platform.OS === 'ios' ? CorvaneNative.getInitialURL() : Linking.getInitialURL();
}

/** The link was followed. */
export function forgetLaunchAddress(): void {
  isFollowed = true;
}

/** Tells the code that starts next what has become of the link: memory goes with the old one. */
export async function prepareRestart(): Promise<void> {
  if (isFollowed) {
    await keyValueStorage.setItem(FOLLOWED_KEY, 'true');
  }
}
