/*
 * Makes the library's reading and permission calls reject, so that on version 33 the answers can
 * only come from code that skips them. Version 32 then shows that the permission check does reach
 * the library.
 */
import * as MediaLibrary from 'expo-media-library/legacy';
import { Platform } from 'react-native';
import { photoLibrary } from './photoLibrary';

jest.mock('expo-media-library/legacy');

const library = jest.mocked(MediaLibrary);

/** What the library does where the manifest lacks the permission that it is asked about. */
const refuse = async () => {
  throw new Error('not declared in AndroidManifest');
};

test('Android 13 and later needs no permission, and shows no newest photo', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(33);
  library.getPermissionsAsync.mockImplementation(refuse);
  library.requestPermissionsAsync.mockImplementation(refuse);
  library.getAssetsAsync.mockImplementation(refuse);
  await expect(photoLibrary.isAllowed()).resolves.toBe(true);
  await expect(photoLibrary.askPermission()).resolves.toBe(true);
  await expect(photoLibrary.findNewest()).resolves.toBeUndefined();

  // One below the limit of 33. The version is read at each call, so the change takes effect
  // without loading the module again.
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(32);
  await expect(photoLibrary.isAllowed()).rejects.toThrow();
});
