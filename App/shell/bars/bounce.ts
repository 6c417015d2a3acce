import { Animated, Platform } from 'react-native';

/** Something was added or taken out: the scaled icon or badge jumps up and swings back. */
export function bounce(scale: Animated.Value): void {
  scale.setValue(2);
  Animated.spring(scale, {
    toValue: 1,
    friction: 1,
    useNativeDriver: Platform.OS !== 'web',
  }).start();
}
