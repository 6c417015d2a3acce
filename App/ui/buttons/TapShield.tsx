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
}

const FINGER = 60;

let lastTap: Tap | undefined;
let shielded: Tap | undefined;
let draw: (tap: Tap) => void = () => undefined;

const isOver = ({ at }: Tap) => getAge(at) >= DOUBLE_TAP_MS;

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

/**
 * What was pressed may go, as a row does with its cross, or move away, and something else slides under
 * the finger.
 */
function watchPlace(tap: Tap, target: HostInstance) {
  const { right, bottom } = target.getBoundingClientRect();
  const watch = () => {
    if (tap !== lastTap || isOver(tap)) {
      return;
    }
    const now = target.getBoundingClientRect();
    if (Math.hypot(now.right - right, now.bottom - bottom) > FINGER / 4) {
      shieldLastTap();
    } else {
      requestAnimationFrame(watch);
    }
  };
  watch();
}

/**
 * Whether the press counts. Phones choose what a touch meets before the shield is drawn. Keys and screen
 * readers press without touching any place. What `mayRepeat` leaves no shield.
 */
export function notePress(event?: GestureResponderEvent, mayRepeat = false): boolean {
  const { pageX: x, pageY: y } = event?.nativeEvent ?? {};
  const tap = x && y ? { x, y, at: Date.now() } : undefined;
  if (
    tap &&
    shielded &&
    !isOver(shielded) &&
    Math.max(Math.abs(tap.x - shielded.x), Math.abs(tap.y - shielded.y)) < FINGER / 2
  ) {
    return false;
  }
  lastTap = mayRepeat ? undefined : tap;
  if (lastTap && event?.currentTarget) {
    watchPlace(lastTap, event.currentTarget);
  }
  return true;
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
