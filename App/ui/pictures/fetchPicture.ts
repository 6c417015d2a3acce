import { Image } from 'expo-image';
import { inBackground } from '../../core/common/inBackground';

/** Asks for a picture ahead of the `Picture` that will show it. */
export function fetchPicture(uri: string): void {
  inBackground(Image.prefetch(uri));
}
