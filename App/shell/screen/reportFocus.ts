import type { ScreenInstance } from './SceneProps';

const focusedBefore = new WeakSet<ScreenInstance>();

/** Calls the hooks of a screen that has come to the front. */
export function reportFocus(screen: ScreenInstance): void {
  if (!focusedBefore.has(screen)) {
    focusedBefore.add(screen);
    screen.componentDidFirstFocus?.();
  }
  screen.componentDidFocus?.();
}
