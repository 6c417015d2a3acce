import * as MediaLibrary from 'expo-media-library/legacy';

/** The device's photos. Android asks for them as its storage. */
export const photoLibrary = {
  isAllowed: async () => (await MediaLibrary.getPermissionsAsync(false, ['photo'])).granted,

  askPermission: async () => (await MediaLibrary.requestPermissionsAsync(false, ['photo'])).granted,

  save: (uri: string) => MediaLibrary.saveToLibraryAsync(uri),

  async findNewest(): Promise<string | undefined> {
    const { assets } = await MediaLibrary.getAssetsAsync({
      first: 1,
      mediaType: 'photo',
      sortBy: 'creationTime',
    });
    return assets[0]?.uri;
  },
};
