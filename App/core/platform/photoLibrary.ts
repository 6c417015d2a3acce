import * as MediaLibrary from 'expo-media-library/legacy';
import { Platform } from 'react-native';

/**
 * From Android 13 on, reading photos takes a permission that the store grants only to apps made
 * for that; the app doesn't declare it, and adding photos needs none.
 */
const isClosed = () => Platform.OS === 'android' && Platform.Version >= 33;

/** The device's photos. Older Androids ask for them as its storage. */
export const photoLibrary = {
  isAllowed: async () =>
    isClosed() || (await MediaLibrary.getPermissionsAsync(false, ['photo'])).granted,

  askPermission: async () =>
    isClosed() || (await MediaLibrary.requestPermissionsAsync(false, ['photo'])).granted,

  save: (uri: string) => MediaLibrary.saveToLibraryAsync(uri),

  async findNewest(): Promise<string | undefined> {
    if (isClosed()) {
      return undefined;
    }
    const { assets } = await MediaLibrary.getAssetsAsync({
      first: 1,
      mediaType: 'photo',
      sortBy: 'creationTime',
    });
    return assets[0]?.uri;
  },
};
