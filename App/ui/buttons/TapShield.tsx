import { useEffect, useLayoutEffect, useState } from 'react';
import {
  type GestureResponderEvent,
  type HostInstance,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { DOUBLE_TAP_MS } from '../../core/common/AppConstants';
import { getAge } from '../../core/common/getAge';

interface Tap {
  x: number;
  y: number;
  at: number;
  /** What it has pressed, and where that was. */
  target?: HostInstance;
  place?: DOMRect;
}

const FINGER = 60;

let lastTap: Tap | undefined;
let shielded: Tap | undefined;
let draw: (tap: Tap) => void = () => undefined;

const isOver = ({ at }: Tap) => getAge(at) >= DOUBLE_TAP_MS;

/** A section that opens or folds only grows or shrinks: it stays under the finger. */
function hasMoved({ target, place }: Tap): boolean {
  if (!target || !place) {
    return false;
  }
  const { left, top, right, bottom } = target.getBoundingClientRect();
  // What has covered the window and is gone still has its corner at 0, 0.
  if (left === right && place.left !== place.right) {
    return true;
  }
  const corners = [
    [left - place.left, top - place.top],
    [right - place.right, bottom - place.bottom],
  ];
  return corners.every((distances) => Math.hypot(...distances) > FINGER / 4);
}

/**
 * For whatever comes to the front: the second half of a double tap must not press what has just come
 * under the finger.
 */
export function shieldLastTap() {
  if (lastTap && !isOver(lastTap)) {
    shielded = lastTap;
    draw(lastTap);
  }
}

export const getLastTap = (): Tap | undefined => lastTap;

function watch(tap: Tap) {
  if (tap !== lastTap || isOver(tap)) {
    return;
  }
  if (hasMoved(tap)) {
    shieldLastTap();
  } else {
    requestAnimationFrame(() => watch(tap));
  }
}

/**
 * Hands the press on, unless it is the second half of a double tap on what has just come. What is pressed
 * may itself go, as a row does with its cross, or move away, and something else slides under the finger.
 * What `mayRepeat` leaves its place free.
 */
export function pressOnce(
  event: GestureResponderEvent | undefined,
  onPress: () => void,
  mayRepeat = false,
) {
  // Keys and screen readers press without touching any place.
  const { pageX: x, pageY: y } = event?.nativeEvent ?? {};
  const target = event?.currentTarget;
  const tap = x && y ? { x, y, at: Date.now(), target } : undefined;
  if (lastTap && hasMoved(lastTap)) {
    shieldLastTap();
  }
  // Phones choose what a touch meets before the shield is drawn.
  const isSecondHalf =
    tap &&
    shielded &&
    !isOver(shielded) &&
    Math.max(Math.abs(tap.x - shielded.x), Math.abs(tap.y - shielded.y)) < FINGER / 2;
  if (isSecondHalf) {
    return;
  }
  lastTap = tap && !mayRepeat ? { ...tap, place: target?.getBoundingClientRect() } : undefined;
  const pressed = lastTap;
  onPress();
  if (pressed) {
    // By then the page has been drawn anew.
    void Promise.resolve().then(() => watch(pressed));
  }
}

/** Stands over the whole app. */
export function TapShield() {
  const [tap, setTap] = useState<Tap>();
  useLayoutEffect(() => {
    draw = setTap;
  }, []);
  useEffect(() => {
    const timer = tap && setTimeout(() => setTap(undefined), DOUBLE_TAP_MS - getAge(tap.at));
    return () => clearTimeout(timer);
  }, [tap]);
  return (
    tap && (
      <View
        collapsable={false}
        style={[styles.shield, { left: tap.x - FINGER / 2, top: tap.y - FINGER / 2 }]}
      />
    )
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
