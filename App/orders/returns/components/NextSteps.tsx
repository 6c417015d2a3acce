import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { ReturnResultStyleFactory } from './ReturnResultStyleFactory';

const ICONS = [
  require('../../../res/images/step-one.png'),
  require('../../../res/images/step-two.png'),
  require('../../../res/images/step-three.png'),
];

export interface NextStep {
  /** From 0; there are icons for the first three. */
  position: number;
  isLast: boolean;
  content: ReactNode;
}

/** What happens next, as numbered steps on a line. */
export function NextSteps({ steps }: { steps: NextStep[] }) {
  const { greyBox, bold, step } = ReturnResultStyleFactory.getStyle();
  return (
    <View style={greyBox}>
      <CvnText style={bold}>
        {LabelStore.getLabelWithKey('ReturnGeneral-HereAreTheNextSteps')}
      </CvnText>
      {steps.length > 0 && (
        <View>
          {steps.map(({ position, isLast, content }) => (
            <View key={position} style={step.styles}>
              <View style={step.rail}>
                {position < ICONS.length && (
                  <Image
                    source={ICONS[position]}
                    style={step.icon}
                    accessibilityLabel={`${LabelStore.getLabelWithKey('ReturnGeneral-Step')} ${position + 1}`}
                  />
                )}
                {!isLast && <View style={step.connector} />}
              </View>
              <View style={[step.body, position !== steps.at(-1)?.position && step._followed]}>
                {content}
              </View>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}
