import type { CSSProperties, SyntheticEvent } from 'react';
import { StyleSheet } from 'react-native';
import type { PictureProps } from './PictureProps';

/** A see-through point. */
const NOTHING = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';

type PictureEvent = SyntheticEvent<HTMLImageElement>;

/** Browsers mark a picture that doesn't come as broken; its empty place says enough. */
const showNothing = ({ currentTarget }: PictureEvent) => {
  currentTarget.src = NOTHING;
};

/** Browsers keep pictures by themselves, and one element is enough for one. */
export function Picture({
  source,
  style,
  contentFit = 'cover',
  testID,
  onLoad,
  ...props
}: PictureProps) {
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
      src={uri || NOTHING}
      onLoad={({ currentTarget }: PictureEvent) => currentTarget.src !== NOTHING && onLoad?.()}
      onError={showNothing}
      decoding="async"
      data-testid={testID}
      style={looks as CSSProperties}
    />
  );
}
