/*
 * Lays out the given steps in a grey box under a common heading, each as a StepRow with its
 * number, icon and content. Callers supply the positions and mark the last step; nothing is sorted
 * or renumbered here. An empty list leaves the heading alone in the box.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { StepRow } from '../../../ui/steps/StepRow';
import { CvnText } from '../../../ui/text/CvnText';
import { ReturnResultStyleFactory } from './ReturnResultStyleFactory';

/**
 * Looked up by position, so position 0 shows step one; from position 3 on the icon is undefined.
 */
const ICONS = [
  require('../../../res/images/step-one.png'),
  require('../../../res/images/step-two.png'),
  require('../../../res/images/step-three.png'),
];

export interface NextStep {
  /** From 0; there are icons for the first three. */
  position: number;
  /**
   * Reaches the row inverted, as isConnected. Whether a step is followed is worked out separately,
   * by comparing its position with that of the final entry, so positions must be unique.
   */
  isLast: boolean;
  content: ReactNode;
}

/** What happens next, as numbered steps on a line. */
export function NextSteps({ steps }: { steps: NextStep[] }) {
  const { greyBox, bold } = ReturnResultStyleFactory.getStyle();
  return (
    <View style={greyBox}>
      <CvnText style={bold}>
        {LabelStore.getLabelWithKey('ReturnGeneral-HereAreTheNextSteps')}
      </CvnText>
      {steps.length > 0 && (
        <View>
          {steps.map(({ position, isLast, content }) => (
            <StepRow
              key={position}
              number={position + 1}
              icon={ICONS[position]}
              isConnected={!isLast}
              isFollowed={position !== steps.at(-1)?.position}
            >
              {content}
            </StepRow>
          ))}
        </View>
      )}
    </View>
  );
}
