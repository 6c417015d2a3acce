import { View } from 'react-native';
import { Colors, Shapes } from '../../core/common/styleTokens';

export const BAND_HEIGHT = 12;

const band = { ...Colors._bgGrey, ...Shapes.topBottomGreyBorder, height: BAND_HEIGHT };

/** Parts the white blocks of a page. */
export function SeparatorBand() {
  return <View style={band} />;
}
