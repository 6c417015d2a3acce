import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { CvnText } from '../text/CvnText';
import { StepsStyleFactory } from './StepsStyleFactory';

interface Step {
  title: string;
  titleStyle: StyleProp<TextStyle>;
  /** What stands on the line: an icon or a number. */
  marker: ReactNode;
  isReached: boolean;
}

interface StepIndicatorProps {
  steps: Step[];
  /** The position that a screen reader calls the current one. */
  current?: number;
  /** Of the line that leads to a step which is reached. */
  lineColor: string;
  /** Without it the way ahead is dotted, in the same colour. */
  lineColorAhead?: string;
  style?: StyleProp<ViewStyle>;
}

/** How far something has come: steps of equal width, joined by a line. */
export function StepIndicator({
  steps,
  current,
  lineColor,
  lineColorAhead,
  style,
}: StepIndicatorProps) {
  const { indicator } = StepsStyleFactory.getStyle();

  const renderLineTo = (position: number) => {
    if (position === 0 || position === steps.length) {
      return <View style={indicator.line} />;
    }
    const backgroundColor = steps[position].isReached ? lineColor : lineColorAhead;
    return (
      <View style={[indicator.line, { backgroundColor }]}>
        {!backgroundColor && <View style={[indicator.dots, { borderColor: lineColor }]} />}
      </View>
    );
  };

  return (
    <View style={[indicator.styles, style]} role="list">
      {steps.map(({ title, titleStyle, marker }, position) => (
        <View
          key={position}
          style={indicator.step}
          role="listitem"
          {...(position === current && { 'aria-current': 'step' })}
        >
          <View style={indicator.track}>
            {renderLineTo(position)}
            {marker}
            {renderLineTo(position + 1)}
          </View>
          <CvnText style={[indicator.title, titleStyle]}>{title}</CvnText>
        </View>
      ))}
    </View>
  );
}
