import type { Ref } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';

interface TouchSurfaceProps extends Omit<PressableProps, 'style' | 'ref'> {
  style?: StyleProp<ViewStyle>;
  /** Laid over the style under the finger; null for the few cards that stay as they are. */
  activeStyle?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
}

const FADED = { opacity: 0.5 };

/** Whatever can be pressed: it fades under the finger, so that nobody wonders and presses twice. */
export function TouchSurface({ style, activeStyle = FADED, ...props }: TouchSurfaceProps) {
  // Browsers follow a link on Enter only when it has an address, and ours have none.
  const followOnEnter = (event: GestureResponderEvent & { key?: string; repeat?: boolean }) => {
    if (event.key === 'Enter' && !event.repeat && event.target === event.currentTarget) {
      props.onPress?.(event);
    }
  };
  return (
    <Pressable
      {...props}
      {...(props.role === 'link' && !props.disabled && { onKeyDown: followOnEnter })}
      style={({ pressed }) => [style, pressed && activeStyle]}
    />
  );
}
