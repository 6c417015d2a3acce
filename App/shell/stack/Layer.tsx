import { type ReactNode, useContext } from 'react';
import { Animated, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { IsInViewContext } from '../../ui/boxes/errorBoxes';

interface LayerProps {
  isShown: boolean;
  style?: StyleProp<ViewStyle> | object;
  children: ReactNode;
}

/**
 * A full-size layer. Covered, it is neither drawn nor touched nor read out, but keeps its layout,
 * so that lists stand where they were when it is shown again.
 */
export function Layer({ isShown, style, children }: LayerProps) {
  const isInView = useContext(IsInViewContext) && isShown;
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, style, isShown ? null : styles.covered]}
      pointerEvents={isShown ? 'auto' : 'none'}
      aria-hidden={!isShown}
      accessibilityElementsHidden={!isShown}
      importantForAccessibility={isShown ? 'auto' : 'no-hide-descendants'}
    >
      <IsInViewContext value={isInView}>{children}</IsInViewContext>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // Only browsers know `visibility`: it takes the layer's fields out of the tab order there.
  covered: { opacity: 0, visibility: 'hidden' } as ViewStyle,
});
