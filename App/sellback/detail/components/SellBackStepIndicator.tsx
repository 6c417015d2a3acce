import { Fragment } from 'react';
import { Image, type ImageSourcePropType, View } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import { StatusResultType } from '../../logic/sellCodes';
import { getShownSteps, type ShownStep, type StepResults } from '../../logic/sellProgress';
import { SellBackDetailStyleFactory } from './SellBackDetailStyleFactory';

const COLLECTION = require('../../../res/images/sell-back-collection-on.png');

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

const MARKS: Record<string, ImageSourcePropType | undefined> = {
  [StatusResultType.SUCCESS]: require('../../../res/images/sell-back-success-icon.png'),
  [StatusResultType.FAILED]: require('../../../res/images/sell-back-failed-icon.png'),
};

/** The way of a sell, lit as far as it has come. */
export function SellBackStepIndicator({ iconStatus }: { iconStatus?: StepResults }) {
  const { steps } = SellBackDetailStyleFactory.getStyle();
  return (
    <View style={steps.styles}>
      {getShownSteps(iconStatus).map((shown, index) => (
        <Fragment key={shown.step}>
          {index > 0 && (
            <View style={[steps.connector, shown.isLit && steps.solid]}>
              {!shown.isLit && <View style={steps.dots} />}
            </View>
          )}
          <Step {...shown} />
        </Fragment>
      ))}
    </View>
  );
}

function Step({ step, result = '', isLit }: ShownStep) {
  const { steps } = SellBackDetailStyleFactory.getStyle();
  const { text } = SellStyleFactory.getStyle();
  const { labelKey, lit, unlit } = STEPS[step];
  return (
    <View style={steps.icon}>
      <Image source={isLit ? lit : unlit} />
      {MARKS[result] && <Image source={MARKS[result]} style={steps.mark} />}
      <CvnText style={[text.normal, steps.caption, !isLit && text.grey]}>
        {LabelStore.getLabelWithKey(labelKey)}
      </CvnText>
    </View>
  );
}
