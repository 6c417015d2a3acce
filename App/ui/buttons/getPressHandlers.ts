import type { GestureResponderEvent, Role } from 'react-native';
import { LastPress } from '../../core/common/LastPress';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { pressOnce } from './TapShield';

/** Keys that browsers answer only for their own links and inputs, which ours are not. */
const KEYS: Partial<Record<Role, string>> = { link: 'Enter', checkbox: ' ', radio: ' ', tab: ' ' };

interface Pressable {
  role?: Role;
  accessibilityLabel?: string;
  disabled?: boolean | null;
  onPress?: ((event: GestureResponderEvent) => void) | null;
}

/** The props with which a view or a text is pressed, by a finger or by the key of its role. */
export function getPressHandlers({ role, accessibilityLabel, disabled, onPress }: Pressable) {
  if (disabled || !onPress) {
    return null;
  }
  const press = (event: GestureResponderEvent) => {
    // The finger may have come down before the page had the focus, and phones tell of its going up
    // only after the press.
    LastPress.note();
    // Two quick presses go back by two pages, whose arrows stand in one place.
    pressOnce(event, () => onPress(event), accessibilityLabel === getAccessibilityLabel('back'));
  };
  const key = role && KEYS[role];
  return {
    onPress: press,
    onKeyDown:
      key &&
      ((event: GestureResponderEvent & { key?: string; repeat?: boolean }) => {
        if (event.key === key && !event.repeat && event.target === event.currentTarget) {
          event.preventDefault();
          press(event);
        }
      }),
  };
}
