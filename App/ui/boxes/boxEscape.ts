import { createContext, useContext, useEffect, type RefObject } from 'react';

/** Where a box keeps what its Escape key does. */
export const BoxEscapeContext = createContext<RefObject<(() => void) | null> | null>(null);

/** For the button that dismisses the box around it: the Escape key presses it too. */
export function useBoxEscape(onEscape: () => void) {
  const escapeRef = useContext(BoxEscapeContext);
  useEffect(() => {
    if (!escapeRef) {
      return undefined;
    }
    escapeRef.current = onEscape;
    return () => {
      escapeRef.current = null;
    };
  }, [escapeRef, onEscape]);
}
