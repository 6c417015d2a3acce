import { createContext, useContext, useLayoutEffect } from 'react';

/** False in a scene that another scene covers, and in a tab that isn't selected. */
export const IsInViewContext = createContext(true);

let boxesInView = 0;

/** The shell asks before it adds a box of its own: the shopper gets one at a time. */
export const isErrorBoxInView = () => boxesInView > 0;

/** Stands in the content of an error box, which exists only while the box is open. */
export function ErrorBoxMark() {
  const isInView = useContext(IsInViewContext);
  useLayoutEffect(() => {
    if (!isInView) {
      return undefined;
    }
    boxesInView += 1;
    return () => {
      boxesInView -= 1;
    };
  }, [isInView]);
  return null;
}
