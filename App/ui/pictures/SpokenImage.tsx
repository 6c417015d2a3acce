import { Image, type ImageProps } from 'react-native';

interface SpokenImageProps extends ImageProps {
  /** What screen readers say. */
  accessibilityLabel: string;
}

/** A picture that says something by itself. It has a role, since one that hasn't come is no picture. */
export function SpokenImage(props: SpokenImageProps) {
  return <Image {...props} role="img" />;
}
