/*
 * Draws one order as a row of the tablet's list, with title, total and status. Selection comes
 * from the parent, and a press hands back the whole list entry, not just its id.
 */
import type { OrderSummary } from '../../../core/common/types/Order';
import { decorateNumber } from '../../../core/utils/money';
import { LabelStore } from '../../../localisation/LabelStore';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { OrderStatusPill } from '../OrderStatusPill';
import { OrderScreenStyleFactory } from './OrderScreenStyleFactory';
import { OrderTitle } from './OrderTitle';

/**
 * Marks the open order for assistive technology. It is spread onto the selected row alone; for
 * other rows `false` is spread, which adds no props at all.
 */
const CURRENT = { 'aria-current': true, accessibilityState: { selected: true } };

interface OrderGridItemProps {
  order: OrderSummary;
  isSelected: boolean;
  onPress: (order: OrderSummary) => void;
}

export function OrderGridItem({ order, isSelected, onPress }: OrderGridItemProps) {
  const { row, note } = OrderScreenStyleFactory.getStyle();
  const label = LabelStore.getLabelWithKey('OrderScreen-OrderTotal');
  return (
    <TouchSurface
      style={[row.styles, isSelected && row._selected]}
      onPress={() => onPress(order)}
      role="button"
      {...(isSelected && CURRENT)}
    >
      <OrderTitle order={order} />
      <CvnText style={note}>{`${label}: ${decorateNumber(order.OrderTotal, true)}`}</CvnText>
      <OrderStatusPill order={order} />
    </TouchSurface>
  );
}
