import type { Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';
import { getPressHandlers } from './getPressHandlers';

interface TouchSurfaceProps extends Omit<PressableProps, 'style' | 'ref'> {
  style?: StyleProp<ViewStyle>;
  /** Laid over the style under the finger; null for the few cards that stay as they are. */
  activeStyle?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
}

const FADED = { opacity: 0.5 };

/** Whatever can be pressed: it fades under the finger, so that nobody wonders and presses twice. */
export function TouchSurface({ style, activeStyle = FADED, ...props }: TouchSurfaceProps) {
  return (
    <Pressable
      {...props}
      {...getPressHandlers(props)}
      style={({ pressed }) => [style, pressed && activeStyle]}
    />
  );
}
