import { type ReactNode, useEffect } from 'react';
import { LastPress } from '../../core/common/LastPress';

interface PressSensorProps {
  children: ReactNode;
}

/** Screen readers may click without a pointer. */
const PRESSES = ['pointerdown', 'keydown', 'click'];

const note = (event: Event) => LastPress.note(event as MouseEvent);

/** Notes whatever is pressed in the app. */
export function PressSensor({ children }: PressSensorProps) {
  useEffect(() => {
    PRESSES.forEach((name) => window.addEventListener(name, note, true));
    return () => PRESSES.forEach((name) => window.removeEventListener(name, note, true));
  }, []);
  return children;
}
