/*
 * Shows the payout of a sell as two titled lines in a grey box, the amount in credits and a date,
 * both read from the sell that is passed in.
 */
import { View } from 'react-native';
import type { SellBackSale } from '../../../core/common/types/SellBack';
import { formatDateString } from '../../../core/utils/dates';
import { LabelStore } from '../../../localisation/LabelStore';
import { Credits } from '../../components/Credits';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import { TitledValue } from '../../components/TitledValue';
import { SellBackDetailStyleFactory } from './SellBackDetailStyleFactory';

/**
 * Doesn't check that the sell is paid; the caller has to, as the details card does by drawing it
 * just for the 'payout' box. The amount is CreditAmount, so a sell lowered from 1000 to 800 shows
 * 800.
 */
export function SellBackPaymentNote({ item }: { item: SellBackSale }) {
  return (
    <View style={SellBackDetailStyleFactory.getStyle().payout}>
      <TitledValue title={LabelStore.getLabelWithKey('SellBackPaymentNote-payoutAmount') + ':'}>
        <Credits amount={item.CreditAmount} textStyle={SellStyleFactory.getStyle().text.normal} />
      </TitledValue>
      <TitledValue
        title={LabelStore.getLabelWithKey('SellBackPaymentNote-creditsActivation') + ':'}
      >
        {formatDateString(item.CreatedAt)}
      </TitledValue>
    </View>
  );
}
