/*
 * Shows where an order goes and whom to call about it, as two labelled rows. Both rows are drawn
 * whatever the order holds; a missing phone number or address is left to getText and AddressView.
 */
import { AddressView } from '../../../checkout/components/AddressView';
import { getText } from '../../../core/common/getText';
import type { Order } from '../../../core/common/types/Order';
import { CvnText } from '../../../ui/text/CvnText';
import { OrderDetailStyleFactory } from './OrderDetailStyleFactory';
import { OrderFact } from './OrderFact';

export function OrderShippingSection({ order }: { order: Order }) {
  const { text } = OrderDetailStyleFactory.getStyle();
  return (
    <>
      <OrderFact name="ContactNumber">
        <CvnText style={text}>{getText(order.PhoneNumber)}</CvnText>
      </OrderFact>
      <OrderFact name="ShippingAddress">
        <AddressView address={order.ShippingAddress} />
      </OrderFact>
    </>
  );
}
