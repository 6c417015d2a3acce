/*
 * Draws a count in the middle of a circle, whose size, colours and styles the caller can override.
 */
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Colors } from '../../core/common/styleTokens';
import { CvnText } from '../../ui/text/CvnText';
import { CountBadgeStyleFactory } from './CountBadgeStyleFactory';

interface CountBadgeProps {
  count?: number | string | null;
  size?: number;
  /** Added to the size for counts that need more room. */
  displayOffset?: number;
  color?: string;
  borderColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A number in a red circle; nothing for a count of 0. */
export function CountBadge({
  count,
  size = 18,
  displayOffset = 0,
  color = Colors.red2.color,
  borderColor = Colors.white2.color,
  containerStyle,
  textStyle,
}: CountBadgeProps) {
  // Undefined, null and an empty string hide the badge too, but the string '0' is truthy and is
  // shown.
  if (!count) {
    return null;
  }
  const style = CountBadgeStyleFactory.getStyle();
  const diameter = size + displayOffset;
  // Half the diameter as radius makes the square round: 18 + 3 gives 21 and a radius of 10.5. A
  // containerStyle comes later in the style list and wins over these values.
  const circle = {
    width: diameter,
    height: diameter,
    borderRadius: diameter / 2,
    backgroundColor: color,
    borderColor,
  };
  return (
    <View style={[style.styles, circle, containerStyle]}>
      <CvnText style={[style.text, textStyle]}>{count}</CvnText>
    </View>
  );
}
