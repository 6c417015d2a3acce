/*
 * Draws a picture in a box whose height the caller fixes, directly or by an aspect ratio.
 */
import { type ImageRequireSource, View } from 'react-native';
import { Picture } from '../../ui/pictures/Picture';

interface BannerProps {
  source: ImageRequireSource;
  size: { height: number } | { aspectRatio: number };
}

/**
 * Absolute, so the picture's own size can't stretch the box.
 */
const FILL = { position: 'absolute', width: '100%', height: '100%' } as const;

/** A picture across the whole page. */
export function Banner({ source, size }: BannerProps) {
  return (
    <View style={size}>
      <Picture source={source} style={FILL} />
    </View>
  );
}
