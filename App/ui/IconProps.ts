import type { ImageSourcePropType, ImageStyle } from 'react-native';

export interface IconProps {
  /** Taken with require(). */
  source: ImageSourcePropType;
  /** One flat record without shorthands, and always with the size. */
  style: Pick<ImageStyle, 'position' | 'top' | 'right' | 'bottom' | 'left' | 'marginLeft'> & {
    width: number;
    height: number;
  };
}
