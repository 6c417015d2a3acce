import { Image, View } from 'react-native';
import { LabelStore } from '../../../../localisation/LabelStore';
import { CvnText } from '../../../../ui/text/CvnText';
import { SalesMultiStepIndicatorFactory } from './SalesMultiStepIndicatorFactory';

const COLLECTION = require('../../../../res/images/sales-step-collection-active.png');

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

  const renderWayTo = (step: number) => {
    const exists = step > 0 && step < STEPS.length;
    return (
      <View style={[table.connector, exists && step <= current && table._solid]}>
        {exists && step > current && <View style={table.dashes} />}
      </View>
    );
  };

  return (
    <View style={table.styles}>
      {STEPS.map(({ titleKey, reached, ahead }, step) => (
        <View key={titleKey} style={table.step}>
          <View style={table.track}>
            {renderWayTo(step)}
            <Image source={step <= current ? reached : ahead} style={table.icon} />
            {renderWayTo(step + 1)}
          </View>
          <CvnText
            style={[
              table.title,
              step <= current && table._reached,
              step === current && table._current,
            ]}
          >
            {LabelStore.getLabelWithKey(titleKey)}
          </CvnText>
        </View>
      ))}
    </View>
  );
}
