import { createContext, useEffect, useLayoutEffect, useState } from 'react';
import { type HostInstance, StyleSheet, View, type ViewStyle } from 'react-native';
import { DOUBLE_TAP_MS } from '../../core/common/AppConstants';
import { LastPress, type Touch } from '../../core/common/LastPress';

/** Whoever means the same button on the next page, such as Back or NEXT, takes longer than this. */
const REPEAT_MS = 250;
const FINGER = 60;

/** The names of the buttons that stand beside all pages. */
const frameButtons = new Set<string>();
/** The names of a page's buttons. */
export const PageButtonsContext = createContext(frameButtons);

interface Shield {
  touch: Touch;
  /** On the page that has come. */
  buttons?: Set<string>;
}

let shield: Shield | undefined;
let draw: (shield?: Shield) => void = () => undefined;

function isOver({ touch, buttons }: Shield): boolean {
  const name = touch.button ?? '';
  const mayRepeat = buttons && (buttons.has(name) || frameButtons.has(name));
  return Date.now() - touch.at >= (mayRepeat ? REPEAT_MS : DOUBLE_TAP_MS);
}

/**
 * For whatever comes to the front: the second half of a double tap must not press what has just come
 * under the finger.
 */
export function shieldLastTouch(buttons?: Set<string>) {
  const touch = LastPress.getTouch();
  if (touch) {
    shield = { touch, buttons: buttons ?? (touch === shield?.touch ? shield.buttons : undefined) };
    draw(isOver(shield) ? undefined : shield);
  }
}

/** Whether the last touch is the second half of a double tap. */
export function isShielded(): boolean {
  const touch = LastPress.getTouch();
  return (
    touch !== undefined &&
    shield !== undefined &&
    touch !== shield.touch &&
    !isOver(shield) &&
    Math.max(Math.abs(touch.x - shield.touch.x), Math.abs(touch.y - shield.touch.y)) < FINGER / 2
  );
}

/**
 * For whatever is pressed. It may go, as a row does with its cross, or move away, and something else
 * slides under the finger.
 */
export function watchPlace(target?: HostInstance) {
  const touch = LastPress.getTouch();
  if (!target || !touch) {
    return;
  }
  const { right, bottom } = target.getBoundingClientRect();
  const watch = () => {
    if (touch !== LastPress.getTouch() || isOver({ touch })) {
      return;
    }
    const now = target.getBoundingClientRect();
    if (Math.hypot(now.right - right, now.bottom - bottom) > FINGER / 4) {
      shieldLastTouch();
    } else {
      requestAnimationFrame(watch);
    }
  };
  watch();
}

/** Stands over the whole app. */
export function TapShield() {
  const [drawn, setDrawn] = useState<Shield>();
  useLayoutEffect(() => {
    draw = setDrawn;
  }, []);
  useEffect(() => {
    const timer = drawn && setInterval(() => isOver(drawn) && setDrawn(undefined), 10);
    return () => clearInterval(timer);
  }, [drawn]);
  if (!drawn) {
    return null;
  }
  const { x, y } = drawn.touch;
  return (
    <View
      collapsable={false}
      style={[styles.shield, { left: x - FINGER / 2, top: y - FINGER / 2 }]}
    />
  );
}

const styles = StyleSheet.create({
  shield: {
    position: 'absolute',
    width: FINGER,
    height: FINGER,
    // Browsers would select the word that has come there, or all of the page's.
    userSelect: 'none',
  } as ViewStyle,
});
