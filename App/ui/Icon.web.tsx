import type { CSSProperties } from 'react';
import type { ImageURISource } from 'react-native';
import type { IconProps } from './IconProps';

/** The toolkit's own picture takes three elements and loads each of them anew. */
export function Icon({ source, style }: IconProps) {
  return <img src={(source as ImageURISource).uri} style={style as CSSProperties} alt="" />;
}
