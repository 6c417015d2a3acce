/*
 * Turns step titles into numbered markers and colours, and leaves the line and layout to
 * StepIndicator. currentStep counts from zero.
 */
import { View } from 'react-native';
import { Colors } from '../../../core/common/styleTokens';
import { StepIndicator } from '../../../ui/steps/StepIndicator';
import { CvnText } from '../../../ui/text/CvnText';
import { MultiStepIndicatorFactory } from './MultiStepIndicatorFactory';

/** Numbered circles on a line, gold as far as the shopper has come. */
export function MultiStepIndicator(props: { titles: string[]; currentStep: number }) {
  const { titles, currentStep } = props;
  const table = MultiStepIndicatorFactory.getStyle();
  const steps = titles.map((title, step) => {
    // With currentStep 1 of three, the first circle is filled gold with a white 1, the second is a
    // gold ring with a gold 2, and the third is light grey.
    const isReached = step <= currentStep;
    const isDone = step < currentStep;
    const color = isReached ? table.reached : table.ahead;
    const marker = (
      <View style={[table.circle, { borderColor: color }, isDone && Colors._gold]}>
        <CvnText style={[table.number, isDone ? Colors.white : { color }]}>{step + 1}</CvnText>
      </View>
    );
    return { title, titleStyle: [table.title, { color }], marker, isReached };
  });
  return (
    <StepIndicator
      steps={steps}
      current={currentStep}
      lineColor={table.reached}
      lineColorAhead={table.ahead}
    />
  );
}
