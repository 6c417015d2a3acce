import type { GestureResponderEvent, PressableProps } from 'react-native';

type KeyEvent = GestureResponderEvent & { key?: string; repeat?: boolean };

/** Browsers follow a link on Enter only when it has an address, and ours have none. */
export function followOnEnter({
  role,
  disabled,
  onPress,
}: Pick<PressableProps, 'role' | 'disabled' | 'onPress'>) {
  if (role !== 'link' || disabled) {
    return undefined;
  }
  return {
    onKeyDown: (event: KeyEvent) => {
      if (event.key === 'Enter' && !event.repeat && event.target === event.currentTarget) {
        onPress?.(event);
      }
    },
  };
}
