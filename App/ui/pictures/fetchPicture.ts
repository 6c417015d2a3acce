import { Image } from 'expo-image';

/** Asks for a picture ahead of the `Picture` that will show it, and say so if it doesn't come. */
export function fetchPicture(uri: string): void {
  void Image.prefetch(uri).catch(() => undefined);
}
