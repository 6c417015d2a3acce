/*
 * Draws a pressable bar with a year and an arrow image. It holds no state: the year comes from the
 * parent, and a press merely calls `onPress`, so the parent decides what follows.
 */
import { Image, type StyleProp, type ViewStyle } from 'react-native';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { OrderStyleFactory } from './OrderStyleFactory';

const ARROW = require('../../../res/images/arrow-small-down.png');

interface YearBarProps {
  year: number;
  onPress: () => void;
  /**
   * Applied after the shared bar style, so its values win where both set the same property.
   */
  style?: StyleProp<ViewStyle>;
}

export function YearBar({ year, onPress, style }: YearBarProps) {
  const { yearBar, arrow } = OrderStyleFactory.getStyle();
  return (
    <TouchSurface style={[yearBar.styles, style]} onPress={onPress} role="button">
      <CvnText style={yearBar.text}>{year}</CvnText>
      <Image source={ARROW} style={arrow} resizeMode="contain" />
    </TouchSurface>
  );
}
