import { type ReactNode, useEffect } from 'react';
import { LastPress } from '../../core/common/LastPress';

interface PressSensorProps {
  children: ReactNode;
}

/** Screen readers may click without a pointer. */
const PRESSES = ['pointerdown', 'keydown', 'click'];

/** Notes whatever is pressed in the app. */
export function PressSensor({ children }: PressSensorProps) {
  useEffect(() => {
    PRESSES.forEach((name) => window.addEventListener(name, LastPress.note, true));
    return () => PRESSES.forEach((name) => window.removeEventListener(name, LastPress.note, true));
  }, []);
  return children;
}
