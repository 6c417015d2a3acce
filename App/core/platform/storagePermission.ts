import { PermissionsAndroid, Platform } from 'react-native';

export type StoragePermission = 'granted' | 'denied' | 'blocked' | 'unavailable';

/** From Android 11 on the system never grants the permission, and asks for none. */
const FIRST_VERSION_WITHOUT = 30;

function needsStoragePermission(): boolean {
  return Platform.OS === 'android' && Platform.Version < FIRST_VERSION_WITHOUT;
}

/** May the app write to the public folders? Android tells "blocked" only when it is asked to grant. */
export async function checkStoragePermission(): Promise<StoragePermission> {
  if (!needsStoragePermission()) {
    return 'granted';
  }
  const { WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;
  return (await PermissionsAndroid.check(WRITE_EXTERNAL_STORAGE)) ? 'granted' : 'denied';
}

export async function requestStoragePermission(): Promise<StoragePermission> {
  if (!needsStoragePermission()) {
    return 'granted';
  }
  const { WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;
  const answer = await PermissionsAndroid.request(WRITE_EXTERNAL_STORAGE);
  return answer === 'never_ask_again' ? 'blocked' : answer;
}
