import type { View } from 'react-native';

/** Not the fields: they match after a tap as well, and their focus brings up a phone's keys. */
const REACHED_BY_KEY = ':focus-visible:not(input, textarea)';

/** Whether the tab key has led to something inside the view. */
export function hasKeyboardFocus(view: View | null): boolean {
  return view instanceof Element && view.querySelector(REACHED_BY_KEY) !== null;
}

/** Gives the function that puts the focus back where the keys had it, unless it has a new place. */
export function rememberKeyboardFocus(): () => void {
  const focused = document.querySelector<HTMLElement>(REACHED_BY_KEY);
  return () => {
    if (document.activeElement === document.body) {
      focused?.focus({ preventScroll: true });
    }
  };
}
