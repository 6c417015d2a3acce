/*
 * Turns the server's list of next steps into numbered steps followed by warnings. Entries are
 * numbered before they are sorted by `Type`, so that a warning uses up a position although it is
 * drawn below. `NextSteps` draws the steps with their positions, and the warnings are rendered
 * here; entries of another type are left out.
 */
import { Image, View } from 'react-native';
import { getEntries } from '../../../core/common/getEntries';
import { getNumber } from '../../../core/common/getNumber';
import { getText } from '../../../core/common/getText';
import type { ReturnNextStep } from '../../../core/common/types/Order';
import { CvnText } from '../../../ui/text/CvnText';
import { NextSteps } from './NextSteps';
import { ReturnResultStyleFactory } from './ReturnResultStyleFactory';

const IMPORTANT = require('../../../res/images/sell-back-red-icon.png');

function Step({ step }: { step: ReturnNextStep }) {
  const table = ReturnResultStyleFactory.getStyle();
  // Just the first entry counts; where there is none, `info` is undefined and the white box is
  // left out.
  const [info] = getEntries(step.AdditionalInfo);
  return (
    <>
      <CvnText style={table.text}>{getText(step.Title)}</CvnText>
      {info && (
        <View style={table.whiteBox}>
          <View>
            <CvnText style={table.bold}>{getText(info.Title)}</CvnText>
            <CvnText style={table.text}>{getText(info.Details)}</CvnText>
          </View>
        </View>
      )}
    </>
  );
}

/**
 * Shows the title beside the icon and, of the first additional entry, the details but not its
 * title.
 */
function Warning({ step }: { step: ReturnNextStep }) {
  const { warning, text } = ReturnResultStyleFactory.getStyle();
  const [info] = getEntries(step.AdditionalInfo);
  return (
    <View style={warning.styles}>
      <View style={warning.title}>
        <Image source={IMPORTANT} style={warning.icon} />
        <CvnText style={warning.text}>{getText(step.Title)}</CvnText>
      </View>
      {info && <CvnText style={text}>{getText(info.Details)}</CvnText>}
    </View>
  );
}

/** How to post a return, in the server's words. Warnings count when the steps get their icons. */
export function SendInSteps({ nextSteps }: { nextSteps?: ReturnNextStep[] }) {
  // The position must be taken before the filter. For a warning followed by two steps, the steps
  // keep positions 1 and 2 rather than 0 and 1.
  const entries = getEntries(nextSteps).map((step, position) => ({ step, position }));
  const steps = entries.filter(({ step }) => step.Type === 'Step');
  const getStepNumber = (step: ReturnNextStep) => getNumber(step.StepNumber);
  // The last step is the one with the highest `StepNumber`, wherever it stands in the list.
  // Without steps this is -Infinity, which is then compared with nothing.
  const lastNumber = Math.max(...steps.map(({ step }) => getStepNumber(step)));
  return (
    <>
      <NextSteps
        steps={steps.map(({ step, position }) => ({
          position,
          isLast: getStepNumber(step) === lastNumber,
          content: <Step step={step} />,
        }))}
      />
      {entries.map(
        ({ step, position }) => step.Type === 'Warning' && <Warning key={position} step={step} />,
      )}
    </>
  );
}
