import type { CSSProperties } from 'react';
import { StyleSheet } from 'react-native';
import type { PictureProps } from './PictureProps';

/** Browsers keep pictures by themselves, and one element is enough for one. */
export function Picture({ source, style, contentFit = 'cover', testID, ...props }: PictureProps) {
  const uri = (source as { uri?: string } | null)?.uri;
  const looks = {
    display: 'block',
    flexShrink: 0,
    width: '100%',
    height: '100%',
    objectFit: contentFit,
    ...StyleSheet.flatten(style),
  };
  return (
    <img
      alt=""
      {...props}
      // Another picture is another element: the former one doesn't stay until this one has come.
      key={uri}
      src={uri}
      decoding="async"
      data-testid={testID}
      style={looks as CSSProperties}
    />
  );
}
