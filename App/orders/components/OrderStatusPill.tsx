/*
 * Shows an order's status as a coloured label: the wording is the order's own DisplayStatus, while
 * the colour is worked out from its Status.
 */
import { getText } from '../../core/common/getText';
import type { OrderSummary } from '../../core/common/types/Order';
import { StatusPill } from '../../ui/states/StatusPill';
import { OrderStatusHelper } from '../logic/OrderStatusHelper';

export function OrderStatusPill({
  order,
}: {
  order: Pick<OrderSummary, 'Status' | 'DisplayStatus'>;
}) {
  return (
    <StatusPill
      text={getText(order.DisplayStatus)}
      color={OrderStatusHelper.getPaymentStatusLabelColor(order.Status)}
    />
  );
}
