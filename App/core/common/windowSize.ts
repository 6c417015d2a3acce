import { useSyncExternalStore } from 'react';
import { Dimensions } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

interface Sides {
  left: number;
  right: number;
}

interface WindowSize {
  /** Where the pages begin. */
  left: number;
  width: number;
  height: number;
}

let sides: Sides = initialWindowMetrics?.insets ?? { left: 0, right: 0 };
let size: WindowSize = { left: 0, width: 0, height: 0 };
const listeners = new Set<() => void>();

/**
 * The window as pages fill it. A phone that is held sideways has its notch at a side: the width
 * lacks what the shell leaves free there. The height is the window's own, with all bars.
 */
export function getWindowSize(): WindowSize {
  const { left, right } = sides;
  const { width, height } = Dimensions.get('window');
  const next = { left, width: width - left - right, height };
  // The same record for as long as nothing has changed, as React wants it.
  if (size.left !== left || size.width !== next.width || size.height !== height) {
    size = next;
  }
  return size;
}

/** Gives the function that ends it. */
export function onWindowResize(listener: () => void): () => void {
  const turning = Dimensions.addEventListener('change', listener);
  listeners.add(listener);
  return () => {
    turning.remove();
    listeners.delete(listener);
  };
}

export const useWindowSize = (): WindowSize => useSyncExternalStore(onWindowResize, getWindowSize);

/** What the shell leaves free at the sides. */
export function leaveSidesFree({ left, right }: Sides) {
  if (left !== sides.left || right !== sides.right) {
    sides = { left, right };
    listeners.forEach((listener) => listener());
  }
}
