/*
 * Draws one or two title-and-value pairs in a shared box, both through the same local helper. An
 * undefined or empty payment method drops its whole entry, so no title is left without a value.
 */
import { View } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { PaymentResultStyleFactory } from './PaymentResultStyleFactory';

/** The order's number and, where it is known, how it was paid. */
export function OrderIdView(props: { orderId: string; paymentMethod?: string }) {
  const table = PaymentResultStyleFactory.getStyle();
  // `title` is a label key, while `value` is printed as passed.
  const renderEntry = (title: string, value: string) => (
    <View>
      <CvnText style={table.text}>{LabelStore.getLabelWithKey(title)}:</CvnText>
      <CvnText style={table.bold} selectable>
        {value}
      </CvnText>
    </View>
  );
  return (
    <View style={table.order.styles}>
      {renderEntry('order-orderID', '#' + props.orderId)}
      {props.paymentMethod ? renderEntry('order-PaymentMethod', props.paymentMethod) : null}
    </View>
  );
}
