import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { DOUBLE_TAP_MS } from '../../core/common/AppConstants';
import { LastPress } from '../../core/common/LastPress';

/** Takes the second half of a double tap, which must not press what has just come under the finger. */
export function DoubleTapShield({ style = StyleSheet.absoluteFill }: { style?: ViewStyle }) {
  const [isUp, setUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setUp(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  return isUp && <View style={style} collapsable={false} />;
}

interface Tap {
  x: number;
  y: number;
  at: number;
}

let lastTap: Tap | undefined;
let shield: ((tap: Tap) => void) | undefined;

/**
 * For whatever can be pressed; the function that it gives notes a press. When the pressed thing goes,
 * as a row does with its cross, the next one slides under the finger, and gets a shield. Not so once the
 * finger has done something else: a list also drops what was scrolled out of sight.
 */
export function useNoteTap() {
  const ownTap = useRef<Tap>(undefined);
  useLayoutEffect(
    () => () => {
      const isOver = lastTap && LastPress.getTouchTime() - lastTap.at > DOUBLE_TAP_MS;
      if (lastTap && !isOver && lastTap === ownTap.current) {
        shield?.(lastTap);
      }
    },
    [],
  );
  return (event?: GestureResponderEvent) => {
    const { pageX: x, pageY: y } = event?.nativeEvent ?? {};
    // A key or a screen reader presses nothing but what it means.
    lastTap = x && y ? { x, y, at: Date.now() } : undefined;
    ownTap.current = lastTap;
  };
}

/** For a page: it takes along what was pressed on it. Two quick presses of Back go back twice. */
export function useForgetTap() {
  useLayoutEffect(
    () => () => {
      lastTap = undefined;
    },
    [],
  );
}

const FINGER = 60;

/** Stands over the whole app. */
export function LastTapShield() {
  const [tap, setTap] = useState<Tap>();
  useLayoutEffect(() => {
    shield = setTap;
    return () => {
      shield = undefined;
    };
  }, []);
  return (
    tap && (
      <DoubleTapShield
        key={tap.at}
        style={{
          position: 'absolute',
          left: tap.x - FINGER / 2,
          top: tap.y - FINGER / 2,
          width: FINGER,
          height: FINGER,
        }}
      />
    )
  );
}
