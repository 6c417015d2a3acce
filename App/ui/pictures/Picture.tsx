import { Image } from 'expo-image';
import type { PictureProps } from './PictureProps';

/** A picture from the net, kept by the device once it was loaded. */
export function Picture({ source, alt = '', ...props }: PictureProps) {
  const address = typeof source === 'object' ? source?.uri : source;
  // The key drops the former picture at once, loaded or not: reused cells would show it.
  return <Image {...props} source={source} alt={alt} recyclingKey={String(address)} />;
}
