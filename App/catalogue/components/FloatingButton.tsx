import { useSyncExternalStore } from 'react';
import { Image } from 'react-native';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import type { FloatingButtonRule } from '../logic/FloatingButtonRule';
import { FloatingButtonStyleFactory } from './FloatingButtonStyleFactory';

/** Leads back to the top of a long list. */
export function FloatingButton({ onPress }: { onPress: () => void }) {
  const table = FloatingButtonStyleFactory.getStyle();
  return (
    <TouchSurface
      style={table.styles}
      onPress={onPress}
      role="button"
      accessibilityLabel={getAccessibilityLabel('backToTop')}
    >
      <Image source={require('../../res/images/scrollTop.png')} style={table.image} />
    </TouchSurface>
  );
}

/** Comes and goes by itself, so that its page needn't be drawn again. */
export function RuledFloatingButton(props: { rule: FloatingButtonRule; onPress: () => void }) {
  const isShown = useSyncExternalStore(props.rule.subscribe, props.rule.getIsShown);
  return isShown && <FloatingButton onPress={props.onPress} />;
}
