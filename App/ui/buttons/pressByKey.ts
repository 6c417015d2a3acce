import type { GestureResponderEvent, Role } from 'react-native';

/** Keys that browsers answer only for their own links and inputs, which ours are not. */
const KEYS: Partial<Record<Role, string>> = { link: 'Enter', checkbox: ' ', radio: ' ', tab: ' ' };

interface Pressable {
  role?: Role;
  disabled?: boolean | null;
  onPress?: ((event: GestureResponderEvent) => void) | null;
}

/** The props with which a view or a text is pressed by the key that belongs to its role. */
export function pressByKey({ role, disabled, onPress }: Pressable) {
  const key = role && KEYS[role];
  if (!key || disabled || !onPress) {
    return null;
  }
  return {
    onKeyDown: (event: GestureResponderEvent & { key?: string; repeat?: boolean }) => {
      if (event.key === key && !event.repeat && event.target === event.currentTarget) {
        event.preventDefault();
        onPress(event);
      }
    },
  };
}
