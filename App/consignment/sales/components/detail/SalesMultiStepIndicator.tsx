/*
 * Maps the number of the current step to titles, pictures and styles for the general step
 * indicator, which does the drawing. Each step has one picture for when it is reached and one for
 * when it lies ahead, chosen by comparing its position with `current`.
 */
import { Image } from 'react-native';
import { LabelStore } from '../../../../localisation/LabelStore';
import { StepIndicator } from '../../../../ui/steps/StepIndicator';
import { SalesMultiStepIndicatorFactory } from './SalesMultiStepIndicatorFactory';

const COLLECTION = require('../../../../res/images/sales-step-collection-active.png');

/**
 * The position in this list is the step's number, from 0 for collection to 4 for payment, and
 * `current` counts the same way. Moving an entry shifts the meaning of that number.
 */
const STEPS = [
  { titleKey: 'SalesDetailScreen-Collection', reached: COLLECTION, ahead: COLLECTION },
  {
    titleKey: 'SalesDetailScreen-Verification',
    reached: require('../../../../res/images/sales-step-verify-active.png'),
    ahead: require('../../../../res/images/sales-step-verify-nonactive.png'),
  },
  {
    titleKey: 'SalesDetailScreen-ReviewOffer',
    reached: require('../../../../res/images/sales-step-review-active.png'),
    ahead: require('../../../../res/images/sales-step-review-nonactive.png'),
  },
  {
    titleKey: 'SalesDetailScreen-OnSale',
    reached: require('../../../../res/images/sales-step-onsale-active.png'),
    ahead: require('../../../../res/images/sales-step-onsale-nonactive.png'),
  },
  {
    titleKey: 'SalesDetailScreen-Payment',
    reached: require('../../../../res/images/sales-step-payment-active.png'),
    ahead: require('../../../../res/images/sales-step-payment-nonactive.png'),
  },
];

/** The way of a consigned item, drawn solid up to the `current` step; -1 is before the first. */
export function SalesMultiStepIndicator({ current }: { current: number }) {
  const table = SalesMultiStepIndicatorFactory.getStyle();
  const steps = STEPS.map(({ titleKey, reached, ahead }, step) => {
    // With `current` at 2, steps 0 to 2 are reached, only step 2 also gets the `_current` title,
    // and 3 and 4 stay grey. With -1 none is reached, though collection looks the same, having one
    // picture for both cases.
    const isReached = step <= current;
    return {
      title: LabelStore.getLabelWithKey(titleKey),
      titleStyle: [table.title, isReached && table._reached, step === current && table._current],
      marker: <Image source={isReached ? reached : ahead} style={table.icon} />,
      isReached,
    };
  });
  return <StepIndicator steps={steps} current={current} lineColor={table.lineColor} />;
}
