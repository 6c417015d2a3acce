import { useEffect, useLayoutEffect, useState } from 'react';
import { type HostInstance, StyleSheet, View, type ViewStyle } from 'react-native';
import { DOUBLE_TAP_MS } from '../../core/common/AppConstants';
import { getAge } from '../../core/common/getAge';
import { LastPress, type Touch } from '../../core/common/LastPress';

const FINGER = 60;

let shielded: Touch | undefined;
let draw: (touch: Touch) => void = () => undefined;

/** A section that opens or folds only grows or shrinks: it stays under the finger. */
const hasMoved = (from: DOMRect, to: DOMRect) =>
  Math.min(
    Math.hypot(to.left - from.left, to.top - from.top),
    Math.hypot(to.right - from.right, to.bottom - from.bottom),
  ) >
  FINGER / 4;

const isOver = ({ at }: Touch) => getAge(at) >= DOUBLE_TAP_MS;

/**
 * For whatever comes to the front: the second half of a double tap must not press what has just come
 * under the finger.
 */
export function shieldLastTouch() {
  const touch = LastPress.getTouch();
  if (touch && !isOver(touch)) {
    shielded = touch;
    draw(touch);
  }
}

/** Whether the last touch is the second half of a double tap. */
export function isShielded(): boolean {
  const touch = LastPress.getTouch();
  return (
    touch !== undefined &&
    shielded !== undefined &&
    touch !== shielded &&
    !isOver(shielded) &&
    Math.max(Math.abs(touch.x - shielded.x), Math.abs(touch.y - shielded.y)) < FINGER / 2
  );
}

/**
 * For whatever is pressed. It may go, as a row does with its cross, or move away, and something else
 * slides under the finger.
 */
export function watchPlace(target?: HostInstance) {
  const touch = LastPress.getTouch();
  if (!target || !touch || touch.isBack) {
    return;
  }
  const place = target.getBoundingClientRect();
  const watch = () => {
    if (touch !== LastPress.getTouch() || isOver(touch)) {
      return;
    }
    if (hasMoved(place, target.getBoundingClientRect())) {
      shieldLastTouch();
    } else {
      requestAnimationFrame(watch);
    }
  };
  watch();
}

/** Stands over the whole app. */
export function TapShield() {
  const [touch, setTouch] = useState<Touch>();
  useLayoutEffect(() => {
    draw = setTouch;
  }, []);
  useEffect(() => {
    const end = () => setTouch(undefined);
    const timer = touch && setTimeout(end, DOUBLE_TAP_MS - getAge(touch.at));
    return () => clearTimeout(timer);
  }, [touch]);
  if (!touch) {
    return null;
  }
  const { x, y } = touch;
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
