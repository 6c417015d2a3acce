import type { ImageRequireSource, ImageStyle, StyleProp } from 'react-native';

export interface PictureProps {
  /** An address on the net, or a picture of the app's own taken with require(). */
  source?: { uri?: string } | ImageRequireSource | null;
  /** Without shorthands such as marginHorizontal. */
  style?: StyleProp<ImageStyle>;
  contentFit?: 'cover' | 'contain' | 'fill';
  /** What it shows, for screen readers: empty for decoration. */
  alt?: string;
  /** Whether browsers let it be dragged away. */
  draggable?: boolean;
  testID?: string;
  onLoad?: () => void;
}
