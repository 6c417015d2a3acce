import { Platform, StyleSheet } from 'react-native';
import { isIphoneX } from '../../core/common/deviceSize';
import { GridLayout } from '../../core/common/GridLayout';

const SIZE = 120;
const CLOSE_SIZE = 15;
/** The page beneath takes the touches beside the button. Browsers know that from created styles. */
const { layer } = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' as const },
});

/** How near the button may come to each edge of the page. */
function getMargins() {
  const hasHighBar = Platform.OS === 'ios' && (GridLayout.isTablet || !isIphoneX());
  return { top: 10 + (hasHighBar ? 55 : 40), right: 10, bottom: 10, left: 10 };
}

const base = {
  size: SIZE,
  layer,
  styles: { position: 'absolute', width: SIZE, height: SIZE },
  image: {
    styles: { position: 'absolute', left: 0, bottom: 0 },
    size: SIZE - CLOSE_SIZE,
  },
  close: {
    touchArea: { position: 'absolute', top: 0, right: 0, padding: 7, margin: -7 },
    icon: { width: CLOSE_SIZE, height: CLOSE_SIZE, opacity: 0.6 },
  },
} as const;

export const DraggableButtonStyleFactory = {
  getStyle: () => ({ ...base, margins: getMargins() }),
};
