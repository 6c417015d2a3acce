import { Image } from 'react-native';
import type { IconProps } from './IconProps';

/** A small picture of the app's own, for what repeats in lists: in browsers it is one element. */
export function Icon({ source, style }: IconProps) {
  return <Image source={source} style={style} alt="" />;
}
