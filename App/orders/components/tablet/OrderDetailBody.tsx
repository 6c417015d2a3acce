/*
 * Shows the one section of an order that `selectedType` names. The payment section takes the
 * handlers as separate props, the summary takes them as one object, and shipping gets none.
 */
import type { Order } from '../../../core/common/types/Order';
import { OrderBoutiquesView } from '../detail/OrderBoutiquesView';
import { OrderPaymentSection } from '../detail/OrderPaymentSection';
import { OrderShippingSection } from '../detail/OrderShippingSection';
import type { OrderHandlers } from '../OrderDetailActions';

export type OrderSection = 'shipping' | 'payment' | 'summary';

interface OrderDetailBodyProps {
  selectedType: OrderSection;
  order: Order;
  handlers: OrderHandlers;
}

export function OrderDetailBody({ selectedType, order, handlers }: OrderDetailBodyProps) {
  // The cases cover the whole union, so no default is needed; a new section needs a case here and
  // a tab in the header.
  switch (selectedType) {
    case 'shipping':
      return <OrderShippingSection order={order} />;
    case 'payment':
      return <OrderPaymentSection order={order} {...handlers} />;
    case 'summary':
      return <OrderBoutiquesView order={order} handlers={handlers} />;
  }
}
