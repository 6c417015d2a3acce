import type { View } from 'react-native';

/** Phones are not steered by the tab key. */
export function hasKeyboardFocus(_view: View | null): boolean {
  return false;
}

export function rememberKeyboardFocus(): () => void {
  return () => {};
}
