/*
 * Draws the steps of a sell as a row of icons with titles, joined by a line. getShownSteps decides
 * which steps appear, what result each has and whether it is lit; the tables here add the label,
 * the pictures and the mark. The outcome goes to the general StepIndicator, which knows nothing of
 * sells.
 */
import { Image, type ImageSourcePropType, View } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { StepIndicator } from '../../../ui/steps/StepIndicator';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import { StatusResultType } from '../../logic/sellCodes';
import { getShownSteps, type StepResults } from '../../logic/sellProgress';
import { SellBackDetailStyleFactory } from './SellBackDetailStyleFactory';

/**
 * Used for both states of the collection step, so there the lit state shows in the title and the
 * line, not in the picture.
 */
const COLLECTION = require('../../../res/images/sell-back-collection-on.png');

/**
 * The keys have to match the step names from getShownSteps, since the lookup below has no
 * fallback: a step without an entry would throw when it is taken apart.
 */
const STEPS = {
  Collection: { labelKey: 'SellBackDetailScreen-collection', lit: COLLECTION, unlit: COLLECTION },
  Verification: {
    labelKey: 'SellBackDetailScreen-verification',
    lit: require('../../../res/images/sell-back-verification-on.png'),
    unlit: require('../../../res/images/sell-back-verification-off.png'),
  },
  Return: {
    labelKey: 'SellBackDetailScreen-return',
    lit: require('../../../res/images/sell-back-return-on.png'),
    unlit: require('../../../res/images/sell-back-return-off.png'),
  },
  Payment: {
    labelKey: 'SellBackDetailScreen-payment',
    lit: require('../../../res/images/sell-back-payment-on.png'),
    unlit: require('../../../res/images/sell-back-payment-off.png'),
  },
};

/**
 * Success and failure have a mark. Another result, such as one in progress, finds no picture here,
 * and the icon then stands without one.
 */
const MARKS: Record<string, ImageSourcePropType | undefined> = {
  [StatusResultType.SUCCESS]: require('../../../res/images/sell-back-success-icon.png'),
  [StatusResultType.FAILED]: require('../../../res/images/sell-back-failed-icon.png'),
};

/** The way of a sell, lit as far as it has come. */
export function SellBackStepIndicator({ iconStatus }: { iconStatus?: StepResults }) {
  const { steps } = SellBackDetailStyleFactory.getStyle();
  const { text } = SellStyleFactory.getStyle();
  // Being lit and being marked are separate: the first picks the picture and greys the title, the
  // second comes from the result alone. A failed step can thus be lit and carry the failure mark.
  const shown = getShownSteps(iconStatus).map(({ step, result = '', isLit }) => {
    const { labelKey, lit, unlit } = STEPS[step];
    return {
      title: LabelStore.getLabelWithKey(labelKey),
      titleStyle: [text.normal, !isLit && text.grey],
      marker: (
        <View style={steps.icon}>
          <Image source={isLit ? lit : unlit} />
          {MARKS[result] && <Image source={MARKS[result]} style={steps.mark} />}
        </View>
      ),
      isReached: isLit,
    };
  });
  return <StepIndicator steps={shown} lineColor={steps.lineColor} />;
}
