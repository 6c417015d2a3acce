import { View } from 'react-native';
import { Colors } from '../../../core/common/styleTokens';
import { CvnText } from '../../../ui/text/CvnText';
import { MultiStepIndicatorFactory } from './MultiStepIndicatorFactory';

/** Numbered circles on a line, gold as far as the shopper has come. */
export function MultiStepIndicator(props: { titles: string[]; currentStep: number }) {
  const { titles, currentStep } = props;
  const table = MultiStepIndicatorFactory.getStyle();
  const getColour = (step: number) => (step <= currentStep ? table.reached : table.ahead);
  const renderLineTo = (step: number) => (
    <View
      style={[table.line, step > 0 && step < titles.length && { backgroundColor: getColour(step) }]}
    />
  );
  return (
    <View style={table.styles} role="list">
      {titles.map((title, step) => {
        const color = getColour(step);
        const isDone = step < currentStep;
        return (
          <View
            key={step}
            style={table.step}
            role="listitem"
            {...(step === currentStep && { 'aria-current': 'step' })}
          >
            <View style={table.track}>
              {renderLineTo(step)}
              <View style={[table.circle, { borderColor: color }, isDone && Colors._gold]}>
                <CvnText style={[table.number, isDone ? Colors.white : { color }]}>
                  {step + 1}
                </CvnText>
              </View>
              {renderLineTo(step + 1)}
            </View>
            <CvnText style={[table.title, { color }]}>{title}</CvnText>
          </View>
        );
      })}
    </View>
  );
}
