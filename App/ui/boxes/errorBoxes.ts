import { createContext, useContext, useLayoutEffect } from 'react';
import { LastPress } from '../../core/common/LastPress';

/** False in a scene that another scene covers, and in a tab that isn't selected. */
export const IsInViewContext = createContext(true);

let boxesInView = 0;
const listeners = new Set<(boxesInView: number) => void>();

/** The shell asks before it adds a box of its own: the shopper gets one at a time. */
export const isErrorBoxInView = () => boxesInView > 0;

/** And it hears of each box that comes into view, so that its own can give way. */
export function watchErrorBoxes(listener: (boxesInView: number) => void) {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
}

/** For an error box that the system draws, and that no page can take away. */
export function announceErrorBox(): void {
  listeners.forEach((listener) => listener(boxesInView + 1));
}

/** Stands in the content of an error box, which exists only while the box is open. */
export function ErrorBoxMark() {
  const isInView = useContext(IsInViewContext);
  useLayoutEffect(() => {
    if (!isInView) {
      return undefined;
    }
    boxesInView += 1;
    listeners.forEach((listener) => listener(boxesInView));
    return () => {
      boxesInView -= 1;
      LastPress.endWithBox();
    };
  }, [isInView]);
  return null;
}
