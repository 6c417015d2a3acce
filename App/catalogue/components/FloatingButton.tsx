import { Image, Pressable } from 'react-native';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { FloatingButtonStyleFactory } from './FloatingButtonStyleFactory';

/** Leads back to the top of a long list. */
export function FloatingButton({ onPress }: { onPress: () => void }) {
  const table = FloatingButtonStyleFactory.getStyle();
  return (
    <Pressable
      style={({ pressed }) => [table.styles, pressed && table._pressed]}
      onPress={onPress}
      role="button"
      aria-label={getAccessibilityLabel('backToTop')}
    >
      <Image source={require('../../res/images/scrollTop.png')} style={table.image} />
    </Pressable>
  );
}
