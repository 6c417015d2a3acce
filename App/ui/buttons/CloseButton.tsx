/*
 * Draws an icon in a corner of its container and gives one handler two ways in: a press on the
 * TouchSurface and `useBoxEscape`.
 */
import { Image, View, type StyleProp, type ViewStyle } from 'react-native';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { useBoxEscape } from '../boxes/boxEscape';
import { CloseButtonStyleFactory } from './CloseButtonStyleFactory';
import { TouchSurface } from './TouchSurface';

const ICON = require('../../res/images/icon-close-black.png');

interface CloseButtonProps {
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** The cross in the top right corner of boxes and sheets. */
export function CloseButton({ style, onPress }: CloseButtonProps) {
  // Takes the same handler as the press below, so both ways out do the same work.
  useBoxEscape(onPress);
  const table = CloseButtonStyleFactory.getStyle();
  // The touch area reaches 12 past each side of the 20 wide box, which makes it 44 by 44.
  return (
    <View style={[table.styles, style]}>
      <TouchSurface
        style={table.touchArea.styles}
        onPress={onPress}
        role="button"
        accessibilityLabel={getAccessibilityLabel('close')}
      >
        <Image source={ICON} style={table.image.styles} />
      </TouchSurface>
    </View>
  );
}
